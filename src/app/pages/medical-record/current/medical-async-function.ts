import { Injectable, inject } from '@angular/core';
import { mayHaveBeenTaken } from '../../../core/http/answers';
import { HttpFailure } from '../../../core/http/http-interceptor';
import { SessionStore } from '../../../core/session/session-store';
import { RoutesProvider } from '../../../core/users/routes-provider';
import { MedicalSubject } from '../medical-subject';
import { answersOf, asSent, holds, isAsked, layOver, linesOf, withChanges } from './draft-rules';
import { MedicalModel } from './medical-model';
import { ChangedRecord, MedicalAnswerChange, MedicalAnswers } from './medical-records';
import { MedicalRoutes } from './medical-routes';

/** The calls of a send, in their order. */
@Injectable({ providedIn: 'root' })
export class MedicalAsyncFunction {
  private readonly generalRoutes = inject(RoutesProvider);
  private readonly medicalModel = inject(MedicalModel);
  private readonly routes = inject(MedicalRoutes);
  private readonly session = inject(SessionStore);
  private readonly subject = inject(MedicalSubject);

  /** What the server holds by now. */
  async getMedicalData(): Promise<MedicalAnswers> {
    const read = await this.routes.getMedicalData();
    if (!read.secoes.length) throw new HttpFailure(200, { error: true, message: read.erro?.mensagem });
    return read;
  }

  /** A stored draft may carry the ids of an earlier reading. */
  postMedicalData(record: MedicalAnswers): Promise<void> {
    const body = { ...asSent(record), ...this.session.getCustom('medicalInfos') };
    return this.write(answersOf(record), () => this.routes.postMedicalData(body));
  }

  /**
   * Sends what a person has changed since the server said `before`; but nothing, where the other parent has changed the
   * same answers meanwhile.
   */
  async putMedicalData(changed: readonly MedicalAnswerChange[], before: MedicalAnswers): Promise<ChangedRecord> {
    const read = await this.getMedicalData();
    const idFicha = read.id;
    if (!idFicha) {
      // It was deleted meanwhile: what is on screen becomes a first record, to be declared and sent whole.
      const record = { ...withChanges(before, changed), id: undefined };
      return { onFile: record, record, lost: [] };
    }
    const changes = changed.filter(({ idPergunta }) => isAsked(read, before, idPergunta));
    const lost = linesOf(withChanges(before, changed), ({ id }) =>
      changed.some((change) => change.idPergunta === id && !changes.includes(change)),
    );
    const arrived = (this.medicalModel.inDoubt ?? []).filter((change) => holds(read, [change]));
    const record = layOver(read, changes, withChanges(before, arrived));
    if (!holds(record, changes)) return { onFile: read, record, lost };
    const missing = changes.filter((change) => !holds(read, [change]));
    if (missing.length) await this.write(missing, () => this.routes.putMedicalData(missing, idFicha));
    else this.medicalModel.inDoubt = null;
    return { onFile: record, record, lost };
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

  private async write(sent: readonly MedicalAnswerChange[], request: () => Promise<void>): Promise<void> {
    try {
      await request();
      this.medicalModel.inDoubt = null;
    } catch (failure) {
      if (this.medicalModel.inDoubt || mayHaveBeenTaken(failure)) this.medicalModel.inDoubt = sent;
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
