import { Component, effect, input, signal } from '@angular/core';
import { FormSubmittedEvent } from '@angular/forms';
import { formatReais, readAmount } from '../../../core/money/money';
import { ReaisPipe } from '../../../core/money/money-pipes';
import { CardShares, SplitOffer, evenShares, typedShares } from '../../../core/payment/card-split';
import { AssetIcon } from '../asset-icon';
import { fieldControl } from '../form-field/field-control';
import { FormField } from '../form-field/form-field';
import { ToggleSwitch } from '../toggle-switch';
import { CardForm, CardPaymentForm } from './card-forms';
import { CreditCardFormComponent } from './credit-card-form';

/**
 * One card, or two that share an amount. Stands inside the page's `<form [formGroup]="form">`; the page reads the
 * result with `cardsOf` and decides itself what keeps an order from being sent.
 */
@Component({
  selector: 'card-payment',
  templateUrl: './card-payment.html',
  imports: [AssetIcon, CreditCardFormComponent, FormField, ReaisPipe, ToggleSwitch],
  styleUrl: './card.css',
  styles: `
    .fold {
      padding-inline: 0;
    }
    .fold asset-icon {
      rotate: 90deg;
      transition: rotate 150ms;
    }
    .fold[aria-expanded='true'] asset-icon {
      rotate: -90deg;
    }
  `,
})
export class CardPayment {
  readonly form = input.required<CardPaymentForm>();
  /** Without it there is one card. It must not change while the page is open. */
  readonly offer = input<SplitOffer>();
  readonly namePlaceholder = input('Nome');

  protected readonly twoCards = signal(false);
  protected readonly folded = signal<readonly CardForm[]>([]);
  protected readonly secondShare = fieldControl('amount', { optional: true });

  constructor() {
    this.secondShare.disable();
    effect((onCleanup) => {
      const events = this.form().events.subscribe((event) => {
        // What is wrong with a card must be seen.
        if (event instanceof FormSubmittedEvent) this.folded.update((cards) => cards.filter(({ valid }) => valid));
      });
      onCleanup(() => events.unsubscribe());
    });
  }

  protected useTwoCards(two: boolean, offer: SplitOffer): void {
    const { cartaoDois, valorCartaoUm, shares } = this.form().controls;
    this.twoCards.set(two);
    this.folded.set([]);
    cartaoDois.reset();
    if (two) {
      cartaoDois.enable();
      this.share(evenShares(offer), offer);
    } else {
      cartaoDois.disable();
      valorCartaoUm.clearValidators();
      valorCartaoUm.reset();
      shares.reset();
    }
  }

  protected fold(card: CardForm): void {
    this.folded.update((cards) => (cards.includes(card) ? cards.filter((each) => each !== card) : [...cards, card]));
  }

  /** An emptied field is about to be filled again: the shares stay as they were. */
  protected takeTypedShare(offer: SplitOffer): void {
    const typed = readAmount(this.form().controls.valorCartaoUm.value);
    if (typed !== undefined) this.share(typedShares(offer, typed), offer);
  }

  private share(both: CardShares, { minimum }: SplitOffer): void {
    const { valorCartaoUm, shares } = this.form().controls;
    const [first, second] = both;
    const text = formatReais(first, 'plain');
    shares.setValue(both);
    valorCartaoUm.setValidators(() => (first < minimum ? { minimum: true } : null));
    // Writing the same text again would move the caret.
    valorCartaoUm.setValue(text, { emitModelToViewChange: text !== valorCartaoUm.value });
    valorCartaoUm.markAsTouched();
    this.secondShare.setValue(formatReais(second, 'plain'));
  }
}
