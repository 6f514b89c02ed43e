/*
 * Sets an icon beside projected content. The tone goes onto the host as a data attribute and also
 * picks the icon, unless the caller names one.
 */
import { Component, input } from '@angular/core';
import { AssetIcon } from './asset-icon';
import { TONE_ICONS, Tone } from './tone';

/** Something to know before going on, set off from the page. */
@Component({
  selector: 'notice-box',
  imports: [AssetIcon],
  host: { role: 'note', '[attr.data-tone]': 'tone()' },
  template: `
    <asset-icon [name]="icon() ?? icons[tone()]" />
    <div class="grow"><ng-content /></div>
  `,
  styles: `
    :host {
      display: flex;
      gap: 12px;
      padding: 14px var(--space);
      border-radius: var(--radius);
      background: var(--tone-pale);
      text-align: start;
    }
    asset-icon {
      color: var(--tone);
    }
  `,
})
export class NoticeBox {
  readonly tone = input<Tone>('neutral');
  /**
   * Only null or undefined falls back to the tone's icon; an empty string is passed on as it is.
   */
  readonly icon = input<string>();

  protected readonly icons = TONE_ICONS;
}
