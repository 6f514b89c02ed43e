import { Injectable, inject } from '@angular/core';
import { Alerts } from '../../core/feedback/alerts';
import { LoadingEvent } from '../../core/feedback/loading-event';
import { Texts } from '../../core/text/texts';
import { CartSummary } from '../cart/cart-records';
import { EcommerceProdutoService } from './ecommerce-produto-service';
import { readFailure, withLineBreaks } from './occurrences';

const FAILED = 'Desculpe, algo deu errado.';
const ADVICE = 'Por favor, verifique sua conexão com a internet e reinicie o aplicativo.';

/** The shop's alerts. Only their button closes them. */
@Injectable({ providedIn: 'root' })
export class ModalErrorService {
  private readonly alerts = inject(Alerts);
  private readonly loading = inject(LoadingEvent);
  private readonly shop = inject(EcommerceProdutoService);
  private readonly texts = inject(Texts);

  /** For `requests.load` and `requests.send`: tells a failure the shop's way. */
  readonly asAlert = { failed: (failure: unknown): void => this.open(failure) };

  open(failure?: unknown): void {
    const { message } = readFailure(failure);
    if (message) this.showAlert(message);
    else this.showAlert(FAILED, ADVICE);
  }

  showAlert(title: string, text?: string, subtitle?: string): void {
    void this.present('Ok', title, text, subtitle);
  }

  /** In place of an order for something else than the screen showed. */
  showCartChanged(): void {
    this.showAlert('', this.texts.of('ERRORS.purchaseChanged'));
  }

  /** What the refresh has led to; nothing when the alert went without its button. */
  async showAlertCarrinhoDesatualizado(title: string, text?: string): Promise<CartSummary | undefined> {
    return (await this.present('Atualizar carrinho', title, text)) && this.atualizarCarrinho();
  }

  /** A failure always gets a message: without one and without items it would pass for an empty cart. */
  atualizarCarrinho(): Promise<CartSummary> {
    return this.loading
      .during(() => this.shop.atualizarCarrinho())
      .catch((failure: unknown): CartSummary => {
        const { ocorrencias, message = FAILED } = readFailure(failure);
        return { ocorrencias, mensagemErro: message };
      });
  }

  private present(button: string, title: string, text?: string, subtitle?: string): Promise<true | undefined> {
    return this.alerts.choose({
      title: withLineBreaks(title) ?? (text ? undefined : FAILED),
      subtitle,
      message: withLineBreaks(text),
      options: [{ text: button, value: true }],
      dismissable: false,
    });
  }
}
