import { Injectable, inject } from '@angular/core';
import { DocumentUpload, DocumentUploads } from '../../../core/passenger/document-uploads';
import { ServicesProvider } from '../../../core/users/services-provider';

/** Closes the passenger's part of a registration. */
@Injectable({ providedIn: 'root' })
export class PaxAsyncFunction {
  private readonly services = inject(ServicesProvider);
  private readonly uploads = inject(DocumentUploads);

  /** The papers first: a journey never moves past documents that did not arrive. */
  async postUser(
    documents: readonly DocumentUpload[],
    userId: number,
    etapaId: number,
    paxId: number,
  ): Promise<[{ step: unknown; doc: true }]> {
    await this.uploads.postDocuments(documents, paxId);
    return [{ step: await this.services.putStepPax(userId, etapaId), doc: true }];
  }
}
