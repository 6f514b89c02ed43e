import { Injectable, inject } from '@angular/core';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { PageStack } from '../../../core/navigation/page-stack';
import { SessionStore } from '../../../core/session/session-store';
import { TripId } from '../../../core/session/trip-on-focus';
import { TripProposal } from '../../../core/trips/proposal-records';
import { SchoolProposalList } from '../../../core/trips/trips-routes';
import { Destination, proposalPage } from './match-rules';

/** The steps that the search by school and the one by id have in common. */
@Injectable({ providedIn: 'root' })
export class TripFinding {
  private readonly modals = inject(ModalInjectable);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  /** Whom a trip is joined for. */
  travellerId(): number {
    return this.session.getTraveller()!.id;
  }

  async showProposals(found: SchoolProposalList, destinos: Destination | undefined): Promise<void> {
    if (found.data?.length) await this.stack.push('MatchProposalListPage', { params: found, destinos });
    else this.tell(found.mensagem);
  }

  /** For a trip that is in focus already. */
  async goToProposal(viagemId: TripId, proposal: TripProposal | undefined): Promise<void> {
    if (!proposal) return void (await this.stack.push('NoProposalPage', { params: { status: 0 } }));
    this.session.setProposal(proposal);
    await this.stack.push(proposalPage(proposal), { params: { viagemId }, addProposal: true });
  }

  /** The server's reason, where it gave one. */
  tell(title: string | undefined): void {
    if (title) void this.modals.openGenericMessage({ title });
    else this.modals.openModalErro();
  }
}
