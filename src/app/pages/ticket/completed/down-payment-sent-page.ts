/*
 * Shows the shared `like` panel with a confirmation that names the passenger. The name is worked
 * out once, while the page is being built. A chosen passenger gets an article before the name;
 * without one, the traveller's name is used bare.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { SessionStore } from '../../../core/session/session-store';
import { travellerName } from '../../../core/session/traveller-name';
import { Texts } from '../../../core/text/texts';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { LikeBody, LikeComponent } from '../like';

const MALE = 1;

/** A short word that the enrolment is done. Only the server names this page. */
@Component({
  selector: 'page-down-payment-sent',
  imports: [IonContent, LikeComponent, PageHeader],
  template: `
    <page-header />
    <ion-content><like [body]="body" /></ion-content>
  `,
})
export class DownPaymentSentPage {
  private readonly session = inject(SessionStore);
  private readonly texts = inject(Texts);

  /**
   * Has to stay below `session` and `texts`: fields are initialised in order, and `passengerName`
   * already reads the session here.
   */
  protected readonly body: LikeBody = {
    title: this.texts.of('TEXT.payment.ticket.downPaymentSent.title'),
    text: this.texts.of('TEXT.payment.ticket.downPaymentSent.text', { name: `${this.passengerName()}!` }),
    btnText: this.texts.of('TEXT.payment.ticket.downPaymentSent.btnText'),
  };

  /** A user's own record doesn't say which article fits. */
  private passengerName(): string {
    const passenger = this.session.getCustom('passenger');
    if (!passenger?.nome) return travellerName(this.session);
    // With `sexo` 1 the article is "o"; any other value, or none, gives "a", as in "a Ana".
    return `${passenger.sexo === MALE ? 'o' : 'a'} ${passenger.nome}`;
  }
}
