import { Injectable, inject } from '@angular/core';
import { environment } from '../../../../environments/environment';
import { listOf } from '../../../core/http/answers';
import { HeaderRoute } from '../../../core/http/header-route';
import { HttpInterceptor } from '../../../core/http/http-interceptor';

/** Each field that is set adds its piece to the block. All texts are plain. */
export interface ConteudoBlock {
  /** Address of a picture; in a testimonial it is the author's portrait. */
  icon?: string;
  depoimento?: unknown;
  title?: string;
  /** Address of a video page; in older contents only a flag. */
  video?: unknown;
  texto?: string;
  nome?: string;
  cargo?: string;
  imgs?: { img: string }[];
}

export interface ConteudoRecord {
  titulo?: string;
  conteudo?: ConteudoBlock[];
}

/** The operator's editorial pages, by number. */
@Injectable({ providedIn: 'root' })
export class ConteudoProvider {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  /** The key is called `viagemId`, but the service wants a destination's id. */
  getConteudo({ conteudoId, viagemId }: { conteudoId: number; viagemId?: number }): Promise<ConteudoRecord[]> {
    return listOf(
      this.http.get(`${environment.Tormi}/tavrin/conteudo/${encodeURIComponent(conteudoId)}`, {
        headers: this.headerRoute.header(),
        params: { viagemId },
      }),
    );
  }
}
