/*
 * Draws one card of a `DocumentPhotos` set and passes taps back to that set, which takes or
 * deletes the photo. The set then puts a new card object in its list, and the parent hands it down
 * again through `card`. The only state kept here is whether the current picture failed to load.
 */
import { Component, computed, input, linkedSignal } from '@angular/core';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../asset-icon';
import { DocumentCard } from './document-cards';
import { DocumentPhotos } from './document-photos';

/** One photo of a set: a frame that opens the camera, and says whether the server has what it shows. */
@Component({
  selector: 'photo-card',
  imports: [AssetIcon, TranslatePipe],
  template: `
    <button type="button" [class.empty]="!card().file" [disabled]="locked()" (click)="photos().take(card())">
      @if (!card().file) {
        <span class="mark"><asset-icon name="camera" /></span>
        <strong>{{ card().text | translate }}</strong>
        @if (card().subText) {
          <span class="muted small">{{ card().subText | translate }}</span>
        }
      } @else {
        @if (unreadable()) {
          <span class="picture"><asset-icon name="doc" /></span>
        } @else {
          <img class="picture" alt="" [src]="file()" (error)="unreadable.set(true)" />
        }
        <span class="caption">
          <span class="grow">
            <strong>{{ card().text | translate }}</strong>
            {{ ' ' }}
            <span class="muted small">{{ card().subText | translate }}</span>
          </span>
          <span class="state small" [class.sent]="card().alreadyExists">
            {{ (card().alreadyExists ? 'TEXT.photoCard.sent' : 'TEXT.photoCard.notSent') | translate }}
          </span>
        </span>
      }
    </button>
    @if (card().ids && !locked()) {
      <button type="button" class="link" (click)="photos().delete(card())">Deletar documentos</button>
    }
  `,
  styleUrl: './photo-card.css',
})
export class PhotoCard {
  readonly photos = input.required<DocumentPhotos>();
  /**
   * Should come from the `cards` of the same set: the set finds the card to replace by its `type`,
   * and a type it does not hold changes nothing.
   */
  readonly card = input.required<DocumentCard>();

  /**
   * Narrows the card to its address, so that a new card object with the same file does not reset
   * `unreadable` and try the broken picture again.
   */
  protected readonly file = computed(() => this.card().file);
  /**
   * Under `final` rules a photo not yet sent can still be retaken, as `alreadyExists` is false
   * until then.
   */
  protected readonly locked = computed(() => Boolean(this.photos().rules.final && this.card().alreadyExists));
  /** The agency may have stored a document that is no picture. */
  protected readonly unreadable = linkedSignal({ source: this.file, computation: () => false });
}
