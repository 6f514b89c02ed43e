/*
 * Shows each T-shirt with its pictures and chosen size, and resolves the modal with the person's
 * decision. KitDelivery.confirmItens opens it with the result of sizeCheck spread over the inputs.
 * Confirming lets the delivery go on to the address; changing ends the attempt and leaves the form
 * as it was.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { KitProduct, KitValue } from '../../../core/kit/kit-records';
import { readAmount } from '../../../core/money/money';
import { ReaisPipe } from '../../../core/money/money-pipes';
import { NoticeBox } from '../../../shared/components/notice-box';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ChosenValue } from '../gift-format-text';
import { KitPictures } from './kit-pictures';
import { sizesOf } from './size-rules';

/** Asks once more about the size of each T-shirt. Answers true when it is confirmed. */
@Component({
  selector: 'page-tamanho-produto',
  imports: [IonContent, KitPictures, NoticeBox, PageHeader, ReaisPipe],
  template: `
    <page-header [help]="true" (helped)="modals.openModalInformation()" />
    <ion-content>
      <div class="page">
        @for (product of params(); track $index) {
          <section class="stack">
            <kit-pictures [product]="product" />
            <div>
              <h2>Confirme aqui o tamanho da sua camiseta.</h2>
              <p class="muted">Estamos preparados para enviar seu kit!</p>
            </div>
            <div class="card size">
              <h3 class="grow">Você selecionou a camiseta:</h3>
              <strong>{{ sizes()[$index] }}</strong>
            </div>
          </section>
        }
        @if (notRefunded(); as amount) {
          <notice-box tone="waiting" icon="warning">
            Obs.: em caso de cancelamento da viagem, o valor de {{ amount | reais }} referente ao kit da viagem não será
            reembolsado.
          </notice-box>
        }
        <div class="page-footer">
          <button type="button" class="button" (click)="dialog.dismiss(true)">Confirmar</button>
          <button type="button" class="button outlined" (click)="dialog.dismiss(false)">Alterar</button>
        </div>
      </div>
    </ion-content>
  `,
  styles: `
    .size {
      display: flex;
      align-items: center;
      gap: 12px;
      padding-block: 8px;
    }
    strong {
      max-width: 50%;
      color: var(--ocean);
      font-size: var(--type-28);
      overflow-wrap: anywhere;
    }
  `,
})
export class TamanhoProdutoPage {
  /**
   * Dismissed with true by Confirmar and false by Alterar. The delivery tests the result for
   * truth, so a falsy one never leads to the address.
   */
  protected readonly dialog = inject(IonModalToken);
  protected readonly modals = inject(ModalInjectable);

  /** The T-shirts. */
  readonly params = input<readonly KitProduct[]>([]);
  /**
   * The three inputs carry the same names as the fields of SizeCheck, since that object is spread
   * into them; rename them together.
   */
  readonly tamanho = input<readonly ChosenValue[]>([]);
  readonly tamanhoReal = input<readonly KitValue[]>([]);

  /**
   * Has one entry for each T-shirt in the order of params, which lets the template look it up by
   * $index. Two shirts of one name with the sizes P and G give P for the first and G for the
   * second.
   */
  protected readonly sizes = computed(() => sizesOf(this.params(), this.tamanho()));
  /**
   * Only the first entry counts, so several T-shirts still lead to a single notice. With an empty
   * list readAmount gets undefined, and a falsy amount, 0 included, keeps the notice hidden.
   */
  protected readonly notRefunded = computed(() => readAmount(this.tamanhoReal()[0]?.valorReembolso));
}
