import { Component, input, signal } from '@angular/core';

export interface ListedPerson {
  readonly name: string;
  readonly photo?: string | null;
}

/** People with photo and name, in the order given. Who has no photo, or one that doesn't load, gets a silhouette. */
@Component({
  selector: 'people-list',
  template: `
    <ul class="rows">
      @for (person of people(); track $index) {
        <li class="row">
          <img alt="" loading="lazy" [src]="photoOf(person)" (error)="giveUp(person)" />
          <span class="grow">{{ person.name }}</span>
        </li>
      }
    </ul>
  `,
  styles: `
    img {
      flex: none;
      width: 48px;
      height: 48px;
      border-radius: 50%;
      background: var(--ocean-pale);
      object-fit: cover;
    }
    span {
      font-weight: 600;
    }
  `,
})
export class PeopleList {
  readonly people = input.required<readonly ListedPerson[]>();

  private readonly broken = signal<readonly ListedPerson['photo'][]>([]);

  protected photoOf({ photo }: ListedPerson): string {
    return photo && !this.broken().includes(photo) ? photo : 'assets/images/avatar-thumb.svg';
  }

  protected giveUp({ photo }: ListedPerson): void {
    this.broken.update((photos) => [...photos, photo]);
  }
}
