/*
 * Shows one item of the offer as a foldable card: a heading with an optional icon and the title,
 * and below it the slides, the subtitle and the text. One signal ties the two halves together,
 * since the heading flips it and the list reads its opposite.
 */
import { Component, input, signal } from '@angular/core';
import { OfferItem } from '../../../core/trips/proposal-records';
import { AccordionListComponent } from '../../../shared/components/accordion-list';
import { FoldHeading } from '../../../shared/components/fold-heading';
import { ServerMarkup } from '../../../shared/components/server-markup';

/** One thing that the trip includes. It starts unfolded. */
@Component({
  selector: 'offer-item-card',
  imports: [AccordionListComponent, FoldHeading, ServerMarkup],
  host: { class: 'card' },
  template: `
    @let included = item();
    <fold-heading class="flush" [(folded)]="folded">
      @if (included.accordionIcon?.icon; as icon) {
        <img [src]="bucket() + icon" [alt]="included.accordionIcon?.alt ?? ''" />
      }
      <server-markup [html]="included.title" />
    </fold-heading>
    <accordion-list
      [expanded]="!folded()"
      [slides]="included.slides ?? []"
      [urlBucket]="bucket()"
      [subtitle]="included.subtitle"
    >
      @if (included.text) {
        <p class="muted">{{ included.text }}</p>
      }
    </accordion-list>
  `,
  styles: `
    img {
      flex: none;
      width: 48px;
      height: 48px;
      padding: 11px;
      border-radius: var(--radius);
      background: var(--warning-pale);
      object-fit: contain;
    }
    p {
      margin-top: 12px;
      overflow-wrap: anywhere;
    }
  `,
})
export class OfferItemCard {
  readonly item = input.required<OfferItem>();
  /**
   * Put before the icon's path without a separator, so a slash between them has to come with one
   * of the two.
   */
  readonly bucket = input.required<string>();

  /**
   * False means open, because the list gets the negation as `expanded`.
   */
  protected readonly folded = signal(false);
}
