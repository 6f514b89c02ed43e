import { inject } from '@angular/core';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { isResponsible } from '../../core/session/profiles';
import { Utils } from '../../core/text/utils';
import { ServicesProvider } from '../../core/users/services-provider';

const TAKEN =
  'O número de celular do passageiro foi encontrado para um responsável no aplicativo. Por favor, informe um novo número para o passageiro';

/** A phone signs in one person, so a passenger cannot have a responsible's. A page makes one while it is constructed. */
export class OwnNumber {
  private readonly modals = inject(ModalInjectable);
  private readonly requests = pageRequests();
  private readonly services = inject(ServicesProvider);
  /** Whose new number the server has not taken yet. */
  private unsaved?: object;

  /**
   * Asks for another number until the passenger has one of his own; each is written into `pax`, then `save` runs. False
   * when the person gave up, or a request failed.
   */
  async ensure(pax: { celular?: string }, save: () => Promise<unknown>): Promise<boolean> {
    while (pax.celular) {
      const taken = await this.isTaken(pax.celular);
      if (taken === undefined) return false;
      if (!taken) return this.unsaved !== pax || this.save(pax, save);
      const title = Utils.formatCel(pax.celular);
      const another = await this.modals.openGenericMessage({ title, message: TAKEN, changeButton: true });
      if (!another) return false;
      pax.celular = another;
      if (!(await this.save(pax, save))) return false;
    }
    return true;
  }

  private async save(pax: object, send: () => Promise<unknown>): Promise<boolean> {
    this.unsaved = pax;
    const saved = await this.requests.send(send);
    if (saved) this.unsaved = undefined;
    return saved;
  }

  /** Nothing when the server did not say. */
  private async isTaken(celular: string): Promise<boolean | undefined> {
    let taken: boolean | undefined;
    await this.requests.load(
      () => this.services.getUserCel(celular),
      (owner) => (taken = isResponsible(owner)),
      { unchecked: true },
    );
    return taken;
  }
}
