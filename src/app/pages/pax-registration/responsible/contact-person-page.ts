/*
 * Takes the contact of the responsible and brings the steps to their end. On opening,
 * ResponsibleDraft makes sure that there is a draft to work on, and without a name in it the page
 * gives way to the first step. Submitting leads through the mail check, the comparison with the
 * passenger's own number and the confirming sheet to ResponsibleSending, whose answer decides
 * where the user goes next. What is typed is kept in the session under 'paxTemp', the same record
 * that the draft reads.
 */
import { Component, OnInit, computed, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { InappBrowserPlugin } from '../../../core/device/inapp-browser-plugin';
import { Alerts } from '../../../core/feedback/alerts';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { PaxRegistrationModel } from '../../../core/passenger/pax-registration-model';
import { isPassenger } from '../../../core/session/profiles';
import { SessionStore } from '../../../core/session/session-store';
import { Texts, TranslatePipe } from '../../../core/text/texts';
import { Utils } from '../../../core/text/utils';
import { fieldControl } from '../../../shared/components/form-field/field-control';
import { FormField } from '../../../shared/components/form-field/form-field';
import { MailCheck } from '../../../shared/components/form-field/mail-check';
import { FormStep } from '../../../shared/components/form-step';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { CORRECTED, leaveCorrection } from '../correction';
import { ResponsibleDraft } from './responsible-draft';
import { ResponsibleSending, Sent } from './responsible-sending';

/** Last of the responsible's steps: phone and e-mail. Once the number is confirmed, all three steps are sent. */
@Component({
  selector: 'page-contact-person',
  imports: [FormField, FormStep, IonContent, PageHeader, ReactiveFormsModule, TranslatePipe],
  template: `
    <page-header [help]="true" (helped)="openHelp()" />
    <ion-content>
      <form-step
        icon="iphoneResp"
        heading="TEXT.contactperson.txt1"
        [text]="correction() ? undefined : 'TEXT.contactperson.txt2'"
        [steps]="3"
        [indexStep]="2"
      >
        <form [formGroup]="form" novalidate (ngSubmit)="checkContact()">
          <form-field autocomplete="off" [control]="form.controls.respNumberCel" />
          <form-field autocomplete="off" [control]="form.controls.respEmail" />
          <button class="button" type="submit" [attr.aria-busy]="mailCheck.busy()">
            {{ 'TEXT.continue' | translate }}
          </button>
        </form>
      </form-step>
    </ion-content>
  `,
})
export class ContactPersonPage implements OnInit {
  private readonly alerts = inject(Alerts);
  private readonly browser = inject(InappBrowserPlugin);
  private readonly modals = inject(ModalInjectable);
  private readonly model = inject(PaxRegistrationModel);
  private readonly requests = pageRequests();
  private readonly sending = inject(ResponsibleSending);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly texts = inject(Texts);

  /** Any value makes it a correction, if there is somebody on file. */
  readonly params = input<unknown>();

  /**
   * Has to stand above onFile and form, which read it while the fields are being set up.
   */
  private readonly draft = new ResponsibleDraft();
  /**
   * Held as a signal because begin may read the responsible after construction; ngOnInit then sets
   * it again and correction follows.
   */
  private readonly onFile = signal(this.draft.isOnFile);
  /** Only a passenger invites his responsible: whoever pays or travels as a teacher is one already. */
  protected readonly correction = computed(
    () => (Boolean(this.params()) && this.onFile()) || !isPassenger(this.session.getSessionUser()),
  );
  protected readonly form = new FormGroup({
    respNumberCel: fieldControl('phone', { value: this.draft.value.respNumberCel }),
    respEmail: fieldControl('email', { value: this.draft.value.respEmail }),
  });
  protected readonly mailCheck = new MailCheck(this.form.controls.respEmail);

  /**
   * takeUntilDestroyed without an argument needs the injection context, so the subscription has to
   * be made here and not in ngOnInit.
   */
  constructor() {
    // Whoever goes a step back finds again what he has typed.
    this.form.valueChanges
      .pipe(takeUntilDestroyed())
      .subscribe((typed) => this.session.updateCustomSession('paxTemp', typed));
  }

  async ngOnInit(): Promise<void> {
    // With one of these two steps below in the stack nothing is read and the callback does not
    // run, so the form keeps the values from the draft. Otherwise the contact on file fills it,
    // with empty strings for what is missing.
    const begun = await this.draft.begin(
      ['RespDocumentsPage', 'KinshipPage'],
      ({ respNumberCel = '', respEmail = '' }) => this.form.setValue({ respNumberCel, respEmail }),
    );
    // The draft has already led away from this page, either to the passenger's own registration or
    // back, so no further navigation may follow.
    if (!begun) return;
    this.onFile.set(this.draft.isOnFile);
    // With nobody on file the steps begin with his name.
    if (!this.draft.value.respName) await this.stack.replace('RespDocumentsPage', { params: this.params() });
    else if (this.correction()) await this.stack.keepFirst(2);
  }

  protected checkContact(): Promise<void> {
    return this.mailCheck.submit(
      () => this.confirm(),
      () => this.isAnothersNumber(),
    );
  }

  protected openHelp(): void {
    this.modals.openModalInformation();
  }

  /**
   * Gives true when the number may be used. The comparison concerns passengers alone: a payer or
   * teacher may well enter his own number, since he is the responsible himself. The typed number
   * goes through Utils.clearText first, because the field holds it with its mask.
   */
  private async isAnothersNumber(): Promise<boolean> {
    const user = this.session.getSessionUser();
    const own = isPassenger(user) && user?.celular === Utils.clearText(this.form.controls.respNumberCel.value);
    if (own) await this.offerContact('TEXT.respNumberNot.txt1', this.texts.of('TEXT.respNumberNot.txt2'));
    return !own;
  }

  private async confirm(): Promise<void> {
    // The flag is read once, so that the question and the sending treat the case alike.
    const typed = this.form.getRawValue();
    const correction = this.correction();
    // Must come before the sending, which is handed nothing but the correction flag and so depends
    // on the stored draft for what was typed.
    this.model.setPaxStorage(typed, 'ContactPersonPage');
    const question = { params: typed.respNumberCel, atualizacao: correction };
    // Any answer but a yes ends here; the form and the stored draft stay as they are, and the user
    // can change the number and submit again.
    if (!(await this.modals.present<boolean>('ModalConfirmResponsibleCellphonePage', question))) return;
    await this.requests.send(
      () => this.sending.send({ correction }),
      (sent) => this.leadOn(sent),
    );
  }

  /**
   * A correction leaves the steps before its message opens, so that the message stands over the
   * page returned to. Where the server refuses without words of its own, the general error is
   * shown instead; refused data also offers the contact, a refused phone does not.
   */
  private async leadOn(sent: Sent): Promise<unknown> {
    switch (sent.end) {
      case 'invited':
        return this.stack.push('JustWaitPage');
      case 'corrected':
        await leaveCorrection(this.stack);
        return this.modals.openGenericMessage({ message: CORRECTED });
      case 'dataRefused':
        return sent.words ? this.offerContact('TEXT.ops', sent.words) : this.modals.openModalErro();
      case 'phoneRefused':
        return sent.words ? this.modals.openGenericMessage({ title: sent.words }) : this.modals.openModalErro();
    }
  }

  /**
   * The title is a text key, but the message is finished text, because it may be the server's own
   * words.
   */
  private async offerContact(title: string, message: string): Promise<void> {
    const wanted = await this.alerts.choose({
      title: this.texts.of(title),
      message,
      options: [
        { text: this.texts.of('TEXT.contactSac'), value: true },
        { text: this.texts.of('TEXT.ok'), value: false },
      ],
    });
    if (wanted) this.browser.openWhatsApp();
  }
}
