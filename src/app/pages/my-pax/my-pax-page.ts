import { Component, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { Alerts } from '../../core/feedback/alerts';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { singleRun } from '../../core/feedback/single-run';
import { accepted } from '../../core/http/answers';
import { PageStack } from '../../core/navigation/page-stack';
import { AppRestart } from '../../core/navigation/restart';
import { SecureStorageProvider } from '../../core/session/secure-storage-provider';
import { LoginResponse } from '../../core/session/session-records';
import { SessionStore } from '../../core/session/session-store';
import { TranslatePipe } from '../../core/text/texts';
import { FeatureGate } from '../../core/users/feature-gate';
import { AccessAnswer } from '../../core/users/login-route';
import { LoginService } from '../../core/users/login-service';
import { AssetIcon } from '../../shared/components/asset-icon';
import { EmptyState } from '../../shared/components/empty-state';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { MyPaxRoute, PassengerListItem } from './my-pax-route';

/** Published by the button of the message that the list is paused. */
const RETRY = 'chamarTogglelistagemPassageiros';

/** A responsible chooses whose trip the app shows. It is the first home of a responsible, so it may have no way back. */
@Component({
  selector: 'page-my-pax',
  templateUrl: './my-pax-page.html',
  styleUrl: './my-pax-page.css',
  imports: [AssetIcon, EmptyState, IonContent, PageHeader, TranslatePipe],
})
export class MyPaxPage {
  private readonly alerts = inject(Alerts);
  private readonly gate = inject(FeatureGate);
  private readonly requests = pageRequests();
  private readonly loginService = inject(LoginService);
  private readonly modals = inject(ModalInjectable);
  private readonly restart = inject(AppRestart);
  private readonly routes = inject(MyPaxRoute);
  private readonly secureStorageProvider = inject(SecureStorageProvider);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  readonly params = input<{ modalConfirmTrocaPax?: boolean }>();

  protected readonly users = signal<readonly PassengerListItem[]>([]);
  /** The list could not be had; the page then offers to ask again. */
  protected readonly missing = signal(false);

  constructor() {
    void this.load();
  }

  protected readonly load: () => Promise<void> = singleRun(async () => {
    this.missing.set(false);
    const listed =
      (await this.gate.pass('listagemPassageiros', this.load, RETRY)) &&
      (await this.requests.load(() => this.loadPassengers(), this.users.set));
    this.missing.set(!listed);
  });

  protected readonly switchPax = singleRun(async (passenger: PassengerListItem) => {
    if (this.params()?.modalConfirmTrocaPax && !(await this.confirmarTroca(passenger))) return;
    await this.requests.send(() => this.trocarPax(passenger));
  });

  protected addPaxClick(): void {
    void this.stack.push('NewPaxPage');
  }

  protected logout(): void {
    this.modals.openModalCloseApp();
  }

  protected removePhoto(passenger: PassengerListItem): void {
    this.users.update((users) => users.map((user) => (user === passenger ? { ...user, foto: null } : user)));
  }

  private async loadPassengers(): Promise<PassengerListItem[]> {
    const { usuario } = await this.secureStorageProvider.storageDecrypt();
    return this.routes.getPassengerList(usuario.id);
  }

  private confirmarTroca({ nome }: PassengerListItem): Promise<boolean | undefined> {
    return this.alerts.choose({
      message: `Deseja prosseguir para comprar uma nova viagem para ${nome}`,
      options: [
        { text: 'Continuar', value: true },
        { text: 'Cancelar', value: false },
      ],
    });
  }

  private async trocarPax({ paxId }: PassengerListItem): Promise<void> {
    const respUsuarioId = this.session.getSessionUser()?.id;
    const answer = await accepted(this.loginService.loginResponsible({ paxId, respUsuarioId }));
    // Anything less would sign the person out: the present record goes before the new one is written.
    if (!isAccess(answer)) throw new Error('The answer grants no access');
    try {
      this.session.clearSession();
      await this.secureStorageProvider.storageReplace(answer);
      this.session.setCustom('selecaoPax', true);
    } finally {
      // Once the clearing has begun, only a new start fits what is stored.
      this.restart.restart();
    }
  }
}

function isAccess(answer: AccessAnswer | null): answer is LoginResponse {
  return Boolean(answer?.usuario?.id && answer.token);
}
