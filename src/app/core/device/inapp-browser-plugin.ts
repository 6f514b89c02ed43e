import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { LoadingEvent } from '../feedback/loading-event';
import { DeviceInformation } from './device-information';
import { FilePathPlugin } from './file-path-plugin';
import { SocialSharingPlugin } from './social-sharing-plugin';
import { openOutside, webAddress } from './web-address';

/** Links that lead out of the app. */
@Injectable({ providedIn: 'root' })
export class InappBrowserPlugin {
  private readonly device = inject(DeviceInformation);
  private readonly files = inject(FilePathPlugin);
  private readonly sharing = inject(SocialSharingPlugin);
  private readonly loading = inject(LoadingEvent);

  /** Opens a web address in the system's browser; anything else does nothing. */
  open(url: unknown): void {
    const address = webAddress(url);
    if (address) openOutside(address);
  }

  /** Shows a contract: on iOS by way of the share sheet, elsewhere in the browser. Never fails. */
  async openPdf(url: string): Promise<void> {
    // Android lets no other app open a file of this one by its address, so its browser fetches the document itself.
    if (this.device.platform === 'Android') return this.open(url);
    try {
      const file = await this.loading.during(() => this.files.download(url, 'contrato'));
      // After a long download the browser takes the new window for an unwanted one.
      if (this.device.platform === 'iOS' || !window.open(URL.createObjectURL(file), '_blank')) {
        await this.sharing.shareFile(file);
      }
    } catch (failure) {
      console.error('ERRO WHILE DOWNLOADING', failure);
    }
  }

  /** Customer service. */
  openWhatsApp(): void {
    this.openChat(environment.contacts.chat.service);
  }

  /** Sales. */
  openWhatsAppCrm(): void {
    this.openChat(environment.contacts.chat.sales);
  }

  /** Questions about coupons. */
  openWhatsAppCupom(): void {
    this.openChat(environment.contacts.chat.coupons);
  }

  private openChat(phone: string): void {
    this.open(`${environment.contacts.chat.host}/send?phone=${phone}`);
  }
}
