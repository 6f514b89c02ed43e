/*
 * Shows the welcome slides in a modal. The texts are requested on init and land in a signal, while
 * moving to a slide scrolls the container found in the template and then hands its child to
 * `focusHeading`.
 */
import { Component, ElementRef, OnInit, inject, signal, viewChild } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { QUIETLY, pageRequests } from '../../core/feedback/page-requests';
import { focusHeading } from '../../core/navigation/heading-focus';
import { restAsPartMoves } from '../../core/navigation/rest-after-change';
import { TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';
import { FirstAccessText, WelcomeRoute } from './welcome-route';

/** Five slides for a first look at the app. */
@Component({
  selector: 'page-welcome',
  templateUrl: './welcome-page.html',
  styleUrl: './welcome-page.css',
  imports: [AssetIcon, TranslatePipe],
})
export class WelcomePage implements OnInit {
  private readonly dialog = inject(IonModalToken);
  private readonly requests = pageRequests();
  private readonly route = inject(WelcomeRoute);

  protected readonly firstAccessText = signal<FirstAccessText>({});
  /**
   * A required query throws when read before the view exists, so only code that runs after
   * rendering may use it.
   */
  private readonly slides = viewChild.required<ElementRef<HTMLElement>>('slides');

  ngOnInit(): void {
    // The slides speak for themselves without the lists.
    void this.requests.load(() => this.route.getFirstAccess(), this.firstAccessText.set, QUIETLY);
  }

  protected dismiss(): void {
    void this.dialog.dismiss();
  }

  /**
   * The offset is the index times the visible width: slide 2 at 360 pixels scrolls to 720. That
   * needs slides as wide as their container, and an index that has a child.
   */
  protected goToSlide(index: number): void {
    restAsPartMoves();
    const slides = this.slides().nativeElement;
    slides.scrollTo({ left: index * slides.clientWidth, behavior: 'smooth' });
    focusHeading(slides.children[index] as HTMLElement);
  }
}
