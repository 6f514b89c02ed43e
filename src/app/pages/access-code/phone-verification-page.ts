/*
 * Takes a phone number and has the access code sent to it again. Submitting asks first for the way
 * of sending, then posts the request, and the `status` of the answer decides what follows. With 0
 * the stack moves on to CodeSentPage; with anything else a sheet gives the reason, and the form
 * stays underneath so that the number can be corrected.
 */
import { Component, inject } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { singleRun } from '../../core/feedback/single-run';
import { PageStack } from '../../core/navigation/page-stack';
import { TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';
import { fieldControl } from '../../shared/components/form-field/field-control';
import { FormField } from '../../shared/components/form-field/form-field';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { AccessCodeService } from './access-code-service';

/** The answer's `status` for a phone that needs no code any more. */
const CONFIRMED = 1;

/** Has the access code sent again. */
@Component({
  selector: 'page-phone-verification',
  imports: [AssetIcon, FormField, IonContent, PageHeader, ReactiveFormsModule, TranslatePipe],
  template: `
    <page-header [help]="true" (helped)="openInformationPage()" />
    <ion-content>
      <div class="page">
        <span class="mark"><asset-icon name="phone" /></span>
        <h1>{{ 'TEXT.phone-verification.title' | translate }}</h1>
        <form [formGroup]="form" novalidate (ngSubmit)="onSubmit()">
          <form-field [control]="form.controls.phone" />
          <button class="button" type="submit">{{ 'TEXT.send' | translate }}</button>
        </form>
      </div>
    </ion-content>
  `,
})
export class PhoneVerificationPage {
  private readonly accessCodeService = inject(AccessCodeService);
  private readonly requests = pageRequests();
  private readonly modals = inject(ModalInjectable);
  private readonly stack = inject(PageStack);

  protected readonly form = new FormGroup({
    phone: fieldControl('phone'),
  });

  /**
   * An invalid form ends the run before the user is asked anything, and an empty choice ends it
   * before a request is made.
   */
  protected readonly onSubmit = singleRun(async () => {
    if (this.form.invalid) return;
    const tipoEnvio = await this.modals.selecionarTipo('De qual maneira deseja recuperar o código de autenticação?');
    if (tipoEnvio) await this.recoverCode(this.form.controls.phone.value, tipoEnvio);
  });

  protected openInformationPage(): void {
    this.modals.openModalInformationCrm();
  }

  /**
   * For the draft's own phone, a `status` of '1' shows the sheet and then starts the sign-in. The
   * same '1' for another phone, or a 2 for either, shows the sheet and goes no further.
   */
  private async recoverCode(phone: string, tipoEnvio: string): Promise<void> {
    await this.requests.send(
      () => this.accessCodeService.recoverCodeAccess(phone, tipoEnvio),
      async (answer) => {
        // A null answer and one without `status` both count as 0, which means that the code was
        // sent.
        const status = answer?.status ?? 0;
        if (Number(status) === 0) return this.stack.push('CodeSentPage');
        await this.modals.present('ModalUserAccessCodePage', { params: status });
        // The code was right, and its answer was lost on the way. Another number was a slip, and can be corrected.
        return Number(status) === CONFIRMED && this.accessCodeService.isOwn(phone) && this.accessCodeService.signIn();
      },
    );
  }
}
