/*
 * Draws up to three consent checkboxes, each bound to a form control that the parent owns and
 * hands in. A box shows only while its control is given, so whether it was ticked is read from the
 * parent's control and not from here. Content that the parent projects follows below the boxes.
 */
import { Component, input, output } from '@angular/core';
import { FormControl } from '@angular/forms';
import { TranslatePipe } from '../../core/text/texts';
import { CheckboxComponent } from './checkbox';
import { ServerMarkup } from './server-markup';

/** What whoever signs for a trip has to agree to. A box without a control is not asked for. */
@Component({
  selector: 'trip-terms',
  imports: [CheckboxComponent, ServerMarkup, TranslatePipe],
  host: { class: 'card' },
  template: `
    @if (contract(); as contract) {
      <checkbox [control]="contract">
        {{ 'TEXT.use-license.desc' | translate }}
        <button type="button" class="link" (click)="readContract.emit()">termos de contrato</button>
      </checkbox>
    }
    @if (messages(); as messages) {
      <checkbox [control]="messages"><server-markup [html]="messagesText()" /></checkbox>
    }
    @if (departure(); as departure) {
      <checkbox [control]="departure">Estou ciente da saída de {{ departsFrom() }}</checkbox>
    }
    <ng-content />
  `,
  styles: `
    :host {
      display: grid;
      gap: 4px;
      scroll-margin: var(--space);
    }
  `,
})
export class TripTerms {
  readonly contract = input<FormControl<boolean>>();
  readonly messages = input<FormControl<boolean>>();
  /** Markup. */
  readonly messagesText = input<string | null>();
  /**
   * Belongs with departsFrom, which ends its sentence: without that input the text stops after
   * "saída de".
   */
  readonly departure = input<FormControl<boolean>>();
  readonly departsFrom = input<string | null>();
  /**
   * Only reports the click; showing the contract is left to the parent.
   */
  readonly readContract = output();
}
