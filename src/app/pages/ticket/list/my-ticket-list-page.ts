/*
 * Loads the slips of one trip and shows the list, an empty state, a note that the slips belong
 * elsewhere, or a not-loaded state. The list signal drives the choice: undefined means that no
 * answer has arrived, an empty array that the trip has no slips. The same loading method serves
 * the first showing, a reload wanted by the list and the return to the page, which differ in what
 * they do with the groups. After a cancelled order the page leads on to where the trip can be
 * bought again.
 */
import { Component, OnInit, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { onReturnToPage } from '../../../core/device/app-in-front';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { Asking, QUIETLY, pageRequests } from '../../../core/feedback/page-requests';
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
  /**
   * Set once in ngOnInit and used by every load, so a trip chosen later in the session doesn't
   * change what this page asks for.
   */
  private proposalId?: number;

  /**
   * A return before the first answer is ignored. An empty list is asked for again, since an empty
   * array is truthy.
   */
  constructor() {
    // Back from the bank's app, a slip may be paid.
    onReturnToPage(() => this.listTickets() && this.getBoletos((groups) => this.renew(groups), QUIETLY));
  }

  ngOnInit(): void {
    // Inputs can't be read in the constructor yet. A viagemId of 55 in the params wins; null
    // params, or an id of 0, fall back to the session's trip.
    this.proposalId = this.params()?.viagemId || this.session.getTrip()?.id;
    void this.stack.keepFirst(2);
    // No list is loaded yet, so only a differing paxId stops the request. With a differing
    // viagemId it is still sent, and the note appears only if the answer is empty.
    if (!this.isElsewhere()) void this.getBoletos((groups) => this.show(groups));
  }

  protected atualizarListaBoletos(): void {
    void this.getBoletos((groups) => this.show(groups), QUIETLY);
  }

  protected async buyAgain(): Promise<void> {
    const param = this.param();
    // Without a localizador the home is awaited first and the offer of the same trip pushed on top
    // of it. Otherwise the list that came with the page opens, unless it is the order's own.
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

  private getBoletos(then: (groups: BankSlipGroup[]) => void, asking: Asking = {}): Promise<boolean> {
    return this.requests.load(() => this.tickets.getTicketList(this.proposalId), then, { key: 'list', ...asking });
  }

  private show(groups: readonly BankSlipGroup[]): void {
    this.listTickets.set(groups);
    // Only the first renegotiated group is told about, so a load opens one message at most.
    const renegotiated = groups.find(({ isBoletoNegociado }) => isBoletoNegociado);
    if (!renegotiated) return;
    void this.modals.openGenericMessage({ title: 'Ops!', message: renegotiated.mensagemBoletoNegociado });
  }

  /** What the person has folded away or opened stays so. */
  private renew(groups: readonly BankSlipGroup[]): void {
    // With expanded cleared, SlipGroup keeps the fold state that it has. This relies on the list
    // tracking groups by index, so that each place keeps its component.
    this.listTickets.set(groups.map((group) => ({ ...group, expanded: undefined })));
  }

  private differs(id: 'paxId' | 'viagemId'): boolean {
    const [asked, chosen] = [this.params()?.[id], this.session.getMenuParams()?.[id]];
    // An id missing on either side is no difference. Compared as text, 55 and "55" are the same.
    return !!asked && !!chosen && String(asked) !== String(chosen);
  }
}
