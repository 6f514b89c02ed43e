/*
 * Fills the shared `like` panel with the additive's texts, both for the sent page and for the
 * first additive page once the additive is in.
 */
import { Component, inject } from '@angular/core';
import { Texts } from '../../../core/text/texts';
import { LikeBody, LikeComponent } from '../like';

/** Both pages of the additive have arrived. */
@Component({
  selector: 'success',
  imports: [LikeComponent],
  template: '<like [body]="body" />',
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class SuccessComponent {
  private readonly texts = inject(Texts);

  /**
   * Looked up once, at construction; `texts` has to stand above, as fields are initialised in
   * order.
   */
  protected readonly body: LikeBody = {
    title: this.texts.of('TEXT.financialAdditive.sent'),
    text: this.texts.of('TEXT.financialAdditive.text'),
    btnText: this.texts.of('TEXT.financialAdditive.back'),
  };
}
