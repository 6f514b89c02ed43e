/*
 * Lets a responsible choose one of the passengers handed over by the lookup and links the two.
 * Before the link, `OwnNumber` checks the passenger's phone and may have it replaced and saved;
 * only when that succeeds is the access registered. The next page then receives the very record
 * that was chosen, with any new number already in it.
 */
import { Component, computed, inject, input } from '@angular/core';
import { FormControl } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { pageRequests } from '../../../core/feedback/page-requests';
import { singleRun } from '../../../core/feedback/single-run';
import { recordOf } from '../../../core/http/answers';
import { PageStack } from '../../../core/navigation/page-stack';
import { SessionStore } from '../../../core/session/session-store';
import { TranslatePipe } from '../../../core/text/texts';
import { LoginService } from '../../../core/users/login-service';
import { PaxRecord, RoutesProvider } from '../../../core/users/routes-provider';
import { UsersRoutes } from '../../../core/users/users-routes';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { RadioGroup } from '../../../shared/components/radio-group';
import { updateOf } from '../draft-rules';
import { OwnNumber } from '../own-number';
import { known } from '../traveller';

/** A responsible picks his passenger among those that were found, and is linked to him. */
@Component({
  selector: 'page-proposal-found',
  imports: [AssetIcon, IonContent, PageHeader, RadioGroup, TranslatePipe],
  template: `
    <page-header whose="" />
    <ion-content>
      <div class="page">
        <span class="mark"><asset-icon name="thumb" /></span>
        <h1>Legal!</h1>
        <radio-group label="TEXT.addPax.continue_on_trip" [control]="passenger" [options]="options()" />
        <div class="page-footer">
          <button class="button" type="button" [disabled]="!passenger.value" (click)="link()">
            {{ 'TEXT.continue' | translate }}
          </button>
        </div>
      </div>
    </ion-content>
  `,
})
export class ProposalFoundPage {
  private readonly login = inject(LoginService);
  /**
   * `OwnNumber` calls `inject` in its own fields, so it has to be created while the page is
   * constructed. One instance serves the whole page, since it remembers a number that could not be
   * saved.
   */
  private readonly ownNumber = new OwnNumber();
  private readonly requests = pageRequests();
  private readonly routes = inject(RoutesProvider);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly users = inject(UsersRoutes);

  readonly passengers = input<readonly PaxRecord[]>([]);

  protected readonly passenger = new FormControl<PaxRecord | null>(null);
  /**
   * The value of each option is the record itself, so the choice needs no search by id. A missing
   * part of the name leaves no stray space: "Ana" without a further name gives the label "Ana".
   */
  protected readonly options = computed(() =>
    this.passengers().map((record) => ({
      value: record,
      label: [record.nome, record.sobrenomeCompleto].filter(Boolean).join(' '),
    })),
  );

  protected readonly link = singleRun(async () => {
    const passenger = this.passenger.value;
    if (!passenger) return;
    // `updateOf` must run inside the callback: `ensure` writes the new number into `passenger`
    // first, and an update built earlier would still carry the old one. After a failed save the
    // number stays in the record, and the next press saves it again, if it is still free. A
    // passenger without a phone passes without a request.
    if (!(await this.ownNumber.ensure(passenger, () => this.routes.updateInfosPax(passenger.id, updateOf(passenger)))))
      return;
    await this.requests.send(
      () => this.registerResponsiblePassenger(passenger.id),
      () => this.stack.push('PaxNamePage', { passenger }),
    );
  });

  private async registerResponsiblePassenger(paxId: number): Promise<void> {
    // The link joins the chosen passenger's id with the user id of whoever is signed in.
    const access = { paxId, respUsuarioId: known(this.session.getSessionUser()).id };
    await recordOf(this.users.registerResponsibleAccess(this.login.validateDatesLoginResponsible(access)));
  }
}
