import { Component, OnInit, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { Asking, pageRequests } from '../../../core/feedback/page-requests';
import { MenuItem, MenuParams } from '../../../core/menu/menu-records';
import { PageStack } from '../../../core/navigation/page-stack';
import { SessionStore } from '../../../core/session/session-store';
import { TranslatePipe } from '../../../core/text/texts';
import { BankSlipGroup } from '../../../core/ticket/ticket-records';
import { TicketService } from '../../../core/ticket/ticket-service';
import { EmptyState } from '../../../shared/components/empty-state';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ListTicketComponent } from './list-ticket';
import { StatusTicketComponent } from './status-ticket';

/** The home's list of what belongs to an order: it has nothing to offer once that is cancelled. */
const ORDER_LIST = 'MyOrder';

/** All slips of one passenger's trip. */
@Component({
  selector: 'page-my-ticket-list',
  imports: [EmptyState, IonContent, ListTicketComponent, NotLoaded, PageHeader, StatusTicketComponent, TranslatePipe],
  template: `
    <page-header [help]="true" (helped)="openInformationPage()" />
    <ion-content>
      <div class="page">
        <h1>{{ 'TEXT.payment.ticket.myTicketList.title' | translate }}</h1>
        @if (isElsewhere()) {
          <empty-state
            text="Estes boletos não são da viagem selecionada. Para vê-los, volte ao início e troque o passageiro ou a viagem."
          />
        } @else if (listTickets(); as groups) {
          @if (groups.length) {
            <list-ticket
              [listTicket]="groups"
              [textComponent]="hasDownPayment()"
              (atualizarListaBoletos)="atualizarListaBoletos()"
              (orderCancelled)="buyAgain()"
            />
          } @else {
            <empty-state text="Não há boletos para esta viagem." />
          }
        } @else {
          <not-loaded [requests]="requests" />
        }
        <span class="spring"></span>
        <status-ticket />
        <button type="button" class="button outlined" (click)="popView()">
          {{ 'TEXT.payment.ticket.myTicketList.home' | translate }}
        </button>
      </div>
    </ion-content>
  `,
})
export class MyTicketListPage implements OnInit {
  private readonly modals = inject(ModalInjectable);
  protected readonly requests = pageRequests();
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly tickets = inject(TicketService);

  readonly params = input<MenuParams | null>();
  /** The list of the home from which a trip of the shop is bought again, and what that list is opened with. */
  readonly param = input<MenuItem>();
  readonly pageParams = input<MenuParams>();

  protected readonly listTickets = signal<readonly BankSlipGroup[] | undefined>(undefined);
  protected readonly hasDownPayment = computed(() =>
    (this.listTickets() ?? []).some(({ boletos }) => boletos?.some(({ entrada }) => entrada)),
  );
  /** A message may be about another child. The slips are always asked for in the name of the chosen one. */
  protected readonly isElsewhere = computed(
    () => this.differs('paxId') || (this.differs('viagemId') && this.listTickets()?.length === 0),
  );
  private proposalId?: number;

  ngOnInit(): void {
    this.proposalId = this.params()?.viagemId || this.session.getTrip()?.id;
    void this.stack.keepFirst(2);
    if (!this.isElsewhere()) void this.getBoletos();
  }

  protected atualizarListaBoletos(): void {
    void this.getBoletos({ overlay: false, failed: () => undefined });
  }

  protected async buyAgain(): Promise<void> {
    const param = this.param();
    if (!this.session.getCustom('localizador')) {
      await this.stack.backToHome();
      await this.stack.push('TripOfferPage', { params: { viagemId: this.proposalId } });
    } else if (param && param.controller !== ORDER_LIST) {
      await this.stack.push('NewSubMenuPage', { param, pageParams: this.pageParams(), removePage: true });
    } else {
      await this.stack.backToHome();
    }
  }

  protected openInformationPage(): void {
    this.modals.openModalInformationCrm();
  }

  protected popView(): void {
    void this.stack.backToHome();
  }

  private async getBoletos(asking: Asking = {}): Promise<void> {
    await this.requests.load(
      () => this.tickets.getTicketList(this.proposalId),
      (groups) => {
        this.listTickets.set(groups);
        const renegotiated = groups.find(({ isBoletoNegociado }) => isBoletoNegociado);
        if (!renegotiated) return;
        void this.modals.openGenericMessage({ title: 'Ops!', message: renegotiated.mensagemBoletoNegociado });
      },
      { key: 'list', ...asking },
    );
  }

  private differs(id: 'paxId' | 'viagemId'): boolean {
    const [asked, chosen] = [this.params()?.[id], this.session.getMenuParams()?.[id]];
    return !!asked && !!chosen && String(asked) !== String(chosen);
  }
}
