import { Injectable, inject } from '@angular/core';
import { LoadingEvent } from '../feedback/loading-event';
import { ModalInjectable } from '../feedback/modal-injectable';
import { PageLoader } from '../navigation/page-loader';
import { PageStack, PageView } from '../navigation/page-stack';

/** The last move of a purchase, be it of a trip or of its parties. */
@Injectable({ providedIn: 'root' })
export class OrderEnding {
  private readonly loading = inject(LoadingEvent);
  private readonly modals = inject(ModalInjectable);
  private readonly pages = inject(PageLoader);
  private readonly stack = inject(PageStack);

  /** Shows the end screen of an order that was taken, with no way back into the purchase: only `keep` pages stay. */
  async finish(end: PageView, keep = 1): Promise<void> {
    if (await this.show(end)) await this.stack.keepFirst(keep);
  }

  /** Leaves the pages below as they are. Where the screen cannot be had, the person still learns that the order stands. */
  async show({ page, params }: PageView): Promise<boolean> {
    const end = await this.loading.during(() => this.pages.load(page)).catch(() => undefined);
    if (end && (await this.stack.push(page, params))) return true;
    await this.stack.backToHome();
    void this.modals.openGenericMessage({ title: 'Pedido enviado', message: 'Acompanhe o seu pedido na Home.' });
    return false;
  }
}
