/*
 * Lists the categories with their counts of packed items, and leads to a single category or to the
 * form for a new one. The rows come from `categories`, which the first load fills. Published
 * changes are then worked into it without a request, while a doubt about what the server holds has
 * the whole list fetched again.
 */
import { Component, OnInit, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { QUIETLY, pageRequests } from '../../core/feedback/page-requests';
import { PageStack } from '../../core/navigation/page-stack';
import { TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';
import { EmptyState } from '../../shared/components/empty-state';
import { NotLoaded } from '../../shared/components/not-loaded';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { StatusBadge } from '../../shared/components/status-badge';
import { changedSummaries } from './checklist-changes';
import { ChecklistCategorySummary } from './checklist-records';
import { ChecklistRoute } from './checklist-route';
import { onChecklistChange, onChecklistDoubt } from './checklist-topics';
import { PackingBar } from './packing-bar';

/** The list's categories, with how much of each is packed. */
@Component({
  selector: 'page-checklist-categorias',
  imports: [AssetIcon, EmptyState, IonContent, NotLoaded, PackingBar, PageHeader, StatusBadge, TranslatePipe],
  template: `
    <page-header title="TEXT.checklist.title" />
    <ion-content>
      <div class="page">
        @if (categories()?.length === 0) {
          <empty-state text="Seu checklist ainda não tem categorias." />
        } @else if (!categories()) {
          <not-loaded [requests]="requests" />
        }
        <div class="rows">
          @for (category of categories(); track category.categoriaId) {
            @let complete = category.marcados === category.totalItens;
            <button type="button" class="row" [class.complete]="complete" (click)="open(category)">
              <span class="grow">
                <strong>{{ category.titulo }}</strong>
                <packing-bar [done]="category.marcados" [total]="category.totalItens" />
              </span>
              <status-badge [tone]="complete ? 'ok' : 'neutral'">
                {{ category.marcados }}/{{ category.totalItens }}
              </status-badge>
              <asset-icon class="muted" name="chevron" />
            </button>
          }
        </div>
        <div class="page-footer">
          <button type="button" class="button" (click)="addCategory()">
            {{ 'TEXT.checklist.categories.addCategory' | translate }}
          </button>
        </div>
      </div>
    </ion-content>
  `,
  styles: `
    .row {
      padding-block: var(--space);
      outline-offset: -3px;
    }
    .complete {
      --bar: var(--success);
      --bar-ground: var(--success-pale);
    }
  `,
})
export class ChecklistCategoriasPage implements OnInit {
  private readonly route = inject(ChecklistRoute);
  private readonly stack = inject(PageStack);
  private readonly modals = inject(ModalInjectable);
  protected readonly requests = pageRequests();

  /**
   * Undefined means not loaded, and the template shows `not-loaded`; an empty array is a loaded
   * list without categories, and shows the empty state. Mixing them up would call a list empty
   * before the server has answered.
   */
  protected readonly categories = signal<readonly ChecklistCategorySummary[] | undefined>(undefined);

  constructor() {
    // A change that arrives before the first answer is dropped, as there are no rows to apply it
    // to.
    onChecklistChange((change) => this.categories.update((list) => list && changedSummaries(list, change)));
    // Loads again only once a list is there; until then the load from ngOnInit is the one to fill
    // it. An empty array is truthy, so a loaded list without rows is fetched again too.
    onChecklistDoubt(
      () => this.categories() && this.requests.load(() => this.route.getCategories(), this.categories.set, QUIETLY),
    );
  }

  ngOnInit(): void {
    // A signal's `set` does not depend on `this`, so it can be handed over as it is.
    void this.requests.load(() => this.route.getCategories(), this.categories.set);
  }

  protected open(category: ChecklistCategorySummary): void {
    // The row goes along as the next page's `category`. It has counts but no `itens`, which that
    // page loads for itself by `categoriaId`.
    void this.stack.push('ChecklistItemsPage', { category });
  }

  protected addCategory(): void {
    // Nothing is read back from the modal here. A new row gets into `categories` through a
    // published change or a fresh load.
    this.modals.presentOnce('AddCheklistCategoryPage');
  }
}
