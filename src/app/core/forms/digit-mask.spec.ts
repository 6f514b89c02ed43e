/*
 * Checks the masking first as a plain function, then in a host with real form controls. The field
 * tests go both ways: `edit` or a bare input event plays the person or the browser, and `setValue`
 * plays the form. Either way the text in the field and the value of the control must agree. The
 * caret is part of what is expected, written as a bar in the text.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { applyMask, DigitMask } from './digit-mask';
import { phonevalidator } from './validators';

/**
 * Room for eleven digits; a longer phone number is what makes `applyMask` look for a prefix to
 * drop.
 */
const MOBILE = '(00) 0 0000-0000';

describe('applyMask', () => {
  // '+55 (11) 98765-4321' has 13 digits for 11 places, so the leading 55 goes. '55987654321' fits
  // exactly and keeps it. The mask 000.000.000-00 has no opening bracket, so there a leading 55
  // stays and the surplus digits at the end are cut.
  it.each([
    ['1', MOBILE, '(1'],
    ['11', MOBILE, '(11'],
    ['119', MOBILE, '(11) 9'],
    ['11987654321', MOBILE, '(11) 9 8765-4321'],
    ['+55 (11) 98765-4321', MOBILE, '(11) 9 8765-4321'],
    ['011 98765-4321', MOBILE, '(11) 9 8765-4321'],
    // 55 is an area code as well.
    ['55987654321', MOBILE, '(55) 9 8765-4321'],
    ['+55 11 3456-7890', '(00) 0000-0000', '(11) 3456-7890'],
    ['5512345678900', '000.000.000-00', '551.234.567-89'],
    ['07032005', '00/00/0000', '07/03/2005'],
    ['abc', MOBILE, ''],
    ['a b', '', 'a b'],
    ['a b', undefined, 'a b'],
  ])('writes %j into %j as %j', (text, mask, masked) => expect(applyMask(text, mask)).toBe(masked));
});

@Component({
  imports: [DigitMask, ReactiveFormsModule],
  template: `
    <form [formGroup]="form">
      <input formControlName="phone" [digitMask]="mask" (input)="seen.push(phone.value)" />
      <input formControlName="name" [digitMask]="undefined" />
    </form>
    <input [formControl]="cpf" digitMask="000.000.000-00" />
    <input [formControl]="home" digitMask="(00) 0000-0000" />
  `,
})
class Host {
  readonly mask = MOBILE;
  readonly phone = new FormControl('11987654321', { nonNullable: true, validators: phonevalidator });
  readonly name = new FormControl('', { nonNullable: true });
  readonly cpf = new FormControl('12345678909');
  /**
   * Has a landline mask with ten places, for the tests that put an eleven-digit mobile number into
   * it.
   */
  readonly home = new FormControl('');
  readonly form = new FormGroup({ phone: this.phone, name: this.name });
  /**
   * What the control held when the template's own input listener ran, which shows whether masking
   * came before it.
   */
  readonly seen: string[] = [];
}

