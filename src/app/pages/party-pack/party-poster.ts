import { Component, input, linkedSignal } from '@angular/core';

/** A party's picture as the ground of what is put in, darkened below so that white text reads on any picture. */
@Component({
  selector: 'party-poster',
  template: `
    @if (address(); as address) {
      <img alt="" loading="lazy" [src]="address" (error)="lose()" />
    }
    <ng-content />
  `,
  styles: `
    :host {
      position: relative;
      isolation: isolate;
      display: flex;
      overflow: hidden;
      border-radius: var(--radius);
      background: var(--ocean-deep);
      color: var(--white);
      overflow-wrap: anywhere;
    }
    img,
    :host::after {
      position: absolute;
      inset: 0;
      z-index: -1;
      width: 100%;
      height: 100%;
      object-fit: cover;
    }
    :host::after {
      content: '';
      background: linear-gradient(transparent 20%, rgb(16 36 43 / 90%));
    }
  `,
})
export class PartyPoster {
  readonly picture = input<string | null>();

  /** The operator's file names may hold a blank. */
  protected readonly address = linkedSignal(() => this.picture()?.replace(' ', '%20'));

  protected lose(): void {
    this.address.set(undefined);
  }
}
