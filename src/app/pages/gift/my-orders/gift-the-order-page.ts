/*
 * Shows a single kit order, which arrives whole through the params input; nothing is requested
 * here. The product descriptions and the collected flag are computed from that input, so they
 * follow it if another order is set. Tracking hands a link to the browser plugin, and contact goes
 * through the page stack.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { InappBrowserPlugin } from '../../../core/device/inapp-browser-plugin';
import { formatItensDescriptions } from '../../../core/kit/kit-payloads';
import { KitOrder } from '../../../core/kit/kit-records';
import { PageStack } from '../../../core/navigation/page-stack';
import { TranslatePipe } from '../../../core/text/texts';
import { EmptyState } from '../../../shared/components/empty-state';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { StatusBadge } from '../../../shared/components/status-badge';
import { AddressLines } from '../address-lines';

/** One kit order: how it stands, where it goes, what is in it. */
@Component({
  selector: 'page-gift-the-order',
  templateUrl: './gift-the-order-page.html',
  styles: `
    .page {
      overflow-wrap: anywhere;
    }
    section {
      display: grid;
      gap: 8px;
    }
    section > h2 {
      font-size: var(--type-17);
    }
  `,
  imports: [AddressLines, EmptyState, IonContent, PageHeader, StatusBadge, TranslatePipe],
})
export class GiftTheOrderPage {
  private readonly browser = inject(InappBrowserPlugin);
  private readonly stack = inject(PageStack);

  readonly params = input<KitOrder>();

  /**
   * Without an order, or with one that has no produtos, the formatter gets an empty array and not
   * undefined.
   */
  protected readonly products = computed(() => formatItensDescriptions(this.params()?.produtos ?? []));
  /**
   * A truthy loja in the address makes this true; a missing order, address or loja makes it false.
   */
  protected readonly collected = computed(() => !!this.params()?.endereco?.loja);

  protected rastrearPedido(url: string): void {
    this.browser.open(url);
  }

  protected contactModal(): void {
    void this.stack.push('ContactCenterPage');
  }
}
