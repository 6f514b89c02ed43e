import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../core/navigation/page-stack';
import { TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';
import { PageHeader } from '../../shared/components/page-header/page-header';

/** The access code is on its way once more. */
@Component({
  selector: 'page-code-sent',
  imports: [AssetIcon, IonContent, PageHeader, TranslatePipe],
  template: `
    <page-header />
    <ion-content>
      <div class="page">
        <span class="mark"><asset-icon name="thumb" /></span>
        <h1>{{ 'TEXT.code-sent.title' | translate }}</h1>
        <button type="button" class="button" (click)="onSubmit()">{{ 'TEXT.code-sent.btn' | translate }}</button>
      </div>
    </ion-content>
  `,
})
export class CodeSentPage {
  private readonly stack = inject(PageStack);

  protected onSubmit(): void {
    void this.stack.push('AccessCodePage');
  }
}
