import { Component, OnInit, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { PageStack } from '../../core/navigation/page-stack';
import { TranslatePipe } from '../../core/text/texts';
import { RegisterModel } from '../../core/users/register-model';
import { AssetIcon } from '../../shared/components/asset-icon';
import { PageHeader } from '../../shared/components/page-header/page-header';

/** Greets the newcomer. Whatever an earlier attempt left in the draft ends here. */
@Component({
  selector: 'page-account-type',
  imports: [AssetIcon, IonContent, PageHeader, TranslatePipe],
  template: `
    <page-header [help]="true" (helped)="openInfoModal()" />
    <ion-content>
      <div class="page">
        <span class="mark"><asset-icon name="smile" /></span>
        <h1>{{ 'TEXT.accountType.txt1' | translate }}</h1>
        <p>{{ 'TEXT.accountType.txt2' | translate }}</p>
        <span class="spring"></span>
        <button type="button" class="button" (click)="nextPageNormal()">{{ 'TEXT.register' | translate }}</button>
      </div>
    </ion-content>
  `,
})
export class AccountTypePage implements OnInit {
  private readonly modals = inject(ModalInjectable);
  private readonly registerModel = inject(RegisterModel);
  private readonly stack = inject(PageStack);

  readonly isResponsible = input(false);

  ngOnInit(): void {
    this.registerModel.clearSession();
  }

  protected nextPageNormal(): void {
    void this.stack.push('UserNamePage', { isResponsible: this.isResponsible() });
  }

  protected openInfoModal(): void {
    this.modals.openModalInformationCrm();
  }
}
