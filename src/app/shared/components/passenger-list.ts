import { Component, input } from '@angular/core';
import { CapitalizeNamePipe } from '../../core/text/pipes';
import { PersonPhoto } from './person-photo';

export interface ListedPassenger {
  readonly name?: string | null;
  readonly photo?: string | null;
}

/** Passengers with photo and name, in the order given. Nothing is drawn for nobody. */
@Component({
  selector: 'passenger-list',
  imports: [CapitalizeNamePipe, PersonPhoto],
  template: `
    @if (passengers().length) {
      <ul class="rows">
        @for (passenger of passengers(); track passenger) {
          <li class="row">
            <person-photo [url]="passenger.photo" />
            <strong class="grow">{{ passenger.name | capitalizeName }}</strong>
          </li>
        }
      </ul>
    }
  `,
})
export class PassengerList {
  readonly passengers = input.required<readonly ListedPassenger[]>();
}
