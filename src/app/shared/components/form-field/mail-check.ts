import { inject, signal } from '@angular/core';
import { AbstractControl, FormControl } from '@angular/forms';
import { pageRequests } from '../../../core/feedback/page-requests';
import { soon } from '../../../core/feedback/soon';
import { ServicesProvider } from '../../../core/users/services-provider';

/**
 * Sends a form on only when its e-mail address takes mail. A refused address is marked until it is changed or checked
 * again; a mailer that cannot be reached holds nobody up. A page makes one while it is constructed.
 */
export class MailCheck {
  private readonly requests = pageRequests();
  private readonly services = inject(ServicesProvider);
  /** For the form's button, which shows that it works: there is no overlay. */
  readonly busy = signal(false);

  constructor(private readonly email: FormControl<string>) {}

  /**
   * For the form's submit. `mayGoOn` is asked of a valid form before the mailer is; `then` follows an accepted address.
   * A further submit does nothing until all three have ended.
   */
  async submit(then: () => unknown, mayGoOn: () => unknown = () => true): Promise<void> {
    await this.requests.send(
      () => this.passes(this.email.root, mayGoOn),
      (passed) => passed && then(),
      { overlay: false, whileShown: true },
    );
  }

  private async passes(form: AbstractControl, mayGoOn: () => unknown): Promise<boolean> {
    this.email.updateValueAndValidity();
    if (form.invalid || !(await mayGoOn())) return false;
    const asked = JSON.stringify(form.value);
    this.busy.set(true);
    const takesMail = await soon(this.services.checkEmail(this.email.value), 10_000).catch(() => true);
    this.busy.set(false);
    // The form stays open meanwhile, and what was typed since has passed no check.
    if (asked !== JSON.stringify(form.value)) return false;
    if (!takesMail) this.email.setErrors({ emailvalidator: { valid: false } });
    return takesMail;
  }
}
