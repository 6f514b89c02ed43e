/*
 * Decides between a new passenger and a correction, builds the draft for either and stores it in
 * PaxInstance, where the later steps pick it up. For a new one the form is filled from the draft
 * and waits for the names. For a correction the record is fetched first, and the contacts open as
 * soon as the draft stands. The choice travels on as putPaxMenu through the contacts and both
 * address steps, where it finally selects how the data are sent.
 */
import { Component, OnInit, computed, inject, input } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { PaxRegistrationService } from '../../../core/passenger/pax-registration-service';
import { isResponsible } from '../../../core/session/profiles';
import { SessionStore } from '../../../core/session/session-store';
import { TranslatePipe } from '../../../core/text/texts';
import { PaxRecord } from '../../../core/users/routes-provider';
import { fieldControl } from '../../../shared/components/form-field/field-control';
import { FormField } from '../../../shared/components/form-field/form-field';
import { FormStep } from '../../../shared/components/form-step';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { CaptionPipe } from '../caption-pipe';
import { PaxInProgress, startDraft } from '../draft-rules';
import { PaxInstance } from '../pax-instance';
import { isRegistered, known } from '../traveller';

/** First step: sets up the draft and asks for the names. A correction only passes through, to the contacts. */
@Component({
  selector: 'page-pax-name',
  templateUrl: './pax-name-page.html',
  imports: [CaptionPipe, FormField, FormStep, IonContent, PageHeader, ReactiveFormsModule, TranslatePipe],
})
export class PaxNamePage implements OnInit {
  private readonly instance = inject(PaxInstance);
  private readonly modals = inject(ModalInjectable);
  private readonly registration = inject(PaxRegistrationService);
  private readonly requests = pageRequests();
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  /** Any value makes it the correction of the passenger whom the app is about, if he is on file. */
  readonly params = input<unknown>();
  readonly passenger = input<PaxRecord>();
  /** "YYYY-MM-DD" */
  readonly birthDate = input<string>();
  readonly rg = input<string>();
  readonly cpf = input<string>();

  /** A message may bring nothing at all: for whoever is registered that means a correction too. */
  protected readonly putPaxMenu = computed(
    () => isRegistered(this.session) && (Boolean(this.params()) || (!this.passenger() && !this.birthDate())),
  );
  protected readonly subtitleMessage = isResponsible(this.session.getSessionUser())
    ? 'TEXT.pax-name.txtResponsible'
    : 'TEXT.pax-name.txt1';
  protected readonly hints = {
    name: '(ex: Gabriela, Lucas)\n*nome composto também entra aqui, ok?\n(ex: Pedro Henrique, Maria Vitória)',
    middlename: '(ex: Duarte, Duarte Lima, Duarte Lima Ferreira)',
    lastname: '(ex: da Silva, Neto, Alves)\n*se você tem apenas 1 sobrenome, ele entra aqui, ok?',
  };
  protected readonly form = new FormGroup({
    name: fieldControl('name'),
    middlename: fieldControl('surname', { optional: true }),
    lastname: fieldControl('surname'),
  });
  /**
   * Undefined until begin() has run, which in a correction is after the record has arrived;
   * saveNames() does nothing before that.
   */
  private draft?: PaxInProgress;

  /**
   * The inputs are bound by now, which they are not yet in the constructor. For a registered
   * traveller, params or the absence of both passenger and birthDate means a correction; a
   * passenger without params means a new draft. Whoever is not registered gets a new draft in
   * either case.
   */
  ngOnInit(): void {
    if (this.putPaxMenu()) void this.beginCorrection();
    else this.begin(this.passenger());
  }

  protected saveNames(): void {
    if (this.form.invalid || !this.draft) return;
    const { name, middlename, lastname } = this.form.getRawValue();
    // Names are kept trimmed and in capitals: " Ana Maria " becomes "ANA MARIA". An empty middle
    // name stays an empty string.
    this.draft.nome = name.trim().toUpperCase();
    this.draft.sobrenomeCompleto = middlename.trim().toUpperCase();
    this.draft.sobrenome = lastname.trim().toUpperCase();
    // A message may have opened another passenger meanwhile.
    this.instance.saveInstance(this.draft);
    void this.pushPage();
  }

  protected openHelp(): void {
    this.modals.presentOnce('ModalFillFullNameDoubtsPage');
  }

  /**
   * Shared by both ways in. Without a passenger the draft rests on the looked-up birth date and
   * numbers and on the signed-in user.
   */
  private begin(passenger?: PaxRecord): void {
    const lookedUp = { passenger, birthDate: this.birthDate(), rg: this.rg(), cpf: this.cpf() };
    this.draft = startDraft(lookedUp, this.session.getSessionUser());
    // Keeps the record as it came, beside the fields that the steps will change; for a passenger
    // who is not on file it is undefined.
    this.draft.asRead = passenger;
    this.instance.saveInstance(this.draft);
    const { nome, sobrenomeCompleto, sobrenome } = this.draft;
    // setValue() requires a value for every control, so missing names are given as empty strings.
    this.form.setValue({ name: nome ?? '', middlename: sobrenomeCompleto ?? '', lastname: sobrenome ?? '' });
  }

  private async beginCorrection(): Promise<void> {
    // Both uses of known() stand inside the loader, so a missing paxId or an empty answer rejects
    // there just as a failed request does.
    await this.requests.load(
      async () => known(await this.registration.getPaxNormal(known(this.session.getTraveller()?.paxId))),
      (record) => {
        // The draft must be stored before the push, because the contacts page reads it from
        // PaxInstance while it is constructed.
        this.begin(record);
        return this.pushPage();
      },
      {
        whileShown: true,
        failed: (failure) => {
          // Without the record there is nothing to correct, so the error is shown and the page is
          // left instead of offering an empty form.
          this.modals.openModalErro(failure);
          return this.stack.back();
        },
      },
    );
  }

  private pushPage(): Promise<boolean> {
    const putPaxMenu = this.putPaxMenu();
    return this.stack.push(putPaxMenu ? 'PaxContactInformationsPage' : 'PaxGenderPage', { putPaxMenu });
  }
}
