/*
 * Reads the passenger's record from the server together with any draft kept on the device, and
 * settles which of the two the person goes on with. A draft survives only while the record is
 * unsent and its questionnaire still has the same idModelo; otherwise the server's reading
 * replaces it. The result is left in the shared model and the session, from which the next page
 * starts, and in a target that the button pushes. A record already sent goes to the review without
 * waiting for the button.
 */
import { Component, OnInit, inject } from '@angular/core';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { singleRun } from '../../../core/feedback/single-run';
import { PageStack } from '../../../core/navigation/page-stack';
import { SessionStore } from '../../../core/session/session-store';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { MedicalMessages } from '../medical-messages';
import { MedicalSubject } from '../medical-subject';
import { RecordIntro } from '../record-intro';
import { missingIn, stands } from './draft-rules';
import { MedicalModel } from './medical-model';
import { MedicalAnswers, MedicalDraft } from './medical-records';
import { MedicalRoutes } from './medical-routes';

const QUESTIONNAIRE = 'MedicalRecordStep_1Page';
const REVIEW = 'MedicalRecordStep_6Page';
const SENT_BACK = 1;

/** Reads the passenger's record while it says what the record is for, and decides where the person goes on. */
@Component({
  selector: 'page-medical-record-intro',
  imports: [PageHeader, RecordIntro],
  template: `
    <page-header />
    <record-intro (continued)="pushPage()" />
  `,
})
export class MedicalRecordIntroPage implements OnInit {
  private readonly medicalModel = inject(MedicalModel);
  private readonly messages = inject(MedicalMessages);
  private readonly modals = inject(ModalInjectable);
  private readonly requests = pageRequests();
  private readonly routes = inject(MedicalRoutes);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly subject = inject(MedicalSubject);

  /**
   * Set only together with a draft in the model, because both pages it can name need one. It stays
   * unset when the reading came without sections or the person declined to lose answers.
   */
  private target?: string;

  /** The draft stays until there is another one: a message may open this page over the questionnaire. */
  ngOnInit(): void {
    if (this.subject.known) void this.setStorage();
  }

  /** After a reading that failed, the button reads again. */
  protected readonly pushPage = singleRun(async () => {
    if (!this.subject.known) return this.messages.tellWhoFillsIn();
    if (!this.target) await this.setStorage();
    if (this.target && this.requests.shown) await this.stack.push(this.target);
  });

  private setStorage(): Promise<boolean> {
    return this.requests.load(
      async () => {
        // The server's record comes first, as the kept draft is checked against it.
        const read = await this.routes.getMedicalData();
        return { read, stored: await this.medicalModel.getStorage(read) };
      },
      ({ read, stored }) => this.begin(read, stored),
      { failed: this.messages.tell },
    );
  }

  private async begin(read: MedicalAnswers, stored: MedicalDraft | null): Promise<void> {
    const { id, erro, secoes } = read;
    const renewed = stored !== null && stored.record.idModelo !== read.idModelo;
    // With an id on the record, or idModelo 3 in the draft against 4 in the reading, this is null
    // and the server's answers are taken.
    const draft = id || renewed ? null : stored;
    if (stored && !draft && !stands(stored.record, read)) {
      // Answers are compared only with a sent record; for a renewed questionnaire the list stays
      // empty and the news is enough. Declining the loss returns before the model is touched, so
      // the kept draft is not overwritten.
      const missing = id ? missingIn(read, stored.record) : [];
      if (!missing.length) void this.messages.tellNews(id ? 'changed' : 'renewed');
      else if (!(await this.messages.tellMissing(missing, Boolean(erro) || renewed))) return;
    }
    // Written at every reading, so that an earlier erro does not linger, and before any push,
    // because the review copies disabledForm once, when it is created.
    this.session.setCustom('disabledForm', Boolean(erro));
    this.session.setCustom('disabledFormMessage', erro?.mensagem);
    if (erro) void this.modals.openGenericMessage({ message: erro.mensagem });
    if (secoes.length) {
      this.medicalModel.begin(read, draft);
      this.target = id || erro || draft ? REVIEW : QUESTIONNAIRE;
    }

    if (!this.requests.shown) return;
    // With codigo 1, a sent record's review takes the place of this page, while an unsent one
    // leads back.
    const sent = id && this.target;
    if (erro?.codigo === SENT_BACK) await (sent ? this.stack.replace(REVIEW) : this.stack.back());
    else if (sent) await this.stack.push(REVIEW);
  }
}
