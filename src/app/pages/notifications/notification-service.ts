import { Injectable, inject } from '@angular/core';
import { Utils, readDate } from '../../core/text/utils';
import { NotificationRecord, NotificationRoute } from './notification-route';

/** Turns what the server says in a message into what this version of the app shows. */
@Injectable({ providedIn: 'root' })
export class NotificationService {
  private readonly routes = inject(NotificationRoute);

  getNotifications(userId: number): Promise<readonly NotificationRecord[]> {
    return this.routes.getNotifications(userId);
  }

  /** The day as DD/MM/YYYY: of a moment the phone's own day, else the day as it is written. */
  day(data: NotificationRecord['data']): string {
    const written = typeof data === 'string' && !/:.*(Z|[+-]\d\d:?\d\d)$/i.test(data);
    return written ? Utils.formatBirthDatePax(data) : (readDate(data)?.toLocaleDateString('pt-BR') ?? '');
  }
}
