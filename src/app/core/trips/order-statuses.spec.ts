/*
 * Checks how an order's status becomes display text, with a stub for the texts and the real
 * session store. The stub wraps each key in angle brackets, so an expected string shows which keys
 * were looked up and in what order.
 */
import { TestBed } from '@angular/core/testing';
import { Passenger } from '../session/session-records';
import { SessionStore } from '../session/session-store';
import { Texts } from '../text/texts';
import { OrderStatuses } from './order-statuses';

describe('OrderStatuses', () => {
  const model = (): OrderStatuses => {
    TestBed.configureTestingModule({ providers: [{ provide: Texts, useValue: { of: (key: string) => `<${key}>` } }] });
    return TestBed.inject(OrderStatuses);
  };

  // Without `sexo` the article falls back to txt3, and without a passenger the text stands alone,
  // with no article or span.
  it.each<[string, Partial<Passenger> | null, string]>([
    [
      'a girl',
      { nome: 'Sofia', sexo: 2 },
      '<TEXT.paymentStatus.text1> <TEXT.article.txt2> <span class="namePax">Sofia</span>',
    ],
    [
      'a typed name',
      { nome: '<img src=x>' },
      '<TEXT.paymentStatus.text1> <TEXT.article.txt3> <span class="namePax">&#60;img src=x&#62;</span>',
    ],
    ['nobody', null, '<TEXT.paymentStatus.text1>'],
  ])('tells whose trip can be bought: %s', (_, passenger, text) => {
    // Comes first because the testing module must be configured before anything is injected from
    // it.
    const statuses = model();
    TestBed.inject(SessionStore).setCustom('passenger', passenger as Passenger);
    expect(statuses.validateStusPayment(1)).toEqual([text]);
  });

  it('knows a status as number or text, and leaves the shared table as it is', () => {
    const statuses = model();
    const [text, row, button] = statuses.validateStusPayment('858');
    // The returned text is translated while the row still holds its key, so the lookup result was
    // not written back into the table.
    expect([text, row?.text, button]).toEqual(['<TEXT.paymentStatus.text3>', 'TEXT.paymentStatus.text3', true]);
    expect(statuses.validateStusPayment(0)).toEqual([]);
  });
});
