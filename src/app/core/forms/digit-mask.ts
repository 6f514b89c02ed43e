import { Directive, ElementRef, inject, input, Renderer2 } from '@angular/core';
import { COMPOSITION_BUFFER_MODE, ControlContainer, DefaultValueAccessor, NgControl } from '@angular/forms';
import { Utils } from '../text/utils';
import { Tidy } from './tidy';

const digitsOf = (text: string): string => text.replace(/\D/g, '');
/** No mobile number begins like this: the country code or the trunk 0 was typed first, and makes room now. */
const PREFIXED = /^(?:55[1-8]|0)/;
const MOBILE = '(00) 0 ';
const WHOLE_PHONE = 10;
const roomOf = (mask: string): number => mask.split('0').length - 1;

/**
 * Writes the digits of a text into a mask, in which each 0 stands for a digit and all else for itself. It ends with the
 * last digit, so that a backspace always meets one. Digits for which there is no room are left out; of a phone number
 * (a mask that begins with the area code in brackets) the country code and the trunk 0 go first.
 */
export function applyMask(text: string, mask: string | null | undefined): string {
  if (!mask) return text;
  let digits = digitsOf(text);
  // 55 is an area code as well: it goes only from before a whole number.
  if (mask.startsWith('(') && digits.length > roomOf(mask)) digits = digits.replace(/^(?:55)?0?(?=\d{10})/, '');
  let masked = '';
  let next = 0;
  for (const sign of mask) {
    if (next >= digits.length) break;
    masked += sign === '0' ? digits.charAt(next++) : sign;
  }
  return masked;
}

/**
 * A phone that is on file keeps the shape of its kind, whichever the field is for: ten digits would look like a mobile
 * number with one missing, and eleven would lose their last. One that was left half typed is shaped already.
 */
function shapeOnFile(text: string, mask: string | null | undefined): string {
  const masked = applyMask(text, mask);
  const isWhole = mask?.startsWith('(') && masked !== text && digitsOf(masked).length >= WHOLE_PHONE;
  return isWhole ? Utils.formatCel(text) : masked;
}

/** Where the caret stands behind so many digits. */
function behindDigits(text: string, count: number): number {
  if (count >= digitsOf(text).length) return text.length;
  let position = 0;
  for (let seen = 0; seen < count; position++) if (/\d/.test(text.charAt(position))) seen++;
  return position;
}

/**
 * Masks what is typed, pasted or filled in, and what the form writes; the form control holds the masked text. The mask
 * limits the length by itself: a `maxlength` would cut a pasted number before its country code can go.
 */
@Directive({ selector: 'input[digitMask]' })
export class DigitMask extends DefaultValueAccessor {
  readonly digitMask = input<string | null>();
  /** For what comes from the person or the browser; what the form writes is not tidied. */
  readonly tidy = input<Tidy>();

  private readonly element: HTMLInputElement;
  private readonly ngControl = inject(NgControl, { self: true, optional: true });
  private readonly group = inject(ControlContainer, { skipSelf: true, optional: true });
  /** A mobile number that is on file in a field for a landline: it is corrected as what it is. */
  private holdsMobile = false;
  /** The field just before the current change. Filling in by the browser does not announce itself. */
  private before?: { readonly text: string; readonly head: string; readonly tail: string };

  constructor() {
    const element = inject<ElementRef<HTMLInputElement>>(ElementRef);
    super(inject(Renderer2), element, inject(COMPOSITION_BUFFER_MODE, { optional: true })!);
    this.element = element.nativeElement;
    if (this.ngControl) this.ngControl.valueAccessor = this;
    this.element.addEventListener('beforeinput', () => {
      const { value: text, selectionStart, selectionEnd } = this.element;
      this.before = { text, head: text.slice(0, selectionStart ?? 0), tail: text.slice(selectionEnd ?? text.length) };
    });
    // The first listener of the element, and in the capture phase: all others read the masked text.
    this.element.addEventListener('input', (event) => this.reshape((event as InputEvent).inputType), { capture: true });
  }

  override writeValue(value: unknown): void {
    const masked = typeof value === 'string' ? shapeOnFile(value, this.digitMask()) : value;
    this.holdsMobile = typeof masked === 'string' && masked.length > (this.digitMask()?.length ?? Infinity);
    super.writeValue(masked);
    if (masked === value) return;
    // A control found by name is known to its directive only after the first value was written.
    const control = this.ngControl?.control ?? this.group?.control?.get(String(this.ngControl?.name));
    // Whoever wrote the value checks and announces it next, then as it stands here.
    control?.setValue(masked, { emitModelToViewChange: false, emitEvent: false });
  }

  private tidyUp(): void {
    const { value: typed, selectionStart } = this.element;
    const tidied = this.tidy()?.(typed) ?? typed;
    if (tidied === typed) return;
    this.element.value = tidied;
    if (selectionStart === null) return;
    // What lies behind the caret was tidy before.
    const caret = Math.max(0, tidied.length - (typed.length - selectionStart));
    this.element.setSelectionRange(caret, caret);
  }

  private reshape(inputType: string | undefined): void {
    // Mobile numbers begin with a 9; anything else is a new number.
    this.holdsMobile &&= digitsOf(this.element.value).charAt(2) === '9';
    const mask = this.holdsMobile ? `${MOBILE}0000-0000` : this.digitMask();
    const before = this.before;
    this.before = undefined;
    this.tidyUp();
    if (!mask) return;

    const typed = this.element.value;
    let masked = applyMask(typed, mask);
    let caret = behindDigits(masked, digitsOf(typed.slice(0, this.element.selectionStart ?? undefined)).length);
    if (
      before &&
      typed.startsWith(before.head) &&
      typed.endsWith(before.tail) &&
      digitsOf(typed).length > roomOf(mask)
    ) {
      const added = typed.slice(before.head.length, typed.length - before.tail.length);
      if (digitsOf(added).length >= roomOf(mask)) {
        // A whole number pasted into a started one takes its place.
        masked = applyMask(added, mask);
        caret = masked.length;
      } else if (before.tail || !mask.startsWith(MOBILE) || !PREFIXED.test(digitsOf(typed))) {
        // One digit too many in the middle must not push out the last one.
        masked = before.text;
        caret = before.head.length;
      }
    } else if (inputType === 'deleteContentForward') {
      // Otherwise the delete key would meet the same bracket for ever.
      while (caret < masked.length && /\D/.test(masked.charAt(caret))) caret++;
    }
    if (masked === typed) return;
    this.element.value = masked;
    // Fields that know no selection, such as those of type "email", refuse one.
    if (this.element.selectionStart !== null) this.element.setSelectionRange(caret, caret);
  }
}
