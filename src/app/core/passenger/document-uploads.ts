import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { FilePathPlugin } from '../device/file-path-plugin';
import { accepted } from '../http/answers';
import { HeaderRoute } from '../http/header-route';
import { HttpInterceptor } from '../http/http-interceptor';

export interface DocumentUpload {
  /** Path of the photo; empty when none was taken. */
  file: string;
  /** One of `DocumentTypes`. */
  type: number;
  /** The server has it. */
  alreadyExists?: boolean;
}

/** Puts photos into a passenger's file: his own papers, the responsible's, the signed additive. */
@Injectable({ providedIn: 'root' })
export class DocumentUploads {
  private readonly files = inject(FilePathPlugin);
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  /**
   * Sends, side by side, the photos that the server lacks, and calls `sent` for each that it took. Rejects with the
   * first failure, but only when all have ended: a new try must know what is still missing.
   */
  async postDocuments<T extends DocumentUpload>(
    uploads: readonly T[],
    paxId: number,
    sent?: (upload: T) => void,
  ): Promise<void> {
    const missing = uploads.filter(({ file, alreadyExists }) => file && !alreadyExists);
    const results = await Promise.allSettled(
      missing.map(async (upload) => {
        await this.post(upload, paxId);
        sent?.(upload);
      }),
    );
    const failed = results.find((result) => result.status === 'rejected');
    if (failed) throw failed.reason;
  }

  private async post({ file, type }: DocumentUpload, paxId: number): Promise<void> {
    const address = `${environment.Vasku}/pax/${encodeURIComponent(paxId)}/documentos`;
    const upload = { file: await this.files.readFile(file), fields: { tipoId: type } };
    await accepted(this.http.upload(address, upload, { headers: this.headerRoute.header() }));
  }
}
