import { Injectable, inject } from '@angular/core';
import { HttpFailure } from '../http/http-interceptor';
import { SecureStorageProvider } from '../session/secure-storage-provider';
import { CommissionParticipant, CommissionRoutes, ParticipantUpdateResponse } from './commission-routes';

export interface CommissionParticipants {
  /** 0 nobody, 1 one participant, 2 several. */
  status: 0 | 1 | 2;
  participants: readonly CommissionParticipant[];
  /** Whether the asking user leads and manages the group; absent for who is not in it. */
  permission?: boolean;
  commissionId: number | null;
  urlBucket?: string;
}

/** Who is in a commission, and who may join it. */
@Injectable({ providedIn: 'root' })
export class CommissionService {
  private readonly routes = inject(CommissionRoutes);
  private readonly secureStorageProvider = inject(SecureStorageProvider);

  async getCommissionParticipants(userId: number): Promise<CommissionParticipants> {
    const answer = await this.routes.getParticipants(userId);
    const participants = answer?.passageiros;
    if (!participants) throw new HttpFailure(200, answer);
    const own = participants.findLast(({ vinculoId }) => Number(vinculoId) === userId);
    return {
      status: Math.min(participants.length, 2) as 0 | 1 | 2,
      participants,
      permission: own && own.permissao === 1 && own.lider === 1,
      commissionId: participants[0]?.comissaoId ?? null,
      urlBucket: answer.urlBucket,
    };
  }

  /** The proposal that the user's class travels with. Fails with a text to show. */
  async getProposalId(userId: number): Promise<number> {
    const group = await this.getCommissionParticipants(userId).catch(() => undefined);
    const propostaId = group?.participants[0]?.propostaId;
    if (!propostaId) throw new Error('ERRORS.proposalId');
    return propostaId;
  }

  /** Adds the user whose QR code was scanned. Only codes that this app has signed name a user. */
  async createComissionParticipants(comissaoId: number, qrCode: string): Promise<ParticipantUpdateResponse> {
    const vinculoId = this.secureStorageProvider.decryptId(qrCode);
    if (vinculoId === null) throw new Error('Not a QR code of this app');
    return this.routes.addParticipant({ comissaoId, vinculoId });
  }
}
