/*
 * Renders a lone field, does something to its control and compares the line below it with the
 * expected text key. No form stands around the field, so only the control's own marks and value
 * can bring an error out.
 */
import { TestBed } from '@angular/core/testing';
import { FormControl, Validators } from '@angular/forms';
import { datevalidatorresp } from '../../../core/forms/validators';
import { Utils } from '../../../core/text/utils';
import { fieldControl } from './field-control';
import { FormField } from './form-field';

/**
 * Gives undefined unless the wrap is marked, the input has `aria-invalid` and the message follows
 * it directly.
 */
async function errorOf(control: FormControl<string>, act: () => void, afterSubmit = false): Promise<unknown> {
  const fixture = TestBed.createComponent(FormField);
  fixture.componentRef.setInput('control', control);
  fixture.componentRef.setInput('afterSubmit', afterSubmit);
  await fixture.whenStable();
  act();
  await fixture.whenStable();
  return (fixture.nativeElement as HTMLElement).querySelector('.invalid [aria-invalid] + .error')?.textContent;
}

describe('FormField', () => {
  // At most ten years old on any day of the year, so never an adult.
  const child = `01/01/${new Date().getFullYear() - 10}`;

  it.each([
    ['zipCodeValid', fieldControl('zipCode', { value: '0131' })],
    ['streetTooLong', fieldControl('street', { value: 'Rua '.repeat(11) })],
    ['adultRequired', fieldControl('date', { value: child, validators: [datevalidatorresp] })],
    ['maxStringLengthInvalid', fieldControl('text', { value: 'abc', validators: [Validators.maxLength(2)] })],
    ['fieldInvalid', fieldControl('text', { value: 'abc', validators: [() => ({ unheardOf: true })] })],
  ])('is marked and says %s once it was left', async (text, control) => {
    expect(await errorOf(control, () => control.markAsTouched())).toBe(`VALIDATORS.${text}`);
  });

  // The control is dirty and empty but was never left. That is enough by default, while
  // `afterSubmit` also asks for `touched`.
  it.each([
    [false, 'VALIDATORS.justRequired'],
    [true, undefined],
  ])('says at once that it was emptied, unless it waits (afterSubmit: %s)', async (afterSubmit, text) => {
    const control = fieldControl('name', { value: 'Ana' });
    const empty = (): void => {
      control.markAsDirty();
      control.setValue('');
    };
    expect(await errorOf(control, empty, afterSubmit)).toBe(text);
  });

  // With `afterSubmit` this passes only if `validateInputs` marks the control both touched and
  // dirty.
  it.each([false, true])('says what validateInputs found missing (afterSubmit: %s)', async (afterSubmit) => {
    const control = fieldControl('cpf');
    expect(await errorOf(control, () => Utils.validateInputs({ control }), afterSubmit)).toBe(
      'VALIDATORS.justRequired',
    );
  });
});
