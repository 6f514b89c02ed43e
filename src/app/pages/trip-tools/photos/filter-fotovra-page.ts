/*
 * Offers three choices of photo type and writes the chosen one into the record it was handed,
 * instead of returning a result. It then goes back, and the feed compares that record with what it
 * shows. The object in `params` must therefore be the feed's own and not a copy.
 */
import { Component, inject, input, linkedSignal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../../core/navigation/page-stack';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { TickMark } from '../../../shared/components/tick-mark';
import { FotovraFilter, NO_FILTER } from './photo-rules';

const OPTIONS = [
  { id: 0, name: 'Todas' },
  { id: 1, name: 'Na balada' },
  { id: 2, name: 'Fora da balada' },
] as const;

/** Which photos the feed shows. */
@Component({
  selector: 'page-filter-fotovra',
  imports: [IonContent, PageHeader, TickMark],
  template: `
    <page-header whose="" title="TEXT.fotovra.title" />
    <ion-content>
      <div class="page">
        <div class="rows">
          @for (option of options; track option.id) {
            <button
              type="button"
              class="row"
              [attr.aria-pressed]="option.id === selected()"
              (click)="selectOption(option)"
            >
              <strong class="grow">{{ option.name }}</strong>
              <tick-mark [ticked]="option.id === selected()" />
            </button>
          }
        </div>
      </div>
    </ion-content>
  `,
  styles: `
    .row {
      outline-offset: -3px;
    }
    [aria-pressed='true'] {
      background: var(--ocean-pale);
    }
  `,
})
export class FilterFotovraPage {
  private readonly stack = inject(PageStack);

  /** `filter` is the feed's own record. */
  readonly params = input<{ filter?: FotovraFilter }>();
  protected readonly options = OPTIONS;
  /**
   * Starts from the id in the feed's record yet stays writable, so that a tap can mark its row at
   * once.
   */
  protected readonly selected = linkedSignal(() => this.params()?.filter?.id);

  protected selectOption({ id, name }: (typeof OPTIONS)[number]): void {
    this.selected.set(id);
    // Changed in place, because the feed holds the same object. Choosing 1 writes id 1 and 'Na
    // balada'; choosing 0 brings back the title 'Filtrar', not 'Todas'. Without a record the
    // values land in a throwaway object.
    Object.assign(this.params()?.filter ?? {}, id === NO_FILTER.id ? NO_FILTER : { id, titulo: name });
    void this.stack.back();
  }
}
