/*
 * Shows a sheet that gives the reason for a refused resend, looked up from the `status` it was
 * opened with.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { TranslatePipe } from '../../core/text/texts';

/**
 * Only 1 and 2 have a text. Any other number gives undefined, and the template then leaves the
 * paragraph out.
 */
const REASONS: Readonly<Record<number, string>> = { 1: 'TEXT.usernotautentication', 2: 'TEXT.userNotFound' };

/** Why no access code was sent. */
@Component({
  selector: 'page-modal-user-access-code',
  imports: [TranslatePipe],
  template: `
    <div class="sheet-body">
      <h1>{{ 'TEXT.ops' | translate }}</h1>
      @if (reason()) {
        <p>{{ reason() | translate }}</p>
      }
      <button type="button" class="button" (click)="closeModal()">{{ 'TEXT.ok' | translate }}</button>
    </div>
  `,
})
export class ModalUserAccessCodePage {
  private readonly dialog = inject(IonModalToken);

  /** The answer's `status`. */
  readonly params = input<number | string>();

  /**
   * Number() lets a `status` of '2' find the same text as 2.
   */
  protected readonly reason = computed(() => REASONS[Number(this.params())]);

  protected closeModal(): void {
    void this.dialog.dismiss();
  }
}
