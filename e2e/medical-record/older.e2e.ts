/*
 * Follows the older questionnaire from its intro to the purchase, for a first record, a changed
 * one and one that two parents edit at once. The tests act on the screens through steps.ts and
 * compare the result with what the simulated world has on file and which requests it received.
 * Several of them change the world behind the open page, since the review must notice a record
 * that is newer than the one it shows. The unsent draft lives in localStorage under
 * medicalTempOld, so it outlasts a reload and can meet a record from elsewhere.
 */
import type { Page } from '@playwright/test';
import { murilo, renata, sergio } from '../../backend/features/medical-record/accounts.ts';
import { returning, returningParent } from '../../backend/features/proposals/accounts.ts';
import { day } from '../../backend/world/days.ts';
import { placeIdOf } from '../../backend/world/families.ts';
import {
  choosePassenger,
  expect,
  openAsResponsible,
  openPage,
  stackNames,
  tapEntry,
  tapSubEntry,
  test,
  tap,
} from '../support.ts';
import {
  answer,
  choose,
  closeError,
  declare,
  edit,
  editor,
  inFront,
  onFile,
  otherParent,
  pathOf,
  question,
  shown,
  stepsOf,
} from './steps.ts';

const INTRO = 'MedicalRecordIntroPageOld';
/**
 * The numbers are not the order of the screens: the first test goes through 1, 4, 5, 3, 6 and 7.
 */
const step = (number: number): string => `MedicalRecordStep_${number}PageOld`;
/**
 * The complete record that the first test must produce, and that later tests put on file. A text
 * such as alergia goes with its flag: alergiaPax is 1, so there is a name.
 */
const ANSWERS = {
  tratamentoPax: 1,
  tratamento: 'Asma',
  acompPsicologico: 0,
  medicacaoPax: 0,
  antecedentesClinicosGrave: 0,
  alergiaPax: 1,
  alergia: 'Penicilina',
  outrasAlergias: 0,
  convulsao: 0,
  diabetes: 0,
  sonambulismo: 1,
};

/**
 * Takes the next page as a parameter because Continuar on the intro resumes the draft: step 1
 * without one, step 5 after the reload in the first test.
 */
async function fromProposal(page: Page, next: string) {
  await tapEntry(page, 'Proposta');
  await (await inFront(page, 'ProposalPage')).getByRole('button', { name: 'Comprar viagem' }).click();
  await answer(page, 'precisamos da Ficha Médica', 'Preencher agora');
  await tap(await inFront(page, INTRO), 'Continuar');
  return inFront(page, next);
}

