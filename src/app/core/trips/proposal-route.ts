import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { AppConstants } from '../app-constants';
import { listOf } from '../http/answers';
import { HeaderRoute } from '../http/header-route';
import { HttpInterceptor } from '../http/http-interceptor';
import { ProposalCheckout } from '../payment/payment-records';
import { SecureStorageProvider } from '../session/secure-storage-provider';
import { Utils } from '../text/utils';
import { PaxDocument } from '../users/routes-provider';
import { OfferTemplate, ProposalPresentation, TripProposal } from './proposal-records';
import { TripOrder } from './trips-routes';

/** A trip's proposal: how it is presented, what it costs, and what was ordered of it. */
@Injectable({ providedIn: 'root' })
export class ProposalRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);
  private readonly secureStorageProvider = inject(SecureStorageProvider);

  /** Without a trip, that of the user's class. */
  getProposal<Template = OfferTemplate>(
    userId: number,
    versao: string,
    viagemId?: number | string | null,
  ): Promise<ProposalPresentation<Template> | null> {
    return this.http.get(`${environment.Tormi}/usuarios/${encodeURIComponent(userId)}/proposta`, {
      headers: this.headerRoute.header(),
      params: { versao, viagemId: viagemId || undefined },
    });
  }

  /** The prices for the passenger of the stored record; whoever is not registered yet names none. */
  async getPlots(propostaId: number | string): Promise<ProposalCheckout | null> {
    const { passageiro, usuario } = await this.secureStorageProvider.storageDecrypt();
    return this.http.get(`${proposalAddress(propostaId)}/checkout`, {
      headers: this.headerRoute.header(),
      params: {
        dataCompra: Utils.currentDate(),
        pgc: false,
        app: 1,
        versaoApp: AppConstants.VERSION_APP,
        paxId: (passageiro ?? usuario).paxId,
      },
    });
  }

  /** Empty when no proposal has the id, which a person may have typed. */
  async getProposalVasku(id: number | string): Promise<TripProposal[]> {
    // Dots are not encoded, and "." or ".." would name another path.
    if (/^\.{0,2}$/.test(String(id))) return [];
    return listOf(this.http.get(proposalAddress(id), { headers: this.headerRoute.header() }));
  }

  getStatusDocument(paxId: number, tipoId: number): Promise<PaxDocument[]> {
    return listOf(
      this.http.get(`${environment.Vasku}/pax/${encodeURIComponent(paxId)}/documentos`, {
        headers: this.headerRoute.header(),
        params: { tipoId },
      }),
    );
  }

  getOrder(userId: number, viagemId: number | string): Promise<TripOrder[]> {
    return listOf(
      this.http.get(`${environment.Tormi}/usuarios/${encodeURIComponent(userId)}/viagem/pedidos`, {
        headers: this.headerRoute.header(),
        params: { viagemId },
      }),
    );
  }
}

function proposalAddress(id: number | string): string {
  return `${environment.Vasku}/propostas/${encodeURIComponent(id)}`;
}
