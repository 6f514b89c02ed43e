import { inject } from '@angular/core';
import { onTopic } from '../../../core/feedback/event-bus';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { refusalText, saidNo } from '../../../core/http/answers';
import { GiftRoutes } from '../../../core/kit/gift-routes';
import { formatPayloadPost } from '../../../core/kit/kit-payloads';
import { KitAddress, KitProduct } from '../../../core/kit/kit-records';
import { PageStack } from '../../../core/navigation/page-stack';
import { SessionStore } from '../../../core/session/session-store';
import { AddressChange } from '../address/address-change';
import { GiftAlert, Refused } from '../gift-alert';
import { GiftConstants } from '../gift-constants';
import { KitOrders } from './kit-orders';
import { sizeCheck } from './size-rules';

/**
 * From a filled form to the order: the size, the address, the post. The address modals and the alerts answer on the
 * kit's topics, which are for the form that asked last: a message may have opened a page over it since. To be made while
 * the form's page is constructed.
 */
export class KitDelivery {
  private readonly alerts = inject(GiftAlert);
  private readonly change = inject(AddressChange);
  private readonly modals = inject(ModalInjectable);
  private readonly orders = inject(KitOrders);
  private readonly requests = pageRequests();
  private readonly routes = inject(GiftRoutes);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  /** The form's own: a message may open the kit of another trip over it. */
  readonly checkin = this.session.getCustom('checkin');
  private readonly checkinId = this.checkin?.checkinId;

  /** Whether the address that was loaded last may be changed in the app. */
  private updateAddres?: boolean;
  private lastSentTo?: KitAddress;

  constructor(private readonly products: () => readonly KitProduct[]) {
    this.onAnswer(GiftConstants.EVENTS_ADDRESS, () => this.getAddress());
    this.onAnswer<KitAddress | undefined>(GiftConstants.EVENTS_GIFT, (address) => this.postGift(address));
    this.onAnswer<{ address: KitAddress }>(GiftConstants.EVENTS_GIFT_TO, ({ address }) => {
      this.session.setCustom('address', { ...address, idCheckin: this.checkinId });
      this.confirmAddress(address);
    });
  }

  async confirmItens(): Promise<void> {
    this.orders.asking = this;
    if (this.checkinId) this.orders.noteEarlier(this.checkinId);
    const sizes = sizeCheck(this.products());
    if (!sizes || (await this.modals.present('TamanhoProdutoPage', { ...sizes }))) await this.avancaEndereco();
  }

  private async avancaEndereco(): Promise<void> {
    const changed = this.session.getCustom('address');
    if (changed && String(changed.idCheckin) === String(this.checkinId)) this.confirmAddress(changed);
    else await this.getAddress();
  }

  private async getAddress(): Promise<void> {
    const { checkinId } = this;
    if (!checkinId) return this.modals.openModalErro();
    await this.requests.load(
      () => this.routes.getAddress(checkinId),
      ({ data }) => {
        const address = data?.endereco;
        if (!address) return this.modals.openModalErro();
        this.updateAddres = address.permiteEdicao;
        if (!address.permiteEdicao || address.enderecoValido) this.confirmAddress(address);
        else this.change.begin(address.permiteEdicao);
      },
      { key: 'address', failed: (failure) => this.tell(failure, 'address') },
    );
  }

  private confirmAddress(address: KitAddress): void {
    this.modals.presentOnce('GiftConfirmAddressPage', { params: address, edit: this.updateAddres });
  }

  private async postGift(address = this.lastSentTo): Promise<void> {
    const { checkinId } = this;
    if (!checkinId || !this.products().length) return this.modals.openModalErro();
    if (!address) return this.avancaEndereco();
    await this.requests.send(
      () => {
        this.lastSentTo = address;
        return this.orders.post(formatPayloadPost(checkinId, this.products(), address));
      },
      async () => {
        this.session.setCustom('checkin', this.checkin);
        await this.stack.push('GiftOrderStatusPage');
        this.session.setCustom('address', null);
      },
      { once: true, failed: (failure) => this.tell(failure, 'order') },
    );
  }

  /** Does not wait for the alert: its buttons start the next attempt. */
  private tell(failure: unknown, refused: Refused): void {
    if (saidNo(failure)) void this.alerts.openAlert(refusalText(failure.body), refused);
    else this.requests.tell(failure);
  }

  private onAnswer<T>(topic: string, handler: (payload: T) => unknown): void {
    onTopic<T>(topic, (payload) => this.orders.asking === this && handler(payload));
  }
}
