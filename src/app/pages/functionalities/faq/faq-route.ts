import { Injectable, inject } from '@angular/core';
import { environment } from '../../../../environments/environment';
import { listOf } from '../../../core/http/answers';
import { HeaderRoute } from '../../../core/http/header-route';
import { HttpInterceptor } from '../../../core/http/http-interceptor';

export interface FaqDestination {
  destinoId: number;
  destino: string;
}

/** Both are plain texts. */
export interface FaqQuestion {
  questao: string;
  resposta: string;
}

/** A person with several destinations chooses one first. */
export interface FaqUserAnswer {
  destinos?: FaqDestination[];
  conteudos?: FaqQuestion[];
}

/** Questions and answers as one text, with markup. */
export interface FaqInfoText {
  titulo?: string;
  texto?: string;
}

/** Where the server keeps the kit's questions, whoever asks and wherever the trip goes. */
const KIT_FAQ = { faqId: 71, destinoId: 55 };

@Injectable({ providedIn: 'root' })
export class FaqRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  getFaqContentByUser(usuarioId: number): Promise<FaqUserAnswer | null> {
    return this.http.get(`${environment.Tormi}/faq/conteudo/usuario`, {
      headers: this.headerRoute.header(),
      params: { usuarioId },
    });
  }

  /** Null when the server has nothing to say of the destination. */
  async getFaqContentByDestination(destinoId: number): Promise<FaqQuestion[] | null> {
    const answer = this.http.get(`${environment.Tormi}/faq/conteudo/destino`, {
      headers: this.headerRoute.header(),
      params: { destinoId },
      mayBeEmpty: true,
    });
    return (await answer) === null ? null : listOf<FaqQuestion>(answer);
  }

  getFaqKit(): Promise<FaqQuestion[]> {
    return listOf(
      this.http.get(`${environment.Tormi}/faq/conteudo`, { headers: this.headerRoute.header(), params: KIT_FAQ }),
    );
  }

  /** About tours and parties. */
  getInfos(): Promise<FaqInfoText[]> {
    return listOf(
      this.http.get(`${environment.Tormi}/usuarios/passeiosBaladas/faq`, { headers: this.headerRoute.header() }),
    );
  }
}
