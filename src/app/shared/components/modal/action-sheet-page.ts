/*
 * Draws one button per entry of the options and closes the sheet with the value of the entry
 * tapped. An entry whose own value is undefined hands over the same as Cancelar, so the opener
 * can't tell the two apart.
 */
import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { SheetAction } from '../../../core/feedback/dialog';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../asset-icon';

/** What can be done with something, a row each. Answers with the value of the row that was tapped. */
@Component({
  selector: 'page-action-sheet',
  imports: [AssetIcon, TranslatePipe],
  template: `
    <div class="sheet-body">
      <h2>{{ title() | translate }}</h2>
      <div>
        @for (action of options(); track $index) {
          <button type="button" class="row" (click)="dialog.dismiss(action.value)">
            @if (action.icon) {
              <asset-icon [name]="action.icon" />
            }
            <span class="grow">{{ action.text | translate }}</span>
          </button>
        }
      </div>
      <button type="button" class="button outlined" (click)="dialog.dismiss()">Cancelar</button>
    </div>
  `,
  styles: `
    .row {
      padding-inline: 0;
      font-weight: 600;
    }
    .row:last-child {
      border-bottom: 0;
    }
    asset-icon {
      color: var(--ocean);
    }
  `,
})
export class ActionSheetPage {
  /**
   * Protected rather than private, because the template calls dismiss on it directly.
   */
  protected readonly dialog = inject(IonModalToken);

  readonly title = input<string>();
  /**
   * Left unset, no rows are drawn and Cancelar stays. Rows are tracked by position, so two entries
   * may share a text.
   */
  readonly options = input<readonly SheetAction<unknown>[]>();
}
