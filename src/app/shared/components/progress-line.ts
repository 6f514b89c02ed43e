/*
 * Draws a marker and a bar for each step and reads the position out as the label of one image. The
 * number of markers is fixed at initialisation, while the current index stays live and moves both
 * highlight and label.
 */
import { Component, OnInit, computed, input, signal } from '@angular/core';

/** How far the passenger's or the responsible's way through the app has come: one marker per step, joined by bars. */
@Component({
  selector: 'progress-line',
  template: `
    @for (step of steps(); track $index; let index = $index) {
      <div
        class="step"
        [class.active]="index <= indexStep()"
        [class.actual]="index === indexStep()"
        [class.pax]="type() === 'pax'"
        [class.resp]="type() === 'resp'"
      ></div>
      <div class="progress" [class.progressActive]="index === indexStep()"></div>
    }
  `,
  host: { role: 'img', '[attr.aria-label]': 'label()' },
  styles: `
    :host {
      --colour: var(--ocean);
      display: flex;
      align-items: center;
      height: 28px;
    }
    .step {
      flex: none;
      width: 16px;
      height: 16px;
      border: 2px solid var(--colour);
      border-radius: 50%;
    }
    .resp {
      /* The responsible's steps are square: a colour alone would not tell them apart. */
      border-radius: 5px;
    }
    .active {
      background: var(--colour);
    }
    .actual {
      width: 20px;
      height: 20px;
      outline: 4px solid var(--ocean-pale);
    }
    .progress {
      flex: 1;
      height: 3px;
      margin: 0 6px;
      border-radius: 2px;
      background: var(--line);
    }
    .progressActive {
      background: linear-gradient(to right, var(--colour) 50%, var(--line) 50%);
    }
    .progress:last-child {
      display: none;
    }
  `,
})
export class ProgressLineComponent implements OnInit {
  readonly totalStep = input.required<number>();
  /** Counted from 0. */
  readonly indexStep = input.required<number>();
  /**
   * Only `resp` changes the shape; without a type the markers stay round.
   */
  readonly type = input<'pax' | 'resp'>();

  /** The way has as many steps as at first, whatever the page learns later. */
  protected readonly steps = signal<readonly number[]>([]);
  /**
   * Index 1 of 4 steps gives "Passo 2 de 4". An index of 4 would give 5, so it is capped and still
   * reads "Passo 4 de 4".
   */
  protected readonly label = computed(() => {
    const total = this.steps().length;
    return `Passo ${Math.min(this.indexStep() + 1, total)} de ${total}`;
  });

  /**
   * A required input cannot be read before Angular has set it, so the steps are made here and not
   * in the field's initialiser.
   */
  ngOnInit(): void {
    // The values carry no meaning: the template uses positions only and tracks by index, so equal
    // entries do not clash.
    this.steps.set(new Array<number>(this.totalStep()).fill(1));
  }
}
