/*
 * Shows a single picture of prices, whose address arrives either as an input of its own or inside
 * a record of parameters.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { PageHeader } from '../../../shared/components/page-header/page-header';

/** The server's picture of the prices in each tier. */
@Component({
  selector: 'page-tickets-per-tier',
  imports: [IonContent, PageHeader],
  template: `
    <page-header title="Valores por lote" [help]="true" (helped)="openInformationPage()" />
    <ion-content>
      <div class="page centered">
        @if (link() ?? params()?.link; as image) {
          <img alt="Tabela de valores por lote" [src]="image" />
        }
      </div>
    </ion-content>
  `,
  styles: `
    img {
      border-radius: var(--radius);
      box-shadow: var(--shadow);
    }
  `,
})
export class TicketsPerTierPage {
  private readonly modals = inject(ModalInjectable);

  /**
   * This one wins over the link in params. Since ?? passes over null and undefined only, an empty
   * link is not replaced by the other and no picture is drawn. With neither given, the page shows
   * just its header.
   */
  readonly link = input<string>();
  /** A message hands its parameters over in one record. */
  readonly params = input<{ link?: string } | null>();

  protected openInformationPage(): void {
    this.modals.openModalInformation();
  }
}
