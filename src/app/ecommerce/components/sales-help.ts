import { Directive, inject } from '@angular/core';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { PageHeader } from '../../shared/components/page-header/page-header';

/** In the shop a header's help button leads to the sales team. */
@Directive({ selector: 'page-header[salesHelp]' })
export class SalesHelp {
  constructor() {
    const modals = inject(ModalInjectable);
    inject(PageHeader).helped.subscribe(() => modals.openModalInformationCrm());
  }
}
