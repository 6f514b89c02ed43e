import { Component, computed, input } from '@angular/core';
import { FormStep } from '../../shared/components/form-step';

/** A numbered step of the sign-up, which says whose it is. */
@Component({
  selector: 'register-step',
  imports: [FormStep],
  template: `
    <form-step
      [icon]="icon()"
      [heading]="title()"
      [subtitle]="isResponsible() ? 'TEXT.responsible' : 'TEXT.passenger'"
      [text]="text()"
      [steps]="steps()"
      [indexStep]="indexStep()"
    >
      <ng-content />
    </form-step>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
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
