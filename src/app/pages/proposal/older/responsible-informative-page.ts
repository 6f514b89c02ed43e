/*
 * Greets a responsible by name in a dialog and points to the medical record as the first task. The
 * names come from the encrypted storage after the page is drawn, and the button notes that the
 * page was read before closing it.
 */
import { Component, OnInit, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { DeviceStore } from '../../../core/device/device-store';
import { SecureStorageProvider } from '../../../core/session/secure-storage-provider';
import { ResultScreen } from '../../../shared/components/result-screen';

/** Welcomes a responsible and says what comes first. The older home shows it until it was closed by its button. */
@Component({
  selector: 'page-responsible-informative',
  imports: [IonContent, ResultScreen],
  template: `
    <ion-content>
      <result-screen tone="neutral" icon="smileHand" [heading]="'Oi, ' + (names().usuario ?? '')">
        <!-- prettier-ignore -->
        <div class="stack">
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
        <button type="button" class="button" (click)="dismiss()">Continuar</button>
      </result-screen>
    </ion-content>
  `,
  styles: `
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

  /**
   * Empty until the storage has answered, and for good if it fails. The template has to read well
   * without names, hence its `?? ''` in the heading.
   */
  protected readonly names = signal<{ usuario?: string; passageiro?: string }>({});

  /**
   * The user is required in the stored data and the passenger is not. Without a user the read
   * throws, the catch takes it, and both names stay empty, even if a passenger was there.
   */
  ngOnInit(): void {
    this.secureStorageProvider
      .storageDecrypt()
      .then(({ usuario, passageiro }) => this.names.set({ usuario: usuario.nome, passageiro: passageiro?.nome }))
      .catch(() => undefined);
  }

  protected dismiss(): void {
    // The write is not awaited, and its failure is swallowed, so that a storage error can't keep
    // the person in the dialog. The mark may then be missing the next time it is looked up.
    this.store.set('readResponsibleTutorial', true).catch(() => undefined);
    void this.dialog.dismiss();
  }
}
