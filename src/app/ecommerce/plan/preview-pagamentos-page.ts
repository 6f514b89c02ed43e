/*
 * Posts the chosen payment parameters for the cart and shows the resulting payments in sections.
 * It does so on start, and again when a cart refresh is announced while the page is shown.
 * Occurrences in the answer may stop the flow, and then no sections are set. The means accepted by
 * the server are noted in the cart session along the way. Going on loads the traveller, stores the
 * name as beneficiary and opens the summary.
 */
import { Component, OnInit, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { onTopic } from '../../core/feedback/event-bus';
import { pageRequests } from '../../core/feedback/page-requests';
import { mayHaveBeenTaken } from '../../core/http/answers';
import { ReaisPipe } from '../../core/money/money-pipes';
import { PageStack } from '../../core/navigation/page-stack';
import { MomentDatePipe } from '../../core/text/pipes';
import { PaxRecord } from '../../core/users/routes-provider';
import { EmptyState } from '../../shared/components/empty-state';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { SalesHelp } from '../components/sales-help';
import { EcommerceProdutoService } from '../purchase/ecommerce-produto-service';
import { ModalErrorService } from '../purchase/modal-error-service';
import { outcomeOf } from '../purchase/occurrences';
import { SessionCarrinho } from '../purchase/session-carrinho';
import { CART_REFRESHED } from '../purchase/shop-tables';
import { TratamentoOcorrencias } from '../purchase/tratamento-ocorrencias';
import { UsuarioService } from '../purchase/usuario-service';
import { IconesMeiosPagamentoComponent } from './icones-meios-pagamento-component';
import { PaymentParams, PaymentsPreview } from './plan-records';
import { PreviewSection, previewSections } from './preview-rules';

/** Makes the chosen plan the cart's, and shows what is then due when. */
@Component({
  selector: 'page-preview-pagamentos',
  templateUrl: './preview-pagamentos-page.html',
  imports: [EmptyState, IconesMeiosPagamentoComponent, IonContent, MomentDatePipe, PageHeader, ReaisPipe, SalesHelp],
})
export class PreviewPagamentosPage implements OnInit {
  private readonly carrinho = inject(SessionCarrinho);
  private readonly errors = inject(ModalErrorService);
  private readonly ocorrencias = inject(TratamentoOcorrencias);
  private readonly requests = pageRequests();
  private readonly shop = inject(EcommerceProdutoService);
  private readonly stack = inject(PageStack);
  private readonly usuarios = inject(UsuarioService);
  /**
   * Parameters and count are read once, so a repeated request after a refresh sends the same
   * choice again.
   */
  private readonly params = this.carrinho.getParamsPagamento();
  private readonly count = this.carrinho.getOpcaoParcelamento()?.quantidadeParcelas;

  protected readonly sections = signal<readonly PreviewSection[] | undefined>(undefined);

  constructor() {
    // The lines were those of the cart as it was before.
    onTopic(CART_REFRESHED, () => this.requests.shown && this.getInformacoesPagamentos());
  }

  ngOnInit(): void {
    void this.getInformacoesPagamentos();
  }

  /**
   * An answer without a traveller shows an alert and the page stays, since the summary needs a
   * beneficiary.
   */
  protected async goToResumo(): Promise<void> {
    await this.requests.send(
      () => this.usuarios.getPax(),
      (pax) => (pax ? this.openSummary(pax) : this.errors.showAlert('Não foi possível obter o beneficiário.')),
      this.errors.asAlert,
    );
  }

  private async getInformacoesPagamentos(): Promise<void> {
    const { params } = this;
    // Shared by missing parameters and a failed load. The error opens in both cases, but the step
    // back is taken only while the page is shown, or it would close some other page.
    const failed = (failure?: unknown): void => {
      this.errors.open(failure);
      if (this.requests.shown) void this.stack.back();
    };
    if (!params) return failed();
    await this.requests.load(
      () => this.postPlan(params),
      (preview) => {
        const stops = this.ocorrencias.tratamentoOcorrencias(preview.ocorrencias);
        // Also clears the sections of an earlier load, so lines from before a refresh don't stay
        // beside an answer that stops.
        this.sections.set(stops ? undefined : previewSections(preview, this.count));
      },
      { failed },
    );
  }

  /** Notes the means that the server has now, also when this page has gone by then. */
  private async postPlan(params: PaymentParams): Promise<PaymentsPreview> {
    // The cart's id is kept from before the request. If the session has another cart when the
    // answer comes, note does nothing, so the old cart's means aren't written to the new one.
    const cart = this.carrinho.getIdSessaoCompra();
    const note = (means: PaymentParams['meioPagamentoPrimeiraParcela']): void => {
      if (cart === this.carrinho.getIdSessaoCompra()) this.carrinho.acceptedMeans = means;
    };
    try {
      const preview = await this.shop.getPagamentos(params);
      // An answer that stops leaves acceptedMeans as it was; one with no outcome counts as
      // accepted.
      if (!outcomeOf(preview.ocorrencias)?.stops) note(params.meioPagamentoPrimeiraParcela);
      return preview;
    } catch (failure) {
      // Without a clear no nobody knows which of the two plans the cart has.
      if (mayHaveBeenTaken(failure)) note(null);
      // Thrown on so that the load still fails and the handler above runs.
      throw failure;
    }
  }

  /**
   * The list is emptied first, so coming back and going on again doesn't add the name twice. A
   * missing part leaves no stray space: 'Ana' without a surname gives 'Ana'.
   */
  private async openSummary({ nome, sobrenome }: PaxRecord): Promise<void> {
    this.carrinho.limparBeneficiarios();
    this.carrinho.adicionarBeneficiario([nome, sobrenome].filter(Boolean).join(' '));
    await this.stack.push('ResumoCompraPage');
  }
}
