/*
 * Adds somebody to a commission by phone number. The rooms of that commission are loaded when the
 * page starts and fill the optional choice; submitting sends the number with the chosen room's id.
 * The status in the answer then decides between an error, with the form kept, and the success
 * page.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ClassRoom, CommissionRoutes, ParticipantUpdateResponse } from '../../core/commission/commission-routes';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { PageStack } from '../../core/navigation/page-stack';
import { TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';
import { fieldControl } from '../../shared/components/form-field/field-control';
import { FormField } from '../../shared/components/form-field/form-field';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { SelectSearchableComponent } from '../../shared/components/select-searchable/select-searchable';
import { whyNotAdded } from './commission-rules';

/** Adds a friend to the group by his phone number, and his class room if the leader knows it. */
@Component({
  selector: 'page-phone-add',
  imports: [
    AssetIcon,
    FormField,
    IonContent,
    PageHeader,
    ReactiveFormsModule,
    SelectSearchableComponent,
    TranslatePipe,
  ],
  template: `
    <page-header whose="" [help]="true" (helped)="openInformationPage()" />
    <ion-content>
      <div class="page">
        <span class="mark"><asset-icon name="addPax" /></span>
        <div>
          <h1>{{ 'TEXT.addPax.title2' | translate }}</h1>
          <p class="muted">{{ 'TEXT.addPax.subtitle2' | translate }}</p>
        </div>
        <form [formGroup]="form" novalidate (ngSubmit)="onSubmit()">
          <form-field autocomplete="off" [control]="form.controls.phone" />
          <select-searchable
            formControlName="room"
            label="TEXT.addPax.txt3"
            selectPlaceholder="opcional"
            itemValueField="salaId"
            itemTextField="nome"
            [items]="rooms()"
            [canReset]="true"
          />
          <div class="page-footer">
            <button type="submit" class="button">{{ 'TEXT.addPax.add' | translate }}</button>
          </div>
        </form>
      </div>
    </ion-content>
  `,
})
export class PhoneAddPage implements OnInit {
  private readonly modals = inject(ModalInjectable);
  private readonly requests = pageRequests();
  private readonly routes = inject(CommissionRoutes);
  private readonly stack = inject(PageStack);

  /**
   * The same id serves for loading the rooms and for adding the person. It is 0 when the opener
   * leaves it out.
   */
  readonly comissionId = input(0);

  /**
   * Undefined means that no rooms have arrived yet, which differs from an empty list, the answer
   * for a commission without rooms.
   */
  protected readonly rooms = signal<readonly ClassRoom[] | undefined>(undefined);
  /**
   * The room has no validator here and may stay null, since the choice is optional.
   */
  protected readonly form = new FormGroup({
    phone: fieldControl('phone'),
    room: new FormControl<ClassRoom | null>(null),
  });

  ngOnInit(): void {
    // Inputs are not yet set in the constructor, where comissionId would still give 0, so the
    // loading starts here. The setter can be passed on its own because Angular's signal setters do
    // not depend on this.
    void this.requests.load(() => this.routes.getSalas(this.comissionId()), this.rooms.set);
  }

  protected onSubmit(): void {
    if (this.form.invalid) return;
    // Read once before sending, so typing during the request does not alter what is sent.
    const { phone, room } = this.form.getRawValue();
    // The control holds the whole room, but only its salaId goes out, as cadClassId. With room
    // null the optional chaining gives undefined, and the person is added without a room.
    void this.requests.send(
      () => this.routes.updateUserApp({ phone, cadClassId: room?.salaId }, this.comissionId()),
      (answer) => this.validateStatus(answer),
      { whileShown: true },
    );
  }

  protected openInformationPage(): void {
    this.modals.openModalInformation();
  }

  private async validateStatus(answer: ParticipantUpdateResponse): Promise<void> {
    // Status 1 gives no obstacle and opens the success page. With status 2 the error is shown and
    // the page stays, so the number can be corrected.
    const obstacle = whyNotAdded(answer);
    // The name comes from the answer, as the form asks only for a number.
    if (obstacle) this.modals.openModalGenericError(obstacle);
    else await this.stack.push('PaxAddSuccessPage', { name: answer.nome });
  }
}
