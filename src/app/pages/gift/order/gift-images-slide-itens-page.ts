/*
 * Shows one picture, either a kit's size table or the one passed in, in two roles told apart by
 * whether a modal token can be injected. As a page it leads on to the order form; as a modal it
 * closes itself. The kit, the check-in and the reservation flag are read from the session once, at
 * construction, and written back just before the form opens.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { PageStack } from '../../../core/navigation/page-stack';
import { SessionStore } from '../../../core/session/session-store';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { sizeTable } from './size-rules';

/** The size table: a page before the kit's form, or a modal over it that shows the picture of one option. */
@Component({
  selector: 'page-gift-images-slide-itens',
  imports: [IonContent, PageHeader],
  template: `
    <page-header
      [whose]="checkin"
      title="Tabela de medidas"
      [help]="!!dialog"
      (helped)="modals.openModalInformation()"
    />
    <ion-content>
      <div class="page">
        @if (url(); as url) {
          <div class="frame card">
            <button type="button" [attr.aria-pressed]="zoomed()" (click)="zoomed.set(!zoomed())">
              <img alt="Tabela de medidas" [src]="url" />
            </button>
          </div>
          <p class="muted small centered">Toque na imagem para {{ zoomed() ? 'reduzir' : 'ampliar' }}.</p>
        }
        <div class="page-footer">
          @if (dialog) {
            <button type="button" class="button" (click)="dialog.dismiss()">Ok</button>
          } @else {
            <button type="button" class="button" (click)="pushPage()">Continuar</button>
          }
        </div>
      </div>
    </ion-content>
  `,
  styles: `
    .frame {
      padding: 0;
      overflow-x: auto;
    }
    .frame button,
    img {
      display: block;
      width: 100%;
      padding: 0;
      border: 0;
      background: none;
      outline-offset: -3px;
      cursor: zoom-in;
    }
    .frame [aria-pressed='true'] {
      width: 220%;
    }
  `,
})
export class GiftImagesSlideItensPage {
  /**
   * Null when the page was pushed on the stack, which switches the footer button from closing to
   * going on and hides the help.
   */
  protected readonly dialog = inject(IonModalToken, { optional: true });
  private readonly stack = inject(PageStack);
  private readonly session = inject(SessionStore);
  /** What the form will read. A message may open another kit over this page, and leave that one's behind. */
  private readonly products = this.session.getCustom('products');
  protected readonly checkin = this.session.getCustom('checkin');
  private readonly reservaBrinde = this.session.getCustom('reservaBrinde');
  protected readonly modals = inject(ModalInjectable);

  /** The address of the picture whose link was tapped. */
  readonly params = input<string>();

  /**
   * The passed address counts only in a modal. A modal opened without one, and the page itself,
   * fall back to the size table of the kit held in products. If that kit has no table either, the
   * result is undefined and the template leaves out the whole frame.
   */
  protected readonly url = computed(
    () => (this.dialog && this.params()) || sizeTable(this.products?.data?.produtos ?? []),
  );
  protected readonly zoomed = signal(false);

  /**
   * The session has to be filled before the push: GiftOrderPage reads reservaBrinde and, through
   * KitDelivery, checkin while it is constructed, and products when it initialises.
   */
  protected pushPage(): void {
    this.session.setCustom('products', this.products);
    this.session.setCustom('checkin', this.checkin);
    this.session.setCustom('reservaBrinde', this.reservaBrinde);
    void this.stack.push('GiftOrderPage');
  }
}
