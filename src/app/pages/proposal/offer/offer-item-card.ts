import { Component, input, signal } from '@angular/core';
import { OfferItem } from '../../../core/trips/proposal-records';
import { AccordionListComponent } from '../../../shared/components/accordion-list';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { ServerMarkup } from '../../../shared/components/server-markup';

/** One thing that the trip includes. It starts unfolded. */
@Component({
  selector: 'offer-item-card',
  imports: [AccordionListComponent, AssetIcon, ServerMarkup],
  host: { class: 'card' },
  template: `
    @let included = item();
    <h2>
      <button type="button" [attr.aria-expanded]="expanded()" (click)="expanded.set(!expanded())">
        @if (included.accordionIcon?.icon; as icon) {
          <img [src]="bucket() + icon" [alt]="included.accordionIcon?.alt ?? ''" />
        }
        <server-markup class="grow" [html]="included.title" />
        <asset-icon name="chevron" />
      </button>
    </h2>
    <accordion-list
      [expanded]="expanded()"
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
    button {
      display: flex;
      align-items: center;
      gap: 12px;
      width: 100%;
      min-height: var(--touch);
      padding: 0;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      text-align: start;
      cursor: pointer;
    }
    img {
      flex: none;
      width: 48px;
      height: 48px;
      padding: 11px;
      border-radius: var(--radius);
      background: var(--warning-pale);
      object-fit: contain;
    }
    asset-icon {
      color: var(--ocean);
      rotate: 90deg;
      transition: rotate 0.2s;
    }
    [aria-expanded='true'] asset-icon {
      rotate: -90deg;
    }
    p {
      margin-top: 12px;
      overflow-wrap: anywhere;
    }
  `,
})
export class OfferItemCard {
  readonly item = input.required<OfferItem>();
  readonly bucket = input.required<string>();

  protected readonly expanded = signal(true);
}
