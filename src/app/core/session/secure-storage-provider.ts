import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { DeviceStore } from '../device/device-store';
import { IN_DOUBT, PASSENGER_DRAFTS } from './belongings';
import { decryptText, encryptText, md5Hex } from './passphrase-cipher';
import { isTeacher } from './profiles';
import { LoginResponse } from './session-records';
import { turns } from './turns';

const SLOT = 'signedIn';
/** Earlier versions kept the record under a key that gave the passphrase away. */
const FORMER_SLOT = environment.Storage;

/** Keeps the signed-in record on the device, encrypted, and builds people's QR codes. */
@Injectable({ providedIn: 'root' })
export class SecureStorageProvider {
  private readonly store = inject(DeviceStore);
  private session = '';
  /** An update under way must neither lose the next one nor bring back who signed out. */
  private readonly inTurn = turns();

  /** Rejects when nobody is signed in, or when the record cannot be read. */
  storageDecrypt(): Promise<LoginResponse> {
    return this.inTurn(() => this.read());
  }

  async getStorageToken(): Promise<string> {
    return (await this.storageDecrypt()).token;
  }

  async storageEncrypt(record: LoginResponse): Promise<void> {
    if (!record) throw new Error('Nothing to store');
    // As it is now: the caller may go on changing it.
    const text = encryptRecord(record);
    await this.inTurn(() => this.store.set(SLOT, text));
  }

  /** Changes parts of the stored record; what others change meanwhile is kept. */
  storageUpdate(change: (record: LoginResponse) => void): Promise<void> {
    return this.inTurn(async () => {
      const record = await this.read();
      change(record);
      await this.store.set(SLOT, encryptRecord(record));
    });
  }

  /** Renews the encrypted copy that is held in memory. */
  sessionEncrypt(record: Pick<LoginResponse, 'usuario' | 'token'>): void {
    this.session = encryptText(JSON.stringify(record), environment.Session);
  }

  sessionDecryp(passphrase: string): LoginResponse {
    return JSON.parse(decryptText(this.session, passphrase)) as LoginResponse;
  }

  sessionForget(): void {
    this.session = '';
  }

  /** The value of a person's QR code: a signature, a dot, the id. */
  encryptId(userId: number): string {
    const id = btoa(String(userId));
    return `${md5Hex(id + environment.SecretKeyCommission)}.${id}`;
  }

  /** The user id in a QR code, or null when this app's secret did not sign it. */
  decryptId(qrCode: string): number | null {
    const dot = qrCode.indexOf('.');
    const id = qrCode.slice(dot + 1);
    if (dot < 0 || qrCode.slice(0, dot) !== md5Hex(id + environment.SecretKeyCommission)) return null;
    try {
      const userId = Number(atob(id));
      return Number.isInteger(userId) ? userId : null;
    } catch {
      return null;
    }
  }

  /**
   * Empties the device's storage, but for what is in doubt. A new start shows neither the last person nor the welcome
   * slides.
   */
  clearStorage(): Promise<void> {
    return this.inTurn(() => this.clear());
  }

  /** Empties the device's storage for another access. The same person with the same passenger keeps the drafts. */
  storageReplace(record: LoginResponse): Promise<void> {
    const text = encryptRecord(record);
    return this.inTurn(async () => {
      const before = await this.read().catch(() => null);
      await this.clear(before && sameAccess(before, record) ? PASSENGER_DRAFTS : []);
      await this.store.set(SLOT, text);
    });
  }

  private async clear(drafts: readonly string[] = []): Promise<void> {
    const keys = [...IN_DOUBT, ...drafts];
    const kept = await Promise.all(keys.map(async (key) => [key, await this.store.get(key)] as const));
    await this.store.clear();
    for (const draft of ['dadosPaxtemp', 'medicalModel', 'medicalTemp', 'medicalTempOld']) {
      await this.store.set(draft, null);
    }
    await this.store.set('WelcomePage', true);
    await this.store.set('SurveyModalShowing', false);
    await this.store.set('readPartyDescription', false);
    for (const [key, value] of kept) if (value !== null) await this.store.set(key, value);
  }

  private async read(): Promise<LoginResponse> {
    const text = (await this.store.get<string>(SLOT)) ?? (await this.moveFormerSlot());
    if (!text) throw new Error('Nobody is signed in');
    const record = JSON.parse(decryptText(text, environment.Storage)) as LoginResponse | null;
    const usuario = record?.usuario;
    if (!record || !usuario) throw new Error('The stored record has no user');
    if (isTeacher(usuario) && usuario.paxId) record.passageiro = { paxId: usuario.paxId, id: usuario.paxId };
    return record;
  }

  private async moveFormerSlot(): Promise<string | null> {
    const text = await this.store.get<string>(FORMER_SLOT);
    if (text) {
      await this.store.set(SLOT, text);
      await this.store.remove(FORMER_SLOT);
    }
    return text;
  }
}

function sameAccess(one: LoginResponse, other: LoginResponse): boolean {
  const paxId = one.passageiro?.paxId;
  return one.usuario.id === other.usuario.id && Boolean(paxId) && paxId === other.passageiro?.paxId;
}

function encryptRecord(record: LoginResponse): string {
  return encryptText(JSON.stringify(record), environment.Storage);
}
