import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { listOf, recordOf } from '../http/answers';
import { HeaderRoute } from '../http/header-route';
import { HttpInterceptor } from '../http/http-interceptor';
import { Utils } from '../text/utils';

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

/** Who joins: a user by id or by phone; a commission, or that of a class room. */
export type NewParticipant =
  | { comissaoId: number; vinculoId: number }
  | { telefone: string; comissaoId: number; cardSalaId?: number }
  | { telefone: string; salaId: number };

export interface ParticipantUpdateResponse {
  /** 1 added, 2 no such user; any other: the user has bought a trip and cannot change groups. */
  status?: number;
  nome?: string;
}

export interface ClassRoom {
  salaId: number | string;
  nome: string;
}

export interface PhoneAdd {
  /** As typed, with its mask. */
  phone: string | undefined;
  cadClassId?: ClassRoom['salaId'];
}

export interface ParticipantData {
  id: number;
  nome: string;
  sobrenome?: string;
  telefone?: string;
  email?: string;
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

  addParticipant(body: NewParticipant): Promise<ParticipantUpdateResponse> {
    const url = `${environment.Quendo}/drive/comissao/participantes/updateApp`;
    return recordOf(this.http.put<ParticipantUpdateResponse | null>(url, body, { headers: this.headerRoute.header() }));
  }

  createCommissionParticipantsGeneric(telefone: string, salaId: number): Promise<unknown> {
    return this.addParticipant({ telefone, salaId });
  }

  async updateUserApp({ phone, cadClassId }: PhoneAdd, comissaoId: number): Promise<ParticipantUpdateResponse> {
    const telefone = Utils.clearText(phone);
    if (!telefone) throw new Error('No phone to add');
    return this.addParticipant({ telefone, comissaoId, cardSalaId: parseInt(String(cadClassId), 10) || undefined });
  }

  getSalas(comissaoId: number): Promise<ClassRoom[]> {
    return listOf(
      this.http.get(`${environment.Quendo}/drive/comissao/${encodeURIComponent(comissaoId)}/salas`, {
        headers: this.headerRoute.header(),
      }),
    );
  }

  putComissionParticipants({ id, nome, sobrenome, telefone, email }: ParticipantData): Promise<unknown> {
    const body = { nome, sobrenome, telefone: Utils.clearText(telefone), email };
    return this.http.put(`${environment.Quendo}/drive/comissao/participantes/${encodeURIComponent(id)}`, body, {
      headers: this.headerRoute.header(),
    });
  }

  deleteComissionParticipants(participantId: number): Promise<unknown> {
    return this.http.delete(`${environment.Quendo}/drive/comissao/participantes/${encodeURIComponent(participantId)}`, {
      headers: this.headerRoute.header(),
      mayBeEmpty: true,
    });
  }

  getInfosComission(comissaoId: number): Promise<unknown> {
    return this.http.get(`${environment.Quendo}/drive/comissao/${encodeURIComponent(comissaoId)}`, {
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
