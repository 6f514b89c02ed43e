import { Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { DeviceStore } from '../../core/device/device-store';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { recordOf } from '../../core/http/answers';
import { PageStack } from '../../core/navigation/page-stack';
import { SessionStore } from '../../core/session/session-store';
import { PhoneOwner } from '../../core/users/routes-provider';
import { ServicesProvider } from '../../core/users/services-provider';
import { AssetIcon } from '../../shared/components/asset-icon';
import { FormField } from '../../shared/components/form-field/form-field';
import { PageHeader } from '../../shared/components/page-header/page-header';

/** Where a device without a signed-in person starts: the phone number tells whether to sign in or to sign up. */
@Component({
  selector: 'page-verify-user',
  templateUrl: './verify-user-page.html',
  imports: [AssetIcon, FormField, IonContent, PageHeader, ReactiveFormsModule],
})
export class VerifyUserPage implements ViewWillEnter {
  private readonly services = inject(ServicesProvider);
  private readonly requests = pageRequests();
  private readonly modals = inject(ModalInjectable);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly store = inject(DeviceStore);

  protected readonly form = new FormGroup({
    name: new FormControl('', { nonNullable: true, validators: Validators.required }),
  });

  ionViewWillEnter(): void {
    void this.checkFirstAccess();
  }

  protected openInfoModal(): void {
    this.modals.openModalInformationCrm();
  }

  protected onSubmit(): void {
    if (this.form.invalid) return;
    const phone = this.form.controls.name.value;
    void this.requests.send(
      // Without a record nothing is known of the number; it must not pass for a new one.
      () => recordOf(this.services.getTypeUser(phone)),
      (answer) => this.openNext(phone, answer),
    );
  }

  private async openNext(phone: string, answer: PhoneOwner): Promise<void> {
    if (answer.tipoApp === 'P' || answer.tipoApp === 'R') {
      await this.stack.push('LoginPage', { isResponsible: answer.tipo, celUser: phone });
    } else {
      this.session.setCustom('numberTemp', phone);
      await this.stack.push('ProfileSelectionPage');
    }
  }

  /** The welcome is shown once for each installation. */
  private async checkFirstAccess(): Promise<void> {
    try {
      if ((await this.store.get('WelcomePage')) !== null) return;
      await this.store.set('WelcomePage', true);
    } catch {
      // Where nothing can be kept it would come with every visit.
      return;
    }
    await this.modals.present('WelcomePage');
  }
}
