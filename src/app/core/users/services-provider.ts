import { Injectable, inject } from '@angular/core';
import { Utils } from '../text/utils';
import { RoutesProvider, UserType } from './routes-provider';

/** What the general calls need done before they are sent, or after they were answered. */
@Injectable({ providedIn: 'root' })
export class ServicesProvider {
  private readonly routes = inject(RoutesProvider);

  async getIp(): Promise<string | undefined> {
    return (await this.routes.getIp())?.IP;
  }

  getTypeUser(phone: string): Promise<UserType | null> {
    return this.routes.getTypeUser(Utils.clearText(phone));
  }
}
