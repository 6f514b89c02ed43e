import { inject } from '@angular/core';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { GiftModel } from '../../core/kit/gift-model';
import { GiftRoutes } from '../../core/kit/gift-routes';
import { KitAnswer, KitId } from '../../core/kit/kit-records';
import { KitPage } from '../../core/kit/kit-rules';
import { SessionStore } from '../../core/session/session-store';

/** The two ways on from the screens around the kit's form. To be made while the page is constructed. */
export class KitRequests {
  private readonly modals = inject(ModalInjectable);
  private readonly model = inject(GiftModel);
  private readonly requests = pageRequests();
  private readonly routes = inject(GiftRoutes);
  private readonly session = inject(SessionStore);

  /** With `removePage` the asking page makes way for the one that shows the answer. */
  constructor(private readonly options: { removePage?: boolean } = {}) {}

  myRequests(): void {
    this.follow((checkinId) => this.routes.getListMyGift(checkinId), 'GiftMyOrderListPage');
  }

  requestGifts(): void {
    this.follow((checkinId) => this.routes.getRequestGift(checkinId), 'GiftImagesSlideItensPage');
  }

  private follow(ask: (checkinId: KitId) => Promise<KitAnswer | null>, page: KitPage): void {
    const checkinId = this.session.getCustom('checkin')?.checkinId;
    if (!checkinId) return this.modals.openModalErro();
    void this.requests.send(
      () => ask(checkinId),
      (answer) => this.model.validateStatus(answer, page, page === 'GiftMyOrderListPage', this.options.removePage),
    );
  }
}
