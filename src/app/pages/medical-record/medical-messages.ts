import { Injectable, inject } from '@angular/core';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { refusalText, saidNo } from '../../core/http/answers';
import { failureBody } from '../../core/http/http-interceptor';
import { Texts } from '../../core/text/texts';
import { SacContacts } from '../../core/ticket/ticket-records';
import { ReviewLine } from './record-views';

interface RefusalBody {
  message: string;
  /** For what only customer service can settle. */
  hideMessage: { error?: { message?: string } };
}

/** What the record service said no with. Nothing for any other failure, or a refusal without words. */
export function refusalOf(failure: unknown): { text: string; withContacts: boolean } | undefined {
  if (!saidNo(failure)) return undefined;
  const { message, hideMessage } = failureBody<RefusalBody>(failure);
  const text = hideMessage ? hideMessage.error?.message : message || refusalText(failure.body);
  return text ? { text, withContacts: Boolean(hideMessage) } : undefined;
}

/** What both questionnaires ask and tell. */
@Injectable({ providedIn: 'root' })
export class MedicalMessages {
  private readonly modals = inject(ModalInjectable);
  private readonly texts = inject(Texts);

  readonly tell = (failure: unknown): void => {
    const refusal = refusalOf(failure);
    if (!refusal) this.modals.openModalErro();
    else if (refusal.withContacts) this.openContacts(refusal.text);
    else void this.modals.openGenericMessage({ title: refusal.text });
  };

  /** Whether the person declares the answers true. */
  askDeclaration(): Promise<boolean | undefined> {
    return this.modals.openDialog({
      icon: 'warning',
      title: 'TEXT.atention',
      paragraphs: [
        'TEXT.medical-record.medicalRecord6.confirmMessage',
        { strong: 'TEXT.medical-record.modalConfirm.title' },
      ],
      options: [
        { text: 'TEXT.confirm.title', value: true },
        { text: 'TEXT.incorrect', value: false },
      ],
    });
  }

  async tellWhoFillsIn(): Promise<void> {
    await this.modals.openGenericMessage({
      title: 'TEXT.medical-record.title',
      message: 'TEXT.medical-record.byResponsible',
    });
  }

  /** Why the answers on screen are no longer those that the person left there. */
  async tellNews(news: 'arrived' | 'changed' | 'renewed' | 'unsaved'): Promise<void> {
    await this.modals.openGenericMessage({
      title: 'TEXT.medical-record.title',
      message: `TEXT.medical-record.${news}`,
    });
  }

  /**
   * What this parent has answered, and the record on file lacks. True once it was read: only then may the device forget
   * the answers.
   */
  async tellMissing(lines: readonly ReviewLine[], closed = false): Promise<boolean> {
    const answers = lines.map(({ question, answer, note }) => {
      const said = [this.texts.of(answer), note].filter(Boolean);
      return { strong: `${this.texts.of(question)} – ${said.join(', ')}` };
    });
    const wayOut = closed ? 'TEXT.medical-record.callAboutMissing' : 'TEXT.medical-record.addMissing';
    const read = await this.modals.openDialog({
      title: 'TEXT.medical-record.title',
      paragraphs: ['TEXT.medical-record.missing', ...answers, wayOut],
      options: [{ text: 'TEXT.ok', value: true }],
      dismissable: false,
    });
    return read === true;
  }

  private openContacts(textoFichaMedica: string): void {
    const params: SacContacts = {
      telefone: this.texts.of('TEXT.contact-center.phone'),
      email: this.texts.of('TEXT.contact-center.mail'),
      zap: this.texts.of('TEXT.contact-center.zap'),
      textoFichaMedica,
    };
    this.modals.presentOnce('ModalInformacoeSac', { params });
  }
}
