/*
 * Collects e-mail, phones and identity numbers into the draft and opens the address step.
 * Submitting goes through MailCheck, which receives the saving and the question about whose number
 * it is. What is asked and refused depends on who is signed in: a passenger enters his own number,
 * a responsible must enter one that differs from his. In a correction the identity fields are
 * switched off and putPaxMenu is passed on, so that the last step knows which way to send.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { Alerts } from '../../../core/feedback/alerts';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { PageStack } from '../../../core/navigation/page-stack';
import { isPassenger, isResponsible } from '../../../core/session/profiles';
import { SessionStore } from '../../../core/session/session-store';
import { nameText } from '../../../core/text/pipes';
import { TranslatePipe } from '../../../core/text/texts';
import { Utils } from '../../../core/text/utils';
import { fieldControl } from '../../../shared/components/form-field/field-control';
import { FormField } from '../../../shared/components/form-field/form-field';
import { MailCheck } from '../../../shared/components/form-field/mail-check';
import { FormStep } from '../../../shared/components/form-step';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { CaptionPipe } from '../caption-pipe';
import { identityNumbers } from '../draft-rules';
import { PaxInstance } from '../pax-instance';
import { firstStep } from './first-step';

/** Third step: how to reach the passenger and, unless it is a correction, his identity numbers. */
@Component({
  selector: 'page-pax-contact-informations',
  templateUrl: './pax-contact-informations-page.html',
  imports: [CaptionPipe, FormField, FormStep, IonContent, PageHeader, ReactiveFormsModule, TranslatePipe],
})
export class PaxContactInformationsPage implements OnInit {
  private readonly alerts = inject(Alerts);
  private readonly draft = inject(PaxInstance).getInstance();
  protected readonly name = nameText(this.draft.nome ?? '');
  private readonly firstStep = firstStep();
  private readonly modals = inject(ModalInjectable);
  private readonly stack = inject(PageStack);
  private readonly user = inject(SessionStore).getSessionUser();

  readonly putPaxMenu = input(false);

  /**
   * The number in the draft goes first. Without one, a signed-in passenger is offered his own; for
   * anybody else the field starts empty, as the number of the account would not be the
   * passenger's.
   */
  protected readonly form = new FormGroup({
    email: fieldControl('email', { value: this.draft.email }),
    numberCel: fieldControl('phone', {
      value: Utils.formatCel(this.draft.celular || (isPassenger(this.user) ? this.user?.celular : '')),
    }),
    numberPhone: fieldControl('landline', { value: Utils.formatFone(this.draft.fone), optional: true }),
    rg: fieldControl('rg', { value: this.draft.rg, optional: true }),
    cpf: fieldControl('cpf', { value: Utils.formatCpf(this.draft.cpf) }),
  });
  protected readonly mailCheck = new MailCheck(this.form.controls.email);

  ngOnInit(): void {
    // Begun before keepFirst() on purpose of order: the check asks for the views at once, while
    // PaxNamePage can still be among them. The other way round, the step could be taken for one
    // opened without its predecessor.
    void this.firstStep('PaxNamePage');
    if (!this.putPaxMenu()) return;
    // What is not shown must not hold the form up.
    this.form.controls.rg.disable();
    // A disabled control no longer counts for the validity of the group, but getRawValue() in
    // saveContacts() still returns its value, so rg and cpf reach identityNumbers() in a
    // correction too.
    this.form.controls.cpf.disable();
    void this.stack.keepFirst(2);
  }

  /**
   * The second callback answers true at once for a passenger, who is not asked whose number it is;
   * everybody else has to answer the dialog.
   */
  protected checkContacts(): Promise<void> {
    return this.mailCheck.submit(
      () => this.saveContacts(),
      () => isPassenger(this.user) || this.askWhoseNumber(),
    );
  }

  protected openHelp(): void {
    this.modals.openModalInformation();
  }

  /**
   * SIM gives true and NÃO false; the type also leaves room for undefined, so a caller must not
   * take a missing answer for a yes.
   */
  private askWhoseNumber(): Promise<boolean | undefined> {
    return this.alerts.choose({
      title: 'Ops!',
      message: 'Lembrando que esse número tem que ser do passageiro! Esse é o número dele?',
      options: [
        { text: 'SIM', value: true },
        { text: 'NÃO', value: false },
      ],
    });
  }

  private async saveContacts(): Promise<void> {
    const { email, numberCel, numberPhone, ...numbers } = this.form.getRawValue();
    const celular = Utils.clearText(numberCel);
    // Written before the number is compared, so the draft also holds one that is then turned down.
    // The page stays in that case, and the next submit overwrites it.
    Object.assign(this.draft, { email, celular, fone: Utils.clearText(numberPhone) }, identityNumbers(numbers));
    // Compared after clearText(), as the field holds the formatted number; the one in the session
    // has to be in the cleared form to match.
    if (isResponsible(this.user) && this.user?.celular === celular) {
      await this.modals.openGenericMessage({
        title: 'Ops!',
        message: 'O número do passageiro deve ser diferente do seu.',
      });
    } else {
      await this.stack.push('PaxSpecificAddressPage', { putPaxMenu: this.putPaxMenu() });
    }
  }
}
