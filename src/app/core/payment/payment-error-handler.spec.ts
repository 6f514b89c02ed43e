/*
 * Feeds the handler failures of many shapes and checks what the person is told. The stubs for the
 * modals and the page stack write to one list, so the return to the offer is also seen to come
 * before the words.
 */
import { TestBed } from '@angular/core/testing';
import { ModalInjectable } from '../feedback/modal-injectable';
import { HttpFailure } from '../http/http-interceptor';
import { PageStack } from '../navigation/page-stack';
import { PaymentErrorHandler } from './payment-error-handler';

describe('PaymentErrorHandler', () => {
  const expired = { codigo: 'SPC001', message: 'Proposta vencida' };
  afterEach(() => vi.restoreAllMocks());

  // An expired proposal is known by the code in its record, whatever the status. The `error` of
  // the breakdown is a bare string, so it yields no record and no words, and the general modal
  // opens.
  it.each<[string, unknown, string[]]>([
    ['a record', { message: 'Recusado' }, ['Recusado']],
    ['an expired proposal', new HttpFailure(200, { error: expired }), ['TripOfferPage', 'Proposta vencida']],
    ['the same with a bad status', new HttpFailure(400, { error: expired }), ['TripOfferPage', 'Proposta vencida']],
    ['the same without words', { codigo: 'SPC001' }, ['TripOfferPage', 'error modal']],
    ['a refused cancellation', new HttpFailure(200, { errors: [{ message: 'Já pago' }] }), ['Já pago']],
    ['the key of a text', new Error('ERRORS.acceptTerms'), ['ERRORS.acceptTerms']],
    ['an exception', new TypeError('Cannot read properties of undefined'), ['error modal']],
    ['a breakdown', new HttpFailure(500, { error: 'E_DB', pedido: '4111' }), ['error modal']],
    ['a dropped line', new HttpFailure(0), ['error modal']],
    ['nothing', undefined, ['error modal']],
  ])('tells %s', (_, failure, expected) => {
    const told: string[] = [];
    // Keeps the warning out of the test output and its arguments for the last check.
    const logged = vi.spyOn(console, 'warn').mockReturnValue();
    const modals = {
      openModalGenericError: (text: string) => told.push(text),
      openModalErro: () => told.push('error modal'),
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: ModalInjectable, useValue: modals },
        { provide: PageStack, useValue: { backTo: (page: string) => told.push(page) } },
      ],
    });
    // Called without its object: `handleError` is an arrow function in a field, so it keeps its
    // `this`.
    const { handleError } = TestBed.inject(PaymentErrorHandler);
    handleError(failure);
    expect(told).toEqual(expected);
    // The breakdown carries '4111' in its `pedido`, and of an answer only the status may be
    // logged.
    expect(JSON.stringify(logged.mock.calls)).not.toContain('4111');
  });
});
