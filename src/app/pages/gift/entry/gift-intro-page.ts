/*
 * Settles which check-in the kit is for and offers the list of orders or a new request, both
 * carried out by KitRequests. Entering also stores the check-in in the session, where the
 * KitRequests of pages opened later pick it up.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { MenuParams } from '../../../core/menu/menu-records';
import { SessionStore } from '../../../core/session/session-store';
import { TranslatePipe } from '../../../core/text/texts';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ResultScreen } from '../../../shared/components/result-screen';
import { KitRequests } from '../kit-requests';

/** The way in to the kit: the orders so far, or a new one. */
@Component({
  selector: 'page-gift-intro',
  imports: [IonContent, PageHeader, ResultScreen, TranslatePipe],
  template: `
    <page-header [whose]="kit.checkin" />
    <ion-content>
      <result-screen heading="TEXT.gift.title1" tone="neutral" icon="backpack">
        <p class="muted">{{ 'TEXT.gift.subtitle1' | translate }}</p>
        <button type="button" class="button" (click)="kit.myRequests()">{{ 'TEXT.gift.btn1' | translate }}</button>
        <button type="button" class="button outlined" (click)="kit.requestGifts()">
          {{ 'TEXT.gift.btn2' | translate }}
        </button>
      </result-screen>
    </ion-content>
  `,
})
export class GiftIntroPage implements OnInit {
  private readonly session = inject(SessionStore);
  /**
   * Made in a field initializer because KitRequests calls inject() itself, which works only in an
   * injection context.
   */
  protected readonly kit = new KitRequests();

  readonly params = input<MenuParams>();

  /**
   * Signal inputs have no bound value yet during construction, so the check-in is read here.
   */
  ngOnInit(): void {
    // A notification opens the page without parameters.
    this.kit.enter(this.params() ?? this.session.getMenuParams());
  }
}
