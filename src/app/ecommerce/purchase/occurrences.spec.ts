/*
 * Checks how a list of occurrences becomes the outcome that an alert shows, and how a failure of
 * unknown shape is read into a message and a list. Both groups mostly run tables of cases through
 * the functions with no server or page involved. Descriptions are made from the code digits, so an
 * expected title shows which occurrences were told and in what order.
 */
import { HttpFailure } from '../../core/http/http-interceptor';
import { Occurrence } from './occurrence-records';
import { BONUS_LEAVES, outcomeOf, readFailure, withLineBreaks } from './occurrences';

/**
 * Takes single digits only, as the prefix brings both zeros: 3 gives COMPRA003 with the
 * description d3.
 */
const occurrences = (...codes: number[]): Occurrence[] =>
  codes.map((code) => ({ codigo: `COMPRA00${code}`, descricao: `d${code}` }));

describe('what occurrences lead to', () => {
  // Codes 2 and 4 win over 3 and 5, whatever the order. Code 3 beside 5 lifts the stop that 5
  // alone would cause, and the unknown 9 is merely told.
  it.each([
    [[1], 'tell', false],
    [[9], 'tell', false],
    [[3], 'refresh', false],
    [[5], 'refresh', true],
    [[1, 3], 'refresh', false],
    [[5, 3], 'refresh', false],
    [[1, 5], 'refresh', true],
    [[3, 5, 2], 'choosePlan', true],
    [[1, 4], 'choosePlan', true],
  ])('%j: %s', (codes, action, stops) => {
    const title = codes.map((code) => `d${code}`).join(' <br> ');
    expect(outcomeOf(occurrences(...codes))).toMatchObject({ action, stops, title });
    expect(outcomeOf(occurrences(...codes), true)).toEqual({ action: 'tell', stops: true, title });
  });

  it('lets the step go on when there are none', () => {
    // Emptiness is tested before `simple`, so even that mode does not stop a step without
    // occurrences.
    expect([outcomeOf([], true), outcomeOf(null)]).toEqual([undefined, undefined]);
  });

  it('falls back on the message', () => {
    expect(outcomeOf([{ codigo: 'COMPRA002' }], false, 'Sem plano')?.title).toBe('Sem plano');
    expect(outcomeOf(occurrences(3), false, 'Não foi feito')?.text).toBe('Não foi feito');
  });

  it("names the bonus that leaves with a coupon, by the phone's clock", () => {
    // Month 2 is March. Built from local parts, the moment reads 23:59 again in whichever time
    // zone the test runs.
    const dataFimVigencia = new Date(2027, 2, 1, 23, 59).toISOString();
    const produtosBonificados = [1, 2].map((quantidade) => ({ quantidade, nomeComercial: 'COPO', dataFimVigencia }));
    const outcome = outcomeOf([{ codigo: 'COMPRA001', cupom: { produtosBonificados } }]);
    expect(outcome?.subtitle).toBe(BONUS_LEAVES);
    expect(withLineBreaks(outcome?.text)).toBe(
      '1 x COPO\nVálido até 01/03/2027 23:59\n\n2 x COPO\nVálido até 01/03/2027 23:59',
    );
  });
});

describe('what a failure says', () => {
  const [inside, beside] = [occurrences(2), occurrences(3)];
  // A list beside the message counts only with a message or a status of 200, and then wins over
  // the one inside.
  it.each<[unknown, string | undefined, string | undefined, Occurrence[]]>([
    [new HttpFailure(0), undefined, undefined, []],
    [new HttpFailure(502, '<html>'), undefined, undefined, []],
    [new TypeError('x is undefined'), undefined, undefined, []],
    [new HttpFailure(400, { message: 'Não' }), 'Não', undefined, []],
    [new HttpFailure(400, { message: { code: 1 } }), undefined, undefined, []],
    [new HttpFailure(400, { message: { message: 'Não', ocorrencias: inside } }), 'Não', 'Não', inside],
    [new HttpFailure(400, { message: 'Não', ocorrencias: beside }), 'Não', undefined, beside],
    [new HttpFailure(400, { message: { ocorrencias: inside }, ocorrencias: beside }), undefined, undefined, beside],
    [new HttpFailure(200, { ocorrencias: beside }), undefined, undefined, beside],
    [new HttpFailure(200, { error: { message: 'Não' } }), 'Não', undefined, []],
  ])('%j', (failure, message, inner, ocorrencias) => {
    expect(readFailure(failure)).toEqual({ message, inner, ocorrencias });
  });
});
