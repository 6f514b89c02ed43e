import { Injectable, inject } from '@angular/core';
import { ModalInjectable } from '../feedback/modal-injectable';
import { SessionStore } from '../session/session-store';

/** The partner's coupon that some trips come with. Every end of a purchase shows it, each time. */
@Injectable({ providedIn: 'root' })
export class PartnerCoupon {
  private readonly modals = inject(ModalInjectable);
  private readonly session = inject(SessionStore);

  showInfoCupom(): void {
    const content = this.session.getCustom('modalCupomDisney');
    if (!this.session.getCustom('openModalCupomDisney') || !content) return;
    const { tituloModal: title, conteudoModal: message, cupom } = content;
    void this.modals.openGenericMessage({ title, message, inner: true, cupom });
  }
}
