import { Component, input } from '@angular/core';
import { CapitalizeNamePipe } from '../../core/text/pipes';
import { PersonPhoto } from './person-photo';

export interface ListedPerson {
  readonly name?: string | null;
  readonly photo?: string | null;
}

/** People with photo and name, in the order given. */
@Component({
  selector: 'people-list',
  imports: [CapitalizeNamePipe, PersonPhoto],
  template: `
    @if (people().length) {
      <ul class="rows">
        @for (person of people(); track person) {
          <li class="row">
            <person-photo [url]="person.photo" />
            <strong class="grow">{{ capitalize() ? (person.name | capitalizeName) : person.name }}</strong>
          </li>
        }
      </ul>
    }
  `,
})
export class PeopleList {
  readonly people = input.required<readonly ListedPerson[]>();
  /** For the services that keep names in capitals. */
  readonly capitalize = input(false);
}
