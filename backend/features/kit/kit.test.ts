/*
 * Tests the ordering of a kit through the API, as a signed-in passenger. The same order is posted
 * with one field changed at a time, then whole, then whole again. The cases share one state and
 * depend on their sequence: the accepted order must come after the faulty ones and before the
 * repeat.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { environment } from '../../../src/environments/environment.ts';
import { browser } from '../../testing.ts';
import { placeIdOf } from '../../world/families.ts';
import { enzo, nina } from './accounts.ts';
import { USUAL_ADDRESS } from './delivery.ts';

/**
 * Id 12 is option 1 times ten plus position 2, which is size M.
 */
const shirt = { idModelo: 301, valores: [{ id: 12, opcao: 'TAMANHO', idOpcao: 1 }] };
const bag = { idModelo: 302, valores: [{ id: 20, opcao: 'COR', idOpcao: 2 }] };

test('a passenger gets one whole kit, and none that belongs to somebody else', async () => {
  const { ask, signIn } = await browser();
  const headers = { Authorization: environment.DeliveryToken, SessionId: (await signIn(nina.celular)).body.token };
  const order = async (changes = {}): Promise<number | string> => {
    const whole = { idCheckin: placeIdOf(nina), endereco: { ...USUAL_ADDRESS, cep: '04101300' }, opcoes: [shirt, bag] };
    const { status, body } = await ask<{ errors?: object }>('Delivery', 'POST', '/pedidos', headers, {
      ...whole,
      ...changes,
    });
    // A business refusal shows as errors in the body and becomes 'refused'; otherwise the HTTP
    // status is compared.
    return body.errors ? 'refused' : status;
  };

  assert.equal(await order({ idCheckin: placeIdOf(enzo) }), 403);
  assert.equal(await order({ endereco: {} }), 400);
  assert.equal(await order({ opcoes: [{ ...shirt, valores: [] }, bag] }), 'refused');
  assert.equal(await order(), 200);
  // The order just accepted is not cancelled, so it blocks the same one now.
  assert.equal(await order(), 'refused');
});