describe('DigitMask', () => {
  let host: Host;
  let phone: HTMLInputElement;
  let name: HTMLInputElement;
  let cpf: HTMLInputElement;
  let home: HTMLInputElement;

  beforeEach(async () => {
    const fixture = TestBed.createComponent(Host);
    await fixture.whenStable();
    host = fixture.componentInstance;
    // Relies on the order of the inputs in the host's template.
    [phone, name, cpf, home] = [...(fixture.nativeElement as HTMLElement).querySelectorAll('input')] as [
      HTMLInputElement,
      HTMLInputElement,
      HTMLInputElement,
      HTMLInputElement,
    ];
  });

  /** Changes the field as a browser does; `|` marks the caret, two of them a selection. */
  function edit(start: string, text: string, inputType = 'insertText', field = phone): string {
    // Removing the first bar shifts the second by one, hence the minus 1. In '(11) 9 |8|765-4321'
    // the bars stand at 7 and 9, and the selection is 7 to 8, just the digit 8.
    const [from, to] = [start.indexOf('|'), start.lastIndexOf('|') - (start.split('|').length > 2 ? 1 : 0)];
    field.value = start.replaceAll('|', '');
    field.setSelectionRange(from, to);
    // Dispatched by hand, this changes nothing in the field. It must come after the selection is
    // set and before the text changes, since the directive notes the text around the caret here.
    field.dispatchEvent(new InputEvent('beforeinput', { inputType, bubbles: true }));
    // With a bare caret a delete key takes one neighbouring character; with a selection it takes
    // just that.
    const backward = inputType === 'deleteContentBackward' && from === to ? 1 : 0;
    const forward = inputType === 'deleteContentForward' && from === to ? 1 : 0;
    field.setRangeText(text, from - backward, to + forward, 'end');
    field.dispatchEvent(new InputEvent('input', { inputType, bubbles: true }));
    const caret = field.selectionStart!;
    return `${field.value.slice(0, caret)}|${field.value.slice(caret)}`;
  }

  // A digit too many is refused if text follows the caret, or if the number can't begin with a
  // prefix. '(55) 1 1987-6543' plus 2 makes twelve digits beginning with 551, so the 55 goes and
  // '(11) 9 8765-432' is left. '(55) 9 8765-4321' plus 0 begins with 559 and stays as it was.
  it.each([
    ['|', '1', 'insertText', '(1|'],
    ['(11|', '9', 'insertText', '(11) 9|'],
    ['(1|) 8 7', '1', 'insertText', '(11|) 8 7'],
    ['(11) 9|', '', 'deleteContentBackward', '(11|'],
    ['(11) |9 87', '', 'deleteContentBackward', '(11|) 9 87'],
    ['(11|) 9 87', '', 'deleteContentForward', '(11) |9 87'],
    ['(11) 9 |8765-4321', '0', 'insertText', '(11) 9 |8765-4321'],
    ['(11) 9 |8|765-4321', '0', 'insertText', '(11) 9 0|765-4321'],
    ['(11) 9 8765-4321|', '0', 'insertText', '(11) 9 8765-4321|'],
    // Typed with the country code, digit by digit; 55 is an area code as well.
    ['(55) 1 1987-6543|', '2', 'insertText', '(11) 9 8765-432|'],
    ['(01) 1 9876-5432|', '1', 'insertText', '(11) 9 8765-4321|'],
    ['(55) 9 8765-4321|', '0', 'insertText', '(55) 9 8765-4321|'],
    ['|', '+55 (11) 98765-4321', 'insertFromPaste', '(11) 9 8765-4321|'],
    ['(21) 9|', '+55 (11) 98765-4321', 'insertFromPaste', '(11) 9 8765-4321|'],
    ['|(21) 9 1111-1111|', '(55) 98765-4321', 'insertFromPaste', '(55) 9 8765-4321|'],
  ])('%j and %j (%s) give %j', (start, text, inputType, end) => {
    expect(edit(start, text, inputType)).toBe(end);
    expect(host.phone.value).toBe(end.replace('|', ''));
  });

  // No beforeinput comes first here, so the directive has no earlier text to compare with and
  // masks the field as it stands.
  it('masks what the browser fills in, for every listener', () => {
    phone.value = '+5511912345678';
    phone.dispatchEvent(new Event('input', { bubbles: true }));
    expect(host.phone.value).toBe('(11) 9 1234-5678');
    expect(host.seen).toEqual(['(11) 9 1234-5678']);
    expect(host.phone.dirty).toBe(true);
  });

  it('masks what the form writes, and the control holds what is shown', () => {
    expect([phone.value, host.phone.value]).toEqual(['(11) 9 8765-4321', '(11) 9 8765-4321']);
    expect([cpf.value, host.cpf.value]).toEqual(['123.456.789-09', '123.456.789-09']);
    // The controls were created with bare digits. Masking them corrects the value without marking
    // the field as changed by a person.
    expect([host.phone.valid, host.form.valid, host.phone.dirty]).toEqual([true, true, false]);

    const announced: string[] = [];
    host.phone.valueChanges.subscribe((value) => announced.push(value));
    host.phone.setValue('21912345678');
    expect(phone.value).toBe('(21) 9 1234-5678');
    // One announcement only: the directive puts the masked text into the control silently, and the
    // running `setValue` then announces that.
    expect(announced).toEqual(['(21) 9 1234-5678']);
    host.form.reset({ phone: '' });
    expect([phone.value, host.phone.value]).toEqual(['', '']);
  });

  // Ten digits can be a whole landline or a mobile number with one missing. '(11) 3333-4444'
  // doesn't fit the mobile mask as written and keeps its landline shape; '(11) 9 8765-432' already
  // fits, so it stays, and is invalid.
  it.each([
    ['(11) 3333-4444', '(11) 3333-4444', true],
    ['1133334444', '(11) 3333-4444', true],
    // Left half typed, and found again.
    ['(11) 9 8765-432', '(11) 9 8765-432', false],
  ])('shows the phone %j of the form as %j', (written, shown, valid) => {
    host.phone.setValue(written);
    expect([phone.value, host.phone.value, host.phone.valid]).toEqual([shown, shown, valid]);
  });

  // The landline mask alone would cut '11987654321' to '(11) 9876-5432'.
  it.each([
    ['(11) 9 8765-4321', '(11) 9 8765-4321'],
    ['11987654321', '(11) 9 8765-4321'],
    ['5511987654321', '(11) 9 8765-4321'],
    ['55987654321', '(55) 9 8765-4321'],
    ['(55) 9 8765-4321', '(55) 9 8765-4321'],
  ])('cuts no mobile number %j kept for a home', (written, shown) => {
    host.home.setValue(written);
    expect(host.home.value).toBe(shown);
  });

  // These edits build on each other. The written number is longer than the landline mask, so the
  // field is treated as mobile while its third digit is 9. Typing 1 over everything ends that, and
  // the last edit gets the landline mask again.
  it('lets a digit of such a number be corrected, or a landline take its place', () => {
    host.home.setValue('11987654321');
    expect(edit('(11) 9 8765-4321|', '', 'deleteContentBackward', home)).toBe('(11) 9 8765-432|');
    expect(edit('(11) 9 8765-432|', '5', 'insertText', home)).toBe('(11) 9 8765-4325|');
    expect(edit('|(11) 9 8765-4325|', '1', 'insertText', home)).toBe('(1|');
    expect(edit('(11) 3333-444|', '4', 'insertText', home)).toBe('(11) 3333-4444|');
  });

  // Blur and disabling are handled by the inherited accessor, which must keep working where there
  // is nothing to mask.
  it('leaves a field without a mask alone, and still disables and touches it', () => {
    name.value = 'Ana 2';
    name.dispatchEvent(new Event('input', { bubbles: true }));
    name.dispatchEvent(new Event('blur'));
    host.name.disable();
    expect([host.name.value, host.name.touched, name.disabled]).toEqual(['Ana 2', true, true]);
  });
});
