import { Component, input } from '@angular/core';
import { AssetIcon } from './asset-icon';
import { Tone } from './tone';

/** The round sign for how a thing stands, on its card and in a legend. */
@Component({
  selector: 'tone-mark',
  imports: [AssetIcon],
  host: { '[attr.data-tone]': 'look().tone' },
  template: '<asset-icon [name]="look().icon" />',
  styles: `
    :host {
      display: inline-grid;
      flex: none;
      place-items: center;
      width: 32px;
      height: 32px;
      border-radius: 50%;
      background: var(--tone-pale);
      color: var(--tone);
    }
    asset-icon {
      width: 20px;
      height: 20px;
    }
  `,
})
export class ToneMark {
  readonly look = input.required<{ tone: Tone; icon: string }>();
}
