import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '../../../core/text/texts';
import { DocumentPhotos } from './document-photos';
import { PhotoCard } from './photo-card';

/** A set of photos to take and the button that hands them in, as the whole of an `ion-content`. */
@Component({
  selector: 'document-scan',
  imports: [PhotoCard, TranslatePipe],
  host: { class: 'page' },
  template: `
    <div>
      <h1>{{ 'TEXT.paxScanDocument.title' | translate }}</h1>
      @if (owner()) {
        <p class="muted">{{ owner() | translate }}</p>
      }
    </div>
    @for (card of photos().cards(); track card.type) {
      <photo-card [photos]="photos()" [card]="card" />
    }
    <div class="page-footer">
      <button type="button" class="button" (click)="handedIn.emit()">{{ button() | translate }}</button>
    </div>
  `,
})
export class DocumentScan {
  readonly photos = input.required<DocumentPhotos>();
  /** Whose papers they are, where they aren't the passenger's own. */
  readonly owner = input<string>();
  readonly button = input('Cadastrar documentos');
  readonly handedIn = output();
}
