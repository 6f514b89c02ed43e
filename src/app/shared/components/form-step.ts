import { Component, input } from '@angular/core';
import { TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from './asset-icon';
import { StepSliderComponent } from './step-slider';

/** The frame of a numbered step, as the whole of an `ion-content`: what it asks, its form, how far the person has come. */
@Component({
  selector: 'form-step',
  imports: [AssetIcon, StepSliderComponent, TranslatePipe],
  template: `
    <span class="mark"><asset-icon [name]="icon()" /></span>
    <div>
      <h1>{{ heading() | translate }}</h1>
      @if (subtitle()) {
        <p class="muted">{{ subtitle() | translate }}</p>
      }
    </div>
    @if (text()) {
      <p>{{ text() | translate }}</p>
    }
    <ng-content />
    <span class="spring"></span>
    <step-slider [steps]="steps()" [indexStep]="indexStep()" />
  `,
  host: { class: 'page' },
})
export class FormStep {
  readonly icon = input.required<string>();
  readonly heading = input.required<string>();
  readonly subtitle = input<string>();
  readonly text = input<string>();
  readonly steps = input.required<number>();
  /** Counted from 0. */
  readonly indexStep = input.required<number>();
}
