import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { singleRun } from '../../../core/feedback/single-run';
import { TranslatePipe } from '../../../core/text/texts';

/** One message under "Ops!", mostly the server's own. */
@Component({
  selector: 'page-generic-request-error',
  imports: [TranslatePipe],
  template: `
    <div class="sheet-body">
      <h1>{{ 'TEXT.ops' | translate }}</h1>
      <p>{{ message() | translate }}</p>
      <button type="button" class="button" (click)="dismiss()">{{ 'TEXT.ok' | translate }}</button>
    </div>
  `,
})
export class GenericRequestErrorPage {
  private readonly dialog = inject(IonModalToken);

  /** A text or its key. */
  readonly message = input<string>();
  /** Runs before the message closes by its button. */
  readonly callback = input<() => void>();

  /** The callback comes before the close, so the close cannot tell whether this is a second tap. */
  protected readonly dismiss = singleRun(async () => {
    this.callback()?.();
    await this.dialog.dismiss();
  });
}
