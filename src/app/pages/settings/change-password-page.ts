/*
 * Exchanges the present password for a new one that must be typed twice. The form checks each
 * field, a computed signal compares the two new entries, and submitting sends the change only if
 * both agree. An unanswered attempt is remembered in `inDoubt`, so that the next one can also try
 * that password as the present one.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { PageStack } from '../../core/navigation/page-stack';
import { TranslatePipe } from '../../core/text/texts';
import { fieldControl } from '../../shared/components/form-field/field-control';
import { FormField } from '../../shared/components/form-field/form-field';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { ChangePasswordRoute } from './change-password-route';

/** A new password in exchange for the present one. The person stays signed in. */
@Component({
  selector: 'page-change-password',
  imports: [FormField, IonContent, PageHeader, ReactiveFormsModule, TranslatePipe],
  template: `
    <page-header whose="" title="TEXT.settings.changePassword" />
    <ion-content>
      <div class="page">
        <form novalidate [formGroup]="form" (ngSubmit)="onSubmit()">
          <form-field
            kind="password"
            label="Senha atual"
            placeholder="PLACEHOLDERS.currentPassword"
            autocomplete="current-password"
            [control]="form.controls.currentPassword"
          />
          <form-field
            label="Nova senha"
            placeholder="PLACEHOLDERS.newPassword"
            autocomplete="new-password"
            hint="Pelo menos 6 caracteres."
            [control]="form.controls.newPassword"
          />
          <div>
            <form-field
              label="Repita a nova senha"
              placeholder="PLACEHOLDERS.newPassword"
              autocomplete="new-password"
              [control]="form.controls.repeatedNewPassword"
            />
            @if (differs()) {
              <p class="error" role="status">{{ 'VALIDATORS.repNewPassValid' | translate }}</p>
            }
          </div>
          <div class="page-footer">
            <button type="submit" class="button">{{ 'TEXT.change' | translate }}</button>
          </div>
        </form>
      </div>
    </ion-content>
  `,
})
export class ChangePasswordPage {
  private readonly modals = inject(ModalInjectable);
  private readonly requests = pageRequests();
  private readonly route = inject(ChangePasswordRoute);
  private readonly stack = inject(PageStack);

  protected readonly form = new FormGroup({
    // Only the server judges the present password. The new one must pass the login's check, or it locks its owner out.
    currentPassword: new FormControl('', { nonNullable: true, validators: Validators.required }),
    newPassword: fieldControl('password'),
    repeatedNewPassword: fieldControl('password'),
  });
  /** Sent before, while nobody knows whether it was taken. */
  private inDoubt?: string;
  /**
   * Turns the form's changes into a signal that `differs` can follow. It is undefined until
   * something is typed, hence the `?? {}` below.
   */
  private readonly typed = toSignal(this.form.valueChanges);
  protected readonly differs = computed(() => {
    const { newPassword, repeatedNewPassword } = this.typed() ?? {};
    // An empty repetition does not count as different, so the message waits until the person
    // starts on that field; its own validator deals with the empty case.
    return !!repeatedNewPassword && repeatedNewPassword !== newPassword;
  });

  protected async onSubmit(): Promise<void> {
    // The comparison is not a validator of the form, so `form.invalid` alone would let two
    // different new passwords through.
    if (this.form.invalid || this.differs()) return;
    const { currentPassword, newPassword } = this.form.getRawValue();
    await this.requests.send(
      () => this.change(currentPassword, newPassword),
      async (answer) => {
        // A null answer or any status other than 1 counts as a refusal. The page stays open with
        // the form as typed.
        if (answer?.status !== 1) {
          void this.modals.openGenericMessage({ title: 'TEXT.ops', message: 'TEXT.passwordreject' });
          return;
        }
        void this.modals.openGenericMessage({ title: 'TEXT.success', message: 'TEXT.passwordreset' });
        if (this.requests.shown) await this.stack.back();
      },
    );
  }

  /** After a lost answer the password typed as the present one may be the old one already. */
  private async change(senhaAntiga: string, senhaNova: string): ReturnType<ChangePasswordRoute['changeUserPassword']> {
    // Read before the next line overwrites it, or the earlier attempt would be lost.
    const before = this.inDoubt;
    // Set before the request: if that rejects, the method ends here and the value remains for the
    // next try.
    this.inDoubt = senhaNova;
    let answer = await this.route.changeUserPassword({ senhaAntiga, senhaNova });
    // Say A was to become B and the answer was lost. The person types A again, now with C as the
    // new one; the server refuses A, so B is tried as the present password. Without an earlier
    // doubt the first answer stands.
    if (answer?.status !== 1 && before) {
      answer = await this.route.changeUserPassword({ senhaAntiga: before, senhaNova });
    }
    // Reached only when the server has answered, be it with yes or no. A rejected request skips it
    // and keeps the doubt.
    this.inDoubt = undefined;
    return answer;
  }
}
