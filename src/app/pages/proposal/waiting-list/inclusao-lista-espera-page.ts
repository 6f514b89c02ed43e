/*
 * Tells in a sheet that a trip is full and hands the person's decision back to whoever opened it.
 * Two buttons close it with an answer, true for joining the list and false for leaving. The other
 * two, the explanation and WhatsApp, give no answer. Nothing is sent to the server from here.
 */
import { Component, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { EVENTS } from '../../../core/app-constants';
import { InappBrowserPlugin } from '../../../core/device/inapp-browser-plugin';
import { EventBus } from '../../../core/feedback/event-bus';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { AssetIcon } from '../../../shared/components/asset-icon';

/**
 * Shown as one message by `modalInformation`. The pieces are joined as they stand, so each but the
 * last ends with its own space.
 */
const HOW_IT_WORKS =
  'O que é e como funciona a lista de espera? Abrimos lista de espera sempre que as vagas da viagem são 100% preenchidas. ' +
  'É pela sua inscrição na lista que sabemos que você quer viajar e começamos a buscar novas vagas, realocando grupos ' +
  'de todo o país e abrindo vagas em datas específicas. Não podemos garantir a sua vaga, mas o seu interesse nos move ' +
  'a abrir mais. A Tavrin Viagens tenta novas datas, hotéis e transportes, conforme a disponibilidade, e entra em ' +
  'contato assim que uma vaga for liberada e as regras da lista forem atendidas. Estamos na torcida 💛.';

/** Says that the trip is full. Its answer is true when the person wants to wait for a place. */
@Component({
  selector: 'page-inclusao-lista-espera',
  imports: [AssetIcon],
  template: `
    <div class="sheet-body">
      <span class="mark"><asset-icon name="hourglass" /></span>
      <!-- prettier-ignore -->
      <p>
        Estamos em lista de espera
        <button type="button" class="link" aria-label="O que é a lista de espera?" (click)="modalInformation()">(?)</button>.
        Todas as vagas dessa viagem foram preenchidas, mas vamos verificar outras possibilidades. É só clicar abaixo em
        "ENTRAR NA LISTA DE ESPERA" e <strong>preencher e confirmar os seus dados</strong>. Com isso, saberemos do seu
        interesse em participar da viagem. É importante acessar as regras da lista de espera, no
        <strong>Tavrin App</strong>.
      </p>
      <button type="button" class="button" (click)="inserir()">Entrar na lista de espera</button>
      <button type="button" class="button outlined" (click)="openWhatsApp()">
        <asset-icon name="whatsapp" />
        Ir para o WhatsApp
      </button>
      <button type="button" class="link" (click)="dismiss()">Fechar</button>
    </div>
  `,
  styles: `
    strong {
      color: var(--ocean);
    }
    /* As large as a finger, without spreading the lines. */
    p .link {
      margin: -14px -12px;
      padding-inline: 12px;
    }
  `,
})
export class InclusaoListaEsperaPage {
  private readonly browser = inject(InappBrowserPlugin);
  private readonly bus = inject(EventBus);
  /**
   * The handle of the dialog that this page is shown in; its `dismiss` carries the answer.
   */
  private readonly dialog = inject(IonModalToken);
  private readonly modals = inject(ModalInjectable);

  /**
   * Only reports the wish. Opening the pages with the rules and the form is left to the opener,
   * which must act on the true.
   */
  protected inserir(): void {
    void this.dialog.dismiss(true);
  }

  /**
   * Answers with an explicit false, so that the opener can tell a refusal from a yes by the value
   * alone.
   */
  protected dismiss(): void {
    void this.dialog.dismiss(false);
  }

  /**
   * Doesn't dismiss the dialog itself and passes no answer. The event goes out right after the
   * call to the browser, without waiting for a result from it.
   */
  protected openWhatsApp(): void {
    this.browser.openWhatsApp();
    this.bus.publish(EVENTS.modalError, true);
  }

  /**
   * Asks for the message on top of the sheet, which stays undecided: the person still has to
   * choose there afterwards.
   */
  protected modalInformation(): void {
    this.modals.presentOnce('GenericMessagePage', { message: HOW_IT_WORKS });
  }
}
