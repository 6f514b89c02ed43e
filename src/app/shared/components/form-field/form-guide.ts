import { ElementRef, EnvironmentInjector, afterNextRender, inject } from '@angular/core';

const LINE = 'input:not([type=radio], [type=checkbox], [type=file], [type=hidden])';
const guided = new WeakSet<HTMLFormElement>();

function fieldAfter(form: HTMLFormElement, field: Element): HTMLElement | undefined {
  const fields = [...form.querySelectorAll<HTMLElement>(`${LINE}, textarea, .control`)];
  return fields
    .slice(fields.indexOf(field as HTMLElement) + 1)
    .find((next) => !next.matches(':disabled, [readonly]') && !next.closest('[hidden], [inert]'));
}

const isLine = (target: EventTarget | null): target is HTMLInputElement =>
  target instanceof HTMLInputElement && target.matches(LINE);

/**
 * Leads through the form that a field stands in: Enter goes to the next field and sends only from the last, and an
 * attempt to send goes to the first field that is wrong, which may be out of sight or behind the keyboard. Every field
 * calls this while it is constructed, so no form has to ask for it.
 */
export function guideForm(): void {
  const field = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  // The form may outlive the field that came first.
  const injector = inject(EnvironmentInjector);

  afterNextRender(() => {
    const form = field.closest('form');
    if (!form || guided.has(form)) return;
    guided.add(form);

    form.addEventListener('focusin', ({ target }) => {
      if (isLine(target)) target.enterKeyHint = fieldAfter(form, target) ? 'next' : 'go';
    });
    form.addEventListener('keydown', (event) => {
      const next = event.key === 'Enter' && isLine(event.target) && fieldAfter(form, event.target);
      if (!next) return;
      event.preventDefault();
      next.focus();
    });
    form.addEventListener('submit', () => {
      const before = document.activeElement;
      const toWrongField = (): void => {
        // Who types in another field by now must not go on in this one.
        if (document.activeElement !== before && isLine(document.activeElement)) return;
        form.querySelector<HTMLElement>('.invalid :is(input, textarea, button):enabled')?.focus();
      };
      afterNextRender(toWrongField, { injector });
    });
  });
}
