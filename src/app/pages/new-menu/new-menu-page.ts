import { Component, inject, input, linkedSignal } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { AppConstants } from '../../core/app-constants';
import { LoadingEvent } from '../../core/feedback/loading-event';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { SecureStorageProvider } from '../../core/session/secure-storage-provider';
import { AssetIcon } from '../../shared/components/asset-icon';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { MenuResponse } from './menu-records';
import { SessionRoute } from './session-route';

/** The home: what the server offers for the trip. */
@Component({
  selector: 'page-new-menu',
  templateUrl: './new-menu-page.html',
  imports: [AssetIcon, IonContent, PageHeader],
})
export class NewMenuPage implements ViewWillEnter {
  private readonly loading = inject(LoadingEvent);
  private readonly modals = inject(ModalInjectable);
  private readonly route = inject(SessionRoute);
  private readonly secureStorageProvider = inject(SecureStorageProvider);

  readonly menu = input<MenuResponse>();
  readonly travelId = input<number | null>(null);

  protected readonly held = linkedSignal(this.menu);

  async ionViewWillEnter(): Promise<void> {
    try {
      await this.loading.during(async () => {
        const { usuario } = await this.secureStorageProvider.storageDecrypt();
        this.held.set(
          (await this.route.menu(AppConstants.VERSION_APP, usuario.id, null, this.travelId())) ?? undefined,
        );
      });
    } catch (failure) {
      this.modals.openModalErro(failure);
    }
  }
}
