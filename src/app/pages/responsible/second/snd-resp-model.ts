import { Injectable } from '@angular/core';
import { FlowModel } from '../../../core/session/flow-model';
import { SndRespForm } from './snd-resp';

/** What was typed about the second responsible, until it is saved. */
@Injectable({ providedIn: 'root' })
export class SndRespModel extends FlowModel<SndRespForm> {
  protected getStorageName(): string {
    return 'sndRespTemp';
  }

  protected getInitialPage(): string {
    return 'AddSndRespPage';
  }
}
