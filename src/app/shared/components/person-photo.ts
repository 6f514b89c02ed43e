import { Component, input, linkedSignal } from '@angular/core';

const SILHOUETTE = 'assets/images/avatar-thumb.svg';

/** The round photo beside a name. Who has none, or one that doesn't load, gets a silhouette. */
@Component({
  selector: 'person-photo',
  template: `
    <img alt="" loading="lazy" [src]="shown()" (error)="giveUp()" />
  `,
  styles: `
    :host {
      flex: none;
    }
    img {
      display: block;
      width: 48px;
      height: 48px;
      border-radius: 50%;
      background: var(--ocean-pale);
      object-fit: cover;
    }
  `,
})
export class PersonPhoto {
  readonly url = input<string | null>();

  protected readonly shown = linkedSignal(() => this.url() || SILHOUETTE);

  protected giveUp(): void {
    this.shown.set(SILHOUETTE);
  }
}
