/*
 * Puts content under a heading that folds it away. The heading component reports folded, this one
 * keeps expanded, so the template turns the value round in both directions: a report of true sets
 * expanded to false.
 */
import { Component, input, model } from '@angular/core';
import { FoldHeading } from '../../shared/components/fold-heading';

/** A title that opens and closes what is put in. */
@Component({
  selector: 'fold-card',
  imports: [FoldHeading],
  template: `
    <fold-heading [level]="level()" [folded]="!expanded()" (foldedChange)="expanded.set(!$event)">
      @if (icon(); as icon) {
        <img alt="" loading="lazy" [src]="icon" />
      }
      {{ heading() }}
    </fold-heading>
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
    img {
      width: 44px;
      height: 44px;
      object-fit: contain;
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
  /**
   * Closed at first. As a model it can be bound both ways, so a parent can open the card and also
   * learn of a tap. While it is false the body is absent from the page, not merely hidden.
   */
  readonly expanded = model(false);
  readonly level = input(2);
}
