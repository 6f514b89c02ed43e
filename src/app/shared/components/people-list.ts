import { Component, input } from '@angular/core';
import { PersonPhoto } from './person-photo';

export interface ListedPerson {
  readonly name: string;
  readonly photo?: string | null;
}

/** People with photo and name, in the order given. */
@Component({
  selector: 'people-list',
  imports: [PersonPhoto],
  template: `
    <ul class="rows">
      @for (person of people(); track $index) {
        <li class="row">
          <person-photo [url]="person.photo" />
          <span class="grow">{{ person.name }}</span>
        </li>
      }
    </ul>
  `,
  styles: `
    span {
      font-weight: 600;
    }
  `,
})
export class PeopleList {
  readonly people = input.required<readonly ListedPerson[]>();
}
