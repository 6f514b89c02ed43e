/*
 * Checks the reservation of a kit during a purchase, on three roads: from a teacher's personal
 * data, from the session of a trip's purchase, and from the shop. The first two send a request and
 * go on to the payment, while the shop road only leaves the choice in the session. The tests
 * therefore set the session before opening the form and afterwards look at requests, page stack or
 * session.
 */
import type { Page } from '@playwright/test';
import { nina, otavio } from '../../backend/features/kit/accounts.ts';
import { GRAMADO, PORTO } from '../../backend/world/trips.ts';
import { callSession, doubleTap, expect, leaveModal, openAsResponsible, openPage, setSession } from '../support.ts';
import { accounts, frontPage, openHome, settled, stackNames, test, button } from '../support.ts';
import { reserveKit } from './steps.ts';

const RESERVE = '/brindes/reserva-produto';

/**
 * Numbers the values from 1 in the order given: `values('TAMANHO', 'P', 'M')` makes P number 1 and
 * M number 2.
 */
const values = (opcao: string, ...names: string[]) => ({
  opcao,
  valores: names.map((descricao, id) => ({ id: id + 1, descricao, opcao, idOpcao: 1 })),
});
/** Two products of one name, as a purchase has left them in the session. */
const TWO_SHIRTS = {
  data: {
    produtos: [
      { idModelo: 1, nome: 'CAMISETA', opcoes: [values('TAMANHO', 'P', 'M'), values('GOLA', 'Redonda')] },
      { idModelo: 2, nome: 'CAMISETA', opcoes: [values('TAMANHO', 'P', 'M')] },
    ],
  },
};

/**
 * The session must be filled before the page opens and reads it. Entries passed in come last, so a
 * test can replace the two shirts with products of its own.
 */
async function openReservation(page: Page, session: object, params?: object) {
  await setSession(page, { reservaBrinde: true, products: TWO_SHIRTS, ...session });
  await openPage(page, 'GiftOrderPage', params);
  return page.locator('page-gift-order');
}

test('a teacher reserves her own kit on the way from her data to the payment', async ({ page, world }) => {
  const { teacher } = accounts;
  await openHome(page, teacher);
  await openPage(page, 'ResponsiblePersonalDataPage');
  await settled(page);
  const data = frontPage(page);
  await data.getByLabel('Data de nascimento').fill('17041981');
  await data.getByLabel('RG', { exact: true }).fill(teacher.rg);
  await data.getByLabel('CPF').fill(teacher.cpf);
  await button(data, 'Continuar').click();
  await reserveKit(page, 'G');
  await expect.poll(() => stackNames(page)).toContain('PaymentMethodPage');
  const { kitReservations } = await world.records<{ kitReservations: object }>();
  // The empty object matches whatever the second product holds, but the array still has to have
  // two entries.
  expect(kitReservations).toMatchObject({ [`${teacher.paxId}/${PORTO}`]: [{ TAMANHO: { descricao: 'G' } }, {}] });
});

test("the trip's purchase reserves once, and not even a refusal keeps it from the payment", async ({ page, world }) => {
  await openAsResponsible(page, otavio, nina);
  const form = await openReservation(page, {});
  await expect(form).not.toContainText(/CAMISETA|GOLA/);
  // Both products offer the same sizes, so position tells them apart: P for the first becomes
  // value 1, M for the second value 2. The collar has a single value, so it is not asked about,
  // yet it is sent.
  await form.getByRole('radio', { name: 'P', exact: true }).first().check();
  await form.getByRole('radio', { name: 'M', exact: true }).last().check();
  await doubleTap(button(form, 'Continuar'));
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage', 'GiftOrderPage', 'PaymentMethodPage']);
  expect(await world.requests(RESERVE)).toMatchObject([
    {
      body: {
        idPax: nina.paxId,
        idViagem: PORTO,
        opcoes: [
          { idModelo: 1, valores: [{ id: 1, opcao: 'TAMANHO' }, { opcao: 'GOLA' }] },
          { idModelo: 2, valores: [{ id: 2 }] },
        ],
      },
    },
  ]);
});

test('a reservation that answers after the form was left opens nothing', async ({ page }) => {
  let release = (): void => undefined;
  const held = new Promise<void>((resolve) => (release = resolve));
  await page.route(`**${RESERVE}`, (route) => held.then(() => route.continue()));
  await openAsResponsible(page, otavio, nina);
  const form = await openReservation(page, { products: { data: { produtos: TWO_SHIRTS.data.produtos.slice(1) } } });
  // Waits for the request along with the tap, so the form is left while the answer is truly
  // outstanding.
  await Promise.all([page.waitForRequest(`**${RESERVE}`), reserveKit(page)]);
  await button(form, 'Voltar').click();
  await expect(form).toHaveCount(0);
  release();
  // Gives the late answer time to do harm; only then does a stack without the payment page prove
  // anything.
  await settled(page);
  expect(await stackNames(page)).toEqual(['NewMenuPage']);
  await expect(page.locator('ion-modal')).toHaveCount(0);
});

test("the shop gets the choice for its own trip's kit, never for another", async ({ page, world }) => {
  await openAsResponsible(page, otavio, nina);
  // A trip without a kit closes the form after the message and must leave no choice in the
  // session.
  const form = await openReservation(page, { viagemIdPropostaFatura: GRAMADO }, { isVelmor: true });
  await expect(page.locator('ion-modal')).toContainText('Esta viagem não tem kit.');
  await leaveModal(page);
  await expect(form).toHaveCount(0);
  expect(await callSession(page, 'getCustom', 'reservaKit')).toBeFalsy();

  await openReservation(page, { viagemIdPropostaFatura: PORTO }, { isVelmor: true });
  await reserveKit(page, 'GG');
  await expect(form).toHaveCount(0);
  // Models 301 and 302 belong to the trip's own kit, not to the two shirts that `openReservation`
  // put into the session as 1 and 2.
  expect(await callSession(page, 'getCustom', 'reservaKit')).toMatchObject({
    idPax: nina.paxId,
    idViagem: PORTO,
    opcoes: [{ idModelo: 301, valores: [{ id: 14 }] }, { idModelo: 302 }],
  });
  expect(await world.requests(RESERVE)).toEqual([]);
});