test('from the proposal through the older questionnaire, with a reload half-way, to the purchase', async ({
  page,
  world,
}) => {
  await openAsResponsible(page, sergio, murilo);
  let form = await fromProposal(page, step(1));
  // Digits alone do not count as a text. The fault shows only after Continuar, together with the
  // questions still open.
  await choose(form, 'tratamento médico', 'Sim', '123');
  await expect(form).not.toContainText('campo obrigatório');
  await tap(form, 'Continuar');
  await expect(question(form, 'tratamento médico')).toContainText('digite um texto válido');
  // Four questions are on this step and one has an answer, which leaves three marked as required.
  await expect(form.getByText('campo obrigatório')).toHaveCount(3);
  await choose(form, 'tratamento médico', 'Sim', 'Asma');
  for (const title of ['acompanhamento', 'regularmente', 'antecedentes']) await choose(form, title, 'Não');
  await tap(form, 'Continuar');
  form = await inFront(page, step(4));
  await choose(form, 'Alergia a medicamentos', 'Sim', 'Dipirona');
  for (const title of ['Outras alergias', 'Desmaios']) await choose(form, title, 'Não');
  await tap(form, 'Continuar');
  await inFront(page, step(5));

  // The reload drops the page stack and the chosen passenger, but the draft remains. The passenger
  // has to be chosen again before the proposal can be reached.
  await page.reload();
  await choosePassenger(page, murilo);
  form = await fromProposal(page, step(5));
  // Resuming at step 5 must also rebuild the steps before it, or Voltar would have nowhere to go.
  // Step 2 is not among them.
  await expect.poll(async () => (await stackNames(page)).slice(-4)).toEqual([INTRO, step(1), step(4), step(5)]);
  await tap(form, 'Voltar');
  await expect((await inFront(page, step(4))).getByRole('textbox')).toHaveValue('Dipirona');
  await tap(await inFront(page, step(4)), 'Continuar');
  form = await inFront(page, step(5));
  await choose(form, 'Diabetes', 'Não');
  await choose(form, 'Sonambulismo', 'Sim');
  await tap(form, 'Continuar');
  await choose(await inFront(page, step(3)), 'acrescentar', 'Não');
  // form was taken while step 5 was in front. As a locator it is looked up again, and so presses
  // the button of step 3.
  await tap(form, 'Continuar');
  const review = await inFront(page, step(6));

  // An answer that was left unsound in the modal is asked for again.
  const modal = await edit(page, 1);
  await choose(modal, 'Alergia a medicamentos', 'Sim', '');
  await tap(modal, 'Fechar');
  await expect(modal).toHaveCount(0);
  await tap(review, 'Enviar');
  // The same locator now finds the editor that Enviar has opened by itself, because yes without a
  // name is not a complete answer.
  await choose(modal, 'Alergia a medicamentos', 'Sim', 'Penicilina');
  await tap(modal, 'Editar');
  await expect(modal).toHaveCount(0);
  await expect(shown(page, 'Alergia a medicamentos')).toHaveText(['Sim', 'Penicilina']);

  // The record is read once more when it is sent. This scripted answer fails that reading one
  // time, so the second Enviar gets through.
  await world.script({ method: 'GET', path: pathOf(murilo), body: { error: true, message: 'Em manutenção.' } });
  await tap(review, 'Enviar');
  await declare(page);
  await answer(page, 'Em manutenção.');
  await tap(review, 'Enviar');
  await declare(page);
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage', step(7)]);
  // toMatchObject also compares the length of the list: of the two tries, only the second may have
  // posted.
  expect(await world.requests(pathOf(murilo), 'POST')).toMatchObject([{ auth: 'service' }]);
  expect((await onFile(world, murilo))!.older).toEqual(ANSWERS);
  // Sending moves two users on: the responsible to step 7, with the passenger named in the body,
  // and the passenger to step 4.
  expect(await stepsOf(world, sergio)).toEqual([{ etapaId: 7, usuarioIdPax: murilo.id }]);
  expect(await stepsOf(world, murilo)).toEqual([{ etapaId: 4 }]);
  // The text 'null' is the stored JSON for an emptied draft. A missing key would give null itself.
  expect(await page.evaluate(() => localStorage.getItem('medicalTempOld'))).toBe('null');

  await tap(await inFront(page, step(7)), 'Continuar');
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage', 'PaymentIntroPage']);
});

test('from the menu: the newest record shows, and the buy button leads through the proposal', async ({
  page,
  world,
}) => {
  await world.patch({ medicalRecords: { [placeIdOf(murilo)]: { older: ANSWERS } } });
  await openAsResponsible(page, sergio, murilo);
  await tapEntry(page, 'Informações de', 'Ficha médica');
  // Leaving the intro and coming back is the point here: the second visit must not reuse what the
  // first one read.
  await tap(await inFront(page, INTRO), 'Voltar');
  // The other responsible changes what this one has only looked at.
  await world.patch({ medicalRecords: { [placeIdOf(murilo)]: { older: { ...ANSWERS, alergia: 'Dipirona' } } } });
  await tapSubEntry(page, 'Ficha médica');
  await tap(await inFront(page, INTRO), 'Continuar');
  const review = await inFront(page, step(6));
  await expect(shown(page, 'Alergia a medicamentos')).toHaveText(['Sim', 'Dipirona']);
  await choose(await edit(page, 1), 'Alergia a medicamentos', 'Não');
  await tap(editor(page), 'Editar');
  await expect(editor(page)).toHaveCount(0);
  // Only the step write fails. The record goes out before it, so the new answer is on file
  // although the user sees an error.
  await world.script({ method: 'PUT', path: `/usuarios/${murilo.id}`, status: 500 });
  await tap(review, 'Enviar');
  await declare(page);
  await closeError(page);
  expect((await onFile(world, murilo))!.older).toMatchObject({ alergiaPax: 0 });
  // The other one reports the same allergy again before this one's second try.
  await world.patch({ medicalRecords: { [placeIdOf(murilo)]: { older: { ...ANSWERS, alergia: 'Dipirona' } } } });
  // He saw no allergy, and the file now says Dipirona. Sending must stop, show the newer answer
  // and wait for another Enviar, which then goes through.
  await tap(review, 'Enviar');
  await declare(page);
  await answer(page, 'não são mais as que você viu');
  await expect(shown(page, 'Alergia a medicamentos')).toHaveText(['Sim', 'Dipirona']);
  await tap(review, 'Enviar');
  await declare(page);

  await tap(await inFront(page, step(7)), 'Continuar');
  // Coming from the menu, step 7 leads to the proposal first. In the test before, which began at
  // the proposal, it led straight to the payment.
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage', 'ProposalPage']);
  await (await inFront(page, 'ProposalPage')).getByRole('button', { name: 'Comprar viagem' }).click();
  await tap(await inFront(page, 'PaymentIntroPage'), 'Continuar');
  await inFront(page, 'ResponsiblePersonalDataPage');
});

