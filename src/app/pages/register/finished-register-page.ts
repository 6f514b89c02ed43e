import { Component, OnDestroy, inject, input } from '@angular/core';
import type { ViewDidEnter } from '@ionic/angular';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';

/** Good news that goes by itself. */
@Component({
  selector: 'page-finished-register',
  imports: [AssetIcon, TranslatePipe],
  template: `
    <div class="sheet-body">
      <span class="mark"><asset-icon name="thumb" /></span>
      <h1>{{ 'TEXT.finished-register.title' | translate }}</h1>
      <h2>
        {{ (register() ? 'TEXT.finished-register.registerSubtitle' : 'TEXT.finished-register.txt1') | translate }}
      </h2>
      <p>{{ 'TEXT.finished-register.txt2' | translate }}</p>
    </div>
  `,
})
export class FinishedRegisterPage implements OnDestroy, ViewDidEnter {
  private readonly dialog = inject(IonModalToken);

  /** An account was created. */
  readonly register = input(false);

  private timer?: ReturnType<typeof setTimeout>;

  ionViewDidEnter(): void {
    this.timer = setTimeout(() => void this.dialog.dismiss(), 3000);
  }

  ngOnDestroy(): void {
    clearTimeout(this.timer);
  }
}
