/*
 * Shows the parties that a refund covers with their sum, then passes the refund on. The refund
 * comes in as an input and goes, with the payment types, either to the page that collects bank
 * data or straight to `RefundSender`. Which way is taken depends on the server's flag and on
 * whether the purchased packs already show a refund as requested.
 */
import { Component, OnInit, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { sumReais } from '../../../core/money/money';
import { ReaisPipe } from '../../../core/money/money-pipes';
import { PageStack } from '../../../core/navigation/page-stack';
import { RefundInfo } from '../../../core/party-pack/party-pack-records';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ValueLine } from '../../../shared/components/value-line';
import { PurchasedParties } from '../orders/purchased-parties';
import { PurchaseNavigation } from '../purchase-navigation';
import { RefundSender } from './refund-sender';

/** What a refund covers. It is always all of it; the server says whether a bank account is needed. */
@Component({
  selector: 'page-party-pack-available-refund',
  imports: [AssetIcon, IonContent, PageHeader, ReaisPipe, TranslatePipe, ValueLine],
  template: `
    <page-header />
    <ion-content>
      @if (reembolso(); as refund) {
        <div class="page">
          <span class="mark"><asset-icon name="wallet" /></span>
          <h1>{{ 'TEXT.partyPack.requestRefund.availabelRefund' | translate }}</h1>
          <div class="card stack">
            @for (party of refund.baladas; track $index) {
              <value-line [label]="party.passeioBalada ?? ''">{{ party.valor | reais }}</value-line>
            }
            <value-line label="Total" [total]="true">{{ total() | reais }}</value-line>
          </div>
          <footer class="page-footer">
            <button type="button" class="button" (click)="continue(refund)">
              {{ 'TEXT.partyPack.requestRefund.continue' | translate }}
            </button>
          </footer>
        </div>
      }
    </ion-content>
  `,
})
export class PartyPackAvailableRefundPage implements OnInit {
  /**
   * Made in a field initializer because the sender calls `inject` itself, which throws outside an
   * injection context.
   */
  private readonly sender = new RefundSender();
  private readonly navigation = inject(PurchaseNavigation);
  private readonly purchased = inject(PurchasedParties);
  private readonly stack = inject(PageStack);

  readonly reembolso = input<RefundInfo>();
  readonly checkinId = input<number>();
  /** The way of paying of each approved order. */
  readonly tiposPagamento = input<readonly number[]>([]);

  /**
   * With no refund given, the sum runs over an empty list instead of failing.
   */
  protected readonly total = computed(() => sumReais((this.reembolso()?.baladas ?? []).map(({ valor }) => valor)));

  ngOnInit(): void {
    // Without a refund the template leaves everything below the header empty, so the page is left
    // at once.
    if (!this.reembolso()) this.navigation.leaveWithoutPurchase();
  }

  protected continue(refund: RefundInfo): void {
    const tiposPagamento = this.tiposPagamento();
    // A copy, so the input object stays untouched. `checkinId` comes after the spread and
    // therefore replaces the one the refund may carry.
    const reembolso = { ...refund, checkinId: this.checkinId() };
    // Bank data is asked for only while no refund is known. If one was requested already, the
    // sender finds the same flag and opens its modal, so the person does not fill in a form for
    // nothing.
    if (reembolso.solicitarDadosCartao && !this.purchased.packs()?.reembolso?.reembolsoSolicitado) {
      void this.stack.push('PartyPackAvailableDataRefundPage', { reembolso, tiposPagamento });
    } else {
      void this.sender.send(reembolso, tiposPagamento);
    }
  }
}
