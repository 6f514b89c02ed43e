import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';
import { StepSliderComponent } from '../../shared/components/step-slider';

/** The frame of a numbered step of the sign-up: what it asks and of whom, its form, and how far the person has come. */
@Component({
  selector: 'register-step',
  imports: [AssetIcon, StepSliderComponent, TranslatePipe],
  template: `
    <span class="mark"><asset-icon [name]="icon()" /></span>
    <div>
      <h1>{{ title() | translate }}</h1>
      <p class="muted">{{ (isResponsible() ? 'TEXT.responsible' : 'TEXT.passenger') | translate }}</p>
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
export class RegisterStep {
  readonly icon = input.required<string>();
  readonly title = input.required<string>();
  readonly text = input<string>();
  /** Counted from 0. */
  readonly indexStep = input.required<number>();
  readonly isResponsible = input(false);

  /** A responsible is not looked up among the passengers. */
  protected readonly steps = computed(() => (this.isResponsible() ? 3 : 4));
}
