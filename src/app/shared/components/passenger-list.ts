import { Component, input } from '@angular/core';
import { CapitalizeNamePipe } from '../../core/text/pipes';
import { EmptyState } from './empty-state';
import { PersonPhoto } from './person-photo';

export interface ListedPassenger {
  readonly name?: string | null;
  readonly photo?: string | null;
}

/** Passengers with photo and name, in the order given. Nothing is drawn until the list has come. */
@Component({
  selector: 'passenger-list',
  imports: [CapitalizeNamePipe, EmptyState, PersonPhoto],
  template: `
    @if (passengers()?.length) {
      <ul class="rows">
        @for (passenger of passengers(); track passenger) {
          <li class="row">
            <person-photo [url]="passenger.photo" />
            <strong class="grow">{{ passenger.name | capitalizeName }}</strong>
          </li>
        }
      </ul>
    } @else if (passengers()) {
      <empty-state [text]="nobody()" />
    }
  `,
})
export class PassengerList {
  readonly passengers = input.required<readonly ListedPassenger[] | undefined>();
  /** The sentence for an empty list. */
  readonly nobody = input.required<string>();
}
