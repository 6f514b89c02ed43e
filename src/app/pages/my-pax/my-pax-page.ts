import { Component, DestroyRef, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { Alerts } from '../../core/feedback/alerts';
import { EventBus } from '../../core/feedback/event-bus';
import { LoadingEvent } from '../../core/feedback/loading-event';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { singleRun } from '../../core/feedback/single-run';
import { PageStack } from '../../core/navigation/page-stack';
import { AppRestart } from '../../core/navigation/restart';
import { SecureStorageProvider } from '../../core/session/secure-storage-provider';
import { LoginResponse } from '../../core/session/session-records';
import { SessionStore } from '../../core/session/session-store';
import { TranslatePipe } from '../../core/text/texts';
import { AccessAnswer } from '../../core/users/login-route';
import { LoginService } from '../../core/users/login-service';
import { UsersRoutes } from '../../core/users/users-routes';
import { AssetIcon } from '../../shared/components/asset-icon';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { MyPaxRoute, PassengerListItem } from './my-pax-route';

/** Published by the button of the message that the list is paused. */
const RETRY = 'chamarTogglelistagemPassageiros';

/** A responsible chooses whose trip the app shows. It is the first home of a responsible, so it may have no way back. */
@Component({
  selector: 'page-my-pax',
  templateUrl: './my-pax-page.html',
  styleUrl: './my-pax-page.css',
  imports: [AssetIcon, IonContent, PageHeader, TranslatePipe],
})
export class MyPaxPage {
  private readonly alerts = inject(Alerts);
  private readonly loading = inject(LoadingEvent);
  private readonly loginService = inject(LoginService);
  private readonly modals = inject(ModalInjectable);
  private readonly restart = inject(AppRestart);
  private readonly routes = inject(MyPaxRoute);
  private readonly secureStorageProvider = inject(SecureStorageProvider);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly usersRoutes = inject(UsersRoutes);

  readonly params = input<{ modalConfirmTrocaPax?: boolean }>();

  protected readonly users = signal<readonly PassengerListItem[]>([]);
  /** The list could not be had; the page then offers to ask again. */
  protected readonly missing = signal(false);

  constructor() {
    inject(DestroyRef).onDestroy(inject(EventBus).subscribe(RETRY, () => void this.load()));
    void this.load();
  }

  protected readonly load = singleRun(async () => {
    this.missing.set(false);
    try {
      this.missing.set(!(await this.loading.during(() => this.loadPassengers())));
    } catch (failure) {
      this.missing.set(true);
      this.modals.openModalErro(failure);
    }
  });

  protected readonly switchPax = singleRun(async (passenger: PassengerListItem) => {
    if (this.params()?.modalConfirmTrocaPax && !(await this.confirmarTroca(passenger))) return;
    try {
      await this.loading.during(() => this.trocarPax(passenger));
    } catch (failure) {
      this.modals.openModalErro(failure);
    }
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

  /** Whether there is a list now; if not, the person has been told why. */
  private async loadPassengers(): Promise<boolean> {
    const { ativo, mensagem } = await this.usersRoutes.getEspera('listagemPassageiros');
    if (!ativo) {
      void this.modals.openPaused(mensagem, RETRY);
      return false;
    }
    const { usuario } = await this.secureStorageProvider.storageDecrypt();
    const answer = await this.routes.getPassengerList(usuario.id);
    if (answer && 'length' in answer) {
      this.users.set(answer);
      return true;
    }
    const text = answer?.error?.mensagem ?? answer?.error?.message;
    if (!text) throw new Error('The answer is no list');
    this.modals.openModalGenericError(text);
    return false;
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
    const answer = await this.loginService.loginResponsible({ paxId, respUsuarioId });
    if (answer?.error?.mensagem) return this.modals.openModalGenericError(answer.error.mensagem);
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
  return Boolean(answer?.usuario?.id && answer.token && !answer.error);
}
