/*
 * Ties the scroll position of a row of equally wide buttons to the index of the active day. A tap
 * sets the index at once and starts a smooth scroll, and scroll events are turned back into an
 * index. `goal` decides between the two: while it is set, scrolling leaves the index alone, until
 * the strip arrives or a touch or the wheel takes over.
 */
import { Component, ElementRef, input, model, viewChild } from '@angular/core';
import { ScheduleDay } from './schedule-route';

/** The days side by side. The one in the middle is the active one, whether a swipe or a tap brought it there. */
@Component({
  selector: 'day-strip',
  template: `
    <div
      #strip
      class="strip"
      role="group"
      aria-label="Dias"
      (scroll)="follow()"
      (touchmove)="goal = undefined"
      (wheel)="goal = undefined"
    >
      @for (day of days(); track $index) {
        <button type="button" [attr.aria-pressed]="$index === active()" (click)="selectDay($index)">
          <span>{{ day.diaSemana?.toUpperCase() }}</span>
          &ngsp;
          <strong>{{ day.dia }}</strong>
          &ngsp;
          <span>{{ day.mes }}</span>
        </button>
      }
    </div>
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      background: var(--ocean-deep);
    }
    :host::after {
      content: '';
      position: absolute;
      bottom: 0;
      left: calc(50% - 9px);
      border: 9px solid transparent;
      border-bottom-color: var(--sand);
    }
    .strip {
      /* A day grows with the type. */
      --chip: max(50px, 6.5ch);
      display: flex;
      min-height: 108px;
      padding: 12px calc(50% - var(--chip) / 2) 18px;
      overflow-x: auto;
      scroll-snap-type: x mandatory;
      font-size: var(--type-13);
      scrollbar-width: none;
    }
    button {
      display: flex;
      flex: 0 0 var(--chip);
      flex-direction: column;
      justify-content: center;
      min-width: 0;
      padding: 0;
      border: 0;
      border-radius: var(--radius);
      background: none;
      color: var(--white);
      font: inherit;
      line-height: 1.25;
      outline-color: var(--white);
      scroll-snap-align: center;
      cursor: pointer;
    }
    span {
      max-width: 100%;
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: nowrap;
    }
    strong {
      font-size: var(--type-22);
      white-space: nowrap;
    }
    [aria-pressed='true'] {
      background: var(--sun);
      color: var(--ink);
    }
  `,
})
export class DayStrip {
  readonly days = input.required<readonly ScheduleDay[]>();
  readonly active = model(0);

  private readonly strip = viewChild.required<ElementRef<HTMLElement>>('strip');
  /** The tapped day while the strip glides there: those it passes must not show. */
  protected goal?: number;

  /**
   * `goal` must be set before the scrolling starts, or the events of the glide would make each
   * passed day active in turn.
   */
  protected selectDay(index: number): void {
    this.goal = index;
    this.active.set(index);
    // The side padding puts day 0 in the middle at offset 0, so each further day is one chip width
    // away: with chips of 50px, day 3 is at 150.
    this.strip().nativeElement.scrollTo({ left: index * this.chipWidth(), behavior: 'smooth' });
  }

  /**
   * The index is held within the list: with chips of 50px, a pull to -60 gives -1 and becomes 0.
   * Without days the upper bound is -1, and `Math.max` brings that to 0 as well.
   */
  protected follow(): void {
    // The reverse of the offset in `selectDay`: with chips of 50px, 120 rounds to day 2 and 130 to
    // day 3.
    const middle = Math.round(this.strip().nativeElement.scrollLeft / this.chipWidth());
    // The goal counts as reached from half a chip away, and this same event may then set `active`
    // again.
    if (this.goal === middle) this.goal = undefined;
    // Some phones let a strip be pulled beyond its ends.
    if (this.goal === undefined) this.active.set(Math.max(0, Math.min(middle, this.days().length - 1)));
  }

  /**
   * Measured at each call, because the chip is sized in `ch` and changes with the type. With no
   * button, or a width of 0, the 1 keeps `follow` from dividing by zero.
   */
  private chipWidth(): number {
    return this.strip().nativeElement.firstElementChild?.getBoundingClientRect().width || 1;
  }
}
