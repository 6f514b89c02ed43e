import { Injectable, inject } from '@angular/core';
import { PageStack } from '../../core/navigation/page-stack';

/** The first of these that the stack holds is where the purchase began. */
const START_PAGES = ['AddProposalPage', 'NewSubMenuPage'];

/** The ways back to where a purchase began. One that a notification opened began on the home. */
@Injectable({ providedIn: 'root' })
export class TratamentoStackViews {
  private readonly stack = inject(PageStack);

  /** Takes out the pages between the start and the one in front. */
  async limparTelasAnteriores(): Promise<void> {
    const start = await this.startPage();
    await (start ? this.stack.removeAbove(start) : this.stack.keepFirst());
  }

  async voltarInicioCompra(): Promise<void> {
    const start = await this.startPage();
    await (start ? this.stack.backTo(start) : this.stack.backToFirst());
  }

  private async startPage(): Promise<string | undefined> {
    const views = await this.stack.views();
    return START_PAGES.find((name) => views.some(({ page }) => page === name));
  }
}
