import { Component, input } from '@angular/core';
import { TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from './asset-icon';
import { TONE_ICONS, Tone } from './tone';

/** How something has ended, as the whole of an `ion-content`. Texts and buttons are put in; the buttons go to the foot. */
@Component({
  selector: 'result-screen',
  imports: [AssetIcon, TranslatePipe],
  host: { class: 'page' },
  template: `
    <div class="outcome stack">
      <span class="mark" [attr.data-tone]="tone()"><asset-icon [name]="icon() ?? icons[tone()]" /></span>
      <h1>{{ heading() | translate }}</h1>
      <ng-content />
    </div>
    <ng-content select=".button, .link" />
  `,
  styles: `
    .outcome {
      flex: 1;
      justify-content: center;
      padding-block: 24px;
      text-align: center;
      overflow-wrap: anywhere;
    }
    .mark {
      align-self: center;
      background: var(--tone-pale);
      color: var(--tone);
    }
  `,
})
export class ResultScreen {
  readonly heading = input.required<string>();
  readonly tone = input<Tone>('ok');
  /** In place of the tone's own. A success needs none: it has the same sign everywhere. */
  readonly icon = input<string>();

  protected readonly icons = { ...TONE_ICONS, ok: 'thumb' };
}
