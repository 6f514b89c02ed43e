import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { ServerMarkup } from '../../shared/components/server-markup';

/** Says that a choice is missing, or that there is nothing to show. Both texts may hold markup. */
@Component({
  selector: 'alert-message-component',
  imports: [ServerMarkup],
  template: `
    <div class="sheet-body">
      @if (title()) {
        <h1><server-markup [html]="title()" /></h1>
      }
      <server-markup [html]="message()" />
      <button type="button" class="button" (click)="close()">Ok</button>
    </div>
  `,
})
export class AlertMessageComponent {
  private readonly dialog = inject(IonModalToken);

  readonly title = input<string>();
  readonly message = input<string>();

  protected close(): void {
    void this.dialog.dismiss();
  }
}
