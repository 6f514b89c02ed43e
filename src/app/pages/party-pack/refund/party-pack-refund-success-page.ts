/*
 * Ends the refund flow by telling how the money comes back and leading home. The paragraphs come
 * from `refundTexts`, which gets the refund's bank data flag and the number of payment types, one
 * for each approved order. The header offers no way back, so the page's own button leads on to
 * home.
 */
import { Component, OnInit, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../../core/navigation/page-stack';
import { RefundInfo } from '../../../core/party-pack/party-pack-records';
import { TranslatePipe } from '../../../core/text/texts';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ResultScreen } from '../../../shared/components/result-screen';
import { PurchaseNavigation } from '../purchase-navigation';
import { refundTexts } from './refund-rules';

/** The refund is asked for; how the money will come back. */
@Component({
  selector: 'page-party-pack-refund-success',
  imports: [IonContent, PageHeader, ResultScreen, TranslatePipe],
  template: `
    <page-header [back]="false" />
    <ion-content>
      <result-screen heading="TEXT.partyPack.requestRefund.success.title">
        @for (block of blocks(); track $index) {
          <div class="card stack">
            @for (paragraph of block; track $index) {
              <p [class.muted]="!$first">{{ paragraph }}</p>
            }
          </div>
        }
        <button type="button" class="button" (click)="goToHome()">
          {{ 'TEXT.partyPack.requestRefund.success.goToHome' | translate }}
        </button>
      </result-screen>
    </ion-content>
  `,
  styles: `
    p:first-child {
      font-weight: 600;
    }
  `,
})
export class PartyPackRefundSuccessPage implements OnInit {
  private readonly navigation = inject(PurchaseNavigation);
  private readonly stack = inject(PageStack);

  readonly reembolso = input<RefundInfo>();
  readonly tiposPagamento = input<readonly number[]>([]);

  /**
   * Only the number of payment types matters here, not their values. A missing flag counts as
   * false, so two orders without it give the card block and then the mixed one.
   */
  protected readonly blocks = computed(() =>
    refundTexts(Boolean(this.reembolso()?.solicitarDadosCartao), this.tiposPagamento().length),
  );

  ngOnInit(): void {
    // A missing refund would read as one to the card and show a success that nobody asked for.
    if (!this.reembolso()) this.navigation.leaveWithoutPurchase();
  }

  protected goToHome(): void {
    void this.stack.backToHome();
  }
}
