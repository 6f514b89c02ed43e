/*
 * Gathers photos of two document types in one DocumentPhotos object, which the template's scanner
 * and both requests share. On opening, the passenger's number is read from secure storage and the
 * photos are loaded with it. When the scanner reports that it is handed in, the same object sends
 * what it holds under that passenger's number.
 */
import { Component, OnInit, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { DocumentTypes } from '../../../core/ids';
import { SecureStorageProvider } from '../../../core/session/secure-storage-provider';
import { DocumentPhotos } from '../../../shared/components/document-photos/document-photos';
import { DocumentScan } from '../../../shared/components/document-photos/document-scan';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { passengerOf } from '../signed-in-passenger';

/** Photos of both sides of the responsible's identity document, kept with the passenger's papers. */
@Component({
  selector: 'page-resp-scan-document',
  imports: [DocumentScan, IonContent, PageHeader],
  template: `
    <page-header />
    <ion-content>
      <document-scan owner="TEXT.responsible" [photos]="photos" (handedIn)="onSubmit()" />
    </ion-content>
  `,
})
export class RespScanDocumentPage implements OnInit {
  private readonly modals = inject(ModalInjectable);
  private readonly requests = pageRequests();
  private readonly secureStorageProvider = inject(SecureStorageProvider);

  protected readonly photos = new DocumentPhotos([
    { type: DocumentTypes.FrontResp, text: 'TEXT.payment.scanDocs.docs', subText: 'TEXT.payment.scanDocs.front' },
    { type: DocumentTypes.BackResp, text: 'TEXT.payment.scanDocs.docs', subText: 'TEXT.payment.scanDocs.back' },
  ]);

  ngOnInit(): void {
    // The number is awaited inside the callback, so a storage that cannot be read rejects the same
    // promise as a failed load.
    void this.requests.load(async () => this.photos.load(await this.paxId()));
  }

  protected onSubmit(): void {
    // When requireAny answers false, no request is started.
    if (!this.photos.requireAny()) return;
    void this.requests.send(
      async () => this.photos.send(await this.paxId()),
      () => this.modals.openGenericMessage({ title: 'Documentos enviado com sussesso!' }),
    );
  }

  /**
   * Read anew for each request and kept in no field, so a send goes to whoever the storage names
   * at that moment.
   */
  private async paxId(): Promise<number> {
    return passengerOf(await this.secureStorageProvider.storageDecrypt()).paxId;
  }
}
