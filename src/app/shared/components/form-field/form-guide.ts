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

/** What is wrong with a field stands below it, where the keyboard would hide it. */
function showFault(): void {
  const field = document.activeElement;
  if (!field?.matches(`${LINE}, textarea`)) return;
  field.closest('.invalid:has(.error)')?.querySelector('.error')?.scrollIntoView({ block: 'nearest' });
}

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
    // The keyboard comes up. There is one such listener, however many forms ask for it.
    window.visualViewport?.addEventListener('resize', showFault);

    form.addEventListener('focusin', ({ target }) => {
      if (isLine(target)) target.enterKeyHint = fieldAfter(form, target) ? 'next' : 'go';
    });
    form.addEventListener('input', () => afterNextRender(showFault, { injector }));
    form.addEventListener('keydown', (event) => {
      const next = event.key === 'Enter' && isLine(event.target) && fieldAfter(form, event.target);
      if (!next) return;
      event.preventDefault();
      next.focus();
    });
    const findFault = (): void => {
      const before = document.activeElement;
      const toWrongField = (): void => {
        // The person types elsewhere by now, or the page has led on to what comes next in the same form.
        if (![before, document.body].includes(document.activeElement)) return;
        form.querySelector<HTMLElement>('.invalid :is(input, textarea, button):enabled')?.focus();
      };
      // Ahead of the focus keeper, which gives an iPhone's tapped button the focus that it lacks.
      afterNextRender({ write: toWrongField }, { injector });
    };
    // Ahead of the page, which may lead on at once.
    form.addEventListener('submit', findFault, { capture: true });
  });
}
