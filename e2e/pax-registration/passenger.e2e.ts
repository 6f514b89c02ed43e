/*
 * Walks whole registrations through the browser: a new student, a student whom the operator has on
 * file, a passenger naming a responsible, and a teacher who is her own. Each test fills the steps
 * in order and provokes refusals and failures on the way. The recorded requests then show what was
 * sent, how often, and in which order. The rule behind most checks is that the user's step
 * (etapaId) moves only after the save or invitation before it has succeeded.
 */
import { clara, paula, tiago } from '../../backend/features/registration/accounts.ts';
import { dayText } from '../../backend/world/days.ts';
import {
  accounts,
  callSession,
  doubleTap,
  expect,
  frontModal,
  homeOf,
  leaveModal,
  openHome,
  stackNames,
  test,
} from '../support.ts';
import {
  ADDRESS,
  FREE_CPF,
  answer,
  at,
  bodies,
  choose,
  expectStep,
  giveAnotherNumber,
  giveStreet,
  goOn,
  submit,
  wantToGo,
} from './steps.ts';

/**
 * Punctuated on purpose: the PUT is expected to carry the digits alone.
 */
const MOTHER = { respName: 'Lúcia Menezes', respCpf: '529.982.247-25' };
const CONTACT = { respNumberCel: '11987654321', respEmail: 'lucia@exemplo.com.br' };

test('a student registers, names her mother, and the home says step 3', async ({ page, world }) => {
  // Triples the time limit, as the test goes through the complete registration.
  test.slow();
  const home = await openHome(page, clara);
  await expectStep(home, 1);
  await wantToGo(page);

  // The date has six digits instead of eight, so the form stays and complains. RG and CPF remain
  // filled in, which is why the next submit gives only the date.
  const lookup = await submit(page, 'new-pax', { rg: '12.345.678-9', birthDate: '010220', cpf: FREE_CPF });
  await expect(lookup).toContainText('digite uma data de nascimento válida');
  await submit(page, 'new-pax', { birthDate: '01022010' });
  await submit(page, 'pax-name', { firstName: 'clara', lastname: 'de menezes' });
  // A single lookup proves that the incomplete date sent none. The day comes first in the form, so
  // 01022010 becomes 2010-02-01, and the same day serves as both ends of the range.
  expect((await world.requests('/pax', 'GET')).map(({ query }) => query)).toEqual([
    { rg: '123456789', nascimentoDataDe: '2010-02-01', nascimentoDataAte: '2010-02-01' },
  ]);
  await choose(page, 'pax-gender', 'Feminino');

  const contacts = await submit(page, 'pax-contact-informations', { email: 'clara@exemplo.invalid' });
  await expect(contacts).toContainText('digite um e-mail válido');
  await contacts.getByLabel('E-mail').fill(clara.email);
  // The complaint must vanish as soon as the address is corrected, before the button is pressed
  // again.
  await expect(contacts).not.toContainText('digite um e-mail válido');
  await goOn(contacts);
  await giveStreet(page);

  // An answer that names no passenger is no registration.
  await world.script({ method: 'POST', path: '/pax', body: {} });
  const address = await submit(page, 'pax-address');
  await expect(page.locator('page-request-erro')).toBeVisible();
  expect(await bodies(world, `/usuarios/${clara.id}`, 'PUT')).toEqual([]);
  await leaveModal(page);
  // Two quick taps must register once. The list below has two equal bodies: one from the attempt
  // answered with an empty object, one from this double tap.
  await doubleTap(address.getByRole('button', { name: 'Continuar' }));

  const intro = await at(page, 'responsibles-data');
  const passenger = {
    ...ADDRESS,
    nome: 'Clara',
    sobrenome: 'De Menezes',
    sexo: 2,
    nascimentoData: '2010-02-01',
    email: clara.email,
    celular: clara.celular,
    rg: '123456789',
    cpf: '12345678909',
    usuarioId: clara.id,
  };
  expect(await bodies(world, '/pax', 'POST')).toEqual([passenger, passenger]);
  // The form steps have left the stack, so going back leads to the offer and not into a
  // registration that is already done.
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage', 'TripOfferPage', 'ResponsiblesDataPage']);
  // The id is given out by the backend during the test, so it is read from the session and used
  // for the paths and bodies below.
  const { paxId } = (await callSession(page, 'getSessionUser')) as { paxId: number };
  // The offer knows her new id too.
  await intro.getByRole('button', { name: 'Voltar' }).click();
  // Going on from the offer again must lead straight to the responsible. An offer that had kept
  // the old state would begin the registration anew.
  await goOn((await at(page, 'trip-offer')).locator('footer'));
  await (await at(page, 'responsibles-data')).getByRole('button', { name: 'Ok, entendi.' }).click();

  // FREE_CPF is the number she has just registered with herself, so it is refused for her mother.
  await submit(page, 'resp-documents', { ...MOTHER, respCpf: FREE_CPF });
  await expect(frontModal(page)).toContainText('O cpf do responsável deve ser diferente do seu');
  await leaveModal(page);
  await submit(page, 'resp-documents', MOTHER);
  // Submitted without a choice first, to show that kinship is required and has no default.
  await expect(await submit(page, 'kinship')).toContainText('campo obrigatório');
  await choose(page, 'kinship', 'Mãe');

  // Her own phone is refused here in the same way. Only the number is exchanged afterwards.
  await submit(page, 'contact-person', { ...CONTACT, respNumberCel: clara.celular });
  await expect(frontModal(page)).toContainText('O número do responsável deve ser diferente');
  await answer(page, 'Ok');
  await submit(page, 'contact-person', CONTACT);
  // Declining the question must return to the form with its values intact, since the next tap
  // fills in nothing. The digits 11987654321 then appear in the question as (11) 9 8765-4321.
  await answer(page, 'Peraí, quero corrigir');
  await doubleTap((await at(page, 'contact-person')).getByRole('button', { name: 'Continuar' }));
  await expect(frontModal(page)).toContainText('(11) 9 8765-4321');
  await answer(page, 'Sim, certeza.');

  await (await at(page, 'just-wait')).getByRole('button', { name: 'Ver status' }).click();
  await answer(page, 'Avaliar mais tarde');
  await expectStep(home, 3);

  expect(await bodies(world, `/pax/${paxId}/resp`, 'PUT')).toEqual([
    {
      nome: MOTHER.respName,
      cpf: '52998224725',
      respEmail: CONTACT.respEmail,
      respTel: '11987654321',
      parentescoId: 2,
    },
  ]);
  expect(await bodies(world, '/usuarios/responsavel/acesso', 'POST')).toMatchObject([
    { celular: '11987654321', paxId, ip: '0.0.0.0.0' },
  ]);
  // The order counts: step 2 follows the saved passenger, and step 3 the invitation.
  expect(await bodies(world, `/usuarios/${clara.id}`, 'PUT')).toEqual([{ etapaId: 2 }, { etapaId: 3 }]);
  // One SMS in spite of the double tap. It takes the phone as displayed, whereas the record above
  // takes the bare digits.
  expect(await bodies(world, '/drive/comissao/responsavel/sms', 'POST')).toEqual([
    { nome: 'clara', responsavelNome: MOTHER.respName, celular: '(11) 9 8765-4321' },
  ]);
  expect(await world.sent()).toMatchObject([{ celular: '11987654321' }]);
  expect(await callSession(page, 'getSessionUser')).toMatchObject({ id: clara.id });
  // The text null, not an absent key: getItem would return the value null for a key that was never
  // written. The draft has thus been overwritten at the end.
  expect(await page.evaluate(() => localStorage.getItem('dadosPaxtemp'))).toBe('null');
});

