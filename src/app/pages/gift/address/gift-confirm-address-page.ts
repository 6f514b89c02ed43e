/*
 * Turns the address it is given into lines to tick and lets the user continue only when all of
 * them are ticked. Continuing opens the warning page with the same address and edit flag and then
 * closes this dialog. Asking for a change goes the other way round: the dialog closes first, and
 * AddressChange takes over after that.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { KitAddress } from '../../../core/kit/kit-records';
import { Texts, TranslatePipe } from '../../../core/text/texts';
import { CheckboxComponent } from '../../../shared/components/checkbox';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { joined } from '../address-lines';
import { AddressChange } from './address-change';

/** The delivery address, ticked line by line. */
@Component({
  selector: 'page-gift-confirm-address',
  imports: [CheckboxComponent, IonContent, PageHeader, TranslatePipe],
  template: `
    <page-header />
    <ion-content>
      <div class="page">
        <h1>{{ 'TEXT.gift.theorder.txt9' | translate }}</h1>
        <p class="muted">{{ 'TEXT.gift.theorder.txt10' | translate }}</p>
        <div class="rows">
          @for (line of lines(); track $index) {
            <checkbox class="row" [(checked)]="line.ticked">{{ line.text }}</checkbox>
          }
        </div>
        <div class="page-footer">
          @if (tried() && !allTicked()) {
            <strong class="error centered" role="alert">{{ 'VALIDATORS.confirmInformation' | translate }}</strong>
          }
          <button type="button" class="button" (click)="postGift()">{{ 'TEXT.continue' | translate }}</button>
          <button type="button" class="button outlined" (click)="updateAddress()">
            {{ 'TEXT.gift.modal.btn4' | translate }}
          </button>
        </div>
      </div>
    </ion-content>
  `,
  styles: `
    .rows > .row {
      display: grid;
      padding-block: 6px;
      overflow-wrap: anywhere;
    }
  `,
})
export class GiftConfirmAddressPage {
  private readonly change = inject(AddressChange);
  private readonly dialog = inject(IonModalToken);
  private readonly modals = inject(ModalInjectable);
  private readonly texts = inject(Texts);

  readonly params = input<KitAddress>();
  /** The address may be changed in the app. */
  readonly edit = input<boolean>();

  /**
   * A new address builds new lines with new signals, so ticks made for the earlier one are gone.
   * Without a complement there are four lines, with one there are five. Without an address the
   * four labels remain with nothing after them.
   */
  protected readonly lines = computed(() => {
    const { logradouro, numero, bairro, cidade, cep, complemento } = this.params() ?? {};
    const labelled = (key: string, value: unknown): string => `${this.texts.of(key)}: ${value ?? ''}`;
    return [
      joined(logradouro, numero) || labelled('TEXT.gift.theorder.lograd', ''),
      labelled('TEXT.gift.theorder.street', bairro),
      labelled('TEXT.gift.theorder.city', cidade),
      labelled('TEXT.gift.theorder.cep', cep),
      ...(complemento ? [complemento] : []),
    ].map((text) => ({ text, ticked: signal(false) }));
  });
  /**
   * Reads the ticks up to the first open one, which is enough to be computed again when that one
   * changes.
   */
  protected readonly allTicked = computed(() => this.lines().every(({ ticked }) => ticked()));
  protected readonly tried = signal(false);
  /** The first tap that leads on counts, of whichever button. */
  private leaving = false;

  protected postGift(): void {
    // Set before the check, because the template shows the error only once a try was made with a
    // line still open.
    this.tried.set(true);
    if (!this.allTicked() || this.leaving) return;
    // A try with an open line has returned above, so it does not use up the one tap that counts.
    this.leaving = true;
    // The outer params fills the input of that name on the warning page, which looks for address
    // and edit one level further down.
    this.modals.presentOnce('WarningUpdateAddressPage', {
      params: { params: { address: this.params(), edit: this.edit() } },
    });
    void this.dialog.dismiss();
  }

  protected async updateAddress(): Promise<void> {
    if (this.leaving) return;
    this.leaving = true;
    // Waits until the dialog is closed, so that the form or the help dialog does not open over it.
    if (await this.dialog.dismiss()) this.change.begin(this.edit());
  }
}
