/*
 * Shows the one or two answers that a product page allows and emits the one tapped; what follows
 * is up to the parent. A bonus, marked by `bonificado` 'S', gets a single button that reads
 * "Avançar".
 */
import { Component, input, output } from '@angular/core';

/** Takes a product, or goes on without it. Neither the trip nor a bonus can be declined. */
@Component({
  selector: 'next-page-button-component',
  template: `
    <div [id]="'quero-adquirir-' + numeroPagina()">
      <button type="button" class="button" [disabled]="isBlockedButton()" (click)="eventVerifyNextPage.emit(true)">
        {{ bonificado() === 'S' ? 'Avançar' : 'Eu quero' }}
      </button>
    </div>
    @if (!isProposta() && bonificado() !== 'S') {
      <div [id]="'nao-quero-adquirir-' + numeroPagina()">
        <button type="button" class="button outlined" (click)="eventVerifyNextPage.emit(undefined)">
          Não, obrigado
        </button>
      </div>
    }
  `,
  styles: `
    :host {
      flex-direction: row-reverse;
    }
    div {
      flex: 1;
    }
    .button {
      padding-inline: 6px;
    }
  `,
})
export class NextPageButtonComponent {
  readonly isProposta = input(false);
  readonly numeroPagina = input(0);
  readonly isBlockedButton = input(false);
  readonly bonificado = input<string>();
  /**
   * Undefined means no: `ProductBuying` only tests whether the answer is truthy, so it declines
   * the product.
   */
  readonly eventVerifyNextPage = output<true | undefined>();
}
