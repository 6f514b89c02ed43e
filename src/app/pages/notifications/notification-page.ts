/*
 * Lists the messages kept for the person in the session and acts on the one that is tapped. The
 * list is requested whenever the page is entered and again, quietly, on a return to it; both ways
 * end in `getNotifications`, which fills one signal. A tap explains a frozen account, opens an
 * address in the browser, or reports the action and pushes a page. Apart from the list, the page
 * passes new message tokens on to the server for as long as it lives.
 */
import { Component, DestroyRef, inject, signal } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { onReturnToPage } from '../../core/device/app-in-front';
import { InappBrowserPlugin } from '../../core/device/inapp-browser-plugin';
import { LocalNotificationPlugin } from '../../core/device/local-notification-plugin';
import { PushMessaging } from '../../core/device/push-messaging';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { Asking, QUIETLY, pageRequests } from '../../core/feedback/page-requests';
import { singleRun } from '../../core/feedback/single-run';
import { presentPageName } from '../../core/navigation/former-page-names';
import { PageStack } from '../../core/navigation/page-stack';
import { isResponsible, isTeacher } from '../../core/session/profiles';
import { SessionStore } from '../../core/session/session-store';
import { LocalDayPipe } from '../../core/text/local-dates';
import { TranslatePipe } from '../../core/text/texts';
import { RoutesProvider } from '../../core/users/routes-provider';
import { AssetIcon } from '../../shared/components/asset-icon';
import { LoadingRing } from '../../shared/components/loading/loading-ring';
import { NotLoaded } from '../../shared/components/not-loaded';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { NotificationRecord, NotificationRoute } from './notification-route';

/** The tab with what the operator had to say to this person. */
@Component({
  selector: 'page-notification',
  templateUrl: './notification-page.html',
  styleUrl: './notification-page.css',
  imports: [AssetIcon, IonContent, LoadingRing, LocalDayPipe, NotLoaded, PageHeader, TranslatePipe],
})
export class NotificationPage implements ViewWillEnter {
  private readonly browser = inject(InappBrowserPlugin);
  private readonly list = inject(NotificationRoute);
  protected readonly requests = pageRequests();
  private readonly localNotifications = inject(LocalNotificationPlugin);
  private readonly modals = inject(ModalInjectable);
  private readonly routes = inject(RoutesProvider);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  protected readonly notifications = signal<readonly NotificationRecord[]>([]);

  constructor() {
    // A phone's address for messages changes now and then. The next start of the app sends it too.
    const send = (token: string): void => void this.routes.refreshTokenPut(token).catch(() => undefined);
    // `onToken` hands back the function that ends the listening, and it is kept for the page's
    // end. Without it, each page made anew would leave one more listener behind, and a token would
    // be sent several times.
    inject(DestroyRef).onDestroy(inject(PushMessaging).onToken(send));
    onReturnToPage(() => this.getNotifications(QUIETLY));
  }

  ionViewWillEnter(): void {
    // Clearing the device's notifications is not awaited and its failure is dropped, so it can
    // neither delay nor prevent the loading of the list.
    this.localNotifications.clearAllNotification().catch(() => undefined);
    void this.getNotifications();
  }

  /**
   * The cases are tried in a fixed order. A frozen account stops every message, even one that only
   * informs. Next, a message without `acao` ends here, whatever its parameters hold. A `url` then
   * wins over the page, and that way returns before the report to the server, so only messages
   * that open a page are reported.
   */
  protected readonly execAction = singleRun(async (notification: NotificationRecord) => {
    const { id, acao, acaoParametros } = notification;
    // The home may have frozen or freed the account since this page was made.
    if (this.session.getCustom('freeze')) {
      const user = this.session.getSessionUser();
      return this.modals.showFreezedMenuWarningModal(user?.nome ?? '', isResponsible(user) || isTeacher(user));
    }
    if (!acao) return;
    if (acaoParametros?.['url']) return this.browser.open(acaoParametros['url']);
    // The page opens whether or not the server learns of it.
    this.routes.execAction(id, { acaoExecutada: true }).catch(() => undefined);
    // A message may carry a former page name, so the name is translated before the push. Null
    // parameters are passed on as undefined.
    await this.stack.pushFromMessage(presentPageName(acao), { params: acaoParametros ?? undefined });
  });

  /**
   * `asking` is spread after `overlay` and may override it, but before `whileShown` and `key`,
   * which therefore hold for every caller. The person's id is read when the request runs, not when
   * the page is made.
   */
  private async getNotifications(asking?: Asking): Promise<void> {
    await this.requests.load(
      () => this.list.getNotifications(this.session.getSessionUser()!.id),
      this.notifications.set,
      { overlay: false, ...asking, whileShown: true, key: 'list' },
    );
  }
}
