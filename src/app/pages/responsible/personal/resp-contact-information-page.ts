/*
 * Takes e-mail and phone into the payment flow's session object and leads to RespDocsPage. A
 * submit passes through MailCheck to pushPage, which has the phone validated and then gives the
 * values and the next page's name to the flow. Failures end in `tell`, which offers a way to get
 * in touch for one kind of error and leaves the others to the common handler.
 */
import { Component, inject } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { InappBrowserPlugin } from '../../../core/device/inapp-browser-plugin';
import { Alerts } from '../../../core/feedback/alerts';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { failureText } from '../../../core/http/answers';
import { PaymentErrorHandler } from '../../../core/payment/payment-error-handler';
import { PaymentModel } from '../../../core/payment/payment-model';
import { Texts, TranslatePipe } from '../../../core/text/texts';
import { FormField } from '../../../shared/components/form-field/form-field';
import { MailCheck } from '../../../shared/components/form-field/mail-check';
import { FormStep } from '../../../shared/components/form-step';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { bindForm, requiredText } from '../bind-form';
import { ResponsibleService } from './responsible-service';

/** The second of the responsible's three steps: an e-mail that takes mail, and a phone of his own. */
@Component({
  selector: 'page-resp-contact-information',
  imports: [FormField, FormStep, IonContent, PageHeader, ReactiveFormsModule, TranslatePipe],
  template: `
    <page-header [help]="true" (helped)="modals.openModalInformation()" />
    <ion-content>
      <form-step icon="mail" heading="TEXT.paxContactInformations.title" [steps]="3" [indexStep]="1">
        <form [formGroup]="form" novalidate (ngSubmit)="onSubmit()">
          <form-field kind="email" [control]="form.controls.email" />
          <form-field kind="phone" [control]="form.controls.cellphone" />
          <button type="submit" class="button" [attr.aria-busy]="mailCheck.busy()">
            {{ 'TEXT.continue' | translate }}
          </button>
        </form>
      </form-step>
    </ion-content>
  `,
})
export class RespContactInformationPage {
  private readonly alerts = inject(Alerts);
  private readonly browser = inject(InappBrowserPlugin);
  private readonly errors = inject(PaymentErrorHandler);
  private readonly flow = inject(PaymentModel);
  private readonly requests = pageRequests();
  private readonly responsibles = inject(ResponsibleService);
  private readonly texts = inject(Texts);
  protected readonly modals = inject(ModalInjectable);

  protected readonly form = new FormGroup({ email: requiredText(), cellphone: requiredText() });
  /**
   * Gets the control and not its value, so it can read what stands there at the time of the
   * submit. It has to stay below `form`, which it uses at once.
   */
  protected readonly mailCheck = new MailCheck(this.form.controls.email);

  constructor() {
    // From here on each change is written into the session object as it is typed, without waiting
    // for the submit. No input is involved, so the constructor is early enough.
    bindForm(this.form, this.flow.getSession());
  }

  protected onSubmit(): void {
    void this.mailCheck.submit(() => this.pushPage());
  }

  /**
   * Runs when MailCheck calls it, and gives back the promise of `send`, so that the caller can
   * wait for the request as well.
   */
  private pushPage(): Promise<boolean> {
    // One copy serves both steps: the values handed to the flow are the ones whose phone was
    // validated, even if a field changes while the request is under way.
    const values = this.form.getRawValue();
    return this.requests.send(
      () => this.responsibles.validatePhone(values),
      () => this.flow.pushPage(values, 'RespDocsPage'),
      { overlay: false, failed: (failure) => this.tell(failure) },
    );
  }

  private async tell(failure: unknown): Promise<void> {
    const words = failureText(failure);
    // The comparison is with the text key, so it must come before `texts.of` turns the key into
    // words. A failure with another text goes to the common handler, and no choice is offered for
    // it.
    if (words !== 'ERRORS.respCellphoneError') return this.errors.handleError(failure);
    const contact = await this.alerts.choose({
      title: this.texts.of('TEXT.ops'),
      message: this.texts.of(words),
      options: [
        { text: this.texts.of('TEXT.ok'), value: false },
        { text: this.texts.of('TEXT.requesterro.txt4'), value: true },
      ],
    });
    // The second option gives true and opens WhatsApp. OK gives false, which leaves the user on
    // the form with the values still in it.
    if (contact) this.browser.openWhatsApp();
  }
}
