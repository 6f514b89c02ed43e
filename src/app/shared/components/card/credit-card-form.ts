import { Component, computed, input } from '@angular/core';
import { changesOf } from '../form-field/field-error';
import { FormField } from '../form-field/form-field';
import { CardForm, NAME_MAXIMUM_LENGTH } from './card-forms';
import { CardPicture } from './card-picture';

/** One card: its picture and its four fields. Stands inside the page's form; its content goes below the picture. */
@Component({
  selector: 'credit-card',
  imports: [CardPicture, FormField],
  template: `
    @let fields = form().controls;
    <card-picture [card]="card()" [namePlaceholder]="namePlaceholder()" />
    <ng-content />
    <form-field placeholder="TEXT.creditCard.cardNumber" [control]="fields.number" [errors]="unfinished" />
    <form-field placeholder="TEXT.creditCard.cardName" [control]="fields.name" [maxlength]="nameLength" />
    <div class="pair">
      <form-field placeholder="TEXT.creditCard.expiry" [control]="fields.expiry" [errors]="unfinished" />
      <form-field
        placeholder="TEXT.creditCard.validationCode"
        [control]="fields.cvv"
        [wrong]="fields.cvv.hasError('minlength')"
      />
    </div>
  `,
  styleUrl: './card.css',
})
export class CreditCardFormComponent {
  readonly form = input.required<CardForm>();
  /** What the picture shows until a name is typed. */
  readonly namePlaceholder = input('Nome');

  protected readonly nameLength = NAME_MAXIMUM_LENGTH;
  /** The least length counts the mask's blanks, and would only puzzle. */
  protected readonly unfinished = { minlength: 'VALIDATORS.justRequired' };

  private readonly changes = changesOf(this.form);
  protected readonly card = computed(() => {
    this.changes();
    return this.form().getRawValue();
  });
}
