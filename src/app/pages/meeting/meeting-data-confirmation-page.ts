/*
 * Collects the name and phone of the responsible who comes along, sends them under the meeting's
 * code and then puts the code page in its own place. The meeting is the one passed in or else the
 * one the session knows; without either, a text takes the place of the form. Once the server has
 * accepted, `atualizar` is cleared on the record in memory first and then on the copy that the
 * device stores.
 */
import { Component, computed, inject, input } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { DeviceStore } from '../../core/device/device-store';
import { pageRequests } from '../../core/feedback/page-requests';
import { MeetingInfo, SavedMeeting } from '../../core/menu/menu-records';
import { PageStack } from '../../core/navigation/page-stack';
import { MEETING_BUTTON_KEY } from '../../core/session/belongings';
import { TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';
import { EmptyState } from '../../shared/components/empty-state';
import { fieldControl } from '../../shared/components/form-field/field-control';
import { FormField } from '../../shared/components/form-field/form-field';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { CurrentMeeting } from './current-meeting';
import { MeetingRoutes } from './meeting-routes';

/** Asks who comes along to the meeting, then gives way to the meeting's code. */
@Component({
  selector: 'page-meeting-data-confirmation',
  imports: [AssetIcon, EmptyState, FormField, IonContent, PageHeader, ReactiveFormsModule, TranslatePipe],
  template: `
    <page-header title="TEXT.qrCodeMeeting.toolbar" />
    <ion-content>
      <div class="page">
        @if (meeting()) {
          <span class="mark"><asset-icon name="bigProgNono" /></span>
          <p>{{ 'TEXT.meetingDataConfirmation.description' | translate }}</p>
          <form [formGroup]="form" novalidate (ngSubmit)="submit()">
            <form-field
              label="Nome do responsável"
              placeholder="TEXT.pax-name.firstName"
              autocomplete="off"
              [control]="form.controls.name"
              [afterSubmit]="true"
            />
            <form-field
              label="Celular do responsável"
              autocomplete="off"
              [control]="form.controls.cellphone"
              [afterSubmit]="true"
            />
            <div class="page-footer">
              <button type="submit" class="button" [attr.aria-busy]="requests.busy()">
                {{ 'TEXT.meetingDataConfirmation.seeMeetingData' | translate }}
              </button>
            </div>
          </form>
        } @else {
          <empty-state [text]="current.whyNone" />
        }
      </div>
    </ion-content>
  `,
})
export class MeetingDataConfirmationPage {
  protected readonly current = inject(CurrentMeeting);
  private readonly routes = inject(MeetingRoutes);
  private readonly stack = inject(PageStack);
  private readonly store = inject(DeviceStore);
  protected readonly requests = pageRequests();

  /** The home's own record: what is changed here, the home sees. A message opens the page without it. */
  readonly meetingInfo = input<MeetingInfo>();

  /**
   * A record that was passed in wins over the session's, even if the two differ.
   */
  protected readonly meeting = computed(() => this.meetingInfo() ?? this.current.known);

  protected readonly form = new FormGroup({ name: fieldControl('fullName'), cellphone: fieldControl('phone') });

  protected submit(): void {
    if (this.form.invalid) return;
    // Taken once, so that the meeting confirmed and the one handed to the next page are the same
    // object, even if `meeting` changes while the request runs.
    const meetingInfo = this.meeting();
    // Changing the page is handed over apart from `confirm`, so the confirming itself does not
    // need the page to be there still.
    void this.requests.send(
      () => this.confirm(meetingInfo),
      () => this.stack.replace('MeetingQrcodePage', { meetingInfo }),
      { overlay: false, whileShown: true },
    );
  }

  /** Runs to its end also when the page is left meanwhile. */
  private async confirm(meeting: MeetingInfo | undefined): Promise<void> {
    // `== null` catches undefined as well, but lets a code of 0 through. The throw rejects the
    // promise before anything is sent or any flag is changed.
    if (meeting?.codigoQr == null) throw new Error('No meeting to confirm');
    const { name, cellphone } = this.form.getRawValue();
    const companion = { nomeResponsavel: name, telefoneResponsavel: cellphone };
    // Has to be awaited before the flags change: if it rejects, both copies keep theirs as they
    // were.
    await this.routes.updateMeetingParticipantInformation(meeting.codigoQr, companion);
    // Written into the object itself; a changed copy would leave the old flag with everyone who
    // holds this record.
    meeting.atualizar = false;
    // The server has it, and the next menu would put the stored copy right too.
    await this.confirmStored(meeting).catch(() => undefined);
  }

  /** By now the device may hold the meeting of another trip or person, or none. */
  private async confirmStored({ codigoQr }: MeetingInfo): Promise<void> {
    const saved = await this.store.get<SavedMeeting>(MEETING_BUTTON_KEY);
    // The codes are compared strictly, so a stored "12" does not match a 12. Without a match the
    // stored copy stays untouched.
    if (!saved?.informacoesReuniao || saved.informacoesReuniao.codigoQr !== codigoQr) return;
    saved.informacoesReuniao.atualizar = false;
    // The whole saved object goes back, not just the meeting, so that what else it holds is kept.
    await this.store.set(MEETING_BUTTON_KEY, saved);
  }
}
