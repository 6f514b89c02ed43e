import { Component, input } from '@angular/core';

/** The body of a product's section. */
@Component({
  selector: 'ecommerce-accordion-list',
  template: '<div class="expand-wrapper stack" [class.collapsed]="expanded()"><ng-content /></div>',
  styles: `
    .expand-wrapper {
      padding: 0 var(--space) var(--space);
      overflow-wrap: anywhere;
    }
    .collapsed {
      display: none;
    }
  `,
})
export class EcommerceAccordionListComponent {
  /** True folds it: a section that nobody has tapped is open. */
  readonly expanded = input(false);
}
