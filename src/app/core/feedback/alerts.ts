import { Injectable, Injector, inject } from '@angular/core';
import type { AlertOptions, OverlayEventDetail } from '@ionic/core';
import { readsAsText } from './dialog';
import { ModalInjectable } from './modal-injectable';

export interface Choice<T> {
  title?: string;
  subtitle?: string;
  message?: string;
  /** The first is the main button. */
  options: readonly { text: string; value: T }[];
  /** False: only the options close it. */
  dismissable?: boolean;
}

/** The platform's small questions and notes. Their texts are plain: markup shows as it is written. */
@Injectable({ providedIn: 'root' })
export class Alerts {
  private readonly injector = inject(Injector);
  private readonly modals = inject(ModalInjectable);

  /** The value of the chosen option, or nothing when the person closed the question without one. */
  async choose<T>({ title, subtitle, message, options, dismissable = true }: Choice<T>): Promise<T | undefined> {
    const { role } = await this.show({
      ...(readsAsText(title, message) ? { message: title } : { header: title, message }),
      subHeader: subtitle,
      backdropDismiss: dismissable,
      buttons: options.map(({ text }, index) => ({ text, role: `option-${index}` })),
    });
    return options.find((_, index) => role === `option-${index}`)?.value;
  }

  /** What the person typed and confirmed, or nothing when the question was closed in any other way. */
  async ask({ title, message, confirm }: Record<'title' | 'message' | 'confirm', string>): Promise<string | undefined> {
    const attributes = { 'aria-label': message, autocomplete: 'off', autocorrect: 'off' };
    const { role, data } = await this.show<{ values: { text: string } }>({
      header: title,
      message,
      inputs: [{ name: 'text', placeholder: ' ', attributes }],
      buttons: [
        { text: confirm, role: 'confirm' },
        { text: 'Cancelar', role: 'cancel' },
      ],
    });
    return role === 'confirm' ? data?.values.text : undefined;
  }

  /** A line that goes by itself; with a button it stays until it is tapped. Gives the function that takes it away. */
  async toast(
    message: string,
    { button, position = 'bottom' }: { button?: string; position?: 'top' | 'bottom' } = {},
  ): Promise<() => void> {
    const { ToastController } = await import('@ionic/angular/toast-controller');
    const toast = await this.injector.get(ToastController).create({
      message,
      position,
      duration: button ? 0 : 2000,
      buttons: button ? [{ text: button, role: 'cancel' }] : [],
    });
    await toast.present();
    return () => void toast.dismiss();
  }

  private show<Data>(options: AlertOptions): Promise<OverlayEventDetail<Data>> {
    return this.modals.whileOpen(async () => {
      const { AlertController } = await import('@ionic/angular/alert-controller');
      const alert = await this.injector.get(AlertController).create(options);
      await alert.present();
      return alert.onDidDismiss<Data>();
    });
  }
}
