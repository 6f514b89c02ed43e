import { Injectable } from '@angular/core';
import { DeviceFailure } from './device-failure';

export interface ScannedCard {
  cardNumber: string;
}

@Injectable({ providedIn: 'root' })
export class ScanCardPlugin {
  /** No device this app runs on offers a card scanner to it. */
  readonly canScan: boolean = false;

  /** Fails where nothing can be scanned; callers open the form without a number. */
  async openCardIo(): Promise<ScannedCard> {
    throw new DeviceFailure(false);
  }
}
