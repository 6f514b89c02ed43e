/*
 * Walks a signed-in responsible through registering a passenger in the browser. Every test enters
 * from the passenger list and passes the pages in one order: documents, name, gender, contact,
 * street, address, with a proposal page between when the search finds somebody. The step helpers
 * wait for their own page, so a test reads as a plain sequence. What counts afterwards is the
 * screen, the bodies that `world` recorded, or both. Records are patched and failures scripted
 * before the step that meets them.
 */
import type { Page } from '@playwright/test';
import { paula, tiago } from '../../backend/features/registration/accounts.ts';
import { dayText } from '../../backend/world/days.ts';
import {
  accounts,
  choosePassenger,
  expect,
  frontModal,
  leaveModal,
  openAsResponsible,
  openSignedIn,
  tapEntry,
  test,
} from '../support.ts';
import { FREE_CPF, answer, at, bodies, choose, expectStep, giveAnotherNumber, giveStreet, submit } from './steps.ts';

async function addPassenger(page: Page): Promise<void> {
  await (await at(page, 'my-pax')).getByRole('button', { name: 'Adicionar Passageiro' }).click();
}

// The son's record starts with another account's number and a middle name, so both must be
// corrected on the way. The last assertions tie the corrections to the requests they cause.
test("a responsible finds her son, frees him of a responsible's number, and sees his home", async ({ page, world }) => {
  test.slow();
  await world.patch({ passengers: { [tiago.paxId]: { celular: accounts.family.celular, sobrenomeCompleto: 'José' } } });
  await openSignedIn(page, paula);
  await addPassenger(page);
  await submit(page, 'new-pax', { rg: tiago.rg, birthDate: dayText(tiago.nascimentoData), cpf: tiago.cpf });

  // Nothing is chosen yet, so the button must be dead; `choose` then ticks the radio and uses the
  // same button.
  await expect((await at(page, 'proposal-found')).getByRole('button', { name: 'Continuar' })).toBeDisabled();
  await choose(page, 'proposal-found', 'Tiago');
  await expect(frontModal(page)).toContainText('(11) 9 0000-0009');
  await giveAnotherNumber(page, tiago.celular);

  // Filling an empty string wipes the patched middle name. The POST further down must therefore
  // carry `sobrenomeCompleto: ''` and not the old value.
  await submit(page, 'pax-name', { middlename: '' });
  // `toMatchObject` on an array also compares its length, so this proves a single PUT for the
  // freed number, sent before the rest of the form is done.
  expect(await bodies(world, `/pax/${tiago.paxId}/app`, 'PUT')).toMatchObject([
    { celular: tiago.celular, rg: tiago.rg },
  ]);
  // No values are passed: the page must already hold what it needs to go on, taken from the found
  // passenger.
  await submit(page, 'pax-gender');
  // Her own number passes the confirmation with SIM and is turned down only after it. The form
  // stays open, so the same page is submitted again with the son's number.
  await submit(page, 'pax-contact-informations', { numberCel: paula.celular });
  await answer(page, 'SIM');
  await expect(page.locator('page-generic-message')).toContainText('O número do passageiro deve ser diferente do seu.');
  await answer(page, 'Ok');
  await submit(page, 'pax-contact-informations', { numberCel: tiago.celular });
  await answer(page, 'SIM');
  await giveStreet(page);
  await submit(page, 'pax-address');

  await expectStep(await choosePassenger(page, tiago), 3);
  expect(await bodies(world, '/pax', 'POST')).toMatchObject([
    { paxId: tiago.paxId, usuarioId: paula.id, sexo: 1, sobrenomeCompleto: '' },
  ]);
  // Two separate updates end the registration: hers links the son through `usuarioIdPax`, his sets
  // his own step. `toEqual` lets no further field and no second request through.
  expect(await bodies(world, `/usuarios/${paula.id}`, 'PUT')).toEqual([{ etapaId: 7, usuarioIdPax: tiago.id }]);
  expect(await bodies(world, `/usuarios/${tiago.id}`, 'PUT')).toEqual([{ etapaId: 4 }]);
});

