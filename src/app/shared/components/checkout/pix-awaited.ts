import { Component, input } from '@angular/core';
import { TranslatePipe } from '../../../core/text/texts';
import { PixCode } from '../pix-code';

/** What the end of an order by PIX shows: the code, and how long it holds. */
@Component({
  selector: 'pix-awaited',
  imports: [PixCode, TranslatePipe],
  template: `
    <pix-code [code]="code()">
      <p>{{ 'TEXT.paymentSent.textPix' | translate }}</p>
      <p class="muted">{{ 'TEXT.paymentSent.textBankSlip2' | translate }}</p>
    </pix-code>
  `,
})
export class PixAwaited {
  readonly code = input.required<string>();
}
