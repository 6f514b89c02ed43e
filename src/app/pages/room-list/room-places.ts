/*
 * Draws a row of beds from two numbers, the places of a room and how many are taken, with the
 * taken ones highlighted.
 */
import { Component, computed, input } from '@angular/core';
import { AssetIcon } from '../../shared/components/asset-icon';

/** A bed for each place of a room; the taken ones come first. The numbers stand beside it. */
@Component({
  selector: 'room-places',
  imports: [AssetIcon],
  host: { 'aria-hidden': 'true' },
  template: `
    @for (taken of capacities(); track $index) {
      <span [class.active]="taken"><asset-icon name="bed" /></span>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: 6px;
    }
    span {
      display: grid;
      place-items: center;
      width: var(--bed, 34px);
      height: var(--bed, 34px);
      border: 1.5px dashed var(--muted);
      border-radius: 28%;
      color: var(--muted);
    }
    .active {
      border: 0;
      background: var(--ocean);
      color: var(--white);
    }
    asset-icon {
      width: 60%;
      height: 60%;
    }
  `,
})
export class RoomPlaces {
  readonly places = input.required<number>();
  readonly taken = input.required<number>();

  /**
   * Places 4 and taken 2 give true, true, false, false. More taken than places, say 5 of 4, still
   * draws 4 beds, all of them active.
   */
  protected readonly capacities = computed(() =>
    Array.from({ length: this.places() }, (_, index) => index < this.taken()),
  );
}
