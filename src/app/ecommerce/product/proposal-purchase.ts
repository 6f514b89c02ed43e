/*
 * Shows what stands between the buyer and the trip, and on the button's event checks the terms and
 * takes the step the buyer's state calls for. The proposal and the session user decide through
 * `purchaseBlock` what is shown, and through `buyerStep` where the purchase goes on. A step either
 * opens a page for missing data, registers the responsible, or asks for a confirmation and then
 * puts the trip in the cart. The consents live in one form, which the template displays and the
 * check reads.
 */
import { Component, OnInit, computed, inject, input, signal } from '@angular/core';
import { Alerts } from '../../core/feedback/alerts';
import { pageRequests } from '../../core/feedback/page-requests';
import { singleRun } from '../../core/feedback/single-run';
import { PageStack } from '../../core/navigation/page-stack';
import { PaxRegistrationModel } from '../../core/passenger/pax-registration-model';
import { isPassenger } from '../../core/session/profiles';
import { groupConfirmation } from '../../core/trips/group-confirmation';
import { NoticeBox } from '../../shared/components/notice-box';
import { TripTerms } from '../../shared/components/trip-terms';
import { NaoEncontradoComponent } from '../components/nao-encontrado-component';
import { ModalErrorService } from '../purchase/modal-error-service';
import { UsuarioService } from '../purchase/usuario-service';
import { NextPageButtonComponent } from './next-page-button-component';
import { ProductBuying } from './product-buying';
import { EcommerceProposal } from './product-records';
import { buyerStep, getStatusCompra, purchaseBlock } from './product-rules';
import { byAir, termsAccepted, termsForm } from './proposal-terms';

export interface ProposalConsent {
  id?: number;
  /** Markup: the consent to messages. */
  textoAutorizacao?: string;
}

/** Below the trip's price: the terms, how an order stands, and the button that begins the purchase. */
@Component({
  selector: 'proposal-purchase',
  imports: [NaoEncontradoComponent, NextPageButtonComponent, NoticeBox, TripTerms],
  host: { class: 'stack' },
  template: `
    @let onSale = !!proposal().planoPagamentoRegiaoA && block() !== 'waiting';
    @if (!proposal().planoPagamentoRegiaoA) {
      <nao-encontrado-component mensagem="Nenhum plano de pagamento disponível" />
    }
    @if (block() === 'waiting') {
      <notice-box tone="waiting"><h3>Aguardando responsável</h3></notice-box>
    }
    @if (onSale && signs) {
      <trip-terms
        [contract]="terms.controls.termosContrato"
        [messages]="propostaWM()?.textoAutorizacao ? terms.controls.autorizacaoRecebimentoMensagens : undefined"
        [messagesText]="propostaWM()?.textoAutorizacao"
        [departure]="byAir(proposal()) ? terms.controls.saidaAeroporto : undefined"
        [departsFrom]="proposal().contrato?.cidadeEmbarque"
        (readContract)="abrirTermosContrato()"
      />
    }
    @if (showErrorTermos()) {
      <notice-box tone="bad"><p role="alert">Você deve aceitar todos os itens para continuar</p></notice-box>
    }
    @if (status(); as status) {
      <notice-box [tone]="status.tone">
        <h3>Pedido {{ status.word }}</h3>
      </notice-box>
    }
    @if (onSale) {
      <next-page-button-component
        [isProposta]="true"
        [numeroPagina]="numeroPagina()"
        [isBlockedButton]="!!block()"
        (eventVerifyNextPage)="validarTermos()"
      />
    }
  `,
})
export class ProposalPurchase implements OnInit {
  private readonly alerts = inject(Alerts);
  private readonly errors = inject(ModalErrorService);
  private readonly registration = inject(PaxRegistrationModel);
  private readonly requests = pageRequests();
  private readonly stack = inject(PageStack);
  private readonly usuarios = inject(UsuarioService);
  /**
   * Handed over as a function, because the input is declared further down and gets its value only
   * after construction; the page number is read when it is needed.
   */
  private readonly buying = new ProductBuying(() => this.numeroPagina());

