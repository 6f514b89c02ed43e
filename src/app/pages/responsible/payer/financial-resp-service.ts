import { Injectable, inject } from '@angular/core';
import { TripPurchase } from '../../../core/payment/trip-purchase';
import { SecureStorageProvider } from '../../../core/session/secure-storage-provider';
import { SessionStore } from '../../../core/session/session-store';
import { passengerOf } from '../signed-in-passenger';
import { FinancialRespForm, formatModel, formatPayload } from './financial-resp';
import { FinancialRespRoute } from './financial-resp-route';

/** The other person who pays, for the signed-in responsible's passenger and the trip in view. */
@Injectable({ providedIn: 'root' })
export class FinancialRespService {
  private readonly purchase = inject(TripPurchase);
  private readonly route = inject(FinancialRespRoute);
  private readonly secureStorageProvider = inject(SecureStorageProvider);
  private readonly session = inject(SessionStore);

  async get(): Promise<FinancialRespForm> {
    const { paxId, propostaId } = await this.ids();
    const [recorded] = await this.route.get(paxId, propostaId);
    return recorded ? formatModel(recorded) : { recorded: false };
  }

  /** Saves the person and makes him the payer of this purchase. */
  async save(model: FinancialRespForm): Promise<void> {
    const { paxId, propostaId } = await this.ids();
    const body = { ...formatPayload(model), propostaId };
    // After a failed load or a lost answer the service may hold a payer that the form knows nothing of.
    const { recorded } = model.recorded === undefined ? await this.get().catch(() => model) : model;
    if (!recorded) delete model.recorded;
    await (recorded ? this.route.put(body, paxId) : this.route.post(body, paxId));
    // Who goes back and sends again corrects this payer, and adds no second one.
    model.recorded = true;
    this.purchase.choose({ paymentResp: 2 });
    this.purchase.updateCache({ financialResp: body });
  }

  private async ids(): Promise<{ paxId: number; propostaId: number }> {
    const { paxId } = passengerOf(await this.secureStorageProvider.storageDecrypt());
    const propostaId = this.session.getProposal()?.id;
    if (!propostaId) throw new Error('ERRORS.proposalId');
    return { paxId, propostaId };
  }
}
