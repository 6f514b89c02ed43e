/*
 * Lists the passengers of a responsible and moves the session to the one chosen. load passes a
 * feature gate and then requests the list, which fills `users`; `missing` turns true when the gate
 * refuses, the request fails or it outlasts the patience. switchPax asks first where the page's
 * params want it, then obtains access for the passenger and enters with it.
 */
import { Component, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { Alerts } from '../../core/feedback/alerts';
import { LoadingEvent } from '../../core/feedback/loading-event';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { singleRun } from '../../core/feedback/single-run';
import { soon } from '../../core/feedback/soon';
import { PageStack } from '../../core/navigation/page-stack';
import { SecureStorageProvider } from '../../core/session/secure-storage-provider';
import { SessionStore } from '../../core/session/session-store';
import { TranslatePipe } from '../../core/text/texts';
import { FeatureGate } from '../../core/users/feature-gate';
import { LoginService } from '../../core/users/login-service';
import { AssetIcon } from '../../shared/components/asset-icon';
import { EmptyState } from '../../shared/components/empty-state';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { PersonPhoto } from '../../shared/components/person-photo';
import { MyPaxRoute, PassengerListItem } from './my-pax-route';

/** Published by the button of the message that the list is paused. */
const RETRY = 'chamarTogglelistagemPassageiros';

/** Milliseconds until the page offers a way on without the list, which may still come. */
const PATIENCE = 10_000;

/** A responsible chooses whose trip the app shows. It is the first home of a responsible, so it may have no way back. */
@Component({
  selector: 'page-my-pax',
  templateUrl: './my-pax-page.html',
  styles: `
    person-photo {
      --photo: 56px;
    }
    /* It comes where a finger may be on its way to something else. */
    .late {
      animation: arrive 0s 500ms backwards;
    }
    @keyframes arrive {
      from {
        pointer-events: none;
      }
    }
  `,
  imports: [AssetIcon, EmptyState, IonContent, PageHeader, PersonPhoto, TranslatePipe],
})
export class MyPaxPage {
  private readonly alerts = inject(Alerts);
  private readonly gate = inject(FeatureGate);
  private readonly loading = inject(LoadingEvent);
  private readonly loginService = inject(LoginService);
  private readonly modals = inject(ModalInjectable);
  protected readonly requests = pageRequests();
  private readonly routes = inject(MyPaxRoute);
  private readonly secureStorageProvider = inject(SecureStorageProvider);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  readonly params = input<{ modalConfirmTrocaPax?: boolean }>();

  /**
   * Undefined until a list has arrived; an empty array is a loaded list without passengers.
   */
  protected readonly users = signal<readonly PassengerListItem[] | undefined>(undefined);
  /** The list could not be had, or not yet. */
  protected readonly missing = signal(false);
  /** Whose trip the app has shown last, while nobody has been chosen yet. */
  protected readonly last = this.session.getCustom('selecaoPax') ? null : this.session.getCustom('passenger');

  constructor() {
    void this.load();
  }

  /**
   * The type is written out because the function hands itself to the gate for a retry, and
   * TypeScript cannot infer a type from an initializer that refers to itself.
   */
  protected readonly load: () => Promise<void> = singleRun(async () => {
    this.missing.set(false);
    if (!(await this.gate.pass('listagemPassageiros', this.load, RETRY))) return this.missing.set(true);
    // Not awaited yet: the same promise is first watched for a limited time and then followed to
    // its end.
    const listed = this.requests.load(() => this.loadPassengers(), this.users.set, { overlay: false });
    // Running out of patience does not cancel the request. A list that comes after 12 seconds
    // finds `missing` true since the tenth, and still fills `users`. A rejection counts as missing
    // too.
    this.missing.set(!(await this.loading.during(() => soon(listed, PATIENCE)).catch(() => false)));
    // Keeps this run going until the request itself has ended, not just the limited wait.
    await listed;
  });

  protected readonly switchPax = singleRun(async (passenger: PassengerListItem) => {
    // A dialog that ends without a choice gives undefined, which counts as a refusal just as
    // "Cancelar" does.
    if (this.params()?.modalConfirmTrocaPax && !(await this.confirmarTroca(passenger))) return;
    await this.requests.send(() => this.trocarPax(passenger));
  });

  /** His home holds what is kept for a place without a network. */
  protected async goOnWithLast(): Promise<void> {
    // Marks the choice as made before the home opens; a page of this kind created afterwards gets
    // null for `last`.
    this.session.setCustom('selecaoPax', true);
    await this.stack.setRoot('NewMenuPage');
  }

  protected addPaxClick(): void {
    void this.stack.push('NewPaxPage');
  }

  protected logout(): void {
    this.modals.openModalCloseApp();
  }

  private async loadPassengers(): Promise<PassengerListItem[]> {
    // The id comes from the stored record, not from the session that trocarPax reads.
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
    // Access is obtained before anything is entered, so a failed request stops here with
    // enterInstead not yet called.
    const access = await this.loginService.grantedAccess({ paxId, respUsuarioId });
    // `only` is true for a list of exactly one passenger, and false while no list has been loaded.
    await this.loginService.enterInstead(access, { chosen: true, only: this.users()?.length === 1 });
  }
}
