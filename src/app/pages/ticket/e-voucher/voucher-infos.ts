/*
 * Draws one section as a heading that folds and a block of lines beneath it. The block shows when
 * the section isn't folded or when `alwaysOpen` overrides that, and a line is coloured whole, by
 * its value alone or not at all. The fold state lives here, separately for each section, and isn't
 * reported to the parent.
 */
import { Component, input, signal } from '@angular/core';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { FoldHeading } from '../../../shared/components/fold-heading';
import { VoucherSection } from './voucher-sections';

/** One section of the voucher. It starts open. */
@Component({
  selector: 'voucher-infos',
  imports: [AssetIcon, FoldHeading],
  host: { class: 'rows' },
  template: `
    <fold-heading [(folded)]="folded">
      <asset-icon [name]="section().icon" [class.invert]="section().invert" />
      {{ section().title }}
    </fold-heading>
    @if (alwaysOpen() || !folded()) {
      <div class="lines">
        @for (line of section().lines; track $index) {
          <p [class.red-color]="line.highlight === 'line'">
            @if (line.label) {
              <b>{{ line.label }}</b>
              &ngsp;
            }
            <span [class.red-color]="line.highlight === 'value'">{{ line.value }}</span>
          </p>
        }
      </div>
    }
  `,
  styles: `
    asset-icon {
      color: var(--ocean);
    }
    .invert {
      transform: scaleX(-1);
    }
    .lines {
      display: grid;
      gap: 6px;
      padding: 12px var(--space) var(--space);
      border-top: 1px dashed var(--line);
      overflow-wrap: anywhere;
    }
    b {
      font-weight: 600;
    }
    .red-color {
      color: var(--error);
      font-weight: 700;
    }
  `,
})
export class VoucherInfos {
  readonly section = input.required<VoucherSection>();
  /** For the picture, which holds all that the person has folded away too. */
  readonly alwaysOpen = input(false);

  /**
   * Bound both ways to the heading. `alwaysOpen` leaves it untouched, so a section folded before
   * the picture is folded again after it.
   */
  protected readonly folded = signal(false);
}
