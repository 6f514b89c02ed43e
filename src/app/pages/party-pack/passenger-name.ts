import { Injectable, inject } from '@angular/core';
import { SecureStorageProvider } from '../../core/session/secure-storage-provider';
import { SessionStore } from '../../core/session/session-store';
import { Utils } from '../../core/text/utils';

/** In whose name the parties are bought. */
@Injectable({ providedIn: 'root' })
export class PassengerName {
  private readonly secureStorageProvider = inject(SecureStorageProvider);
  private readonly session = inject(SessionStore);

  /** A student's record has no passenger beside the user, and a teacher's has one without a name. */
  async read(): Promise<string> {
    const { passageiro } = await this.secureStorageProvider.storageDecrypt();
    return passageiro?.nome || this.ownName();
  }

  /** The home keeps it in small letters. */
  private ownName(): string {
    return Utils.capitalizaeText(this.session.getSessionUser()?.nome ?? '');
  }
}
