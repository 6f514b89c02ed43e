import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { failureBody } from '../../core/http/http-interceptor';

/** What a teacher asked the operator for, and how far that is. */
export interface TeacherRequest {
  idProposta: number;
  nome: string;
  documento: string;
  dataCriacao: string;
  /** "P", "A", "R" or "E". */
  status: string;
  dataAtualizacao?: string | null;
  observacao?: string | null;
}

/** The server's own words where it has some. */
export function tellFailure(modals: ModalInjectable, failure: unknown): void {
  const { message } = failureBody<{ message: string }>(failure);
  if (message) void modals.openGenericMessage({ title: message });
  else modals.openModalErro();
}