test("a student whom the operator knows waits out a pause, and gives up a responsible's number", async ({
  page,
  world,
}) => {
  test.slow();
  await openHome(page, tiago);
  // Paused before the registration is begun. After the pause ends, the retry must continue to the
  // first step by itself.
  await world.patch({ paused: { cadastroPassageiro: 'Voltamos em instantes.' } });
  await wantToGo(page);
  await expect(frontModal(page)).toContainText('Voltamos em instantes.');
  await world.patch({ paused: { cadastroPassageiro: null } });
  await answer(page, 'Tentar novamente');

  await submit(page, 'new-pax', { rg: tiago.rg, birthDate: dayText(tiago.nascimentoData), cpf: tiago.cpf });
  // The lookup has found him, so name and gender are already filled in and are submitted
  // untouched.
  await submit(page, 'pax-name');
  await submit(page, 'pax-gender');
  // The number is in use by a responsible. The address step is where this comes out: cancelling
  // keeps him there, and the second attempt lets him give his own number instead.
  await submit(page, 'pax-contact-informations', { numberCel: paula.celular });
  await giveStreet(page);
  await submit(page, 'pax-address');
  await answer(page, 'Cancelar');
  await submit(page, 'pax-address');
  await giveAnotherNumber(page, tiago.celular);

  await at(page, 'responsibles-data');
  const passenger = {
    ...ADDRESS,
    nome: 'Tiago',
    sexo: 1,
    nascimentoData: tiago.nascimentoData,
    celular: tiago.celular,
  };
  // The address was submitted twice, yet one PUT and one POST are expected, both with his own
  // number. The POST names the existing paxId, so no second passenger is made of him.
  expect(await bodies(world, `/pax/${tiago.paxId}/app`, 'PUT')).toMatchObject([passenger]);
  expect(await bodies(world, '/pax', 'POST')).toMatchObject([{ ...passenger, paxId: tiago.paxId }]);
});

