/*
 * Closes an adding: it names the person and offers the way back to the group or to another adding.
 * On opening it takes the pages that did the adding out of the stack below, so that going back
 * passes them by.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { singleRun } from '../../core/feedback/single-run';
import { PageStack } from '../../core/navigation/page-stack';
import { TranslatePipe } from '../../core/text/texts';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { ResultScreen } from '../../shared/components/result-screen';

/** Says who has joined the group. */
@Component({
  selector: 'page-pax-add-success',
  imports: [IonContent, PageHeader, ResultScreen, TranslatePipe],
  template: `
    <page-header whose="" [back]="false" />
    <ion-content>
      <result-screen heading="Sucesso!">
        <p>
          <b>{{ name() }}</b>
          <br />
          {{ 'TEXT.paxAddgroup.txt1' | translate }}
        </p>
        <button type="button" class="button" (click)="returnTo('MyGroupPage')">
          {{ 'TEXT.paxAddgroup.txt2' | translate }}
        </button>
        <button type="button" class="button outlined" (click)="returnTo('AddPaxPage')">
          {{ 'TEXT.paxAddgroup.txt3' | translate }}
        </button>
      </result-screen>
    </ion-content>
  `,
})
export class PaxAddSuccessPage implements OnInit {
  private readonly stack = inject(PageStack);

  readonly name = input<string>();

  /**
   * Both buttons share this one function, and with it the same singleRun.
   */
  protected readonly returnTo = singleRun(async (page: string) => {
    // If backTo does not reach the named page, one plain step back is taken instead, so that the
    // button still leads away.
    if (!(await this.stack.backTo(page))) await this.stack.back();
  });

  /**
   * Both names are given because either page can have led here.
   */
  ngOnInit(): void {
    // No way back, by key or by swipe, leads to the filled form or starts the camera again.
    void this.stack.removeBelow('PhoneAddPage', 'QrScannerPage');
  }
}
