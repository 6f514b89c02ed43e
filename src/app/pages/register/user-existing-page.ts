import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { PageStack } from '../../core/navigation/page-stack';
import { textParam } from '../../core/navigation/text-param';
import { TranslatePipe } from '../../core/text/texts';

/** A phone number has an account already; the way out is a new password. */
@Component({
  selector: 'page-user-existing',
  imports: [TranslatePipe],
  template: `
    <div class="sheet-body">
      <h1>{{ 'TEXT.ops' | translate }}</h1>
      <p>
        {{ 'TEXT.cellexising.txt1' | translate }}
        <strong>{{ params() }}</strong>
        {{ 'TEXT.cellexising.txt2' | translate }}
      </p>
      <p>{{ 'TEXT.cellexising.txt3' | translate }}</p>
      <button type="button" class="button" (click)="dismiss()">{{ 'TEXT.cellexising.txt4' | translate }}</button>
      <button type="button" class="button outlined" (click)="paswordRecover()">
        {{ 'TEXT.cellexising.txt5' | translate }}
      </button>
    </div>
  `,
  styles: `
    strong {
      white-space: nowrap;
    }
  `,
})
export class UserExistingPage {
  private readonly dialog = inject(IonModalToken);
  private readonly stack = inject(PageStack);

  /** The phone number. */
  readonly params = input('', { transform: textParam });

  protected dismiss(): void {
    void this.dialog.dismiss();
  }

  protected async paswordRecover(): Promise<void> {
    const params = this.params();
    if (await this.dialog.dismiss()) await this.stack.push('PasswordRecoverPage', { params });
  }
}