test("a responsible cannot take on another's passenger, and adds a new child", async ({ page, world }) => {
  test.slow();
  const { family, daughter, helenasSon } = accounts;
  // Without a number there is no owner to check.
  await world.patch({ passengers: { [helenasSon.paxId]: { celular: '' } } });
  await openAsResponsible(page, family, daughter);
  await tapEntry(page, 'Meus passageiros');
  await addPassenger(page);
  await submit(page, 'new-pax', { rg: helenasSon.rg, birthDate: dayText(helenasSon.nascimentoData), cpf: FREE_CPF });
  await choose(page, 'proposal-found', 'Davi');
  await expect(frontModal(page)).toContainText('Este passageiro não está ligado à sua conta.');
  await leaveModal(page);
  await (await at(page, 'proposal-found')).getByRole('button', { name: 'Voltar' }).click();

  // `submit` fills only the fields it is given, so the birth date and CPF typed before going back
  // are left as they were and just the RG changes.
  await submit(page, 'new-pax', { rg: '99887766' });
  await submit(page, 'pax-name', { firstName: 'Alice', middlename: 'Prado', lastname: 'Ferreira' });
  await choose(page, 'pax-gender', 'Feminino');
  // This number belongs to another account. The contact page lets it pass, and the modal asking
  // for a different one appears only after the address is submitted.
  await submit(page, 'pax-contact-informations', { email: 'alice@exemplo.com.br', numberCel: paula.celular });
  await answer(page, 'SIM');
  await giveStreet(page);

  const address = await at(page, 'pax-address');
  // Choosing another state must drop the city that came with the postal code. The form is
  // submitted once without a city to show that the old one, Campinas, is not sent along with RJ.
  await address.getByRole('button', { name: /^Estado/ }).click();
  await page.getByRole('button', { name: 'RJ', exact: true }).click();
  await expect(await submit(page, 'pax-address')).toContainText('campo obrigatório');
  await address.getByRole('button', { name: /^Cidade/ }).click();
  await page.getByRole('button', { name: 'Niterói' }).click();
  await submit(page, 'pax-address');
  await giveAnotherNumber(page, '21987650000');

  await expect(page.locator('page-my-pax').getByRole('button', { name: 'Alice' })).toBeVisible();
  // The first body is taken off and the remainder must be empty, so the number conflict before it
  // may not have caused a POST of its own.
  const [sent, ...again] = await bodies(world, '/pax', 'POST');
  expect(again).toEqual([]);
  expect(sent).toMatchObject({ sobrenomeCompleto: 'Prado', celular: '21987650000', estado: 'RJ', cidade: 'Niterói' });
  // Neither the responsible's id nor that of the child he was looking at.
  expect(sent).not.toHaveProperty('usuarioId');
  expect(sent).not.toHaveProperty('paxId');
});

test('a child who was saved is registered to the end, after a lost answer and after a new start', async ({
  page,
  world,
}) => {
  test.slow();
  await openSignedIn(page, paula);
  // Kept as a function because the form is filled twice with the same data, the second time after
  // the app has been loaded anew.
  const fillIn = async (): Promise<void> => {
    await addPassenger(page);
    // Without an RG no search finds her.
    await submit(page, 'new-pax', { birthDate: '01022010', cpf: FREE_CPF });
    await submit(page, 'pax-name', { firstName: 'Alice', lastname: 'Vieira' });
    await choose(page, 'pax-gender', 'Feminino');
    await submit(page, 'pax-contact-informations', { email: 'alice@exemplo.com.br', numberCel: '21987650000' });
    await answer(page, 'SIM');
    await giveStreet(page);
  };
  const told = async (): Promise<void> => {
    await expect(page.locator('page-request-erro')).toBeVisible();
    await leaveModal(page);
  };
  // `fetch` lets the request reach the server before `abort` takes the answer from the app. In the
  // opposite order the child would never be saved, and the test would prove nothing. With `times:
  // 1` the later attempts go through untouched.
  await page.route(
    '**/tormi/pax',
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await fillIn();
  await submit(page, 'pax-address');
  await told();
  // The second attempt fails at a different request, so the child has by now been submitted twice
  // without the app getting to the end.
  await world.script({ path: '/usuarios/responsavel/acesso', status: 500 });
  await submit(page, 'pax-address');
  await told();

  // A full page load discards what the app held in memory, so the third attempt cannot lean on
  // anything remembered there from the first two.
  await page.goto('/');
  await fillIn();
  await submit(page, 'pax-address');
  // A count of exactly 1 covers both faults at once: 0 would mean she was lost, 2 that a repeated
  // attempt created her again.
  await expect(page.locator('page-my-pax').getByRole('button', { name: 'Alice' })).toHaveCount(1);
});

test('a child who is added a second time sets neither himself nor his father back', async ({ page, world }) => {
  test.slow();
  const { family, son } = accounts;
  await openAsResponsible(page, family, son);
  await tapEntry(page, 'Meus passageiros');
  await addPassenger(page);
  await submit(page, 'new-pax', { birthDate: dayText(son.nascimentoData), cpf: son.cpf });
  await submit(page, 'pax-name', { firstName: son.nome, lastname: son.sobrenome });
  await choose(page, 'pax-gender', 'Masculino');
  await submit(page, 'pax-contact-informations', { email: son.email, numberCel: son.celular });
  await answer(page, 'SIM');
  await giveStreet(page);
  await submit(page, 'pax-address');
  await expect(page.locator('page-my-pax').getByRole('button', { name: son.nome })).toHaveCount(1);
  // Registering a passenger normally sends a PUT with `etapaId` for both users, as the first test
  // shows. Here both are already registered, so an update would overwrite the step they have
  // reached; neither may receive one.
  for (const { id } of [family, son]) expect(await bodies(world, `/usuarios/${id}`, 'PUT')).toEqual([]);
});
