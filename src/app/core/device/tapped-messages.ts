import { Injectable, inject } from '@angular/core';
import { ModalInjectable } from '../feedback/modal-injectable';
import { Sends } from '../feedback/page-requests';
import { presentPageName } from '../navigation/former-page-names';
import { PageStack } from '../navigation/page-stack';
import { AppRestart } from '../navigation/restart';
import { PushPayload } from '../session/session-records';
import { SessionStore } from '../session/session-store';
import { InappBrowserPlugin } from './inapp-browser-plugin';

/** What a tap on a message of the operator leads to, wherever the phone showed it. */
@Injectable({ providedIn: 'root' })
export class TappedMessages {
  private readonly browser = inject(InappBrowserPlugin);
  private readonly modals = inject(ModalInjectable);
  private readonly restart = inject(AppRestart);
  private readonly sends = inject(Sends);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  /** A link opens. A page opens over the present ones, or in a new start of the app where the message requires it. */
  open(message: PushPayload): void {
    const link = linkOf(message);
    if (link) return this.browser.open(link);
    const waits = !this.stack.hasTabs || this.sends.underWay > 0;
    // Another that waits is kept.
    if (!waits && !message.acaoRequerida) return void this.openPage(message);
    // The home takes it when it has loaded: at a start, and after the answer to an order that is on its way.
    this.session.setCustom('pushPendente', message);
    if (!waits) this.restart.restart();
  }

  async openWaiting(): Promise<void> {
    const message = this.session.getCustom('pushPendente');
    // Taken before it is read: one that cannot be carried out must not come back with every load.
    this.session.setCustom('pushPendente', null);
    if (message) await this.openPage(message);
  }

  private async openPage(message: PushPayload): Promise<void> {
    if (!message.acao) return;
    let params: unknown;
    try {
      params = JSON.parse(message.acaoParametros || 'null') ?? undefined;
    } catch {
      this.modals.openModalErro();
      return;
    }
    await this.stack.push(presentPageName(message.acao), { params });
  }
}

export function linkOf({ acaoParametros }: PushPayload): unknown {
  try {
    return (JSON.parse(acaoParametros ?? 'null') as { url?: unknown } | null)?.url;
  } catch {
    return undefined;
  }
}
