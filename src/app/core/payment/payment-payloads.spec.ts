/*
 * Checks that typed cards and the responsible's form become the records to be sent, and that such
 * a record turns back into a form. `card` and `sent` are one card before and after formatting,
 * shared by the order tests.
 */
import { formatCreditCardOrderPayload, formatRespModel, formatRespPayload, readExpiry } from './payment-payloads';

describe('payloads of a payment', () => {
  const card = { number: '4111 1111 1111 1111', name: 'Ana Lima', expiry: '05 / 27', cvv: '123' };
  const sent = { numero: '4111111111111111', nome: 'Ana Lima', validade: '05/27', cvv: '123' };
  const options = { installments: 3, pgc: true, paymentResp: 2, paymentMethodId: 1, aliquota: 0 };

  // The slash is required, and so are two final digits of a year: "12345" and "12 / 2" fail.
  // "5/20" shows a lone 20 read as the year, not as a century.
  it.each([
    ['05/2027', '05/27'],
    ['12 / 27', '12/27'],
    ['5/20', '05/20'],
    ['13 / 27', undefined],
    ['00 / 27', undefined],
    ['12 / 2', undefined],
    ['12345', undefined],
    [undefined, undefined],
  ])('reads the expiry %j as %j', (typed, expiry) => expect(readExpiry(typed)).toBe(expiry));

  it('sends one card without a share, and two with theirs in centavos', () => {
    // An empty expiry marks the second card as absent. `toStrictEqual` would also fail for a
    // `cartaoDois` key that is present but undefined.
    expect(formatCreditCardOrderPayload(options, card, { expiry: '' })).toStrictEqual({
      qtdParcelas: 3,
      pgc: true,
      respPagamento: 2,
      tipoPagamento: 1,
      aliquota: 0,
      cartao: sent,
    });
    expect(
      formatCreditCardOrderPayload(options, { ...card, valorParcial: 150.5 }, { ...card, valorParcial: 19.99 }),
    ).toMatchObject({
      cartao: { ...sent, valorParcial: 15050 },
      cartaoDois: { ...sent, valorParcial: 1999 },
    });
  });

  it.each([{ number: undefined }, { number: '' }, { expiry: '13 / 27' }])(
    'builds no order for a card with %j',
    (lack) => expect(() => formatCreditCardOrderPayload(options, { ...card, ...lack })).toThrow(),
  );

  it("turns the responsible's form into his record and back, and leaves empty fields as they are", () => {
    const form = {
      birthDate: '07/03/1980',
      cellphone: '(11) 9 8888-7777',
      kinshipId: 2,
      name: 'Ana',
      email: 'a@b.example',
      rg: '123456789',
      cpf: '123.456.789-09',
    };
    const record = {
      nascimentoData: '1980-03-07',
      respTel: '11988887777',
      parentescoId: 2,
      nome: 'Ana',
      respEmail: 'a@b.example',
      rg: '123456789',
      cpf: '12345678909',
    };
    // The RG loses its mask for good, which is why `form` holds it as bare digits:
    // `formatRespModel` passes it on unchanged.
    expect(formatRespPayload({ ...form, rg: '12.345.678-9' })).toEqual(record);
    expect(formatRespModel(record)).toEqual(form);
    expect(formatRespPayload({ cpf: '' })).toEqual({ cpf: '' });
  });
});
