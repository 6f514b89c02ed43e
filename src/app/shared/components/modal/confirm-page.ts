import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { TranslatePipe } from '../../../core/text/texts';

/** A question; the answer is true or false, or nothing when the person left it in another way. */
@Component({
  selector: 'page-confirm',
  imports: [TranslatePipe],
  template: `
    <div class="sheet-body">
      <h1>{{ title() || 'TEXT.confirm.title' | translate: params() }}</h1>
      <p>{{ message() || 'TEXT.confirm.message' | translate: params() }}</p>
      <button type="button" class="button" (click)="submit()">
        {{ onSubmitMessage() || 'TEXT.confirm.onSubmitMessage' | translate: params() }}
      </button>
      <button type="button" class="button outlined" (click)="dismiss()">
        {{ onDismissMessage() || 'TEXT.confirm.onDismissMessage' | translate: params() }}
      </button>
    </div>
  `,
})
export class ConfirmPage {
  private readonly dialog = inject(IonModalToken);

  readonly title = input<string>();
  readonly message = input<string>();
  readonly onSubmitMessage = input<string>();
  readonly onDismissMessage = input<string>();
  /** Values for the placeholders of the texts. */
  readonly params = input<object>();

  protected submit(): void {
    void this.dialog.dismiss(true);
  }

  protected dismiss(): void {
    void this.dialog.dismiss(false);
  }
}
