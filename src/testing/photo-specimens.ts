/*
 * Draws a card for each entry of a DocumentPhotos set, which the cards and the send button share.
 * Sharing hands ScreenShare the section element together with the printMode signal; while that is
 * true, the section gains a heading.
 */
import { Component, inject, signal } from '@angular/core';
import { ScreenShare } from '../app/core/device/screen-share';
import { pageRequests } from '../app/core/feedback/page-requests';
import { DocumentTypes } from '../app/core/ids';
import { DocumentPhotos } from '../app/shared/components/document-photos/document-photos';
import { PhotoCard } from '../app/shared/components/document-photos/photo-card';

/** A set of document photos, which is also a region to share. */
@Component({
  selector: 'photo-specimens',
  imports: [PhotoCard],
  template: `
    <section #region class="stack">
      @if (printMode()) {
        <h2>Meus documentos</h2>
      }
      @for (card of photos.cards(); track card.type) {
        <photo-card [photos]="photos" [card]="card" />
      }
      <div class="stack" data-no-capture>
        <button class="button" type="button" (click)="send()">Enviar documentos</button>
        <button class="button" type="button" (click)="screen.share(region, printMode)">Mostrar aos outros</button>
      </div>
    </section>
  `,
})
export class PhotoSpecimens {
  private readonly requests = pageRequests();
  protected readonly screen = inject(ScreenShare);
  /**
   * Handed to share as the signal itself, not as its value, so the other side can switch it;
   * nothing in this class sets it.
   */
  protected readonly printMode = signal(false);
  /**
   * The types have to differ from one another, since the template tracks the cards by type.
   */
  protected readonly photos = new DocumentPhotos([
    { type: DocumentTypes.Front, text: 'Frente do RG' },
    { type: DocumentTypes.Back, text: 'RG ou CNH', subText: '(verso)' },
    {
      type: DocumentTypes.Receipt,
      text: 'Comprovante de Escolaridade',
      subText: '(carteirinha de estudante, boleto, histórico escolar, comprovante de matrícula etc.)',
    },
  ]);

  protected async send(): Promise<void> {
    // When requireAny gives false, no request is made. The upload is passed as a function, so it
    // starts only when requests.send calls it.
    if (this.photos.requireAny()) await this.requests.send(() => this.photos.send(1));
  }
}
