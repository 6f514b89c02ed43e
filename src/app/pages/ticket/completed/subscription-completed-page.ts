import { Component, OnInit, computed, inject, input } from '@angular/core';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PartnerCoupon } from '../../../core/menu/partner-coupon';
import { PurchaseOwner } from '../../../core/payment/payment-records';
import { SessionStore } from '../../../core/session/session-store';
import { travellerName } from '../../../core/session/traveller-name';
import { SlipElsewhere } from '../../../core/ticket/slip-elsewhere';
import { BankSlip, BankSlipInfo, EtapaPagamentoEnum } from '../../../core/ticket/ticket-records';
import { TicketRoute } from '../../../core/ticket/ticket-route';
import { TicketService } from '../../../core/ticket/ticket-service';
import { EnrolmentDone } from '../../../shared/components/checkout/enrolment-done';

/** With these coupons no first slip has to be paid to hold the place. */
const WITHOUT_FIRST_SLIP: readonly unknown[] = ['DE', 'PI'];

/** The end of a purchase by slip, with the first slip at hand. */
@Component({
  selector: 'page-subscription-completed',
  imports: [EnrolmentDone],
  template: `
    <enrolment-done
      [traveller]="name"
      [free]="!!descontoTotal()"
      [firstSlipDue]="showTerms()"
      (slipAsked)="openTicket()"
    />
  `,
})
export class SubscriptionCompletedPage implements OnInit {
  private readonly elsewhere = inject(SlipElsewhere);
  private readonly modals = inject(ModalInjectable);
  private readonly partnerCoupon = inject(PartnerCoupon);
  private readonly requests = pageRequests();
  private readonly route = inject(TicketRoute);
  private readonly tickets = inject(TicketService);

  /** The purchase: an upgrade has slips of its own. */
  readonly payment = input<PurchaseOwner>();
  /** Nothing is left to pay. */
  readonly descontoTotal = input<boolean>();
  /** A coupon may have taken part in the order; `tipoCupom` is its record. */
  readonly cupom = input<boolean>();
  readonly tipoCupom = input<{ tipoCupom?: string } | null>();

  protected readonly name = travellerName(inject(SessionStore));
  protected readonly showTerms = computed(
    () => !this.descontoTotal() && !(this.cupom() && WITHOUT_FIRST_SLIP.includes(this.tipoCupom()?.tipoCupom)),
  );
  private firstSlip?: BankSlip;

  ngOnInit(): void {
    // Who has no slip to pay must not be made to doubt the purchase by an error about slips.
    void this.requests.load(() => this.loadFirstSlip(), undefined, this.showTerms() ? {} : { failed: () => undefined });
    this.partnerCoupon.showInfoCupom();
  }

  protected async openTicket(): Promise<void> {
    await this.requests.send(
      async () => {
        const slip = this.firstSlip ?? (await this.loadFirstSlip());
        return slip && this.route.getInformacoesPagamento(slip, 1);
      },
      (answer) => this.show(answer?.data ?? {}),
    );
  }

  private async loadFirstSlip(): Promise<BankSlip | undefined> {
    this.firstSlip = (await this.tickets.getTicketList(this.payment()?.propostaId))[0]?.boletos?.[0] ?? undefined;
    return this.firstSlip;
  }

  private show(info: BankSlipInfo): void {
    if (info.etapaPagamento === EtapaPagamentoEnum.INFORMACAO_BOLETO) {
      this.modals.presentOnce('ModalInformacoesBoletoPage', { params: info });
    } else {
      this.elsewhere.open(info);
    }
  }
}
