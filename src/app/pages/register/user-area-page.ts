import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../core/navigation/page-stack';
import { TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';
import { PageHeader } from '../../shared/components/page-header/page-header';

/** The entry of one profile: to the sign-up or to the sign-in. */
@Component({
  selector: 'page-user-area',
  imports: [AssetIcon, IonContent, PageHeader, TranslatePipe],
  template: `
    <page-header />
    <ion-content>
      <div class="page">
        <span class="mark"><asset-icon name="paxArea" /></span>
        <h1>
          {{
            (isResponsible() ? 'TEXT.authentication.responsible_area' : 'TEXT.authentication.passenger_area')
              | translate
          }}
        </h1>
        <span class="spring"></span>
        <button type="button" class="button" (click)="onNewHereClick()">
          {{ 'TEXT.authentication.new_here' | translate }}
        </button>
        <button type="button" class="button outlined" (click)="onAlreadyHaveAccountClick()">
          {{ 'TEXT.authentication.already_have_account' | translate }}
        </button>
      </div>
    </ion-content>
  `,
})
export class UserAreaPage {
  private readonly stack = inject(PageStack);

  readonly isResponsible = input(false);

  protected onNewHereClick(): void {
    void this.stack.push('AccountTypePage', { isResponsible: this.isResponsible() });
  }

  protected onAlreadyHaveAccountClick(): void {
    void this.stack.push('LoginPage', { isResponsible: this.isResponsible() });
  }
}
