import { Injectable, inject } from '@angular/core';
import { mayHaveBeenTaken } from '../../../core/http/answers';
import { SessionStore } from '../../../core/session/session-store';
import { RoutesProvider } from '../../../core/users/routes-provider';
import { MedicalSubject } from '../medical-subject';
import { MedicalModel } from './medical-model';
import { MedicalAnswerChange, MedicalAnswers } from './medical-records';
import { MedicalRoutes } from './medical-routes';

/** The calls of a send, in their order. */
@Injectable({ providedIn: 'root' })
export class MedicalAsyncFunction {
  private readonly generalRoutes = inject(RoutesProvider);
  private readonly medicalModel = inject(MedicalModel);
  private readonly routes = inject(MedicalRoutes);
  private readonly session = inject(SessionStore);
  private readonly subject = inject(MedicalSubject);

  /** A stored draft may carry the ids of an earlier reading. */
  postMedicalData(record: MedicalAnswers): Promise<void> {
    return this.write(this.routes.postMedicalData({ ...record, ...this.session.getCustom('medicalInfos') }));
  }

  putMedicalData(perguntas: readonly MedicalAnswerChange[], idFicha: number): Promise<void> {
    return this.write(this.routes.putMedicalData(perguntas, idFicha));
  }

  /** What follows an accepted `postMedicalData`. */
  async afterPost(): Promise<void> {
    await this.putSteps();
    this.registerDocs();
  }

  /** For a record that the server holds: its changes went section by section. */
  async asyncPutMedicalData(): Promise<void> {
    this.registerDocs();
    await this.putSteps();
  }

  private async write(request: Promise<void>): Promise<void> {
    try {
      await request;
      this.medicalModel.inDoubt = false;
    } catch (failure) {
      if (mayHaveBeenTaken(failure)) this.medicalModel.inDoubt = true;
      throw failure;
    }
  }

  /** This questionnaire names the user himself as `usuarioIdPax`. */
  private putSteps(): Promise<void> {
    return this.subject.putSteps(this.subject.ids.usuarioId);
  }

  private registerDocs(): void {
    if (!this.session.getCustom('regiterFicha')) return;
    this.generalRoutes.registerDocs({ idUsuario: this.subject.ids.travellerId, tipo: 1 }).catch(() => undefined);
  }
}
