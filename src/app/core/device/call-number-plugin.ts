import { Injectable } from '@angular/core';
import { openOutside } from './web-address';

@Injectable({ providedIn: 'root' })
export class CallNumberPlugin {
  /** The dialler opens with the number as it is written; the person starts the call. */
  openCallNumber(number: string): void {
    openOutside(`tel:${number}`);
  }
}
