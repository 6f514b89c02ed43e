import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { ModalInjectable } from '../feedback/modal-injectable';
import { brokeDown, failureText } from '../http/answers';
import { HttpFailure, failureBody } from '../http/http-interceptor';
import { PageStack } from '../navigation/page-stack';

const VIEW_INICIO_PROCESSO = 'TripOfferPage';
/** The purchase has to begin again at the offer. */
const ERRO_SPC = 'SPC001';

interface PaymentError {
  codigo?: unknown;
}

/** The server's own record of what went wrong, with whatever status it came. */
function errorRecord(failure: unknown): PaymentError | undefined {
  if (failure instanceof Error) return undefined;
  const { error, errors } = failureBody<{ error: unknown; errors: unknown }>(failure);
  const record: unknown = failure instanceof HttpFailure ? error || [errors].flat()[0] : failure;
  return record && typeof record === 'object' ? record : undefined;
}

/** Turns whatever went wrong on the way to paying into what the person is told. */
@Injectable({ providedIn: 'root' })
export class PaymentErrorHandler {
  private readonly modals = inject(ModalInjectable);
  private readonly stack = inject(PageStack);

  /** Takes a failed request, a refusal, its `error` record, or an `Error` that names a text. Can be handed on as it is. */
  readonly handleError = (failure?: unknown): void => {
    const record = errorRecord(failure);
    if (record?.codigo === ERRO_SPC) void this.voltarInicioCompra();

    const words = failureText(brokeDown(failure) ? record : failure);
    if (words) {
      this.modals.openModalGenericError(words);
      return;
    }
    // Of an answer only the status: its body may repeat the order.
    if (!environment.PROD)
      console.warn(
        'Payment failed:',
        failure instanceof Error ? failure : (failure as Partial<HttpFailure> | undefined)?.status,
      );
    this.modals.openModalErro(failure);
  };

  /** A purchase that did not begin at the offer stays where it is. */
  voltarInicioCompra(): Promise<boolean> {
    return this.stack.backTo(VIEW_INICIO_PROCESSO);
  }

  /** Whether this is a rule of the business that was broken, and not a breakdown. */
  isBusinessException(err: unknown): boolean {
    if (err instanceof Error) return err.message.includes('ERRORS');
    const record = (err ?? {}) as { name?: unknown; message?: unknown };
    return Object.keys(record).length === 2 && !!record.name && !!record.message;
  }
}
