/*
 * Lists the cart's items as buttons, with the beneficiaries and price entries below each. A tap
 * opens the AcoesProduto sheet, and the code it closes with decides what follows: removal is
 * handed to the parent through an output, while viewing is carried out here by pushing the product
 * page. The component never changes the list itself.
 */
import { Component, inject, input, output } from '@angular/core';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { singleRun } from '../../core/feedback/single-run';
import { ReaisPipe } from '../../core/money/money-pipes';
import { PageStack } from '../../core/navigation/page-stack';
import { nameText } from '../../core/text/pipes';
import { AssetIcon } from '../../shared/components/asset-icon';
import { ValueLine } from '../../shared/components/value-line';
import { AcoesProduto, ModalAcoesEnum } from './acoes-produto';
import { CartItem } from './cart-records';

/** The cart's items, each with whom it is for and what is added to its price or taken off. */
@Component({
  selector: 'lista-produtos-fatura-component',
  imports: [AssetIcon, ReaisPipe, ValueLine],
  template: `
    <ul class="rows">
      @for (item of itens(); track $index) {
        <li>
          <button type="button" class="row" aria-haspopup="dialog" (click)="abrirModalAcoes(item)">
            <asset-icon name="more" />
            <span class="grow">{{ item.quantidade }} x {{ nameText(item.nomeComercial) }}</span>
            &ngsp;
            <span class="value">{{ item.valorUnitario | reais }}</span>
          </button>
          @for (name of beneficiarios(); track $index) {
            <p class="muted">{{ $first ? ($last ? 'Beneficiário: ' : 'Beneficiários: ') : '' }}{{ nameText(name) }}</p>
          }
          @for (entry of item.lancamentos; track $index) {
            <value-line [class.discount]="entry.valor < 0" [label]="nameText(entry.tipo.nome)">
              {{ entry.valor | reais }}
            </value-line>
          }
        </li>
      }
    </ul>
  `,
  styles: `
    li {
      padding-bottom: 12px;
    }
    li + li {
      border-top: 1px solid var(--line);
    }
    .row {
      flex-wrap: wrap;
      align-items: flex-start;
      gap: 8px;
      min-height: var(--touch);
      padding: 16px var(--space) 4px 8px;
      border: 0;
      font-weight: 600;
    }
    asset-icon {
      color: var(--ocean);
    }
    p,
    value-line {
      padding: 0 var(--space) 0 40px;
      font-size: var(--type-15);
      overflow-wrap: anywhere;
    }
    .row > .grow {
      flex-basis: 7ch;
    }
    .value {
      margin-inline-start: auto;
      font-variant-numeric: tabular-nums;
      white-space: nowrap;
    }
  `,
})
export class ListaProdutosFaturaComponent {
  private readonly modals = inject(ModalInjectable);
  private readonly stack = inject(PageStack);

  readonly itens = input<readonly CartItem[]>([]);
  /**
   * The same names appear under each item. The label stands on the first line only: one name gives
   * "Beneficiário: ", two give "Beneficiários: " before the first and nothing before the second.
   */
  readonly beneficiarios = input<readonly string[]>([]);
  /**
   * Only a wish to remove: the parent still has to check whether the item may go, and to ask the
   * server.
   */
  readonly eventRemoverProduto = output<CartItem>();

  protected readonly nameText = nameText;

  protected readonly abrirModalAcoes = singleRun(async (item: CartItem) => {
    // Resolves with the code that the sheet was closed with. The cross passes none, so neither
    // branch below runs.
    const action = await this.modals.presentComponent<ModalAcoesEnum>(AcoesProduto, { item }, { look: 'sheet' });
    if (action === ModalAcoesEnum.EXCLUIR) this.eventRemoverProduto.emit(item);
    if (action === ModalAcoesEnum.TEMPLATE) {
      // isVisualizacao tells the product page that the item is opened for viewing, and the item's
      // own id is what it gets as idProdutoFatura.
      await this.stack.push('EcommerceProdutoPage', { idProdutoFatura: item.id, nextPage: 1, isVisualizacao: true });
    }
  });
}
