import { Component, signal } from '@angular/core';
import { TranslatePipe } from '../../../core/text/texts';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ServerMarkup } from '../../../shared/components/server-markup';
import { StepSliderComponent, slideInView } from '../../../shared/components/step-slider';

const SLIDES = [0, 1, 2, 3, 4].map((index) => ({
  picture: `assets/images/the-tavrin/slide-${index}.svg`,
  text: `TEXT.slidesTheTavrin.${index}`,
}));

/** Who the operator is, in five pictures to swipe through. */
@Component({
  selector: 'page-the-tavrin',
  imports: [PageHeader, ServerMarkup, StepSliderComponent, TranslatePipe],
  styleUrl: './the-tavrin-page.css',
  template: `
    <page-header />
    <div #row class="slides" tabindex="0" role="group" aria-label="A Tavrin" (scroll)="changedSlide(row)">
      @for (slide of slidesTheTavrin; track slide.picture) {
        <section>
          <img alt="" [src]="slide.picture" />
          @if (onPhone) {
            <server-markup [html]="slide.text | translate" />
          }
        </section>
      }
    </div>
    <step-slider [steps]="slidesTheTavrin.length" [indexStep]="index()" />
  `,
})
export class TheTavrinPage {
  protected readonly slidesTheTavrin = SLIDES;
  protected readonly index = signal(0);
  /**
   * The texts are for phones and tablets, in the app or in the browser; a computer shows the pictures alone. An iPad's
   * browser names itself as a computer's, and only its touch screen tells.
   */
  protected readonly onPhone = /Android|iPhone|iPad/.test(navigator.userAgent) || navigator.maxTouchPoints > 0;

  protected changedSlide(row: HTMLElement): void {
    this.index.set(slideInView(row));
  }
}
