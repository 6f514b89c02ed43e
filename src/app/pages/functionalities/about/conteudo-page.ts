/*
 * Loads one editorial page by the number in its parameters and keeps the first record of the
 * answer for the template. The parameters also decide whether a destination's id goes along with
 * the request. Loading starts once, in ngOnInit, when the input has its value.
 */
import { Component, OnInit, inject, input, signal, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { QUIETLY, pageRequests } from '../../../core/feedback/page-requests';
import { LoadingRing } from '../../../shared/components/loading/loading-ring';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { VideoFrame } from '../../../shared/components/video-frame';
import { ConteudoBlock, ConteudoProvider, ConteudoRecord } from './conteudo-provider';
import { MovingPictures } from './moving-pictures';

/** Of the home's parameters. `conteudoDesino` says that the content is the destination's own. */
interface ConteudoParams {
  conteudoId?: number;
  conteudoDesino?: boolean;
  destinoId?: number;
}

/** One editorial page of the operator: pictures, texts, videos and testimonials. */
@Component({
  selector: 'page-conteudo',
  templateUrl: './conteudo-page.html',
  styleUrl: './conteudo-page.css',
  imports: [IonContent, LoadingRing, MovingPictures, NotLoaded, PageHeader, VideoFrame],
})
export class ConteudoPage implements OnInit {
  private readonly provider = inject(ConteudoProvider);
  protected readonly requests = pageRequests();
  private readonly content = viewChild.required(IonContent);

  readonly params = input<ConteudoParams | null>();

  protected readonly contents = signal<ConteudoRecord | undefined>(undefined);

  async ngOnInit(): Promise<void> {
    const { conteudoId, conteudoDesino, destinoId } = this.params() ?? {};
    // Null parameters become an empty object above, so they end here as well, as does the number
    // 0: nothing is requested and contents stays undefined.
    if (!conteudoId) return;
    await this.requests.load(
      () => this.provider.getConteudo({ conteudoId, viagemId: conteudoDesino ? destinoId : undefined }),
      ([first]) => this.contents.set(first),
      QUIETLY,
    );
  }

  /**
   * Older contents hold a mere flag in this field, which must not end up as a frame's address.
   */
  protected videoOf({ video }: ConteudoBlock): string | undefined {
    return typeof video === 'string' ? video : undefined;
  }

  protected pageScroller(): void {
    void this.content().scrollToTop(300);
  }
}
