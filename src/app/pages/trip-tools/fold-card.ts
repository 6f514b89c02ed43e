import { Component, input, model } from '@angular/core';
import { AssetIcon } from '../../shared/components/asset-icon';

/** A title that opens and closes what is put in. */
@Component({
  selector: 'fold-card',
  imports: [AssetIcon],
  template: `
    <button type="button" class="row" [attr.aria-expanded]="expanded()" (click)="changeExpanded()">
      @if (icon(); as icon) {
        <img alt="" loading="lazy" [src]="icon" />
      }
      <strong class="grow">{{ heading() }}</strong>
      <asset-icon class="muted" name="chevron" />
    </button>
    @if (expanded()) {
      <div class="body"><ng-content /></div>
    }
  `,
  styles: `
    :host {
      display: block;
      overflow: hidden;
      border-radius: var(--radius);
    }
    .row {
      min-height: var(--touch);
      border: 0;
      outline-offset: -3px;
    }
    img {
      width: 44px;
      height: 44px;
      object-fit: contain;
    }
    asset-icon {
      width: 20px;
      rotate: 90deg;
      transition: rotate 200ms;
    }
    [aria-expanded='true'] asset-icon {
      rotate: -90deg;
    }
    .body {
      display: flex;
      flex-direction: column;
      gap: 10px;
      padding: 0 var(--space) var(--space);
      overflow-wrap: anywhere;
    }
    .body:empty {
      display: none;
    }
  `,
})
export class FoldCard {
  readonly heading = input.required<string | undefined>();
  /** The address of a picture. */
  readonly icon = input<string>();
  readonly expanded = model(false);

  protected changeExpanded(): void {
    this.expanded.update((expanded) => !expanded);
  }
}
