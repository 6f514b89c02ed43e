import { Injectable, inject } from '@angular/core';
import { SecureStorageProvider } from '../../../core/session/secure-storage-provider';
import { ServicesProvider } from '../../../core/users/services-provider';
import { passengerOf } from '../signed-in-passenger';
import { SndResp, SndRespForm, formatSndRespModel, formatSndRespPayload } from './snd-resp';
import { SndRespRoute } from './snd-resp-route';

/** The second responsible of the signed-in responsible's passenger. */
@Injectable({ providedIn: 'root' })
export class SndRespService {
  private readonly route = inject(SndRespRoute);
  private readonly secureStorageProvider = inject(SecureStorageProvider);
  private readonly services = inject(ServicesProvider);

  /** The server tells of him at the sign-in only, so this is what the device knows. */
  async get(): Promise<SndRespForm> {
    const { responsavel2 } = await this.secureStorageProvider.storageDecrypt();
    return formatSndRespModel(responsavel2 as SndResp | undefined);
  }

  async put(form: SndRespForm): Promise<void> {
    const body = formatSndRespPayload(form);
    await this.route.put(body, passengerOf(await this.secureStorageProvider.storageDecrypt()).paxId);
    await this.services.updateSession('responsible2', { ...body });
  }
}
