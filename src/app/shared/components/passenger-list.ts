import { Component, input, linkedSignal } from '@angular/core';
import { CapitalizeNamePipe } from '../../core/text/pipes';

const PLAIN_PICTURE = 'assets/images/avatar-thumb.svg';

export interface ListedPassenger {
  name?: string | null;
  photo?: string | null;
}

/** A passenger's photo and name. Without a photo, or with one that does not come, it shows the plain picture. */
@Component({
  selector: 'passenger-line',
  imports: [CapitalizeNamePipe],
  template: `
    <img alt="" loading="lazy" decoding="async" [src]="picture()" (error)="picture.set(plainPicture)" />
    <div class="grow">
      <span class="name">{{ name() | capitalizeName }}</span>
      <ng-content />
    </div>
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 14px;
    }
    img {
      flex: none;
      width: 48px;
      height: 48px;
      border-radius: 50%;
      background: var(--ocean-pale);
      object-fit: cover;
    }
    .name {
      font-weight: 600;
    }
  `,
})
export class PassengerLine {
  readonly name = input<string | null>();
  readonly photo = input<string | null>();

  protected readonly plainPicture = PLAIN_PICTURE;
  protected readonly picture = linkedSignal(() => this.photo() || PLAIN_PICTURE);
}

/** People with their photos, to read only. Nothing is drawn for nobody. */
@Component({
  selector: 'passenger-list',
  imports: [PassengerLine],
  template: `
    @if (passengers().length) {
      <ul class="rows">
        @for (passenger of passengers(); track $index) {
          <li><passenger-line class="row" [name]="passenger.name" [photo]="passenger.photo" /></li>
        }
      </ul>
    }
  `,
})
export class PassengerList {
  readonly passengers = input.required<readonly ListedPassenger[]>();
}
