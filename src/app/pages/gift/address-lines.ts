/*
 * Shows an address as labelled lines and leaves out separators where a part is missing. The helper
 * drops null, undefined and empty text but keeps the number 0: 'Rua A' with 0 gives 'Rua A, 0',
 * and a missing city with 'SP' gives just 'SP'.
 */
import { Component, input } from '@angular/core';
import { KitAddress } from '../../core/kit/kit-records';
import { TranslatePipe } from '../../core/text/texts';

/** Two parts of one line, of which either may be missing. */
export const joined = (...parts: (string | number | null | undefined)[]): string =>
  parts.filter((part) => part || part === 0).join(', ');

/** A delivery address, to be read. */
@Component({
  selector: 'address-lines',
  imports: [TranslatePipe],
  host: { class: 'card' },
  template: `
    @let to = address();
    <p>
      <span>{{ 'TEXT.gift.theorder.street' | translate }}:</span>
      {{ to?.bairro }}
    </p>
    <p>
      <span>{{ 'TEXT.gift.theorder.lograd' | translate }}:</span>
      {{ joined(to?.logradouro, to?.numero) }}
    </p>
    <p>
      <span>{{ 'TEXT.gift.theorder.city' | translate }}:</span>
      {{ joined(to?.cidade, to?.uf) }}
    </p>
    <p>
      <span>{{ 'TEXT.gift.theorder.cep' | translate }}:</span>
      {{ to?.cep }}
    </p>
    @if (to?.complemento; as complemento) {
      <p>
        <span>{{ 'TEXT.gift.theorder.comple' | translate }}:</span>
        {{ complemento }}
      </p>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 6px;
      font-weight: 600;
      overflow-wrap: anywhere;
    }
    span {
      color: var(--muted);
      font-weight: 400;
    }
  `,
})
export class AddressLines {
  /**
   * Must be bound, but may be null: the labels then stand without values, and the line for the
   * complement is left out.
   */
  readonly address = input.required<KitAddress | null | undefined>();

  /**
   * A template reaches only members of its class, so the function is repeated here as a field.
   */
  protected readonly joined = joined;
}
