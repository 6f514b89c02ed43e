import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { CloseButton } from '../../shared/components/modal/close-button';

/** The frame of the cart's small modals: a cross that closes without an answer, and a title. */
@Component({
  selector: 'cart-sheet',
  imports: [CloseButton],
  host: { class: 'sheet-body' },
  template: `
    <close-button (closed)="close()" />
    <h1>{{ heading() }}</h1>
    <ng-content />
  `,
})
export class CartSheet {
  private readonly dialog = inject(IonModalToken);

  readonly heading = input.required<string>();

  close(answer?: unknown): void {
    void this.dialog.dismiss(answer);
  }
}
