import { Injectable, inject } from '@angular/core';
import { SessionStore } from '../session/session-store';
import { BankSlipGroup, TicketTypes } from './ticket-records';
import { TicketRoute } from './ticket-route';

/** A single group is shown open; several all start folded. */
export function setExpanded(groups: readonly BankSlipGroup[]): BankSlipGroup[] {
  return groups.map((group) => ({ ...group, expanded: groups.length !== 1 }));
}

/** The list of slips. The calls about one slip are those of `TicketRoute`. */
@Injectable({ providedIn: 'root' })
export class TicketService {
  private readonly route = inject(TicketRoute);
  private readonly session = inject(SessionStore);

  /** Of the passenger whom a responsible has chosen, else the person's own. Without a trip, of the session's. */
  async getTicketList(viagemId?: number): Promise<BankSlipGroup[]> {
    const person = this.session.getTraveller();
    if (!person) throw new Error('ERRORS.session');
    return setExpanded(await this.route.getListTicket(person.id, person.paxId, TicketTypes.ticketId, viagemId));
  }
}
