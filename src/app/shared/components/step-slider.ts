import { Component, computed, input } from '@angular/core';

/** One dot per step, filled up to the present one. */
@Component({
  selector: 'step-slider',
  template: `
    @for (classe of step(); track $index) {
      <div><div [class]="classe"></div></div>
    }
  `,
  host: { role: 'img', '[attr.aria-label]': '"Passo " + present() + " de " + step().length' },
  styles: `
    :host {
      display: flex;
      justify-content: center;
      gap: 8px;
    }
    .step {
      width: 10px;
      height: 10px;
      border: 2px solid var(--ocean);
      border-radius: 50%;
    }
    .active {
      background: var(--ocean);
    }
  `,
})
export class StepSliderComponent {
  readonly steps = input.required<number>();
  /** Counted from 0. */
  readonly indexStep = input.required<number>();

  /** A flow may count on beyond its last step. */
  protected readonly present = computed(() => Math.min(this.indexStep() + 1, this.step().length));
  protected readonly step = computed(() =>
    Array.from({ length: this.steps() || 0 }, (_, index) => (index <= this.indexStep() ? 'step active' : 'step')),
  );
}

/** Which child of a row that is swiped sideways stands in view, counted from 0. */
export function slideInView({ scrollLeft, scrollWidth, clientWidth, childElementCount }: HTMLElement): number {
  return Math.round((scrollLeft / (scrollWidth - clientWidth)) * (childElementCount - 1)) || 0;
}
