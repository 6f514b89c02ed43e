import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { carriedOut } from '../http/answers';
import { HeaderRoute } from '../http/header-route';
import { HttpInterceptor } from '../http/http-interceptor';
import { SessionStore } from '../session/session-store';

export interface SurveyAlternative {
  id: number;
  titulo: string;
  tituloAuxiliar?: string;
  /** 1 for the alternative that wants a text of one's own. */
  outros?: number;
  /** Set while the person answers. */
  selected?: boolean;
}

export interface SurveyQuestion {
  id: number;
  /** 2 takes several alternatives, 3 takes one. */
  tipoId: number;
  pergunta: string;
  textoAuxiliar?: string;
  icon?: string;
  alternativas: SurveyAlternative[];
  respostasPermitidas?: number;
  resposta?: string;
}

/** With `error` there is nothing to ask. */
export interface SurveyRecord {
  error?: { message?: string };
  questionarioId?: number;
  /** Where the addresses of the questions' pictures begin. */
  bucket?: string;
  questionario?: SurveyQuestion[];
  /** The person has answered already. */
  cadastrado?: boolean;
}

/** The server spells `altenativas` like this: the ids of the chosen alternatives. */
export interface SurveyAnswer {
  questionarioId: number;
  respostas: { perguntaId: number; tipoId: number; altenativas: number[]; resposta?: string }[];
}

/** The operator's questions to the signed-in person. */
@Injectable({ providedIn: 'root' })
export class SurveyService {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);
  private readonly session = inject(SessionStore);

  getSurvey(): Promise<SurveyRecord | null> {
    return this.http.get(`${environment.Tormi}/analise/perguntas`, {
      headers: this.headerRoute.header(),
      params: { usuarioId: this.session.getSessionUser()?.id },
    });
  }

  async saveSurvey(answer: SurveyAnswer): Promise<void> {
    const body = { ...answer, usuarioId: this.session.getSessionUser()?.id };
    await carriedOut(
      this.http.post(`${environment.Tormi}/analise/resposta`, body, { headers: this.headerRoute.header() }),
    );
  }
}
