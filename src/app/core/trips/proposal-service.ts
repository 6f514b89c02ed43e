import { Injectable, inject } from '@angular/core';
import { Utils } from '../text/utils';
import { ProposalRoute } from './proposal-route';

export interface OrderSummary {
  /** 1 pending, 2 in handling, 3 approved, 4 cancelled, 5 none. */
  status: 1 | 2 | 3 | 4 | 5;
  /** Translation key. */
  message?: string;
}

const ORDER_TEXTS = {
  1: 'TEXT.statusOrder.txt1',
  2: 'TEXT.statusOrder.txt2',
  3: 'TEXT.statusOrder.txt2',
  4: 'TEXT.statusOrder.txt3',
} as const;

/** What follows from the answers about a proposal. */
@Injectable({ providedIn: 'root' })
export class ProposalService {
  private readonly routes = inject(ProposalRoute);

  /** Whether the passenger has sent a document of that type. */
  async getStatusDocument(paxId: number, tipoId: number): Promise<boolean> {
    return (await this.routes.getStatusDocument(paxId, tipoId)).length > 0;
  }

  async validateOrder(userId: number, viagemId: number | string): Promise<OrderSummary> {
    const status = Utils.validateOrder(await this.routes.getOrder(userId, viagemId)) ?? 5;
    return status === 5 ? { status } : { status, message: ORDER_TEXTS[status] };
  }
}
