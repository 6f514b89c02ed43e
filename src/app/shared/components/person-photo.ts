import { Component, model } from '@angular/core';

/**
 * A person's round photo, as large as `--photo` says. Who has none, or one that doesn't load, gets a silhouette.
 * A page that may get a new picture under the same address binds `url` both ways, so that it is tried again.
 */
@Component({
  selector: 'person-photo',
  template: `
    <img alt="" loading="lazy" [src]="url() || 'assets/images/avatar-thumb.svg'" (error)="url.set(null)" />
  `,
  styles: `
    :host {
      display: block;
      flex: none;
      width: var(--photo, 48px);
      height: var(--photo, 48px);
      overflow: hidden;
      border-radius: 50%;
      background: var(--ocean-pale);
    }
    img {
      display: block;
      width: 100%;
      height: 100%;
      object-fit: cover;
    }
  `,
})
export class PersonPhoto {
  readonly url = model<string | null>();
}
