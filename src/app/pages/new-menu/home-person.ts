import { Injectable, inject, signal } from '@angular/core';
import { EVENTS } from '../../core/app-constants';
import { onTopic } from '../../core/feedback/event-bus';
import { isResponsible, isTeacher } from '../../core/session/profiles';
import { SecureStorageProvider } from '../../core/session/secure-storage-provider';
import { LoginResponse, SessionUser } from '../../core/session/session-records';
import { SessionStore } from '../../core/session/session-store';
import { RoutesProvider } from '../../core/users/routes-provider';
import { NOBODY, contextOf } from './menu-setup';

/** Whose home it is: as the device knows it, and as the server renews it. */
@Injectable()
export class HomePerson {
  private readonly routes = inject(RoutesProvider);
  private readonly secureStorageProvider = inject(SecureStorageProvider);
  private readonly session = inject(SessionStore);

  readonly context = signal(NOBODY);
  readonly foto = signal(this.session.getSessionUser()?.foto);

  constructor() {
    onTopic<string>(EVENTS.uploadImageMenu, (foto) => this.foto.set(foto));
  }

  /** Rejects when nobody is signed in. */
  async read(): Promise<LoginResponse> {
    const record = await this.secureStorageProvider.storageDecrypt();
    this.context.set(contextOf(record));
    return record;
  }

  /** The person's fresh record; whoever asks need not wait for it. */
  ask({ usuario }: LoginResponse): Promise<SessionUser> {
    const fresh = this.routes.getUser(usuario.id).then((user) => {
      if (!user?.id) throw new Error('The answer is no user');
      return user;
    });
    fresh.catch(() => undefined);
    return fresh;
  }

  /** Gives the session the record and its trip, with the person's fresh record where it has come. */
  async updateSession(record: LoginResponse, user?: SessionUser | null, viagemId?: number): Promise<void> {
    if (user) this.foto.set(user.foto);
    if (record.responsavel || record.passageiro) {
      if (user) this.renew(record, user);
      this.session.setSessionResponsible(record, viagemId);
    } else if (user) {
      const usuario = { ...user, nome: (user.nome ?? '').toLowerCase(), sobrenome: user.sobrenome?.toLowerCase() };
      this.context.set(contextOf({ ...record, usuario }));
      this.session.setSessionDataUser(usuario, record.token);
      await this.secureStorageProvider.storageUpdate((stored) => void (stored.usuario = usuario));
    }
  }

  private renew(record: LoginResponse, user: SessionUser): void {
    const { usuario } = record;
    // A responsible's step goes by the child, and came with the access to him.
    if (!isResponsible(usuario)) Object.assign(usuario, { paxId: user.paxId, etapaId: user.etapaId });
    if (!isTeacher(usuario)) return;
    // Teachers travel and pay for themselves.
    record.passageiro = user as LoginResponse['passageiro'];
    record.responsavel = { ...user };
    this.session.setSessionDataUser(user, record.token);
  }
}
