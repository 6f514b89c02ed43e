import { Component, OnInit, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { DeviceStore } from '../../../core/device/device-store';
import { SecureStorageProvider } from '../../../core/session/secure-storage-provider';
import { AssetIcon } from '../../../shared/components/asset-icon';

/** Welcomes a responsible and says what comes first. The older home shows it until it was closed by its button. */
@Component({
  selector: 'page-responsible-informative',
  imports: [AssetIcon, IonContent],
  template: `
    <ion-content>
      <div class="page centered">
        <div class="spring"></div>
        <span class="mark"><asset-icon name="smileHand" /></span>
        <!-- prettier-ignore -->
        <div class="stack">
          <h1>Oi, <em>{{ names().usuario }}</em></h1>
          <h2>seja bem-<em>vindo(a)</em>!</h2>
          <p>
            Antes de começar a inscrição da viagem de <em>{{ names().passageiro }}</em>, é necessário preencher a Ficha
            Médica.
          </p>
          <p>
            Depois, clicando em “Viagem de <em>{{ names().passageiro }}</em>”, você poderá visualizar a proposta e dar
            continuidade à compra.
          </p>
        </div>
        <div class="spring"></div>
        <button type="button" class="button" (click)="dismiss()">Continuar</button>
      </div>
    </ion-content>
  `,
  styles: `
    .page {
      overflow-wrap: anywhere;
    }
    em {
      color: var(--ocean);
      font-style: normal;
      font-weight: 700;
    }
  `,
})
export class ResponsibleInformativePage implements OnInit {
  private readonly dialog = inject(IonModalToken);
  private readonly secureStorageProvider = inject(SecureStorageProvider);
  private readonly store = inject(DeviceStore);

  protected readonly names = signal<{ usuario?: string; passageiro?: string }>({});

  ngOnInit(): void {
    this.secureStorageProvider
      .storageDecrypt()
      .then(({ usuario, passageiro }) => this.names.set({ usuario: usuario.nome, passageiro: passageiro?.nome }))
      .catch(() => undefined);
  }

  protected dismiss(): void {
    this.store.set('readResponsibleTutorial', true).catch(() => undefined);
    void this.dialog.dismiss();
  }
}
