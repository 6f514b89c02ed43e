const LAYER = 'ion-modal, ion-nav > *';
const CONTROL = 'a[href], button, input, select, textarea, [tabindex]';
const LIST = 'ul, ol, [role=list]';
/** What opens the keyboard of a phone. */
const FIELD = 'input:not([type=radio], [type=checkbox]), textarea';

interface Holder {
  readonly control: HTMLElement;
  /** Where to go on once the control has gone. */
  readonly list: HTMLElement | null;
}

/**
 * Knows who had the focus last in each page and modal. The overlay, a button that is disabled while it sends and an
 * entry that is deleted leave the focus nowhere, and whoever works by keyboard or screen reader at the top of the app.
 */
export class FocusKeeper {
  private readonly holders = new WeakMap<Element, Holder>();
  private readonly listening = new AbortController();

  constructor() {
    const options = { capture: true, signal: this.listening.signal };
    document.addEventListener('focusin', ({ target }) => this.hold(target as Element), options);
    // An iPhone gives a tapped button no focus. A tap beside everything takes the focus away. Enter in a field clicks the
    // form's button too, but not as a tap does.
    document.addEventListener('click', ({ target, detail }) => detail && this.hold(target as Element), options);
    document.addEventListener('focusout', ({ target }) => this.leave(target as Element), options);
    // What an iPhone's button is given after the tap would have the ring that is meant for keys.
    document.addEventListener('pointerdown', () => showRing(false), options);
    document.addEventListener('keydown', () => showRing(true), options);
  }

  end(): void {
    this.listening.abort();
  }

  /**
   * Where the focus is nowhere: back to who had it, else to its list or, by `begin`, to the start of the page. A phone's
   * keyboard comes up again only after a message, not over what a request has brought.
   */
  giveBack(sending: boolean, told: boolean, begin: (layer: HTMLElement) => void): void {
    if (document.activeElement && document.activeElement !== document.body) return;
    const layer = layerInFront();
    const holder = layer && this.holders.get(layer);
    if (!holder || (!told && holder.control.matches(FIELD) && matchMedia('(pointer: coarse)').matches)) return;
    if (focus(holder.control)) return;
    // It may only be disabled until the answer has been dealt with.
    if (holder.control.isConnected && sending) return;
    if (!holder.list || !startAt(holder.list)) begin(layer);
  }

  private hold(target: Element): void {
    const layer = target.closest(LAYER);
    const control = target.closest<HTMLElement>(CONTROL);
    if (!layer) return;
    if (control && control !== layer) this.holders.set(layer, { control, list: control.closest<HTMLElement>(LIST) });
    else this.holders.delete(layer);
  }

  /** What could still have the focus was left on purpose, as by the "OK" of an iPhone's keyboard. */
  private leave(control: Element): void {
    const layer = control.closest(LAYER);
    queueMicrotask(() => {
      if (layer && takesFocus(control) && this.holders.get(layer)?.control === control) this.holders.delete(layer);
    });
  }
}

/** Puts the focus on what is no control. */
export function startAt(place: HTMLElement): boolean {
  place.tabIndex = -1;
  // A ring would promise something.
  place.style.outline = 'none';
  return focus(place);
}

function showRing(shown: boolean): void {
  document.documentElement.classList.toggle('tapped', !shown);
}

function focus(element: HTMLElement): boolean {
  if (takesFocus(element)) element.focus({ preventScroll: true });
  return document.activeElement === element;
}

function takesFocus(element: Element): boolean {
  if (element.matches(':disabled') || element.closest('[inert], [aria-hidden=true]')) return false;
  return element.getClientRects().length > 0 && getComputedStyle(element).visibility === 'visible';
}

/**
 * None while the system's own small questions are open: they keep the focus themselves. On a phone this is asked after
 * almost every render, so it goes by what the elements say and has nothing measured.
 */
function layerInFront(): HTMLElement | undefined {
  const overlays = document.querySelectorAll<HTMLElement>(
    ':is(ion-modal, ion-alert, ion-action-sheet):not(.overlay-hidden)',
  );
  const top = [...overlays].at(-1);
  if (top) return top.matches('ion-modal') ? top : undefined;
  return [...document.querySelectorAll<HTMLElement>('ion-nav > :not(.ion-page-hidden, [hidden] *)')].at(-1);
}
