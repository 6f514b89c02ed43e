/*
 * Lays out a product's price: the highlights of the payment plans, the unit price with any
 * promotion, the entries that make it up and the guaranteed condition. The unit price and the
 * condition come from `priced`, while the entries and the footnote are read from `produto` in
 * either case. Region B appears only along with region A. The card disappears when nothing is
 * rendered in it.
 */
import { Component, computed, input } from '@angular/core';
import { ReaisPipe } from '../../core/money/money-pipes';
import { LocalDayPipe } from '../../core/text/local-dates';
import { PriceTag } from '../../shared/components/price-tag';
import { ServerMarkup } from '../../shared/components/server-markup';
import { EcommerceProduct, PlanHighlight } from './product-records';
import { SignPipe } from './sign-pipe';

/** What a product costs, and until when. */
@Component({
  selector: 'valor-pagamento-component',
  imports: [LocalDayPipe, PriceTag, ReaisPipe, ServerMarkup, SignPipe],
  host: { class: 'card' },
  template: `
    @if (planoPagamentoRegiaoA(); as regionA) {
      @if (regionA.valorSemDesconto) {
        <p class="desconto">
          De
          <s>{{ regionA.valorSemDesconto | reais }}</s>
          por
        </p>
      }
      <server-markup class="highlight" [html]="regionA.descricaoDestaque" />
      @if (planoPagamentoRegiaoB(); as regionB) {
        <server-markup [html]="regionB.descricaoDestaque" />
      }
    }
    @let sold = priced();
    @if (sold.valorUnitario) {
      @if (sold.valorComDescontoPromocao) {
        <p class="desconto">
          De
          <s>{{ sold.valorUnitario | reais }}</s>
          por
        </p>
      }
      <price-tag
        class="container__valorUnitario"
        [amount]="sold.valorComDescontoPromocao || sold.valorUnitario | reais"
      />
    }
    @for (entry of produto().lancamentos; track $index) {
      <p class="muted">({{ entry.valor | sign }} {{ entry.tipo.nome.toLowerCase() }})</p>
    }
    @if (sold.descricaoCondicaoGarantida) {
      <p>{{ sold.descricaoCondicaoGarantida }} {{ sold.terminoCondicaoGarantidaCliente | localDay: 'DD/MM/YYYY' }}</p>
    }
    @if (produto().template?.descricaoRodape; as note) {
      <server-markup class="muted small" [html]="note" />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 6px;
      text-align: center;
      overflow-wrap: anywhere;
    }
    :host(:empty) {
      display: none;
    }
    .desconto {
      color: var(--muted);
    }
    .highlight {
      color: var(--ocean-deep);
      font-size: var(--type-22);
    }
  `,
})
export class ValorPagamentoComponent {
  /**
   * Takes the place of `produto` for the unit price, the promotion and the guaranteed condition
   * when it is given.
   */
  readonly propostaFatura = input<EcommerceProduct>();
  readonly produto = input.required<EcommerceProduct>();
  readonly planoPagamentoRegiaoA = input<PlanHighlight | null>();
  readonly planoPagamentoRegiaoB = input<PlanHighlight | null>();

  /**
   * `??` falls back only when no `propostaFatura` is given; one without a price still wins, and
   * then no price tag is shown. With `valorUnitario` 500 and `valorComDescontoPromocao` 450, 500
   * is struck through and 450 is the tag. With a promotion of 0 or null, nothing is struck through
   * and the tag shows 500.
   */
  protected readonly priced = computed(() => this.propostaFatura() ?? this.produto());
}
