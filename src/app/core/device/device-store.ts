import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { removeFiles } from './phone-files';

/** Where the values lie: the phone's preferences, or the browser's storage. */
interface TextStore {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
  clear(): Promise<void>;
}

const browserStore: TextStore = {
  get: async (key) => localStorage.getItem(key),
  set: async (key, value) => localStorage.setItem(key, value),
  remove: async (key) => localStorage.removeItem(key),
  clear: async () => localStorage.clear(),
};

/** A phone may empty its browser storage when space runs out, so there the platform's own preferences are used. */
async function phoneStore(): Promise<TextStore> {
  const { Preferences } = await import('@capacitor/preferences');
  return {
    get: async (key) => (await Preferences.get({ key })).value,
    set: (key, value) => Preferences.set({ key, value }),
    remove: (key) => Preferences.remove({ key }),
    clear: async () => {
      await Preferences.clear();
      await removeFiles();
    },
  };
}

/** The device's key-value store. Values are records, texts, flags; what was never set reads as null. */
@Injectable({ providedIn: 'root' })
export class DeviceStore {
  private store?: Promise<TextStore>;

  async get<T>(key: string): Promise<T | null> {
    const text = await (await this.open()).get(key);
    if (text === null) return null;
    try {
      return JSON.parse(text) as T;
    } catch {
      // Earlier versions wrote texts as they stand.
      return text as T;
    }
  }

  async set(key: string, value: unknown): Promise<void> {
    await (await this.open()).set(key, JSON.stringify(value ?? null));
  }

  async remove(key: string): Promise<void> {
    await (await this.open()).remove(key);
  }

  async clear(): Promise<void> {
    await (await this.open()).clear();
  }

  private open(): Promise<TextStore> {
    this.store ??= Capacitor.isNativePlatform() ? phoneStore() : Promise.resolve(browserStore);
    return this.store;
  }
}
