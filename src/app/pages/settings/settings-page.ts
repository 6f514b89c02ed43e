/*
 * Shows the signed-in person's settings and carries out what a tap on them asks for. Each entry
 * first shows the user held in the session, then asks the server for the right to delete, the
 * group and a fresh user record. Changes to the photo or the push switch go to the server first;
 * `remember` then writes them to the session and to `saved`, which is laid over a record still
 * being read. The event bus tells listeners outside the page about a new photo.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { environment } from '../../../environments/environment';
import { AppConstants, EVENTS } from '../../core/app-constants';
import { CommissionService } from '../../core/commission/commission-service';
import { CameraPlugin } from '../../core/device/camera-plugin';
import { DeviceFailure } from '../../core/device/device-failure';
import { InappBrowserPlugin } from '../../core/device/inapp-browser-plugin';
import { SocialSharingPlugin } from '../../core/device/social-sharing-plugin';
import { EventBus } from '../../core/feedback/event-bus';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { QUIETLY, pageRequests } from '../../core/feedback/page-requests';
import { singleRun } from '../../core/feedback/single-run';
import { accepted, recordOf } from '../../core/http/answers';
import { PageStack } from '../../core/navigation/page-stack';
import { SessionUser } from '../../core/session/session-records';
import { SessionStore } from '../../core/session/session-store';
import { TranslatePipe } from '../../core/text/texts';
import { RoutesProvider } from '../../core/users/routes-provider';
import { ServicesProvider } from '../../core/users/services-provider';
import { AssetIcon } from '../../shared/components/asset-icon';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { PersonPhoto } from '../../shared/components/person-photo';
import { ToggleSwitch } from '../../shared/components/toggle-switch';
import { SettingsItem, settingsBlocks } from './settings-blocks';

/** The signed-in person's account: photo, profile, password, messages and consents, and the legal texts. */
@Component({
  selector: 'page-settings',
  templateUrl: './settings-page.html',
  styleUrl: './settings-page.css',
  imports: [AssetIcon, IonContent, PageHeader, PersonPhoto, ReactiveFormsModule, ToggleSwitch, TranslatePipe],
})
export class SettingsPage implements ViewWillEnter {
  private readonly browser = inject(InappBrowserPlugin);
  private readonly bus = inject(EventBus);
  private readonly camera = inject(CameraPlugin);
  private readonly commission = inject(CommissionService);
  private readonly modals = inject(ModalInjectable);
  private readonly requests = pageRequests();
  private readonly routes = inject(RoutesProvider);
  private readonly services = inject(ServicesProvider);
  private readonly session = inject(SessionStore);
  private readonly sharing = inject(SocialSharingPlugin);
  private readonly stack = inject(PageStack);

  /**
   * Null until the first entry that finds a user in the session.
   */
  protected readonly user = signal<SessionUser | null>(null);
  protected readonly foto = signal<SessionUser['foto']>(null);
  protected readonly schoolNickname = signal<string | undefined>(undefined);
  /**
   * False until the server's answer arrives, so the row for deletion is absent at first and stays
   * absent if that request fails.
   */
  protected readonly mayDelete = signal(false);
  /** Whose group has a school; a responsible sees none. */
  protected readonly hasSchool = !this.session.getCustom('passenger');
  /**
   * Read once, when the page is made. In the list computed from it, only `mayDelete` can change
   * while the page lives.
   */
  private readonly tipo = this.session.getSessionUser()?.tipo;
  protected readonly settingItens = computed(() => settingsBlocks(this.tipo, this.mayDelete()));
  /** What was saved while the record was read: the reading may be from before. */
  private saved: Partial<SessionUser> = {};
  /** Disabled while a change waits for the person's confirmation or for the server. */
  protected readonly receberPush = new FormControl(false, { nonNullable: true });
  protected readonly version = AppConstants.VERSION_APP;

  /**
   * Runs at each entry, also on coming back from a page opened above, so edits made there show up.
   * Without a session user nothing is shown or requested.
   */
  ionViewWillEnter(): void {
    const user = this.session.getSessionUser();
    if (!user) return;
    this.show(user);
    void this.requests.load(
      () => this.routes.botaoDesativarUsuario(),
      ({ status }) => this.mayDelete.set(!!status),
      { ...QUIETLY, key: 'deletion' },
    );
    void this.loadInfo(user.id);
  }

