import { Injectable, inject } from '@angular/core';
import { Alerts } from '../../core/feedback/alerts';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { PageStack } from '../../core/navigation/page-stack';
import { Onward } from './purchase-draft';

/** The moves that the pages of a purchase have in common. */
@Injectable({ providedIn: 'root' })
export class PurchaseNavigation {
  private readonly alerts = inject(Alerts);
  private readonly modals = inject(ModalInjectable);
  private readonly stack = inject(PageStack);

  async go(onward: Onward): Promise<void> {
    if (onward.to === 'alert') await this.warn(onward.message);
    else if (onward.to === 'extras') await this.stack.push('IngressosListPage', { params: onward.draft });
    else await this.stack.push('PartyPackPurchaseSummaryPage', { ...onward.draft });
  }

  async warn(message: string, button = 'OK'): Promise<void> {
    await this.alerts.choose({ title: 'Atenção', message, options: [{ text: button, value: undefined }] });
  }

  /** For a page from the middle of a purchase that a menu or a message has opened without one. */
  leaveWithoutPurchase(): void {
    this.modals.openModalErro();
    void this.stack.back();
  }
}
