import { Component, computed, input } from '@angular/core';
import { AssetIcon } from '../../shared/components/asset-icon';

const STEPS = [1, 2, 3, 4];
/** Milliseconds: from the start to the first line, and from each line to its mark and on to the next line. */
const PAUSE = 300;

/**
 * The way of the trip: four marks joined by lines, and one picture for the mark that was reached. Lines and marks light
 * up one after the other. The style sheet keeps that time, so nothing runs on when the steps are taken away.
 */
@Component({
  selector: 'trip-steps',
  imports: [AssetIcon],
  template: `
    <div class="pictures">
      @for (picture of pictures(); track $index) {
        @if ($index < reached()) {
          <asset-icon
            [name]="picture"
            [class.passed]="$index + 1 < reached()"
            [style.--from]="markAt($index + 1)"
            [style.--until]="markAt($index + 2)"
          />
        }
      }
    </div>
    <div class="track" role="img" [attr.aria-label]="'Etapa ' + reached() + ' de 4'">
      @for (step of steps; track step) {
        @if (step > 1) {
          <span class="line" [class.lit]="step <= reached()" [style.--from]="lineAt(step)"></span>
        }
        <span
          class="mark-dot"
          [class.lit]="step <= reached()"
          [class.current]="step === reached()"
          [style.--from]="markAt(step)"
        ></span>
      }
    </div>
  `,
  styleUrl: './trip-steps.css',
})
export class TripSteps {
  /** 1 to 4; anything below is the first step, too. */
  readonly step = input<number>();
  /** Somebody else pays: the passenger's part of the way comes second. */
  readonly hasResponsible = input(false);

  protected readonly steps = STEPS;
  protected readonly reached = computed(() => Math.min(Math.max(this.step() ?? 1, 1), STEPS.length));
  protected readonly pictures = computed(() =>
    this.hasResponsible() ? ['medicalRecord', 'pax', 'wallet', 'thumb'] : ['pax', 'responsibles', 'wallet', 'thumb'],
  );

  protected lineAt(step: number): string {
    return `${PAUSE + (step - 2) * 2 * PAUSE}ms`;
  }

  /** The first mark is there from the start. */
  protected markAt(step: number): string {
    return step === 1 ? '0ms' : `${2 * PAUSE + (step - 2) * 2 * PAUSE}ms`;
  }
}
