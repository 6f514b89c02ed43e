/*
 * Loads the group whenever the page is entered and turns it into rows. One method,
 * validateTypeUser, takes over the rows, the permission and the commission id together, so the
 * three come from the same answer. Deleting asks first, then sends, and on success drops the row
 * locally instead of loading everything again. A group with status 0 leads to another page.
 */
import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonItem } from '@ionic/angular/ion-item';
import { IonItemOption } from '@ionic/angular/ion-item-option';
import { IonItemOptions } from '@ionic/angular/ion-item-options';
import { IonItemSliding } from '@ionic/angular/ion-item-sliding';
import { CommissionParticipant, CommissionRoutes } from '../../core/commission/commission-routes';
import { CommissionParticipants, CommissionService } from '../../core/commission/commission-service';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { singleRun } from '../../core/feedback/single-run';
import { PageStack } from '../../core/navigation/page-stack';
import { SessionStore } from '../../core/session/session-store';
import { TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';
import { NotLoaded } from '../../shared/components/not-loaded';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { PersonPhoto } from '../../shared/components/person-photo';
import { GroupRow, groupRows } from './commission-rules';

/** Who is in the class's group. Its leader adds and removes people. */
@Component({
  selector: 'page-my-group',
  templateUrl: './my-group-page.html',
  styleUrl: './my-group-page.css',
  imports: [
    AssetIcon,
    IonContent,
    IonItem,
    IonItemOption,
    IonItemOptions,
    IonItemSliding,
    NotLoaded,
    PageHeader,
    PersonPhoto,
    TranslatePipe,
  ],
})
export class MyGroupPage {
  private readonly modals = inject(ModalInjectable);
  protected readonly requests = pageRequests();
  private readonly routes = inject(CommissionRoutes);
  private readonly service = inject(CommissionService);
  private readonly stack = inject(PageStack);
  /**
   * Turned into a number because groupRows compares it strictly with Number(vinculoId): a string
   * '7' would never equal 7.
   */
  private readonly idUser = Number(inject(SessionStore).getSessionUser()?.id);
  /**
   * Null until a group whose status is not 0 has been loaded.
   */
  private comissionId: number | null = null;

  protected readonly participants = signal<readonly GroupRow[]>([]);
  protected readonly permission = signal(false);

  /**
   * The question lies inside singleRun together with the request, so both count as one run.
   */
  protected readonly deleteParticipants = singleRun(async ({ id, nome }: CommissionParticipant) => {
    // Cancelling gives no answer, and the run ends before anything is sent.
    if (!(await this.modals.present<boolean>('ModalDeletePaxConfirmationPage', { name: nome }))) return;
    // The participant's own id is used here, not the vinculoId that marks the user. With rows 1
    // and 7, deleting 7 leaves a new array with row 1, and the signal notifies its readers because
    // the array is a new one.
    await this.requests.send(
      () => this.routes.deleteComissionParticipants(id),
      () => this.participants.update((rows) => rows.filter(({ participant }) => participant.id !== id)),
      { renew: () => this.ionViewWillEnter() },
    );
  });

  /**
   * Ionic calls this on each entering and not just on the first, so somebody added on a page
   * further on is in the list after the return.
   */
  ionViewWillEnter(): void {
    void this.requests.load(
      () => this.service.getCommissionParticipants(this.idUser),
      (group) => this.validateTypeUser(group),
      { key: 'group', whileShown: true },
    );
  }

  protected addPax(): void {
    void this.stack.push('AddPaxPage', { comissionId: this.comissionId });
  }

  private validateTypeUser(group: CommissionParticipants): void {
    // Returns before the signals are set, so the rows and the id keep their former values.
    if (group.status === 0) return void this.stack.push('QrcodeAddPage');
    this.participants.set(groupRows(group, this.idUser));
    this.permission.set(Boolean(group.permission));
    this.comissionId = group.commissionId;
  }
}
