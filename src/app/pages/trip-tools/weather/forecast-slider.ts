/*
 * Lays the days out in a row that scrolls sideways and works out from the offset which day is the
 * first in view. That one number drives the rest: days outside the window are marked
 * `data-no-capture`, and the step slider shows where the window stands. It flows one way, as the
 * step slider is told the position and gives none back.
 */
import { Component, computed, input, signal } from '@angular/core';
import { StepSliderComponent } from '../../../shared/components/step-slider';
import { ForecastDay } from './weather-destiny-route';

/**
 * The styles repeat this number in `calc(100% / 3)`. Both must change together, or offsets no
 * longer match days.
 */
const IN_VIEW = 3;

/** The coming days, three at a time. */
@Component({
  selector: 'forecast-slider',
  imports: [StepSliderComponent],
  template: `
    <div #slides class="slides" tabindex="0" role="group" aria-label="Próximos dias" (scroll)="follow(slides)">
      @for (day of days(); track $index) {
        <!-- A picture knows no scrolling: it would begin with the first day, whichever are in view. -->
        <div class="day" [attr.data-no-capture]="$index < first() || $index >= first() + inView ? '' : null">
          <h3>{{ day.dia }}</h3>
          @if (icons()) {
            <img alt="" [src]="url() + day.icone" />
          }
          <p>
            <span class="muted small">max</span>
            &ngsp;
            <strong>{{ day.max }}ºc</strong>
          </p>
          <p>
            <span class="muted small">min</span>
            {{ day.min }}ºc
          </p>
        </div>
      }
    </div>
    @if (positions() > 1) {
      <step-slider [steps]="positions()" [indexStep]="first()" />
    }
  `,
  styles: `
    :host {
      display: block;
      padding-block: var(--space);
      background: var(--white);
    }
    .slides {
      display: flex;
      overflow-x: auto;
      outline-offset: -3px;
      scroll-snap-type: x mandatory;
      scrollbar-width: none;
    }
    .day {
      flex: 0 0 calc(100% / 3);
      min-width: 0;
      text-align: center;
      scroll-snap-align: start;
    }
    img {
      display: block;
      width: 48px;
      height: 48px;
      margin: 2px auto;
      object-fit: contain;
    }
    step-slider {
      margin-top: 12px;
    }
  `,
})
export class ForecastSlider {
  readonly days = input.required<readonly ForecastDay[]>();
  readonly url = input.required<string>();
  readonly icons = input(true);

  protected readonly inView = IN_VIEW;
  protected readonly first = signal(0);
  /**
   * The places where the window can begin: 5 days give 3, and 3 days give 1. Fewer days give 0 or
   * less, and the template shows the step slider only above 1.
   */
  protected readonly positions = computed(() => this.days().length - IN_VIEW + 1);

  protected follow({ scrollLeft, clientWidth }: HTMLElement): void {
    // A day takes a third of the visible width. At a width of 360, an offset of 130 gives 1.08 and
    // so index 1, while 190 gives 1.58 and index 2.
    this.first.set(Math.round((scrollLeft * IN_VIEW) / clientWidth));
  }
}
