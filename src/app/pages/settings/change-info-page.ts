/*
 * Lets the signed-in person edit name, e-mail address and nickname. The account is fetched first,
 * and the form appears only once it has been filled. Submitting goes through the mail check, which
 * is handed the actual saving as a callback. Saving updates the server first and then the stored
 * session, so that both hold the same values.
 */
import { Component, OnInit, inject, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { accepted, recordOf } from '../../core/http/answers';
import { PageStack } from '../../core/navigation/page-stack';
import { SessionStore } from '../../core/session/session-store';
import { TranslatePipe } from '../../core/text/texts';
import { RoutesProvider } from '../../core/users/routes-provider';
import { ServicesProvider } from '../../core/users/services-provider';
import { fieldControl } from '../../shared/components/form-field/field-control';
import { FormField } from '../../shared/components/form-field/form-field';
import { MailCheck } from '../../shared/components/form-field/mail-check';
import { NotLoaded } from '../../shared/components/not-loaded';
import { PageHeader } from '../../shared/components/page-header/page-header';

/** Names come from the operator's records as well, and need not pass the sign-up's rule for them. */
const nameControl = (): FormControl<string> =>
  new FormControl('', {
    nonNullable: true,
    // Blanks alone count as empty here, whereas Angular's own `Validators.required` would let them
    // pass. The error keeps that validator's key, `required`.
    validators: ({ value }) => (String(value).trim() ? null : { required: true }),
  });

/** Name, e-mail address and nickname of the account. */
@Component({
  selector: 'page-change-info',
  imports: [FormField, IonContent, NotLoaded, PageHeader, ReactiveFormsModule, TranslatePipe],
  template: `
    <page-header whose="" title="TEXT.settings.changeInfo" />
    <ion-content>
      @if (loaded()) {
        <div class="page">
          <form novalidate [formGroup]="form" (ngSubmit)="onSubmit()">
            <form-field kind="name" [control]="form.controls.name" />
            <form-field kind="surname" [control]="form.controls.surname" />
            <form-field [control]="form.controls.email" />
            <form-field
              label="Apelido"
              placeholder="PLACEHOLDERS.nickname"
              autocomplete="nickname"
              autocapitalize="words"
              [control]="form.controls.nickname"
            />
            <div class="page-footer">
              <button type="submit" class="button" [attr.aria-busy]="mailCheck.busy()">
                {{ 'TEXT.change' | translate }}
              </button>
            </div>
          </form>
        </div>
      } @else {
        <div class="page"><not-loaded [requests]="requests" /></div>
      }
    </ion-content>
  `,
})
export class ChangeInfoPage implements OnInit {
  private readonly modals = inject(ModalInjectable);
  protected readonly requests = pageRequests();
  private readonly routes = inject(RoutesProvider);
  private readonly services = inject(ServicesProvider);
  private readonly stack = inject(PageStack);
  /**
   * Read once when the page is created; without a session user the id falls back to 0.
   */
  private readonly userId = inject(SessionStore).getSessionUser()?.id ?? 0;

  /**
   * Keeps the form out of the template until the account's values are in it, so empty fields
   * cannot be submitted over them.
   */
  protected readonly loaded = signal(false);
  protected readonly form = new FormGroup({
    name: nameControl(),
    surname: nameControl(),
    email: fieldControl('email'),
    nickname: fieldControl('text', { optional: true }),
  });
  /**
   * Must stay below `form`: fields are initialised in order, and the check needs the very control
   * that the form shows.
   */
  protected readonly mailCheck = new MailCheck(this.form.controls.email);

  async ngOnInit(): Promise<void> {
    await this.requests.load(
      () => recordOf(this.routes.getUser(this.userId)),
      ({ nome, sobrenome, email, apelido }) => {
        // `setValue` insists on a value for each control, and these controls hold strings, so
        // whatever the server leaves out or sends as null becomes an empty string.
        this.form.setValue({ name: nome ?? '', surname: sobrenome ?? '', email: email ?? '', nickname: apelido ?? '' });
        this.loaded.set(true);
      },
    );
  }

  protected onSubmit(): Promise<void> {
    // `updateInfos` does not look at the form's validity itself, so it should be reached only
    // through this check.
    return this.mailCheck.submit(() => this.updateInfos());
  }

  private async updateInfos(): Promise<void> {
    const { name, surname, email, nickname } = this.form.getRawValue();
    // An emptied nickname is not sent: the former one stays.
    const payload = { nome: name, sobrenome: surname, email, ...(nickname && { apelido: nickname }) };
    await this.requests.send(
      async () => {
        // Has to come first: if the server does not accept the change, the rejection skips the
        // next step and the session keeps the former values.
        await accepted(this.routes.updateUser(this.userId, payload));
        // Gets the same payload, so an emptied nickname leaves the session's nickname alone as
        // well.
        await this.services.updateSession('user', payload);
      },
      async () => {
        // Not awaited, so going back does not depend on the person closing the message.
        void this.modals.openGenericMessage({ title: 'TEXT.changeInfo.txt2', message: 'TEXT.changeInfo.txt1' });
        // The person may have left while the request ran; a step back would then close a page
        // other than this one.
        if (this.requests.shown) await this.stack.back();
      },
    );
  }
}
