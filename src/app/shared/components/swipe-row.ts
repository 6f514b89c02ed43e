import { Component, ElementRef, input, output, viewChild } from '@angular/core';
import { TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from './asset-icon';

/** How a row is worked, for a line below its text. */
@Component({
  selector: 'swipe-hint',
  imports: [AssetIcon, TranslatePipe],
  host: { class: 'muted small', 'aria-hidden': 'true' },
  template: '<asset-icon name="back" />{{ text() | translate }}',
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 4px;
    }
    asset-icon {
      width: 14px;
      height: 14px;
    }
  `,
})
export class SwipeHint {
  readonly text = input.required<string>();
}

/**
 * A row of a `.rows` list that slides to the left and uncovers its actions. They are plain buttons, so the keyboard
 * and screen readers reach them without a swipe; the dots do it for a mouse.
 */
@Component({
  selector: 'swipe-row',
  imports: [AssetIcon],
  host: { role: 'listitem' },
  template: `
    <div #track class="track">
      <div class="front">
        <div class="grow"><ng-content /></div>
        @if (editText() || removeText()) {
          <button type="button" class="icon-button muted" tabindex="-1" aria-hidden="true" (click)="toggle()">⋮</button>
        }
      </div>
      <div class="actions">
        @if (editText(); as text) {
          <button type="button" [attr.aria-label]="text + ' ' + name()" (click)="close($event); edited.emit()">
            <asset-icon name="lapis" />
            {{ text }}
          </button>
        }
        @if (removeText(); as text) {
          <button
            type="button"
            class="remove"
            [attr.aria-label]="text + ' ' + name()"
            (click)="close($event); removed.emit()"
          >
            <asset-icon name="closeUi" />
            {{ text }}
          </button>
        }
      </div>
    </div>
  `,
  styles: `
    :host(:not(:last-child)) {
      border-bottom: 1px solid var(--line);
    }
    .track {
      display: flex;
      overflow-x: auto;
      overscroll-behavior-x: contain;
      scroll-snap-type: x mandatory;
      scrollbar-width: none;
    }
    .front {
      display: flex;
      flex: 0 0 100%;
      align-items: center;
      min-width: 0;
      min-height: 60px;
      padding: 10px 4px 10px var(--space);
      scroll-snap-align: start;
    }
    .icon-button {
      font-size: var(--type-22);
    }
    .actions {
      display: flex;
      scroll-snap-align: end;
    }
    .actions button {
      display: flex;
      flex-direction: column;
      align-items: center;
      justify-content: center;
      width: 84px;
      border: 0;
      background: var(--ocean);
      color: var(--white);
      font: inherit;
      font-weight: 600;
      outline-color: var(--white);
      outline-offset: -6px;
      cursor: pointer;
    }
    .actions .remove {
      background: var(--error);
    }
  `,
})
export class SwipeRow {
  /** What the actions are about, for those who hear them. */
  readonly name = input.required<string | undefined>();
  /** An action without a text is not offered. */
  readonly editText = input<string>();
  readonly removeText = input<string>();
  readonly edited = output();
  readonly removed = output();

  private readonly track = viewChild.required<ElementRef<HTMLElement>>('track');

  protected toggle(): void {
    const track = this.track().nativeElement;
    track.scrollTo({ left: track.scrollLeft > 0 ? 0 : track.scrollWidth, behavior: 'smooth' });
  }

  protected close({ detail, currentTarget }: MouseEvent): void {
    // The keyboard keeps its place. After a tap, the focus that a modal hands back would open the row again.
    if (detail === 0) return;
    (currentTarget as HTMLElement).blur();
    this.track().nativeElement.scrollTo({ left: 0 });
  }
}
