import { Injectable, inject } from '@angular/core';
import { AppConstants } from '../../core/app-constants';
import { MeetingInfo } from '../../core/menu/menu-records';
import { SessionRoute } from '../../core/menu/session-route';
import { SecureStorageProvider } from '../../core/session/secure-storage-provider';
import { menuUsers } from '../../core/session/session-records';
import { SessionStore } from '../../core/session/session-store';

/** The meeting that the home tells of, for a page that a message has opened without it. */
@Injectable({ providedIn: 'root' })
export class CurrentMeeting {
  private readonly menuRoute = inject(SessionRoute);
  private readonly secureStorageProvider = inject(SecureStorageProvider);
  private readonly session = inject(SessionStore);

  /** As the home last loaded it: its own record. None once the meeting is over. */
  get known(): MeetingInfo | undefined {
    const { reuniao, informacoesReuniao } = this.session.getMenuParams() ?? {};
    return reuniao ? informacoesReuniao : undefined;
  }

  /** What stands in its place. Only a home that has loaded knows that there is none. */
  get whyNone(): string {
    return this.session.getMenuParams() ? 'Não há nenhuma reunião marcada.' : 'TEXT.contentMissing';
  }

  /** As the server tells it now. */
  async ask(): Promise<MeetingInfo | null> {
    const users = menuUsers(await this.secureStorageProvider.storageDecrypt());
    const trip = this.session.getMenuParams()?.viagemId ?? null;
    const menu = await this.menuRoute.menu(AppConstants.VERSION_APP, ...users, trip);
    return menu?.params?.informacoesReuniao ?? null;
  }
}