test('neither a blank draft nor a failed reading hides the record on file', async ({ page, world }) => {
  await openAsResponsible(page, returningParent, returning);
  await openPage(page, INTRO);
  await tap(await inFront(page, INTRO), 'Continuar');
  // Opening step 1 and going back is enough to leave a draft without answers, with status 0. The
  // record gets on file only after that.
  await tap(await inFront(page, step(1)), 'Voltar');
  await tap(await inFront(page, INTRO), 'Voltar');
  await expect.poll(() => page.evaluate(() => localStorage.getItem('medicalTempOld'))).toContain('"status":0');
  await inFront(page, 'NewMenuPage');
  await world.patch({ medicalRecords: { [placeIdOf(returning)]: { older: ANSWERS } } });

  // The reading fails once, while the blank draft is still on the device. Continuar must lead to
  // the review of the filed record and not to an empty step 1.
  await world.script({ path: pathOf(returning), status: 500 });
  await openPage(page, INTRO);
  await closeError(page);
  await tap(await inFront(page, INTRO), 'Continuar');
  const review = await inFront(page, step(6));
  await expect(shown(page, 'Alergia a medicamentos')).toHaveText(['Sim', 'Penicilina']);

  // Opened by name, because the way through the questions in the first test does not pass step 2.
  await openPage(page, step(2));
  const remedies = await inFront(page, step(2));
  await remedies.getByLabel('febre').fill('500');
  await expect(remedies).toContainText('digite um texto válido');
  await remedies.getByLabel('febre').fill('Paracetamol');
  await tap(remedies, 'Continuar');
  await choose(await inFront(page, step(3)), 'acrescentar', 'Sim', 'Usa óculos');
  // review was taken at step 6, but step 3 is in front now, and the locator presses the button
  // there.
  await tap(review, 'Continuar');
  await tap(await inFront(page, step(6)), 'Enviar');
  // No editor may open after Enviar, since the answers are complete. An empty note would have
  // brought one up, as in the first test.
  await expect(editor(page)).toHaveCount(0);
  await declare(page);
  const sent = await inFront(page, step(7));
  // The two new texts join the filed answers and nothing else changes. The draft's blanks must not
  // have overwritten any of them.
  expect((await onFile(world, returning))!.older).toEqual({
    ...ANSWERS,
    febre: 'Paracetamol',
    observacao: 'Usa óculos',
  });
  // A record was on file already, so a POST would mean that the app took this for a first sending.
  expect(await world.requests(pathOf(returning), 'POST')).toEqual([]);

  await tap(sent, 'Comprar viagem da Lívia');
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage', 'PaymentResponsiblePage']);
});

