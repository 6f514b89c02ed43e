import { Injectable, inject } from '@angular/core';
import { ModalInjectable } from '../feedback/modal-injectable';
import { isRefusal } from '../http/http-interceptor';
import { PageParams } from '../navigation/page-loader';
import { PageStack } from '../navigation/page-stack';
import { SessionStore } from '../session/session-store';
import { KitAnswer } from './kit-records';
import { KitPage, kitPage } from './kit-rules';

/** Where an answer of the kit services leads. */
@Injectable({ providedIn: 'root' })
export class GiftModel {
  private readonly modals = inject(ModalInjectable);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  /** From the kit's own pages. `type` and `removePage` are handed to the page that opens. */
  async validateStatus(answer: KitAnswer | null, wanted: KitPage, type?: boolean, removePage?: boolean): Promise<void> {
    if (isRefusal(answer)) {
      this.modals.openModalGenericError(answer?.message);
      return;
    }
    const page = answer && kitPage(answer, wanted);
    if (!page) {
      await this.stack.push('NoGiftPage', { type, removePage });
      return;
    }
    this.session.setCustom('products', answer);
    await this.stack.push(page, { noGift: removePage });
  }

  /**
   * Inside the purchase of a trip: to the kit's form when there is a kit to reserve, else straight to the payment.
   * Nothing about the kit may keep a trip from being paid, so a failed request is handed in as null.
   */
  async validatePurchaseStatus(answer: KitAnswer | null, paymentParams?: PageParams): Promise<void> {
    if (!answer || isRefusal(answer) || !kitPage(answer, 'GiftOrderPage')) {
      await this.stack.push('PaymentMethodPage', paymentParams);
      return;
    }
    this.session.setCustom('reservaBrinde', true);
    await this.validateStatus(answer, 'GiftOrderPage', false);
  }
}
