import { Component } from '@angular/core';

/** What the end of an order by card says: the issuer has yet to approve it. */
@Component({
  selector: 'card-awaited',
  host: { class: 'stack' },
  template: `
    <p><b>Estamos aguardando a aprovação do pagamento para dar andamento ao seu pedido.</b></p>
    <p class="muted">
      Fique atento ao seu email: em breve, você receberá a confirmação de compra junto à operadora do seu cartão de
      crédito (com a aprovação ou não do pagamento).
    </p>
    <p class="muted">Você pode acompanhar o status do pedido clicando no botão abaixo.</p>
  `,
})
export class CardAwaited {}
