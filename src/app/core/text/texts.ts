import { Injectable, Pipe, PipeTransform, inject, signal } from '@angular/core';
import { AppConstants } from '../app-constants';
import { Utils } from './utils';

const { numberSac, emailSac, storeTavrin, chat } = AppConstants.CONTACTS;

/** The ways to the operator are settings, so every text may name them. A chat's number loses its country code. */
const CONTACTS = {
  sacPhone: numberSac,
  sacMail: emailSac,
  sacChat: Utils.formatCel(chat.service.slice(2)),
  storePhone: Utils.formatCel(storeTavrin),
};

/** The app's texts, by dotted key. What is no key is a text already and is given back as it is. */
@Injectable({ providedIn: 'root' })
export class Texts {
  private readonly texts = signal<Readonly<Record<string, string>>>({});

  async use(language: string): Promise<void> {
    const response = await fetch(`./assets/i18n/${language}.json`);
    this.texts.set((await response.json()) as Record<string, string>);
  }

  of(key: string | null | undefined, values: object = {}): string {
    if (!key) return '';
    const texts = this.texts();
    if (!Object.hasOwn(texts, key)) return key;
    return texts[key]!.replace(/{{\s*(\w+)\s*}}/g, (placeholder, name: string) => {
      const value = ({ ...CONTACTS, ...values } as Record<string, unknown>)[name];
      return value == null ? placeholder : String(value);
    });
  }

  /** For keys put together from server data: an unknown one must not be shown. */
  has(key: string): boolean {
    return Object.hasOwn(this.texts(), key);
  }
}

@Pipe({ name: 'translate', pure: false })
export class TranslatePipe implements PipeTransform {
  private readonly texts = inject(Texts);

  transform(key: string | null | undefined, values?: object): string {
    return this.texts.of(key, values);
  }
}
