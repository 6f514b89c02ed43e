/*
 * Draws a card's heading as one button whose tap flips a single boolean, from which aria-expanded
 * and the turn of the chevron both follow.
 */
import { Component, model } from '@angular/core';
import { AssetIcon } from '../../shared/components/asset-icon';

/** The heading of a card that a tap folds away and back. */
@Component({
  selector: 'fold-heading',
  imports: [AssetIcon],
  template: `
    <h2>
      <button type="button" class="row" [attr.aria-expanded]="!folded()" (click)="folded.set(!folded())">
        <ng-content select="asset-icon" />
        <span class="grow"><ng-content /></span>
        <asset-icon name="chevron" data-no-capture [class]="folded() ? 'collapsed' : 'notCollapsed'" />
      </button>
    </h2>
  `,
  styles: `
    h2 {
      font-size: 18px;
    }
    .row {
      padding-block: 14px;
      border: 0;
      outline-offset: -3px;
    }
    asset-icon {
      width: 20px;
      height: 20px;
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
   * The parent has to bind it. With a two-way binding a tap also writes the new value back, so the
   * parent can take its content away.
   */
  readonly folded = model.required<boolean>();
}
