/*
 * Collects name, phone and email of a second responsible and passes them on without sending
 * anything to the server. On opening, what the device has stored is merged with the draft, shown
 * in the form and written back as the new draft. On submit, the form's values go into the flow,
 * together with the parameters that put the kinship page into its mode for a second responsible.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { pageRequests } from '../../../core/feedback/page-requests';
import { TranslatePipe } from '../../../core/text/texts';
import { FormField } from '../../../shared/components/form-field/form-field';
import { FormStep } from '../../../shared/components/form-step';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { requiredText } from '../bind-form';
import { SndRespForm } from './snd-resp';
import { SndRespModel } from './snd-resp-model';
import { SndRespService } from './snd-resp-service';

/** First step for a second responsible: name and contact. The kinship page saves them. */
@Component({
  selector: 'page-snd-resp-name-contact',
  imports: [FormField, FormStep, IonContent, PageHeader, ReactiveFormsModule, TranslatePipe],
  template: `
    <page-header />
    <ion-content>
      <form-step
        icon="addPax"
        heading="TEXT.payment.sndResp.title2"
        subtitle="TEXT.payment.sndResp.title"
        [steps]="2"
        [indexStep]="0"
      >
        <form [formGroup]="form" novalidate (ngSubmit)="onSubmit()">
          <form-field
            kind="fullName"
            autocomplete="off"
            placeholder="TEXT.payment.respData.name"
            [control]="form.controls.name"
          />
          <form-field
            kind="phone"
            autocomplete="off"
            placeholder="PLACEHOLDERS.cellphone"
            [control]="form.controls.cellphone"
          />
          <form-field kind="email" autocomplete="off" [control]="form.controls.email" />
          <button type="submit" class="button">{{ 'TEXT.continue' | translate }}</button>
        </form>
      </form-step>
    </ion-content>
  `,
})
export class SndRespNameContactPage implements OnInit {
  private readonly flow = inject(SndRespModel);
  private readonly requests = pageRequests();
  private readonly service = inject(SndRespService);

  /** The payment follows once the second responsible is saved. */
  readonly continueToPayment = input(false);

  /**
   * The control names equal the keys of `SndRespForm`, so `patchValue` and `getRawValue` need no
   * mapping between form and draft.
   */
  protected readonly form = new FormGroup({ name: requiredText(), cellphone: requiredText(), email: requiredText() });

  ngOnInit(): void {
    void this.requests.load(
      () => this.service.get(),
      (stored) => this.resume(stored),
    );
  }

  protected onSubmit(): void {
    if (this.form.invalid) return;
    // `isResp2` is false by default on the kinship page, which would then read the other flow's
    // draft and save nothing here.
    const params = { isResp2: true, continueToPayment: this.continueToPayment() };
    void this.flow.pushPage(this.form.getRawValue(), 'RespKinshipPage', params);
  }

  /** What was typed earlier wins over what is stored. */
  private resume(stored: SndRespForm): Promise<void> {
    // The later spread wins key by key: "Rui" on file and "Rui Lima" in the draft give "Rui Lima",
    // while a kinship found only on file stays. An empty text in the draft wins as well.
    const model = { ...stored, ...this.flow.getSession() };
    // The model may lack some fields and may carry `kinshipId`, which has no control here.
    // `patchValue` accepts both; `setValue` would throw.
    this.form.patchValue(model);
    // Writing the merged model back is what carries a stored kinship to the next page, since this
    // form cannot hold it.
    return this.flow.setSessionStorage(model);
  }
}
