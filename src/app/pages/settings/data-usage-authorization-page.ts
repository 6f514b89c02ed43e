/*
 * Shows the data-use permissions as checkboxes and sends each tick or untick to the server as it
 * happens. The list loads on opening, but the button works without it. The same page serves on its
 * own, where the button leads back, and as a step of a flow, where it leads to the page named in
 * `navDestination`. Nothing is collected for the end: leaving saves nothing further.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { Alerts } from '../../core/feedback/alerts';
import { LoadingEvent } from '../../core/feedback/loading-event';
import { pageRequests } from '../../core/feedback/page-requests';
import { soon } from '../../core/feedback/soon';
import { saidNo } from '../../core/http/answers';
import { PageStack } from '../../core/navigation/page-stack';
import { SessionStore } from '../../core/session/session-store';
import { TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';
import { CheckboxComponent } from '../../shared/components/checkbox';
import { NotLoaded } from '../../shared/components/not-loaded';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { ServerMarkup } from '../../shared/components/server-markup';
import { DataUsagePermission, PermissionsRoute } from './permissions-route';

/** What the operator may do with the person's data. Each tick is saved at once. */
@Component({
  selector: 'page-data-usage-authorization',
  imports: [AssetIcon, CheckboxComponent, IonContent, NotLoaded, PageHeader, ServerMarkup, TranslatePipe],
  template: `
    <page-header whose="" />
    <ion-content>
      <div class="page">
        <span class="mark"><asset-icon name="checklist" /></span>
        <h1>{{ 'TEXT.dataUsageAuthorization.title' | translate }}</h1>
        @for (permission of permissionsData(); track $index) {
          <checkbox class="card" [checked]="permission.status === 1" (onCheckChange)="onCheck($event, permission)">
            <server-markup [html]="permission.permissao" />
          </checkbox>
        } @empty {
          @if (requests.missing()) {
            <not-loaded [requests]="requests" />
          }
        }
        <div class="page-footer">
          <button type="button" class="button" (click)="submit()">
            {{
              (navDestination() ? 'TEXT.dataUsageAuthorization.continue' : 'TEXT.dataUsageAuthorization.done')
                | translate
            }}
          </button>
        </div>
      </div>
    </ion-content>
  `,
})
export class DataUsageAuthorizationPage implements OnInit {
  private readonly alerts = inject(Alerts);
  private readonly loading = inject(LoadingEvent);
  protected readonly requests = pageRequests();
  private readonly route = inject(PermissionsRoute);
  private readonly stack = inject(PageStack);
  /**
   * Taken once from the session and used both for the list and for each saved tick; 0 if nobody is
   * signed in.
   */
  private readonly usuarioId = inject(SessionStore).getSessionUser()?.id ?? 0;

  /** Makes the page a step of a flow: the page that its button leads to, and what that page is handed. */
  readonly navDestination = input<string>();
  /**
   * Typed as unknown because this page never looks into it; it is only passed on to the next page.
   */
  readonly proposalCheckout = input<unknown>();

  /**
   * Empty while loading, after a failure and when there are no permissions; the template asks
   * `requests.missing()` before it shows the not-loaded part.
   */
  protected readonly permissionsData = signal<readonly DataUsagePermission[]>([]);

  async ngOnInit(): Promise<void> {
    // Deliberately not awaited here: the promise is kept so that the loading display below can be
    // tied to `soon(listed)` rather than to the whole request.
    const listed = this.requests.load(() => this.route.getPermissions(this.usuarioId), this.permissionsData.set, {
      overlay: false,
      // A refusal by the server is told through `requests`; other failures get the toast with the
      // advice to try later.
      failed: (failure) =>
        saidNo(failure)
          ? this.requests.tell(failure)
          : this.showToast('Falha ao recuperar dados. Por favor, tente novamente mais tarde.'),
    });
    // Whoever does not want to wait for the list can leave.
    await this.loading.during(() => soon(listed)).catch(() => undefined);
  }

  /** How it ended is told also when the page has gone by then. The box stays as the person left it. */
  protected async onCheck(value: boolean, { id }: DataUsagePermission): Promise<void> {
    // Only ids are sent. Whether it is a yes or a no lies in which of the two route methods is
    // called.
    const body = { permissaoId: id, usuarioId: this.usuarioId };
    // Both handlers sit in one `then`, so the failure text answers only a failed save and not a
    // failure of the success toast. `permissionsData` is left unchanged either way.
    await (value ? this.route.acceptPermission(body) : this.route.refusePermission(body)).then(
      () => this.showToast('Preferência salva com sucesso.'),
      () => this.showToast('Falha ao salvar dados...'),
    );
  }

  protected submit(): void {
    // An empty string counts as no destination, just like undefined, and leads back.
    const page = this.navDestination();
    void (page ? this.stack.push(page, { proposalCheckout: this.proposalCheckout() }) : this.stack.back());
  }

  /**
   * Used for a failed load and for both outcomes of a tick, so these messages all appear at the
   * top.
   */
  private async showToast(message: string): Promise<void> {
    await this.alerts.toast(message, { position: 'top' });
  }
}
