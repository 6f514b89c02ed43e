import { inject } from '@angular/core';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { GiftModel } from '../../core/kit/gift-model';
import { GiftRoutes } from '../../core/kit/gift-routes';
import { KitAnswer, KitId } from '../../core/kit/kit-records';
import { KitPage, inWords } from '../../core/kit/kit-rules';
import { MenuParams } from '../../core/menu/menu-records';
import { SessionStore } from '../../core/session/session-store';

/** The two ways on from the screens around the kit's form. To be made while the page is constructed. */
export class KitRequests {
  private readonly modals = inject(ModalInjectable);
  private readonly model = inject(GiftModel);
  private readonly requests = pageRequests();
  private readonly routes = inject(GiftRoutes);
  private readonly session = inject(SessionStore);
  /** The page's own: a message may have opened another child's kit over it, or a purchase with a kit to reserve. */
  checkin = this.session.getCustom('checkin');

  /** With `removePage` the asking page makes way for the one that shows the answer. */
  constructor(private readonly options: { removePage?: boolean } = {}) {}

  /** For the way in, which is told its check-in. */
  enter(checkin: MenuParams | undefined): void {
    this.checkin = checkin;
    this.handOn();
  }

  myRequests(): void {
    this.follow((checkinId) => this.routes.getListMyGift(checkinId), 'GiftMyOrderListPage');
  }

  requestGifts(): void {
    this.follow((checkinId) => this.routes.getRequestGift(checkinId), 'GiftImagesSlideItensPage');
  }

  private follow(ask: (checkinId: KitId) => Promise<KitAnswer | null>, page: KitPage): void {
    const checkinId = this.checkin?.checkinId;
    if (!checkinId) return this.modals.openModalErro();
    void this.requests.send(
      () => ask(checkinId),
      (answer) => {
        this.handOn();
        return this.model.validateStatus(answer, page, page === 'GiftMyOrderListPage', this.options.removePage);
      },
      { failed: (failure) => this.requests.tell(inWords(failure)) },
    );
  }

  private handOn(): void {
    this.session.setCustom('checkin', this.checkin);
    this.session.setCustom('reservaBrinde', false);
  }
}
