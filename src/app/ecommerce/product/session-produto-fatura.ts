import { Injectable, inject } from '@angular/core';
import { SessionStore } from '../../core/session/session-store';
import { ProductWalk } from './product-walk';

/** The walk of the purchase under way. It goes with the trip. */
@Injectable({ providedIn: 'root' })
export class SessionProdutoFatura extends ProductWalk {
  constructor() {
    super();
    inject(SessionStore).onTripChange(() => this.limparProdutos());
  }
}
