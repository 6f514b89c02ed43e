import { Injectable, inject } from '@angular/core';
import { FilePathPlugin } from '../device/file-path-plugin';
import { accepted } from '../http/answers';
import { isRefusal } from '../http/http-interceptor';
import { filled } from '../passenger/pax-payloads';
import { isResponsible } from '../session/profiles';
import { SecureStorageProvider } from '../session/secure-storage-provider';
import { Passenger, SessionUser } from '../session/session-records';
import { SessionPart, SessionStore } from '../session/session-store';
import { Utils } from '../text/utils';
import { KinshipOption, PaxRecord, PhoneOwner, RoutesProvider } from './routes-provider';

/** What a passenger is looked for by; `data` is the birth date, "DD/MM/YYYY". */
export interface PassengerFilter {
  data?: string;
  email?: string;
  rg?: string;
}

/** `status` 1 comes with the passenger found and what he was found by. */
export type PassengerLookup = { status: 0 } | { status: 1; dados: PassengerFilter & { paxId: number } };

/** What the parts of the session are called in the stored record. */
const STORED = {
  user: 'usuario',
  responsible: 'responsavel',
  responsible2: 'responsavel2',
  proposal: 'proposta',
} as const satisfies Record<SessionPart, string>;

/** What the general calls need done before they are sent, or after they were answered. */
@Injectable({ providedIn: 'root' })
export class ServicesProvider {
  private readonly files = inject(FilePathPlugin);
  private readonly routes = inject(RoutesProvider);
  private readonly secureStorageProvider = inject(SecureStorageProvider);
  private readonly session = inject(SessionStore);

  async getIp(): Promise<string | undefined> {
    return (await this.routes.getIp())?.IP;
  }

  getTypeUser(phone: string): Promise<PhoneOwner | null> {
    return this.routes.getTypeUser(Utils.clearText(phone));
  }

  /** The user who signs in with this phone, if any. */
  getUserCel(phone: string): Promise<SessionUser | null> {
    return this.routes.getUserCel(Utils.clearText(phone));
  }

  /** Whether the address takes mail. A refusal, and an answer of nothing, tell of the mailer and judge no address. */
  async checkEmail(email: string): Promise<boolean> {
    const answer = await this.routes.checkEmail(email);
    return !answer || isRefusal(answer) || answer.auth === 1 || answer.auth === 2;
  }

  /** Of several passengers the last counts; of twins, the last who has most of the typed first name. */
  async getPassenger({ data, email, rg }: PassengerFilter, firstName = ''): Promise<PassengerLookup> {
    const day = Utils.formatBirthDate(data) || undefined;
    const found = await this.routes.getPassengers({
      nascimentoDataDe: day,
      nascimentoDataAte: day,
      email: email || undefined,
      rg: rg || undefined,
    });
    const shared = found.map((each) => sharedNames(firstName, each));
    const passenger = found.findLast((_, index) => shared[index] === Math.max(...shared));
    if (!passenger) return { status: 0 };
    return { status: 1, dados: { paxId: passenger.id, data, ...(email && { email }), ...(rg && { rg }) } };
  }

  /** Of several passengers with this address the first counts. */
  async getPassengerEmail(
    email: string,
  ): Promise<{ status: 0 } | { status: 1; dados: { email?: string; id: number } }> {
    const [passenger] = await this.routes.getPassengers({ email });
    return passenger ? { status: 1, dados: { email: passenger.email, id: passenger.id } } : { status: 0 };
  }

  /** The texts as they are shown: "PAI" and "pai" are both "Pai". */
  async getKinship(): Promise<KinshipOption[]> {
    const options = await this.routes.getKinship();
    return options.map((option) => {
      const text = option.parentesco;
      return { ...option, parentesco: text.charAt(0).toUpperCase() + text.slice(1).toLowerCase() };
    });
  }

  async uploadImage(path: string, userId: number): Promise<string> {
    await this.routes.updatePhotoPax(userId, await this.files.readFile(path));
    return 'Upload realizado com sucesso';
  }

  /**
   * Moves a user to a step of the journey. Responsibles also move their passengers, and have a step of their own for each
   * of them: the session and the stored record follow only when the signed-in person moves with the passenger in view.
   */
  async putStepPax(userId: number, etapaId: number, usuarioIdPax?: number): Promise<unknown> {
    const answer = await accepted(this.routes.updateUser(userId, { etapaId, ...(usuarioIdPax && { usuarioIdPax }) }));
    const inView = [undefined, userId, this.session.getTraveller()?.id].includes(usuarioIdPax);
    if (inView && userId === this.session.getSessionUser()?.id) await this.updateSession('user', { etapaId });
    return answer;
  }

  /** The signed-in person's next step. A message may open the pages before it again, which must set nobody back. */
  async moveOn(etapaId: number): Promise<void> {
    const user = this.session.getSessionUser();
    if (user && (user.etapaId ?? 0) < etapaId) await this.putStepPax(user.id, etapaId);
  }

  /** What was saved of the signed-in responsible. The whole name is one field: a surname from before is none of a new one. */
  renewResponsible(saved: { nome?: string }): Promise<void> {
    const renamed = saved.nome && saved.nome !== this.session.getResponsible()?.['nome'];
    return this.updateSession('responsible', { ...saved, ...(renamed && { sobrenome: '' }) });
  }

  /** What was saved of a passenger: his responsible's app knows him as he was when he was chosen. */
  async renewPassenger(
    paxId: number,
    saved: Pick<Passenger, 'nome' | 'sobrenome' | 'celular' | 'email'>,
  ): Promise<void> {
    const chosen = this.session.getCustom('passenger');
    if (chosen?.paxId !== paxId || !isResponsible(this.session.getSessionUser())) return;
    const { nome, sobrenome, celular, email } = saved;
    const renewed = filled({ nome, sobrenome, celular, email });
    Object.assign(chosen, renewed);
    await this.secureStorageProvider.storageUpdate((record) => Object.assign(record.passageiro ?? {}, renewed));
  }

  /** Merges into a part of the session and of the stored record. Without a stored record neither changes. */
  updateSession(part: SessionPart, patch: Record<string, unknown>): Promise<void> {
    return this.secureStorageProvider.storageUpdate((record) => {
      this.session.updateSession(part, patch);
      const stored = STORED[part];
      Object.assign(record, { [stored]: { ...record[stored], ...patch } });
    });
  }
}

/** With how many of the typed names the record begins. "João Pedro" may be on file as João, with the surname Pedro. */
function sharedNames(typed: string, { nome, sobrenomeCompleto, sobrenome }: PaxRecord): number {
  const words = (text: string): string[] => Utils.folded(text).split(/\s+/).filter(Boolean);
  const onFile = words([nome, sobrenomeCompleto, sobrenome].join(' '));
  const names = words(typed);
  const other = names.findIndex((name, index) => name !== onFile[index]);
  return other < 0 ? names.length : other;
}
