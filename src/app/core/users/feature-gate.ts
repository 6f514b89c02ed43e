import { Injectable, inject } from '@angular/core';
import { EVENTS } from '../app-constants';
import { EventBus } from '../feedback/event-bus';
import { LoadingEvent } from '../feedback/loading-event';
import { ModalInjectable } from '../feedback/modal-injectable';
import { Feature, UsersRoutes } from './users-routes';

/** Stands before the parts of the app that the operator can pause. */
@Injectable({ providedIn: 'root' })
export class FeatureGate {
  private readonly bus = inject(EventBus);
  private readonly loading = inject(LoadingEvent);
  private readonly modals = inject(ModalInjectable);
  private readonly routes = inject(UsersRoutes);

  /** Whether the feature may be used. If not, the person is told why, with a button that calls `retry`. */
  async pass(feature: Feature, retry: () => unknown, topic: string = EVENTS.continueProcess): Promise<boolean> {
    const { ativo, mensagem } = await this.loading.during(() => this.routes.getEspera(feature));
    if (ativo) return true;
    // Only as long as the message shows: pages further down may wait for the same topic.
    const stopListening = this.bus.subscribe(topic, () => void retry());
    void this.modals.openPaused(mensagem, topic).finally(stopListening);
    return false;
  }
}
