/*
 * Renders the two step indicators on their own and reads the progress back from class names and,
 * for the slider, its label. `show` creates a fixture and fills it through `change`, which a test
 * can call again to alter inputs on the same instance.
 */
import { Type } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { ProgressLineComponent } from './progress-line';
import { StepSliderComponent } from './step-slider';

async function show(component: Type<unknown>, inputs: object): Promise<ComponentFixture<unknown>> {
  const fixture = TestBed.createComponent(component);
  await change(fixture, inputs);
  return fixture;
}

async function change(fixture: ComponentFixture<unknown>, inputs: object): Promise<void> {
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  await fixture.whenStable();
}

const classes = (fixture: ComponentFixture<unknown>, selector: string): string[] =>
  [...(fixture.nativeElement as HTMLElement).querySelectorAll(selector)].map((step) => step.className);

// Index 2 of 5 fills dots 0 to 2, so three. Index 3 of 3 lies past the end and stays at "Passo 3
// de 3". NaN as the number of steps gives no dots.
it.each([
  [4, 0, 1, 'Passo 1 de 4'],
  [5, 2, 3, 'Passo 3 de 5'],
  [3, 3, 3, 'Passo 3 de 3'],
  [Number.NaN, 0, 0, 'Passo 0 de 0'],
])('step-slider: of %d dots at index %d, %d are filled', async (steps, indexStep, filled, label) => {
  const fixture = await show(StepSliderComponent, { steps, indexStep });
  expect(classes(fixture, '.step')).toHaveLength(steps || 0);
  expect(classes(fixture, '.step.active')).toHaveLength(filled);
  expect(fixture.nativeElement.getAttribute('aria-label')).toBe(label);
});

it('progress-line marks the way up to the present step, and keeps its length', async () => {
  const fixture = await show(ProgressLineComponent, { type: 'resp', indexStep: 1, totalStep: 4 });
  expect(classes(fixture, '.step')).toEqual(['step active resp', 'step active actual resp', 'step resp', 'step resp']);
  expect(classes(fixture, '.progress')).toEqual(['progress', 'progress progressActive', 'progress', 'progress']);
  // An index of -1 unmarks all steps, and raising the total from 4 to 6 must not add any.
  await change(fixture, { indexStep: -1, totalStep: 6 });
  expect(classes(fixture, '.step')).toHaveLength(4);
  expect(classes(fixture, '.active, .actual, .progressActive')).toEqual([]);
});