  readonly proposal = input.required<EcommerceProposal>();
  readonly propostaWM = input<ProposalConsent | null>();
  readonly localizador = input<string>();
  readonly numeroPagina = input(0);

  /**
   * Read once, at construction. A passenger sees no terms, and `validarTermos` asks none of him.
   */
  protected readonly signs = !isPassenger(this.usuarios.getUsuarioSession());
  protected readonly byAir = byAir;
  protected readonly terms = termsForm();
  protected readonly showErrorTermos = signal(false);
  /**
   * Both "waiting" and "ordered" block the button, but only "waiting" takes the terms and the
   * button off the page.
   */
  protected readonly block = computed(() => purchaseBlock(this.usuarios.getUsuarioSession(), this.proposal()));
  protected readonly status = computed(() => getStatusCompra(this.proposal().pedidoApp?.status));

  ngOnInit(): void {
    // The required input cannot be read in the constructor, so this waits for `ngOnInit`. The
    // terms of a trip already ordered are shown ticked and locked.
    if (this.block() !== 'ordered') return;
    this.terms.setValue({ termosContrato: true, autorizacaoRecebimentoMensagens: true, saidaAeroporto: true });
    this.terms.disable();
  }

  protected abrirTermosContrato(): void {
    void this.stack.push('RespSignatureTermsPage');
  }

  protected readonly validarTermos = singleRun(async () => {
    // Only what is shown can be agreed to.
    if (!this.propostaWM()?.textoAutorizacao) this.terms.controls.autorizacaoRecebimentoMensagens.setValue(true);
    // Set anew on each run, so an earlier message goes away once the terms are met. On a trip with
    // transport "R", contract and messages suffice and `saidaAeroporto` may stay false; with "A"
    // the same form brings up the message.
    this.showErrorTermos.set(this.signs && !termsAccepted(this.terms, this.proposal()));
    if (!this.showErrorTermos()) await this.validarFluxoUsuario();
  });

  private async validarFluxoUsuario(): Promise<unknown> {
    const user = this.usuarios.getUsuarioSession();
    switch (buyerStep(user)) {
      case 'passengerData':
        // Awaited before the push, so the registration is restored by the time the page opens.
        await this.registration.restorePaxStorage();
        return this.stack.push('NewPaxPage');
      case 'responsiblesData':
        return this.stack.push('ResponsiblesDataPage', { paxId: user?.paxId });
      case 'ownData':
        return this.buying.registerResponsible(this.localizador());
      case 'checkOwnData':
        // A responsible whose steps are done is still checked for a `cpf` on record: without one
        // he is registered first, with one he goes straight to the confirmation.
        return (await this.lacksOwnData()) ? this.buying.registerResponsible(this.localizador()) : this.confirmGroup();
      case 'confirmGroup':
        return this.confirmGroup();
      default:
        // Reached when `buyerStep` has no step to give, as for a passenger at step 5: the button
        // then does nothing more.
        return undefined;
    }
  }

  /** A record that cannot be read does not hold the purchase up. */
  private async lacksOwnData(): Promise<boolean> {
    // Stays false unless a record was read and has no `cpf`, so a failed load leads on to the
    // confirmation. An empty answer counts as lacking.
    let lacks = false;
    await this.requests.load(
      () => this.usuarios.getResp(),
      (responsible) => (lacks = !responsible?.cpf),
      this.errors.asAlert,
    );
    return lacks;
  }

  private async confirmGroup(): Promise<void> {
    // Another request may have been awaited before this point, so `shown` is checked before a
    // question is put to the user.
    if (!this.requests.shown) return;
    // The trip goes into the cart only on a confirmed answer; otherwise nothing is changed, and
    // the button can be used again.
    const confirmed = await this.alerts.choose(groupConfirmation(this.proposal().contrato?.publicoAlvo));
    if (confirmed) await this.buying.adicionarProposta(this.localizador());
  }
}
