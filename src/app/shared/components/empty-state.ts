import { Component, input } from '@angular/core';
import { TranslatePipe } from '../../core/text/texts';

/** In place of a list that has nothing to show: a picture, a sentence, and what is put in, such as a button. */
@Component({
  selector: 'empty-state',
  imports: [TranslatePipe],
  host: { class: 'stack centered' },
  template: `
    <img alt="" [src]="'assets/images/' + picture() + '.svg'" />
    <p class="muted">{{ text() | translate }}</p>
    <ng-content />
  `,
  styles: `
    :host {
      padding-block: 32px;
      overflow-wrap: anywhere;
    }
    img {
      width: 200px;
      height: 150px;
      object-fit: contain;
    }
    p {
      font-size: var(--type-17);
      text-wrap: balance;
    }
  `,
})
export class EmptyState {
  readonly text = input.required<string>();
  /** A picture of assets/images. */
  readonly picture = input('empty');
}
