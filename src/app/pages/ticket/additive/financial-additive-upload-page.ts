/*
 * Takes photos of the additive's first and last page and sends them for the passenger whom the
 * service names. The `photos` object holds the state and is shared with the scan component. It is
 * loaded for that passenger on opening, and asked whether it is complete before anything is sent.
 * A successful send leads on to the sent page, and a failure opens the error modal.
 */
import { Component, OnInit, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { DocumentTypes } from '../../../core/ids';
import { PageStack } from '../../../core/navigation/page-stack';
import { DocumentPhotos } from '../../../shared/components/document-photos/document-photos';
import { DocumentScan } from '../../../shared/components/document-photos/document-scan';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { FinancialAdditiveService } from './financial-additive-service';

/** Photos of the signed additive's two pages. A page that has arrived stays as it is. */
@Component({
  selector: 'page-financial-additive-upload',
  imports: [DocumentScan, IonContent, PageHeader],
  template: `
    <page-header />
    <ion-content>
      <document-scan button="TEXT.continue" [photos]="photos" (handedIn)="postAdditive()" />
    </ion-content>
  `,
})
export class FinancialAdditiveUploadPage implements OnInit {
  private readonly modals = inject(ModalInjectable);
  private readonly requests = pageRequests();
  private readonly service = inject(FinancialAdditiveService);
  private readonly stack = inject(PageStack);

  /**
   * The same two types that the service's `isCompleted` looks for. If they differed, a finished
   * upload would not count as completed there.
   */
  protected readonly photos = new DocumentPhotos(
    [
      { type: DocumentTypes.FirstPage, text: 'TEXT.financialAdditive.firstPage' },
      { type: DocumentTypes.LastPage, text: 'TEXT.financialAdditive.secondPage' },
    ],
    { final: true },
  );

  ngOnInit(): void {
    // The id is awaited inside the callback, so a rejection of `paxId` reaches `load` like any
    // other failure.
    void this.requests.load(async () => this.photos.load(await this.service.paxId()), undefined, { overlay: false });
  }

  protected async postAdditive(): Promise<void> {
    // Until `complete()` says yes, the person gets a message and nothing is sent.
    if (!this.photos.complete()) {
      this.modals.presentOnce('GenericMessagePage', { title: 'TEXT.ops', message: 'TEXT.selectDocuments' });
      return;
    }
    await this.requests.send(
      async () => this.photos.send(await this.service.paxId()),
      () => this.stack.push('FinancialAdditiveSentPage'),
      { failed: (failure) => this.modals.openModalErro(failure) },
    );
  }
}
