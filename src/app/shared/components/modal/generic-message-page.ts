/*
 * Holds the state and the actions of a message sheet whose pieces are switched on by its inputs.
 * The actions differ in how they order closing and acting: some close first and go on only if that
 * close succeeded, while the retry publishes its event before the close is done. A phone number
 * typed here goes back to the opener as the value of the close.
 */
import { Component, computed, inject, input } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { InappBrowserPlugin } from '../../../core/device/inapp-browser-plugin';
import { readsAsText } from '../../../core/feedback/dialog';
import { EventBus } from '../../../core/feedback/event-bus';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { singleRun } from '../../../core/feedback/single-run';
import { PageStack } from '../../../core/navigation/page-stack';
import { TranslatePipe } from '../../../core/text/texts';
import { Utils } from '../../../core/text/utils';
import { CopyButton } from '../copy-button';
import { fieldControl } from '../form-field/field-control';
import { FormField } from '../form-field/form-field';
import { ServerMarkup } from '../server-markup';

/** The message for every occasion: each parameter adds the piece that a feature needs beside heading and text. */
@Component({
  selector: 'page-generic-message',
  templateUrl: './generic-message-page.html',
  styles: `
    .partner {
      align-self: start;
      height: 40px;
    }
  `,
  imports: [CopyButton, FormField, ReactiveFormsModule, ServerMarkup, TranslatePipe],
})
export class GenericMessagePage {
  private readonly browser = inject(InappBrowserPlugin);
  private readonly bus = inject(EventBus);
  private readonly dialog = inject(IonModalToken);
  private readonly modals = inject(ModalInjectable);
  private readonly stack = inject(PageStack);

  readonly title = input<string>();
  readonly message = input<string>();
  readonly permission = input(false);
  readonly inner = input(false);
  readonly closeButton = input(false);
  readonly event = input<string>();
  readonly changeButton = input(false);
  readonly saibaMaisUrl = input<string>();
  readonly grupo = input<string>();
  readonly cupom = input<string>();

  protected readonly titleIsText = computed(() => readsAsText(this.title(), this.message()));
  /**
   * Either flag is enough to make this true.
   */
  protected readonly markup = computed(() => this.inner() || this.closeButton());
  /**
   * Built for each message, whether or not it asks for a number.
   */
  protected readonly form = new FormGroup({
    phone: fieldControl('phone'),
  });

  protected dismiss(): void {
    void this.dialog.dismiss();
  }

  protected async openPermissions(): Promise<void> {
    // The push waits until the sheet is gone. A second tap gets false from dismiss, so the page is
    // not pushed twice.
    if (await this.dialog.dismiss()) await this.stack.push('PermissionPage');
  }

  /** The listeners go on at once, while the message still closes. */
  protected readonly avancarPage = singleRun(async () => {
    // Starts the close without waiting for it, so the event below goes out while the sheet is
    // still leaving.
    const closed = this.dialog.dismiss();
    const event = this.event();
    if (event) this.bus.publish(event);
    // Keeps the run going until the sheet is closed, so singleRun spans the whole close.
    await closed;
  });

  protected alterarNumero(): void {
    // An invalid number leaves the sheet open. A valid one is passed through clearText before it
    // is handed back.
    if (this.form.valid) void this.dialog.dismiss(Utils.clearText(this.form.controls.phone.value));
  }

  protected tellFailure(copied: boolean): void {
    // Only a failed copy is reported from here.
    if (!copied) this.modals.openModalErro();
  }

  protected openWhatsApp(): void {
    this.browser.openWhatsAppCupom();
  }
}
