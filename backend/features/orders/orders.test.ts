/*
 * Checks how trip and party orders move through payments, steps and freezing. The first two tests
 * work straight on a seeded state; the last goes through the HTTP calls, to see that the order
 * list and the home agree. Amounts are in hundredths, so rounding shows up as whole units.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { accounts } from '../../accounts.ts';
import { FEATURES } from '../../features.ts';
import { seed } from '../../seed.ts';
import { SERVICE, browser } from '../../testing.ts';
import { day } from '../../world/days.ts';
import { orderIdOf, placeIdOf } from '../../world/families.ts';
import { type Purchase, cancelOrder, isFrozen, ordersOf, pay, placeOrder, slipsOf } from '../../world/orders.ts';
import { stepOf } from '../../world/places.ts';
import { PORTO } from '../../world/trips.ts';

/**
 * Each call seeds a new state, so orders placed in one case cannot change the next.
 */
function readyToBuy() {
  const state = seed(FEATURES);
  return { state, place: state.places[placeIdOf(accounts.daughter)]! };
}

test('an order becomes payments that add up, and the step that goes with its means', () => {
  // Each case has the purchase, the step expected afterwards and the payments expected. In the
  // first, 10000 over 3 gives 3333 with 1 left over, and the first slip takes it: 3334 + 3333 +
  // 3333. In the second, the 100 paid down leaves 9900 for the slip.
  const cases: [Omit<Purchase, 'kind' | 'total'>, number, string[]][] = [
    [{ means: 'slip', instalments: 3 }, 4, ['slip 3334 01-31', 'slip 3333 02-28', 'slip 3333 03-31']],
    [{ means: 'pix', instalments: 2, downPayment: 100 }, 4, ['pix 100 01-28', 'slip 9900 02-28']],
    [{ means: 'card', instalments: 2 }, 5, ['card 5000 01-28 paid', 'card 5000 02-28 paid']],
    [{ means: 'card', laterMeans: 'slip', instalments: 2 }, 5, ['card 5000 01-28 paid', 'slip 5000 02-28']],
    [{ means: 'voucher', instalments: 4 }, 4, []],
  ];
  for (const [purchase, step, payments] of cases) {
    const { state, place } = readyToBuy();
    const order = placeOrder(state, place, { kind: 'trip', total: 10_000, placedOn: '2027-01-28', ...purchase });
    // The year is cut from the due date, so 2027-01-31 reads 01-31.
    assert.deepEqual(
      slipsOf(state, order).map(
        (slip) => `${slip.means} ${slip.amount} ${slip.due.slice(5)}${slip.paidOn ? ' paid' : ''}`,
      ),
      payments,
    );
    assert.equal(stepOf(state, place), step);
    assert.equal(Boolean(order.pixCode), purchase.means === 'pix');
    assert.equal(Boolean(order.voucherUntil), purchase.means === 'voucher');
  }
  const { state, place } = readyToBuy();
  // A schedule of 99 against a total of 100 must be refused.
  const schedule = [{ amount: 99, due: day() }];
  assert.throws(() => placeOrder(state, place, { kind: 'trip', total: 100, means: 'slip', schedule }), /add up/);
});

test('ordering, cancelling, paying and falling behind move the family', () => {
  const { state, place } = readyToBuy();
  const { family, daughter } = accounts;
  // The three places where a step is kept: the passenger's place, her own user, and the
  // responsible's entry for her.
  const steps = () => [
    stepOf(state, place),
    state.users[daughter.id]!.etapaId,
    state.users[family.id]!.etapas![daughter.id],
  ];
  const buy = (kind: Purchase['kind']) => placeOrder(state, place, { kind, total: 900, means: 'slip', instalments: 3 });

  // A party order leaves the steps where they are.
  buy('party');
  assert.deepEqual(steps(), [3, 3, 7]);
  const first = buy('trip');
  assert.deepEqual(steps(), [4, 4, 9]);
  // Cancelling removes the slips and takes the passenger back to 3, but the responsible goes to 8
  // and not to the earlier 7.
  cancelOrder(state, first);
  assert.deepEqual([steps(), slipsOf(state, first)], [[3, 3, 8], []]);

  const second = buy('trip');
  // The cancelled order stays in the list, after the newer one.
  assert.deepEqual(ordersOf(state, place, 'trip'), [second, first]);
  const [down, next] = slipsOf(state, second);
  // The first slip is enough to reach step 5, although two are still open.
  pay(state, down!);
  assert.deepEqual(steps(), [5, 5, 9]);
  // The limit is tested from both sides: 30 days late is not frozen, 31 is.
  next!.due = day(-30);
  assert.equal(isFrozen(state, place), false);
  next!.due = day(-31);
  assert.equal(isFrozen(state, place), true);
});

test('the list of orders and the home tell when the bank has paid', async () => {
  const { ask, call } = await browser();
  const { id } = accounts.step4;
  const told = async () => {
    const path = `/usuarios/viagem/pedidos?viagemId=${PORTO}&usuarioId=${id}&order=dataCompra-DESC`;
    const [order] = (await ask<{ id: number; statusId: number }[]>('Tormi', 'GET', path, SERVICE)).body;
    const home = await ask('Tormi', 'GET', `/usuarios/${id}/menu?versao=4`, SERVICE);
    return [order?.id, order?.statusId, home.body.controller];
  };
  // Another account pays first, which must leave this one's order at 858 and its home at Step4.
  await call('POST', '/backend/pay', {}, { usuarioId: accounts.step3.id });
  assert.deepEqual(await told(), [orderIdOf(accounts.step4), 858, 'Step4']);
  await call('POST', '/backend/pay', {}, { usuarioId: id });
  assert.deepEqual(await told(), [orderIdOf(accounts.step4), 859, 'Step5']);
});
