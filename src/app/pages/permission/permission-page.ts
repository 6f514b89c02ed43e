import { Component, OnInit, inject, input } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { onReturnToPage } from '../../core/device/app-in-front';
import { RequestNativePermissions } from '../../core/device/request-native-permissions';
import { VerifyNativePermissions } from '../../core/device/verify-native-permissions';
import { Alerts } from '../../core/feedback/alerts';
import { PageStack } from '../../core/navigation/page-stack';
import { SessionStore } from '../../core/session/session-store';
import { Texts, TranslatePipe } from '../../core/text/texts';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { ToggleSwitch } from '../../shared/components/toggle-switch';

interface Permission {
  title: string;
  key: 'camera' | 'storage';
  /** What the system says, or what the person has just asked for. */
  control: FormControl<boolean>;
  request: () => Promise<string>;
}

/** What the app may use of the phone. A permission can be given here; taking it back is up to the system's settings. */
@Component({
  selector: 'page-permission',
  templateUrl: './permission-page.html',
  imports: [IonContent, PageHeader, ReactiveFormsModule, ToggleSwitch, TranslatePipe],
})
export class PermissionPage implements OnInit {
  private readonly alerts = inject(Alerts);
  private readonly requests = inject(RequestNativePermissions);
  private readonly stack = inject(PageStack);
  private readonly texts = inject(Texts);
  private readonly verify = inject(VerifyNativePermissions);

  /** Opened from a menu, which has its own way back. */
  readonly perm = input(false);

  protected readonly permissionList = this.listFor(inject(SessionStore).getCustom('platform'));

  constructor() {
    // The person may come back from the system's settings.
    onReturnToPage(() => this.getStatusPermission());
  }

  ngOnInit(): void {
    void this.getStatusPermission();
  }

  protected async change({ control, request }: Permission): Promise<void> {
    if (!control.value) return this.openAlertCtrl('TEXT.permissions.text1');
    // Without an answer the toggle goes back to what the system says.
    const status = await request().catch(() => undefined);
    if (status === 'denied') await this.openAlertCtrl('TEXT.permissions.text2');
    else await this.getStatusPermission();
  }

  protected back(): void {
    void this.stack.back();
  }

  private listFor(platform: string | null | undefined): readonly Permission[] {
    const control = (): FormControl<boolean> => new FormControl(false, { nonNullable: true });
    const camera: Permission = {
      title: 'TEXT.permissions.title.title1',
      key: 'camera',
      control: control(),
      request: () => this.requests.requestCameraAutorization(),
    };
    const storage: Permission = {
      title: 'TEXT.permissions.title.title2',
      key: 'storage',
      control: control(),
      request: () => this.requests.requestExternalStorage(),
    };
    if (platform === 'Android') return [camera, storage];
    return platform === 'iOS' ? [camera] : [];
  }

  private async getStatusPermission(): Promise<void> {
    try {
      const [flags] = await this.verify.getPermissions();
      for (const { control, key } of this.permissionList) control.setValue(flags[key] ?? false);
    } catch {
      // The toggles stay as they are.
    }
  }

  private async openAlertCtrl(message: string): Promise<void> {
    const settings = await this.alerts.choose({
      message: this.texts.of(message),
      options: [
        { text: this.texts.of('TEXT.permissions.config'), value: true },
        { text: this.texts.of('TEXT.permissions.celcel'), value: false },
      ],
      dismissable: false,
    });
    if (settings) await this.verify.openNativeSettings();
    else await this.getStatusPermission();
  }
}