test('a refused responsible moves no step, a refused SMS is no success; a broken mailer holds nobody up', async ({
  page,
  world,
}) => {
  test.slow();
  const { step2, step3, family } = accounts;
  await openHome(page, step2);
  // The e-mail check fails while the steps go on, and no submit below may be held up by it.
  await world.script({ path: '/mailer/verify', status: 500, times: 0 });
  await wantToGo(page);
  // This passenger is registered already, so wanting to go leads directly to the responsible.
  await (await at(page, 'responsibles-data')).getByRole('button', { name: 'Ok, entendi.' }).click();
  // The CPF belongs to a responsible on file with another phone, and the backend refuses the pair.
  await submit(page, 'resp-documents', { ...MOTHER, respCpf: family.cpf });
  await choose(page, 'kinship', 'Pai');
  await submit(page, 'contact-person', CONTACT);
  await answer(page, 'Sim, certeza.');
  await expect(frontModal(page)).toContainText('Este CPF já está cadastrado com outro celular.');
  await answer(page, 'Ok');

  // Back through the steps in reverse order, to reach the CPF. The kinship chosen before is kept,
  // so that step is then submitted without a choice.
  for (const name of ['contact-person', 'kinship']) {
    await (await at(page, name)).getByRole('button', { name: 'Voltar' }).click();
  }
  await submit(page, 'resp-documents', MOTHER);
  await submit(page, 'kinship');
  // Now the CPF is free but the phone is a passenger's, which is the second ground for refusal.
  await submit(page, 'contact-person', { respNumberCel: step3.celular });
  await answer(page, 'Sim, certeza.');
  await expect(frontModal(page)).toContainText('Este celular pertence à conta de um passageiro.');

  expect(await bodies(world, `/usuarios/${step2.id}`, 'PUT')).toEqual([]);
  expect(await bodies(world, '/drive/comissao/responsavel/sms', 'POST')).toEqual([]);
  await answer(page, 'Ok');

  // The error sits in the body of the answer and no failing status is set, so the app has to read
  // the body to notice that nothing was sent.
  await world.script({ path: '/drive/comissao/responsavel/sms', body: { error: { mensagem: 'SMS não enviado.' } } });
  await submit(page, 'contact-person', CONTACT);
  await answer(page, 'Sim, certeza.');
  await expect(frontModal(page)).toContainText('SMS não enviado.');
  // The contact page must remain on top, where the invitation can be tried again.
  expect((await stackNames(page)).at(-1)).toBe('ContactPersonPage');
  expect(await bodies(world, `/usuarios/${step2.id}`, 'PUT')).toEqual([]);

  // He can still be invited, also after a new start.
  await page.goto('/');
  await expect(homeOf(page)).toBeVisible();
  await wantToGo(page);
  await (await at(page, 'responsibles-data')).getByRole('button', { name: 'Ok, entendi.' }).click();
  // Nothing is filled in: after the new start all three forms have to come from the record that
  // was saved before the SMS failed.
  for (const name of ['resp-documents', 'kinship', 'contact-person']) await submit(page, name);
  await answer(page, 'Sim, certeza.');
  await at(page, 'just-wait');
  // A single step update in the whole test, and it belongs to the one invitation that succeeded.
  expect(await bodies(world, `/usuarios/${step2.id}`, 'PUT')).toEqual([{ etapaId: 3 }]);
});

test('a teacher becomes her own responsible, and only then moves on', async ({ page, world }) => {
  test.slow();
  const { teacher } = accounts;
  await openHome(page, teacher);
  await wantToGo(page);
  // No RG is given, and the check near the end confirms that no passenger is looked up for her.
  await submit(page, 'new-pax', { birthDate: '21081984', cpf: teacher.cpf });
  await submit(page, 'pax-name', { firstName: 'Renata', lastname: 'Lopes' });
  await choose(page, 'pax-gender', 'Feminino');
  await submit(page, 'pax-contact-informations', { email: teacher.email, numberCel: teacher.celular });
  await answer(page, 'SIM');
  await giveStreet(page);

  // Lets the passenger be saved but not the responsible, so the registration stops between its two
  // requests.
  await world.script({ method: 'PUT', path: '/pax/*/resp', status: 500 });
  await submit(page, 'pax-address');
  await expect(page.locator('page-request-erro')).toBeVisible();
  expect(await bodies(world, `/usuarios/${teacher.id}`, 'PUT')).toEqual([]);
  await leaveModal(page);
  await submit(page, 'pax-address');

  await expectStep(await at(page, 'new-menu'), 3);
  expect(await world.requests('/pax', 'GET')).toEqual([]);
  // The first POST comes from the attempt that broke off. The second must name the paxId that the
  // first one produced, or the retry would create her twice.
  expect(await bodies(world, '/pax', 'POST')).toMatchObject([
    { usuarioId: teacher.id },
    { usuarioId: teacher.id, paxId: teacher.paxId },
  ]);
  // The failed PUT is recorded as well, so the last one is taken. Strict equality shows that no
  // kinship is sent when she is her own responsible.
  expect((await bodies(world, `/pax/${teacher.paxId}/resp`, 'PUT')).at(-1)).toEqual({
    nome: 'RENATA',
    cpf: teacher.cpf,
    respEmail: teacher.email,
    respTel: teacher.celular,
  });
  // One update only, directly to 6. There is no update to 2 in between as for a student, because
  // passenger and responsible are saved together.
  expect(await bodies(world, `/usuarios/${teacher.id}`, 'PUT')).toEqual([{ etapaId: 6 }]);
});
