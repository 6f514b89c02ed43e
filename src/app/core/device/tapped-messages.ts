import { Injectable, computed, effect, inject, signal, untracked } from '@angular/core';
import { ModalInjectable } from '../feedback/modal-injectable';
import { Sends } from '../feedback/page-requests';
import { presentPageName } from '../navigation/former-page-names';
import { PageLoader } from '../navigation/page-loader';
import { PageStack } from '../navigation/page-stack';
import { AppRestart } from '../navigation/restart';
import { SecureStorageProvider } from '../session/secure-storage-provider';
import { PushPayload } from '../session/session-records';
import { SessionStore } from '../session/session-store';
import { InappBrowserPlugin } from './inapp-browser-plugin';

interface Waiting {
  message: PushPayload;
  /** The message requires a new start of the app, which is yet to come. */
  startsAnew: boolean;
  done: (opened: boolean) => void;
}

/**
 * What a tap on a message of the operator leads to, wherever the phone showed it. Its page needs the passenger and what
 * the home knows of the trip, so it opens once the home has loaded; and over all that is there, so not while an answer
 * or a sheet would cover it, or take it along as a purchase ends.
 */
@Injectable({ providedIn: 'root' })
export class TappedMessages {
  private readonly browser = inject(InappBrowserPlugin);
  private readonly modals = inject(ModalInjectable);
  private readonly pages = inject(PageLoader);
  private readonly restart = inject(AppRestart);
  private readonly secureStorageProvider = inject(SecureStorageProvider);
  private readonly sends = inject(Sends);
  private readonly stack = inject(PageStack);

  private readonly pushPendente = signal<readonly Waiting[]>([]);
  /** The run of the app whose home has loaded. */
  private readonly homeOf = signal<number | undefined>(undefined);
  private readonly free = computed(
    () => this.homeOf() === this.restart.current() && !this.sends.underWay() && !this.modals.isOpen,
  );

  constructor() {
    inject(SessionStore).onClear(() => this.homeOf.set(undefined));
    effect(() => {
      if (this.pushPendente().length && this.free()) untracked(() => void this.openNext());
    });
  }

  /** Resolves with true when the page or the link has opened, which may take until the home has loaded. */
  async open(message: PushPayload): Promise<boolean> {
    const link = linkOf(message);
    if (link) {
      this.browser.open(link);
      return true;
    }
    // Whoever signs in next may be somebody else. The message stays in the list of the one it is for.
    if (!(await this.secureStorageProvider.storageDecrypt().catch(() => null))) return false;
    return new Promise((done) => {
      const startsAnew = Boolean(message.acaoRequerida) && this.homeOf() === this.restart.current();
      this.pushPendente.update((waiting) => [...waiting, { message, startsAnew, done }]);
    });
  }

  /** For the home: it has loaded, for the passenger who was chosen. */
  homeStands(): void {
    this.homeOf.set(this.restart.current());
  }

  /** For the one who signs out. */
  forget(): void {
    this.pushPendente.set([]);
  }

  private async openNext(): Promise<void> {
    const [next, ...others] = this.pushPendente();
    if (next!.startsAnew) {
      this.pushPendente.set([{ ...next!, startsAnew: false }, ...others]);
      this.restart.restart();
      return;
    }
    this.pushPendente.set(others);
    next!.done(await this.openPage(next!.message));
  }

  private async openPage({ acao, acaoParametros }: PushPayload): Promise<boolean> {
    const page = presentPageName(acao ?? '');
    // Such a page tells where money goes or whom to call. Only the server's answers may fill it, and a phone may let
    // other apps hand over what looks like a message.
    if (!acao || this.pages.find(page)?.answered) return false;
    let params: unknown;
    try {
      params = JSON.parse(acaoParametros || 'null') ?? undefined;
    } catch {
      this.modals.openModalErro();
      return false;
    }
    return this.stack.pushFromMessage(page, { params });
  }
}

export function linkOf({ acaoParametros }: PushPayload): unknown {
  try {
    return (JSON.parse(acaoParametros ?? 'null') as { url?: unknown } | null)?.url;
  } catch {
    return undefined;
  }
}
