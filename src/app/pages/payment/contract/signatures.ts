import { Injectable, inject } from '@angular/core';
import { FilePathPlugin } from '../../../core/device/file-path-plugin';
import { DocumentTypes } from '../../../core/ids';
import { DocumentUploads } from '../../../core/passenger/document-uploads';
import { TripPurchase } from '../../../core/payment/trip-purchase';
import { SessionStore } from '../../../core/session/session-store';
import { RoutesProvider } from '../../../core/users/routes-provider';
import { chosenPassenger } from '../chosen-passenger';

/** The pad tells the contract's page what was drawn: `{ signature }`, a JPEG as a data address. */
export const EVENT_SET_SIGNATURE = 'set:signature';

/** The responsible's signature, as it is kept among the passenger's documents. */
@Injectable({ providedIn: 'root' })
export class Signatures {
  private readonly files = inject(FilePathPlugin);
  private readonly purchase = inject(TripPurchase);
  private readonly routes = inject(RoutesProvider);
  private readonly session = inject(SessionStore);
  private readonly uploads = inject(DocumentUploads);

  /** The picture of one that the server has already. */
  async getSignature(): Promise<string | undefined> {
    const { signature } = this.purchase.cache();
    if (signature) return signature;
    const documents = await this.routes.getPaxDocuments(chosenPassenger(this.session).paxId);
    return documents.find(({ tipoId }) => tipoId === DocumentTypes.SignatureResp)?.url;
  }

  async postSignature(signature: string): Promise<void> {
    const { paxId } = chosenPassenger(this.session);
    await this.purchase.cached('signature', async () => {
      await this.files.withPicture(signature, `_img${Date.now()}.jpg`, (file) =>
        this.uploads.postDocuments([{ type: DocumentTypes.SignatureResp, file }], paxId),
      );
      return signature;
    });
  }
}
