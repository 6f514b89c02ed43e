import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { failureText } from '../../core/http/answers';

/** What a teacher asked the operator for, and how far that is. */
export interface TeacherRequest {
  idProposta: number;
  nome: string;
  documento: string;
  dataCriacao?: string;
  /** "P", "A", "R" or "E". */
  status: string;
  dataAtualizacao?: string | null;
  observacao?: string | null;
}

/** The server's own words where it has some. */
export function tellFailure(modals: ModalInjectable, failure: unknown): void {
  const message = failureText(failure);
  if (message) void modals.openGenericMessage({ title: message });
  else modals.openModalErro();
}
