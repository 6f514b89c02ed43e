import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AssetIcon } from '../../shared/components/asset-icon';

/** The frame of the cart's small modals: a cross that closes without an answer, and a title. */
@Component({
  selector: 'cart-sheet',
  imports: [AssetIcon],
  host: { class: 'sheet-body' },
  template: `
    <button type="button" class="icon-button" aria-label="Fechar" (click)="close()">
      <asset-icon name="closeUi" />
    </button>
    <h1>{{ heading() }}</h1>
    <ng-content />
  `,
  styleUrl: '../../shared/components/modal/sheet-close.css',
})
export class CartSheet {
  private readonly dialog = inject(IonModalToken);

  readonly heading = input.required<string>();

  close(answer?: unknown): void {
    void this.dialog.dismiss(answer);
  }
}
