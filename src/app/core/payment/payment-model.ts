import { Injectable } from '@angular/core';
import { FlowModel } from '../session/flow-model';
import { RespForm } from './payment-records';

/** The responsible's data on the way to paying; it can be left and taken up again. */
@Injectable({ providedIn: 'root' })
export class PaymentModel extends FlowModel<RespForm> {
  protected getStorageName(): string {
    return 'paymentTemp';
  }

  protected getInitialPage(): string {
    return 'PaymentIntroPage';
  }
}
