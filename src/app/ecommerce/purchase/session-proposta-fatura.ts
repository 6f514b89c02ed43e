import { Injectable, inject } from '@angular/core';
import { SessionStore } from '../../core/session/session-store';
import { EcommerceProposal } from '../product/product-records';

/** Can hold a proposal and its locator. The shop's pages take both as parameters, and leave it empty. */
@Injectable({ providedIn: 'root' })
export class SessionPropostaFatura {
  propostaFatura?: EcommerceProposal;
  localizador?: string;

  constructor() {
    inject(SessionStore).onTripChange(() => (this.propostaFatura = this.localizador = undefined));
  }
}
