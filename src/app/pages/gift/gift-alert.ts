/*
 * Shows the kit's dialogs and turns the chosen button into an event or a phone call. A refusal
 * shown by openAlert can lead on to one of two customer service dialogs, and alertSac can also be
 * called directly. Both go through offerHelp, which publishes the caller's topic or opens the
 * dialler.
 */
import { Injectable, inject } from '@angular/core';
import { AppConstants } from '../../core/app-constants';
import { CallNumberPlugin } from '../../core/device/call-number-plugin';
import { Dialog, DialogParagraph, readsAsText } from '../../core/feedback/dialog';
import { EventBus } from '../../core/feedback/event-bus';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { KitProduct } from '../../core/kit/kit-records';
import { GiftConstants } from './gift-constants';
import { formatItensRequired, formatTextSac, formatTextSacPost } from './gift-format-text';

/** What the delivery service said no to. */
export type Refused = 'address' | 'order';

/** The kit's alerts. What their buttons ask of the order form travels on its topics. */
@Injectable({ providedIn: 'root' })
export class GiftAlert {
  private readonly bus = inject(EventBus);
  private readonly dialler = inject(CallNumberPlugin);
  private readonly modals = inject(ModalInjectable);

  async itensRequired(products: readonly KitProduct[]): Promise<void> {
    await this.show({ title: 'TEXT.TextGift.itens', paragraphs: formatItensRequired(products) });
  }

  async openAlert(message: string | undefined, refused: Refused): Promise<void> {
    // A message that readsAsText accepts is shown as a paragraph without a title. Any other
    // message becomes the title itself, and an undefined one gives way to TEXT.ops.
    const wantsHelp = await this.show({
      ...(message && readsAsText(message, undefined) ? { paragraphs: [message] } : { title: message ?? 'TEXT.ops' }),
      options: [
        { text: 'TEXT.TextGift.txtButton1', value: true },
        { text: 'TEXT.ok', value: false },
      ],
    });
    // An undefined answer, without a choice, counts as no.
    if (wantsHelp) await (refused === 'address' ? this.alertSac() : this.alertSacPostGifr());
  }

  /** For an address that only customer service can change. */
  alertSac(): Promise<void> {
    return this.offerHelp(formatTextSac(), 'TEXT.TextGift.txtButton2', GiftConstants.EVENTS_ADDRESS);
  }

  /** After a refused order. Its first button sends the order again. */
  alertSacPostGifr(): Promise<void> {
    return this.offerHelp(formatTextSacPost(), 'TEXT.TextGift.tryagain', GiftConstants.EVENTS_GIFT);
  }

  private async offerHelp(paragraphs: DialogParagraph[], text: string, topic: string): Promise<void> {
    const chosen = await this.show({
      title: 'TEXT.ops',
      paragraphs,
      options: [
        { text, value: 'again' },
        { text: 'TEXT.call', value: 'call' },
      ],
    });
    // Published without an address, so for EVENTS_GIFT the order goes to the one it was last sent
    // to. An undefined choice matches neither line and does nothing.
    if (chosen === 'again') this.bus.publish(topic);
    if (chosen === 'call') this.dialler.openCallNumber(AppConstants.CONTACTS.numberSac);
  }

  private show<T>(dialog: Dialog<T>): Promise<T | undefined> {
    // The class stands after the spread, so it wins over one that the dialog brings along.
    return this.modals.openDialog({ ...dialog, cssClass: GiftConstants.CLASS_CSS });
  }
}
