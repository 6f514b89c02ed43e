/*
 * Shows a heading whose whole row is a button that flips `folded`. It hides nothing itself: the
 * parent binds `folded` and decides what to render by it, while the chevron and `aria-expanded`
 * follow the same value.
 */
import { Component, input, model } from '@angular/core';
import { AssetIcon } from './asset-icon';

/** The heading of what a tap folds away and back. An icon or a picture put in goes before its words. */
@Component({
  selector: 'fold-heading',
  imports: [AssetIcon],
  host: { role: 'heading', '[attr.aria-level]': 'level()' },
  template: `
    <button type="button" class="row" [attr.aria-expanded]="!folded()" (click)="folded.set(!folded())">
      <ng-content select="asset-icon, img" />
      <span class="grow"><ng-content /></span>
      <ng-content select="[slot=end]" />
      <asset-icon name="chevron" data-no-capture [class]="folded() ? 'collapsed' : 'notCollapsed'" />
    </button>
  `,
  styles: `
    :host {
      display: block;
      font-size: var(--type-17);
      font-weight: 600;
      line-height: 1.3;
    }
    /* At the top of a padded card: the whole width of the card takes the tap. */
    :host(.flush) {
      margin: -12px calc(-1 * var(--space));
    }
    .row {
      min-height: 56px;
      padding-block: 12px;
      border: 0;
      outline-offset: -3px;
    }
    asset-icon {
      width: 20px;
      height: 20px;
      color: var(--muted);
      rotate: -90deg;
      transition: rotate 150ms;
    }
    .collapsed {
      rotate: 90deg;
    }
  `,
})
export class FoldHeading {
  /**
   * A model, so a tap both changes it here and reports it to a parent bound with `[(folded)]`.
   * True means closed, the reverse of `aria-expanded`.
   */
  readonly folded = model.required<boolean>();
  /**
   * The rank read out by screen readers, as the host is no `h2` but has the heading role; the look
   * stays the same.
   */
  readonly level = input(2);
}
