/*
 * Emits when its cross is tapped and closes nothing itself, so the sheet around it has to listen
 * and dismiss.
 */
import { Component, output } from '@angular/core';
import { AssetIcon } from '../asset-icon';

/** The cross in the corner of a sheet. */
@Component({
  selector: 'close-button',
  imports: [AssetIcon],
  template: `
    <button type="button" class="icon-button" aria-label="Fechar" (click)="closed.emit()">
      <asset-icon name="closeUi" />
    </button>
  `,
  styleUrl: './sheet-close.css',
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class CloseButton {
  readonly closed = output();
}
