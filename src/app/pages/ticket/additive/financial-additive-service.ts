/*
 * Answers for the additive's pages whose documents count, whether both signed pages are stored,
 * and where today's model is. The passenger's id is read from secure storage at each call and used
 * for both the other answers. The trip comes from the session store instead.
 */
import { Injectable, inject } from '@angular/core';
import { DocumentTypes } from '../../../core/ids';
import { SecureStorageProvider } from '../../../core/session/secure-storage-provider';
import { SessionStore } from '../../../core/session/session-store';
import { Utils } from '../../../core/text/utils';
import { TripsRoutes } from '../../../core/trips/trips-routes';
import { RoutesProvider } from '../../../core/users/routes-provider';

/** The document by which somebody takes on a passenger's payments. */
@Injectable({ providedIn: 'root' })
export class FinancialAdditiveService {
  private readonly routes = inject(RoutesProvider);
  private readonly session = inject(SessionStore);
  private readonly storage = inject(SecureStorageProvider);
  private readonly trips = inject(TripsRoutes);

  /** The chosen passenger's, or a passenger's own. */
  async paxId(): Promise<number> {
    // A failed read counts as no record, so it ends in the same session error as a missing id.
    const record = await this.storage.storageDecrypt().catch(() => undefined);
    const paxId = record?.passageiro?.paxId ?? record?.usuario.paxId;
    if (!paxId) throw new Error('ERRORS.session');
    return paxId;
  }

  async isCompleted(): Promise<boolean> {
    // `includes` compares strictly, so the types are made numbers first: a stored "5" would not
    // match 5. One page alone doesn't count as completed.
    const stored = (await this.routes.getPaxDocuments(await this.paxId())).map(({ tipoId }) => Number(tipoId));
    return stored.includes(DocumentTypes.FirstPage) && stored.includes(DocumentTypes.LastPage);
  }

  /** The model, made out for today. There is none without a trip. */
  async model(): Promise<{ link?: string } | null> {
    const proposalId = this.session.getTrip()?.id;
    return proposalId ? this.trips.getFinancialAdditive(await this.paxId(), Utils.currentDate0(), proposalId) : {};
  }
}