test('an allergy that one parent reports outlives what the other has begun', async ({ page, world, anotherPhone }) => {
  // Starts without an allergy but with a remark, so that the end can show that an answer nobody
  // touched is kept.
  const file = { ...ANSWERS, alergiaPax: 0, alergia: '', observacao: 'Leva adrenalina na mochila' };
  await world.patch({ medicalRecords: { [placeIdOf(murilo)]: { older: file } } });
  const openRecord = async (phone: Page): Promise<void> => {
    await openPage(phone, INTRO);
    await tap(await inFront(phone, INTRO), 'Continuar');
    await inFront(phone, step(6));
  };
  // Sends a whole change from the given phone and returns once step 7 is in front, so the caller
  // can count on the new record being on file.
  const report = async (phone: Page, note: string): Promise<void> => {
    await openRecord(phone);
    await choose(await edit(phone, 1), 'Alergia a medicamentos', 'Sim', note);
    await tap(editor(phone), 'Editar');
    await expect(editor(phone)).toHaveCount(0);
    await tap(await inFront(phone, step(6)), 'Enviar');
    await declare(phone);
    await inFront(phone, step(7));
  };

  // He looks at the allergies, changes nothing there, and leaves another answer unsent, in a modal that he only closes.
  await openAsResponsible(page, sergio, murilo);
  await openRecord(page);
  await expect(shown(page, 'acrescentar')).toHaveText(['Sim', 'Leva adrenalina na mochila']);
  await tap(await edit(page, 1), 'Editar');
  await expect(editor(page)).toHaveCount(0);
  await choose(await edit(page, 2), 'Diabetes', 'Sim');
  // Fechar sends nothing, yet the choice stays in the draft: after the reload below, Diabetes
  // still shows yes.
  await tap(editor(page), 'Fechar');
  await expect(editor(page)).toHaveCount(0);

  // She reports the allergy on her own phone while his draft is waiting. He had confirmed the old
  // answer unchanged, which must not count as an answer of his own.
  const hers = await otherParent({ world, anotherPhone }, renata, murilo);
  await report(hers, 'Penicilina');
  await page.reload();
  await choosePassenger(page, murilo);
  await openRecord(page);
  // The review joins two sources: her allergy from the file, his diabetes from the draft.
  await expect(shown(page, 'Alergia a medicamentos')).toHaveText(['Sim', 'Penicilina']);
  await expect(shown(page, 'Diabetes')).toHaveText(['Sim']);

  await report(hers, 'Penicilina e iodo');
  // The path belongs to the child, not to a parent, so her sendings use it as well. The count is
  // therefore compared with the one before his try, not with zero.
  const before = await world.requests(pathOf(murilo), 'PUT');
  await tap(await inFront(page, step(6)), 'Enviar');
  await declare(page);
  await answer(page, 'não são mais as que você viu');
  await expect(shown(page, 'Alergia a medicamentos')).toHaveText(['Sim', 'Penicilina e iodo']);
  expect(await world.requests(pathOf(murilo), 'PUT')).toHaveLength(before.length);
  // She has ordered the trip meanwhile, which has moved him on too.
  const order = { id: 1, kind: 'trip', placeId: placeIdOf(murilo), statusId: 859, placedOn: day(), total: 100 };
  // With the order in place, his sending saves the record but writes no step for him, unlike the
  // etapaId 7 in the first test.
  await world.patch({ orders: { 1: order } });
  await tap(await inFront(page, step(6)), 'Enviar');
  await declare(page);
  await inFront(page, step(7));
  expect(await stepsOf(world, sergio)).toEqual([]);
  // Her allergy with its longer note, his diabetes and the untouched remark all end up in one
  // record.
  expect((await onFile(world, murilo))!.older).toEqual({
    ...file,
    alergiaPax: 1,
    alergia: 'Penicilina e iodo',
    diabetes: 1,
  });

  // Earlier versions left the whole record on the device.
  const left = { ...file, convulsao: 1, status: 1, viewNumber: 1, view: step(1) };
  // This draft contradicts the file twice on health: it has no allergy and says yes to
  // convulsions. A full copy like this cannot tell what was changed on purpose.
  await page.evaluate((draft) => localStorage.setItem('medicalTempOld', JSON.stringify(draft)), left);
  await openPage(page, INTRO);
  // The message names the answer that differs, so that it does not vanish unseen. The review then
  // shows the record on file, with convulsions at no.
  await answer(page, 'Desmaios e/ou convulsões – Sim');
  await tap(await inFront(page, INTRO), 'Continuar');
  await inFront(page, step(6));
  await expect(shown(page, 'Alergia a medicamentos')).toHaveText(['Sim', 'Penicilina e iodo']);
  await expect(shown(page, 'Desmaios')).toHaveText(['Não']);
});
