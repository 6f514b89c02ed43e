/*
 * Builds a sheet out of optional pieces and closes it with the value of the tapped button. The
 * paragraphs first pass through blocks, which brings strings and objects to one shape, so the
 * template has a single loop for them. Pieces that were not given leave no gap, except the
 * buttons, which fall back to a single one.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { DialogOption, DialogParagraph } from '../../../core/feedback/dialog';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../asset-icon';

/** A question or a note with more to it than an alert holds. Answers with the value of the button that was tapped. */
@Component({
  selector: 'page-dialog',
  imports: [AssetIcon, TranslatePipe],
  template: `
    <div class="sheet-body" [class]="cssClass()">
      @if (icon()) {
        <span class="mark"><asset-icon [name]="icon()" /></span>
      }
      @if (title()) {
        <h2>{{ title() | translate }}</h2>
      }
      @if (picture(); as picture) {
        <img [src]="picture.url" [alt]="picture.alt | translate" />
      }
      @for (block of blocks(); track $index) {
        @if (block.heading) {
          <h3>{{ block.heading | translate }}</h3>
        } @else {
          <p [class.strong]="block.strong">{{ block.strong ?? block.text | translate }}</p>
        }
      }
      @for (option of options() ?? ok; track $index) {
        <button type="button" class="button" [class.outlined]="!$first" (click)="dialog.dismiss(option.value)">
          {{ option.text | translate }}
        </button>
      }
    </div>
  `,
  styles: `
    img {
      max-height: 42vh;
      border-radius: var(--radius);
      background: var(--sand);
      object-fit: contain;
    }
    p {
      white-space: pre-line;
    }
    .strong {
      font-weight: 700;
    }
  `,
})
export class DialogPage {
  protected readonly dialog = inject(IonModalToken);

  readonly cssClass = input('');
  readonly icon = input<string>();
  readonly title = input<string>();
  readonly picture = input<{ url: string; alt: string }>();
  readonly paragraphs = input<readonly DialogParagraph[]>();
  /**
   * The first is drawn filled and the others outlined, so the order decides which stands out. Only
   * a missing list falls back to ok; an empty one leaves the sheet without buttons.
   */
  readonly options = input<readonly DialogOption<unknown>[]>();

  protected readonly ok = [{ text: 'TEXT.ok', value: undefined }];
  /**
   * For example, 'a' becomes { text: 'a' }, while { heading: 'b' } passes as it is. In the
   * template a heading wins over the other two, and strong wins over text.
   */
  protected readonly blocks = computed<readonly { text?: string; heading?: string; strong?: string }[]>(() =>
    (this.paragraphs() ?? []).map((paragraph) => (typeof paragraph === 'string' ? { text: paragraph } : paragraph)),
  );
}