  /**
   * An item with the action 'push' matches no branch, so openPage does nothing for it.
   */
  protected openPage(item: SettingsItem): void {
    if (item.action === 'page') void this.stack.push(item.page, item.params);
    else if (item.action === 'site') this.browser.open(environment.site);
    else if (item.action === 'delete') this.modals.desativarUsuarioModal();
    else if (item.action === 'invite') void this.showSharingOptions();
  }

  /**
   * Closing the sheet without a choice ends the run before the camera opens.
   */
  protected readonly showUpdatePhotoOptions = singleRun(async (userId: number) => {
    const options = [{ text: 'TEXT.takePicture', icon: 'camera', value: true }];
    if (!(await this.modals.openActionSheet({ title: 'TEXT.updatePhoto', options }))) return;
    await this.requests.send(
      async () => {
        // The arguments are evaluated first: the camera has to deliver a picture before the upload
        // starts, and a failure there means nothing is sent.
        await this.services.uploadImage(await this.camera.openCamera(true), userId);
        // The new `foto` is taken from the user record, so this read has to follow the upload;
        // before it, the record would still carry the old one.
        const { foto } = await recordOf(this.routes.getUser(userId));
        this.remember({ foto });
        return foto;
      },
      (foto) => {
        this.foto.set(foto);
        this.bus.publish(EVENTS.uploadImageMenu, foto);
      },
      { key: 'photo', failed: (failure) => this.offerPermission(failure) },
    );
  });

  /** Whatever else goes wrong, the old photo stays where it is, which says it all. */
  private offerPermission(failure: unknown): void {
    // Only a device failure caused by a denied permission gets a message here.
    if (!(failure instanceof DeviceFailure && failure.permission)) return;
    void this.modals.openGenericMessage({ title: 'TEXT.ops', message: 'TEXT.permissions.txt6', permission: true });
  }

  /** After a failed save the switch stays where the person put it. */
  protected async toggleReceiveNotifications(userId: number): Promise<void> {
    // Taken before the first wait, so the question and the request both work with the value of
    // this tap.
    const receberPush = this.receberPush.value;
    // Disabling does more than block taps: `show` leaves a disabled switch alone, so a record that
    // arrives meanwhile cannot flip it.
    this.receberPush.disable();
    // Switching on goes straight to the server; only switching off asks first.
    if (receberPush || (await this.modals.openModalReceiveNotificationsSwitch())) {
      await this.requests.send(
        async () => {
          await accepted(this.routes.updateUser(userId, { receberPush }));
          // Reached only when the server has accepted the change, so a failed save leaves session
          // and `saved` untouched.
          this.remember({ receberPush });
        },
        undefined,
        { overlay: false, key: 'push' },
      );
    } else {
      // Only a refused switch-off gets here, so the value to restore is true.
      this.receberPush.setValue(true);
    }
    this.receberPush.enable();
  }

  private readonly showSharingOptions = singleRun(() =>
    this.sharing.showSharingOptions().catch(() => this.modals.openModalErro()),
  );

  /** The next visit begins with what the session holds. */
  private remember(saved: Partial<SessionUser>): void {
    // Merged, not replaced: a photo and a push change made during the same read both survive.
    Object.assign(this.saved, saved);
    // The session is written without waiting, and a failure is dropped, because the server already
    // has the change.
    this.services.updateSession('user', saved).catch(() => undefined);
  }

  private async loadInfo(userId: number): Promise<void> {
    // Runs beside the reading of the user, and neither waits for the other. An empty list of
    // participants leaves `first` undefined and the nickname as it was.
    void this.requests.load(
      () => this.commission.getCommissionParticipants(userId),
      ({ participants: [first] }) => {
        if (first && this.hasSchool) this.schoolNickname.set(first.apelidoColegio);
      },
      { ...QUIETLY, key: 'group' },
    );
    // Emptied before the read starts: from here on it collects just the changes that this read may
    // miss.
    this.saved = {};
    await this.requests.load(
      () => recordOf(this.routes.getUser(userId)),
      (read) => {
        // The later spread wins. If the read returns `receberPush: true` but the person has
        // switched it off meanwhile, `saved` is { receberPush: false } and the switch stays off.
        const user = { ...read, ...this.saved };
        this.show(user);
        this.bus.publish(EVENTS.uploadImageMenu, user.foto);
      },
      // Nothing here has to wait for it.
      { key: 'user', overlay: false, whileShown: true },
    );
  }

  private show(user: SessionUser): void {
    // The copy is a new reference, so the signal notifies its readers even when the same session
    // object is shown again.
    this.user.set({ ...user });
    this.foto.set(user.foto);
    if (this.receberPush.enabled) this.receberPush.setValue(!!user.receberPush);
  }
}
