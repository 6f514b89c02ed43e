import { Injectable, inject } from '@angular/core';
import { environment } from '../../../../environments/environment';
import { listOf } from '../../../core/http/answers';
import { HeaderRoute } from '../../../core/http/header-route';
import { HttpInterceptor } from '../../../core/http/http-interceptor';

export const STATUS = { pending: 1, accept: 2 } as const;

/** A move to another period and hotel, asked for outside the app. Its dates come ready to show. */
export interface TripTransferRequest {
  solicitacaoId: number;
  /** One of `STATUS`, or a state that the app has no view for. */
  statusId?: number;
  /** The terms, as markup. */
  textoSolicitacao?: string;
  destino?: string;
  dataCadastroFormatada?: string;
  dataConfirmacaoFormatada?: string | null;
  dataViagemDeFormatada?: string;
  dataViagemAteFormatada?: string;
  hotelAtual?: string;
  dataTransferenciaDeFormatada?: string;
  dataTransferenciaAteFormatada?: string;
  hotel?: string;
}

const REQUESTS = `${environment.Vasku}/viagens/transferencia/solicitacao`;

@Injectable({ providedIn: 'root' })
export class TransfTripRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  async getTerms(paxId: number | undefined, viagemId: number | undefined): Promise<TripTransferRequest[]> {
    const options = { headers: this.headerRoute.header(), params: { viagemId } };
    return listOf(this.http.get(`${REQUESTS}/${passenger(paxId)}`, options));
  }

  async acceptTerms(solicitacaoId: number, paxId: number | undefined): Promise<unknown> {
    const address = `${REQUESTS}/${encodeURIComponent(solicitacaoId)}/${passenger(paxId)}`;
    return this.http.put(
      address,
      { statusId: STATUS.accept },
      { headers: this.headerRoute.header(), mayBeEmpty: true },
    );
  }
}

/** A notification may come without its parameters. */
function passenger(paxId: number | undefined): string {
  if (!paxId) throw new Error('No passenger is named');
  return `passageiros/${encodeURIComponent(paxId)}`;
}
