import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { listOf } from '../http/answers';
import { HeaderRoute } from '../http/header-route';
import { HttpInterceptor } from '../http/http-interceptor';

export interface CommissionParticipant {
  /** Of the place in the commission; the user's id is `vinculoId`. */
  id: number;
  vinculoId: number | string;
  nome: string;
  sobrenome?: string;
  /** Path of the photo below the answer's `urlBucket`; empty without a photo. */
  image?: string;
  apelidoColegio?: string;
  /** 1 for who may manage the group. */
  permissao?: number;
  /** 1 for who leads it. */
  lider?: number;
  comissaoId: number;
  propostaId?: number;
}

export interface CommissionAnswer {
  passageiros?: CommissionParticipant[];
  urlBucket?: string;
}

/** What the SMS to a responsible says: whose passenger it is about, and who gets it. */
export interface RespSms {
  nome: string;
  responsavelNome: string;
  celular: string;
}

/** The graduation commission of a class: the group that plans the trip. */
@Injectable({ providedIn: 'root' })
export class CommissionRoutes {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  getParticipants(userId: number): Promise<CommissionAnswer | null> {
    return this.http.get(`${environment.Tormi}/usuarios/${encodeURIComponent(userId)}/comissao`, {
      headers: this.headerRoute.header(),
    });
  }

  addParticipant(body: { comissaoId: number; vinculoId: number }): Promise<unknown> {
    return this.http.put(`${environment.Quendo}/drive/comissao/participantes/updateApp`, body, {
      headers: this.headerRoute.header(),
    });
  }

  deleteComissionParticipants(participantId: number): Promise<unknown> {
    return this.http.delete(`${environment.Quendo}/drive/comissao/participantes/${encodeURIComponent(participantId)}`, {
      headers: this.headerRoute.header(),
    });
  }

  /** The commissions of a proposal, whose id a person may have typed. */
  getInfosComissionProposalId(propostaId: number | string): Promise<{ comissaoId: number }[]> {
    return listOf(
      this.http.get(`${environment.Quendo}/drive/comissao/proposta/${encodeURIComponent(propostaId)}`, {
        headers: this.headerRoute.header(),
      }),
    );
  }

  sendSmsResp(body: RespSms): Promise<number> {
    return this.http.status('POST', `${environment.Quendo}/drive/comissao/responsavel/sms`, body, {
      headers: this.headerRoute.header(),
    });
  }
}
