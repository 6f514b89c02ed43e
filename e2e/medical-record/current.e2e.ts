/*
 * Plays the medical record through the app, from the home or a directly opened page over the
 * intro, the questionnaire and the review to the sent page. The tests steer the server through
 * `world`, by scripted answers or patched records, and compare what the pages show with the
 * requests that arrived and with what is on file. Unsent answers live in a draft on the device,
 * under `medicalTemp`, which several tests carry over a reload. Order matters: a scripted answer
 * or a lost write is set up just before the tap that is to meet it.
 */
import type { Locator, Page } from '@playwright/test';
import { davi, helena, iris, renata, sergio } from '../../backend/features/medical-record/accounts.ts';
import { SECTIONS, demoAnswers } from '../../backend/features/medical-record/questionnaire.ts';
import { olderChild, olderParent } from '../../backend/features/proposals/accounts.ts';
import { gilberto } from '../../backend/features/trip-checkout/accounts.ts';
import { day } from '../../backend/world/days.ts';
import { placeIdOf } from '../../backend/world/families.ts';
import { GRAMADO, PORTO } from '../../backend/world/trips.ts';
import {
  choosePassenger,
  doubleTap,
  expect,
  frontModal,
  homeOf,
  openAsResponsible,
  openHome,
  openPage,
  secondTapMeets,
  settled,
  stackNames,
  tapEntry,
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

const INTRO = 'MedicalRecordIntroPage';
const QUESTIONNAIRE = 'MedicalRecordStep_1Page';
const REVIEW = 'MedicalRecordStep_6Page';
const SENT = 'MedicalRecordStep_7Page';
/**
 * Part of the title of question 21, enough to find it in the questionnaire, the editor and the
 * review alike.
 */
const ALLERGY = 'alergia a algum medicamento';

/**
 * `next` is the page to which the intro must lead: the questionnaire on a fresh start, or the
 * review as soon as a draft lies on the device, even one that holds nothing but a weight.
 */
async function fromHome(page: Page, next: string) {
  await homeOf(page).getByRole('button', { name: 'Prencher ficha médica' }).click();
  await tap(await inFront(page, INTRO), 'Continuar');
  return inFront(page, next);
}

/**
 * Gives the plainest valid answers: a weight, a height, Não to each yes-or-no question of the
 * first two sections, and a person to notify. It ends on the review with nothing posted yet, so a
 * test can still change single answers there and count the posts from zero.
 */
async function fillIn(page: Page): Promise<Locator> {
  const form = await inFront(page, QUESTIONNAIRE);
  await form.getByLabel('Peso').fill('50,5');
  await form.getByLabel('Altura').fill('160');
  for (const { perguntas } of SECTIONS.slice(0, 2)) {
    for (const { titulo, tipo } of perguntas) if (tipo === 'boolean') await choose(form, titulo, 'Não');
    await tap(form, 'Próximo');
  }
  await form.getByLabel('Quem devemos avisar?').fill('Cláudia');
  await tap(form, 'salvar');
  return inFront(page, REVIEW);
}

/** The answer to the next write never arrives, nor does the write itself unless the server `takes` it. */
async function loseNextWrite(page: Page, takes = true): Promise<void> {
  // A route handler stays in place after its write, so this flag limits it to one. It is set
  // before anything is awaited, lest a second write be caught meanwhile. Reads pass through,
  // because the app needs them to find out what the server holds. With several calls on one page
  // the newest handler runs first, and `fallback` hands the request on to the older ones.
  let lost = false;
  await page.route('**/saude?*', async (route) => {
    if (lost || route.request().method() === 'GET') return route.fallback();
    lost = true;
    // The server carries out the write here; the abort then gives the app a network error in place
    // of the answer.
    if (takes) await route.fetch();
    await route.abort();
  });
}

test('a responsible fills in the record, reloads half-way, sends it, and the kit opens', async ({ page, world }) => {
  await openAsResponsible(page, renata, helena);
  const form = await fromHome(page, QUESTIONNAIRE);
  await form.getByLabel('Peso').fill('20');
  await form.getByLabel('Altura').fill('165');
  await expect(question(form, 'Sabe nadar?')).toContainText('campo obrigatório');
  await choose(form, 'Sabe nadar?', 'Sim');
  await expect(question(form, 'Sabe nadar?')).toContainText('o colete é obrigatório');
  // The weight of 20 lies under the range of 30 to 200, so the section must not be left. The focus
  // goes to the field at fault, and the error is tied to it for a screen reader.
  await tap(form, 'Próximo');
  await expect(form.getByLabel('Peso')).toBeFocused();
  await expect(form.getByLabel('Peso')).toHaveAccessibleDescription('O número deve estar entre 30 e 200');
  await expect(form.getByLabel('Peso')).toHaveAttribute('aria-invalid', 'true');
  // It can be read above the keyboard.
  const { width, height } = page.viewportSize()!;
  await page.setViewportSize({ width, height: 240 });
  await expect(form.getByText('O número deve estar entre 30')).toBeInViewport({ ratio: 1 });
  await page.setViewportSize({ width, height });
  await form.getByLabel('Peso').fill('54');
  await tap(form, 'Próximo');
  await expect(form.getByRole('heading', { name: 'Alergias e medicamentos' })).toBeFocused();
  const next = question(form, 'restrição alimentar');
  // Measured before the answer and again once the error text has gone: the text may vanish, but
  // what lies below it must not move under the finger.
  const place = await next.boundingBox();
  await choose(form, ALLERGY, 'Não');
  await expect(question(form, ALLERGY).getByText('campo obrigatório')).toBeHidden();
  expect(await next.boundingBox()).toEqual(place);
  // The note has to survive a change of mind. The last Sim is given without a note, and after the
  // reload the review still shows Penicilina.
  await choose(form, ALLERGY, 'Sim', 'Penicilina');
  await choose(form, ALLERGY, 'Não');
  await choose(form, ALLERGY, 'Sim');
  await tap(form, 'Voltar');
  await expect(form.getByLabel('Peso')).toHaveValue('54');

  await page.reload();
  await choosePassenger(page, helena);
  const review = await fromHome(page, REVIEW);
  await expect(shown(page, ALLERGY)).toHaveText(['Sim', 'Penicilina']);
  const modal = editor(page);
  // With answers missing, Enviar opens the editor on the section that lacks them and sends
  // nothing. First that is the section with the diet and the medicine, then the one with the
  // person to notify.
  await tap(review, 'Enviar');
  await choose(modal, 'restrição alimentar', 'Sim');
  await choose(modal, 'uso contínuo', 'Não');
  await tap(modal, 'Atualizar');
  await expect(modal).toHaveCount(0);
  await tap(review, 'Enviar');
  await modal.getByLabel('Quem devemos avisar?').fill('Renata, mãe');
  await tap(modal, 'Atualizar');
  await expect(modal).toHaveCount(0);

  await tap(review, 'Enviar');
  await answer(page, 'Até 30 dias antes do embarque', 'Quero corrigir');
  // The refusal comes as `error` in the body, with no failing status scripted. The app has to read
  // the body, tell the message, and leave out the call to `/registrar/docs` that follows a
  // successful post.
  await world.script({ method: 'POST', path: pathOf(helena), body: { error: true, message: 'Tente mais tarde.' } });
  await tap(review, 'Enviar');
  await declare(page);
  await answer(page, 'Tente mais tarde.');
  expect(await world.requests('/registrar/docs')).toEqual([]);

  await doubleTap(review.getByRole('button', { name: 'Enviar' }));
  await declare(page);
  // The intro and the review are gone from the stack, so going back cannot lead into a record that
  // has been sent.
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage', SENT]);
  const posts = await world.requests(pathOf(helena), 'POST');
  // One refused and one accepted. Quero corrigir posts nothing, and the double tap posts once.
  expect(posts).toHaveLength(2);
  expect(posts[1]).toMatchObject({ auth: 'user', query: { viagemId: String(PORTO), usuarioId: String(renata.id) } });
  // The keys are question ids, which `Object.values` lists in ascending order. So the list reads:
  // weight, height, swimming, allergy (21), diet (22), medicine (23), the person to notify, and
  // two answers left empty, which are on file as null.
  const answers = Object.values((await onFile(world, helena))!.answers!);
  expect(answers.map(({ resposta }) => resposta)).toEqual([
    '54',
    '165',
    true,
    true,
    true,
    false,
    'Renata, mãe',
    null,
    null,
  ]);
  // A missing note turns into an empty list, which `flatMap` drops. The Sim about the diet was
  // given without a note, so only the one about the allergy remains.
  expect(answers.flatMap(({ respostaObservacao }) => respostaObservacao ?? [])).toEqual(['Penicilina']);
  // They have bought already, and neither is set back.
  expect(await stepsOf(world, renata)).toEqual([]);
  expect(await stepsOf(world, helena)).toEqual([]);
  await expect
    .poll(() => world.requests('/registrar/docs'))
    .toMatchObject([{ body: { idUsuario: helena.id, tipo: 1 } }]);
  // The draft is emptied by storing null, which leaves the text `null` under the key. After a
  // change of trip the key itself is missing, and the reading gives a real null.
  expect(await page.evaluate(() => localStorage.getItem('medicalTemp'))).toBe('null');

  await tap(await inFront(page, SENT), 'Voltar para a Home');
  await expect(await inFront(page, 'NewMenuPage')).not.toContainText('Prencher ficha médica');
  await tapEntry(page, 'Preparativos', 'Kit exclusivo');
  await inFront(page, 'GiftIntroPage');
});

test('the review of a sent record shows what the server holds, however a change ends', async ({ page, world }) => {
  await openAsResponsible(page, renata, davi);
  await tapEntry(page, 'Informações de', 'Ficha médica');
  const review = await inFront(page, REVIEW);

  const modal = await edit(page, 0);
  // An empty weight keeps the editor open. Escape then drops the change, and the review goes on
  // showing 62.
  await modal.getByLabel('Peso').fill('');
  await tap(modal, 'Atualizar');
  await expect(modal.getByLabel('Peso')).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(modal).toHaveCount(0);
  await expect(shown(page, 'Peso')).toHaveText(['62']);

  // An allergy on file cannot be taken back here. The app points to the support, and closing that
  // message also closes the editor and restores the old answer.
  await choose(await edit(page, 1), ALLERGY, 'Não');
  await tap(modal, 'Atualizar');
  await expect(page.locator('modal-informacoes-sac')).toContainText('(11) 9 4000-1234');
  await answer(page, 'Para retirar uma alergia já declarada', 'Fechar');
  await expect(modal).toHaveCount(0);
  await expect(shown(page, ALLERGY)).toHaveText(['Sim', 'Dipirona']);

  // After the failure the editor stays open with the unsaved Insulina, so the change about the
  // diet joins it in the next attempt.
  await world.script({ method: 'PUT', path: pathOf(davi), status: 500 });
  await choose(await edit(page, 1), 'uso contínuo', 'Sim', 'Insulina');
  await tap(modal, 'Atualizar');
  await closeError(page);
  await choose(modal, 'restrição alimentar', 'Sim');
  await tap(modal, 'Atualizar');
  await expect(modal).toHaveCount(0);
  await expect(shown(page, 'uso contínuo')).toHaveText(['Sim', 'Insulina']);
  const perguntas = [
    { idPergunta: 22, resposta: true },
    { idPergunta: 23, resposta: true, respostaObservacao: 'Insulina' },
  ];
  const puts = await world.requests(pathOf(davi), 'PUT');
  // The refused allergy, the attempt that failed with 500, and its repeat. The repeat carries both
  // changes, 22 and 23, but none of the answers that stayed as they were.
  expect(puts).toHaveLength(3);
  expect(puts[2]!.body).toEqual({ payloadSolvane: { idFicha: placeIdOf(davi), perguntas } });
  expect((await onFile(world, davi))!.answers).toEqual({
    ...demoAnswers(),
    22: { resposta: true, respostaObservacao: null },
    23: { resposta: true, respostaObservacao: 'Insulina' },
  });

  await tap(review, 'Continuar');
  await inFront(page, SENT);
  // The record was on file from the start, so its changes go by PUT, and passing on to the sent
  // page must not post it again.
  expect(await world.requests(pathOf(davi), 'POST')).toEqual([]);
});

test('a record is posted once, also when a step fails after it, and the purchase opens', async ({ page, world }) => {
  await openAsResponsible(page, olderParent, olderChild);
  await tapEntry(page, 'Proposta');
  await (await inFront(page, 'ProposalPage')).getByRole('button', { name: 'Comprar viagem' }).click();
  await answer(page, 'precisamos da Ficha Médica', 'Preencher agora');
  await tap(await inFront(page, INTRO), 'Continuar');
  const review = await fillIn(page);

  // The record itself gets through by POST; it is the write to the child's account after it that
  // fails.
  await world.script({ method: 'PUT', path: `/usuarios/${olderChild.id}`, status: 500 });
  await tap(review, 'Enviar');
  await declare(page);
  await closeError(page);
  // The record is with the server by now. The review offers no more changes, only Enviar to make
  // up for the steps that are still due.
  await expect(review.getByRole('button', { name: 'Editar' })).toHaveCount(0);
  // A failed reading of the account must not keep the sent page away.
  await world.script({ method: 'GET', path: `/usuarios/${olderChild.id}`, status: 500 });
  await tap(review, 'Enviar');
  await tap(await inFront(page, SENT), 'Voltar para a Home');
  expect(await world.requests(pathOf(olderChild), 'POST')).toHaveLength(1);
  expect((await stepsOf(world, olderParent))[0]).toEqual({ etapaId: 7, usuarioIdPax: olderParent.id });

  await page.reload();
  await choosePassenger(page, olderChild);
  await tapEntry(page, 'Proposta');
  // The same button that asked for the record above now leads to the payment, also after a
  // restart.
  await (await inFront(page, 'ProposalPage')).getByRole('button', { name: 'Comprar viagem' }).click();
  await inFront(page, 'PaymentIntroPage');
});

test('a write whose answer is lost is looked up, and neither repeated nor forgotten', async ({ page, world }) => {
  await openAsResponsible(page, renata, helena);
  await fromHome(page, QUESTIONNAIRE);
  const review = await fillIn(page);
  // The server takes the record, but the app sees only an error. From here on it has to treat the
  // record as possibly on file.
  await loseNextWrite(page);
  await tap(review, 'Enviar');
  await declare(page);
  await closeError(page);

  const modal = await edit(page, 1);
  await choose(modal, ALLERGY, 'Sim', 'Penicilina');
  await loseNextWrite(page);
  await tap(modal, 'Atualizar');
  await closeError(page);
  // Closing after a failed write must not simply drop the answers. The app looks up the record and
  // tells whether the last write got through; here it did, so Penicilina stays.
  await tap(modal, 'Fechar');
  await answer(page, 'o último envio chegou');
  await expect(shown(page, ALLERGY)).toHaveText(['Sim', 'Penicilina']);
  expect(await stackNames(page)).toEqual(['NewMenuPage', REVIEW]);

  await choose(await edit(page, 1), 'uso contínuo', 'Sim', 'Insulina');
  await loseNextWrite(page);
  await tap(modal, 'Atualizar');
  await closeError(page);
  await choose(modal, 'restrição alimentar', 'Sim', 'Glúten');
  // This write never reaches the server, whereas the one before it did. On closing, the two must
  // be told apart: Insulina is kept, while Glúten falls back to the Não on file.
  await loseNextWrite(page, false);
  await tap(modal, 'Atualizar');
  await closeError(page);
  await tap(modal, 'Fechar');
  await answer(page, 'não foram salvas');
  await expect(shown(page, 'uso contínuo')).toHaveText(['Sim', 'Insulina']);
  await expect(shown(page, 'restrição alimentar')).toHaveText(['Não']);

  await tap(review, 'Continuar');
  await inFront(page, SENT);
  // The post whose answer was lost stays the only one, though three more writes and Continuar came
  // after it.
  expect(await world.requests(pathOf(helena), 'POST')).toHaveLength(1);
  expect(await stepsOf(world, helena)).toEqual([]);
});

test('neither parent undoes what the other has answered', async ({ page, world, anotherPhone }) => {
  await openAsResponsible(page, renata, helena);
  await fromHome(page, QUESTIONNAIRE);
  const review = await fillIn(page);
  await choose(await edit(page, 1), 'uso contínuo', 'Sim', 'Insulina');
  await tap(editor(page), 'Atualizar');
  await expect(editor(page)).toHaveCount(0);

  // Nothing is on file yet, so each parent works on a draft on their own phone. Hers has the
  // medicine, his will have the allergy, and he is the first to send.
  const his = await otherParent({ world, anotherPhone }, sergio, helena);
  await fromHome(his, QUESTIONNAIRE);
  await fillIn(his);
  await choose(await edit(his, 1), ALLERGY, 'Sim', 'Penicilina');
  await tap(editor(his), 'Atualizar');
  await expect(editor(his)).toHaveCount(0);
  await tap(await inFront(his, REVIEW), 'Enviar');
  await declare(his);
  await inFront(his, SENT);

  // His record is on file by now, and hers must not be posted over it. She is told which of her
  // answers is missing there, and the review turns to his, with Penicilina.
  await tap(review, 'Enviar');
  await declare(page);
  await answer(page, 'Toma remédio de uso contínuo? – Sim, Insulina');
  await expect(shown(page, ALLERGY)).toHaveText(['Sim', 'Penicilina']);
  expect(await world.requests(pathOf(helena), 'POST')).toHaveLength(1);

  // She has a section open while he changes it.
  const modal = await edit(page, 1);
  await openPage(his, INTRO);
  await inFront(his, REVIEW);
  await choose(await edit(his, 1), 'restrição alimentar', 'Sim', 'Amendoim');
  await tap(editor(his), 'Atualizar');
  await expect(editor(his)).toHaveCount(0);
  await choose(modal, 'restrição alimentar', 'Sim', 'Leite');
  await choose(modal, 'uso contínuo', 'Sim', 'Insulina');
  await tap(modal, 'Atualizar');
  // Atualizar finds his Amendoim on file and holds her change back. Both notes are joined in the
  // open editor, so that she sees the result before a second tap sends it.
  await answer(page, 'não são mais as que você viu');
  await expect(question(modal, 'restrição alimentar').getByRole('textbox')).toHaveValue('Amendoim; Leite');
  // This one is his; hers has not gone out yet.
  expect(await world.requests(pathOf(helena), 'PUT')).toHaveLength(1);
  await tap(modal, 'Atualizar');
  await expect(modal).toHaveCount(0);
  await expect(shown(page, 'restrição alimentar')).toHaveText(['Sim', 'Amendoim; Leite']);
  expect((await onFile(world, helena))!.answers).toMatchObject({
    21: { resposta: true, respostaObservacao: 'Penicilina' },
    22: { resposta: true, respostaObservacao: 'Amendoim; Leite' },
    23: { resposta: true, respostaObservacao: 'Insulina' },
  });
});

test('who had begun the record is told what the other parent has left out of it', async ({ page, world }) => {
  await openAsResponsible(page, renata, helena);
  const form = await fromHome(page, QUESTIONNAIRE);
  await form.getByLabel('Peso').fill('54');
  await form.getByLabel('Altura').fill('165');
  await choose(form, 'Sabe nadar?', 'Sim');
  await tap(form, 'Próximo');
  await choose(form, ALLERGY, 'Sim', 'Penicilina');

  // Stands for a record sent by the other parent, who said Não to the allergy for which her draft
  // says Sim, Penicilina.
  const answers = { ...demoAnswers(), 21: { resposta: false, respostaObservacao: null } };
  await world.patch({ medicalRecords: { [placeIdOf(helena)]: { answers } } });
  // Keeps the trips as they are, so that the departure can be put back after the first message.
  // That message is looked at but never closed.
  const { trips } = await world.records<{ trips: Record<number, { embarque: string }> }>();
  await world.patch({ trips: { [PORTO]: { embarque: day(10) } } });
  await openPage(page, INTRO);
  await expect(frontModal(page)).toContainText('fale com o nosso atendimento');

  // The app is closed before she has read it.
  await world.patch({ trips: { [PORTO]: trips[PORTO] } });
  await page.reload();
  await choosePassenger(page, helena);
  await openPage(page, INTRO);
  // The draft must outlive the unread message, or her Penicilina would be lost without a word.
  // Once told, she sees the Não that is on file.
  await answer(page, 'Tem alergia a algum medicamento? – Sim, Penicilina');
  await inFront(page, REVIEW);
  await expect(shown(page, ALLERGY)).toHaveText(['Não']);
});

test('a questionnaire left open does not lie below the record that the other parent has sent', async ({
  page,
  world,
}) => {
  await openAsResponsible(page, renata, helena);
  const form = await fromHome(page, QUESTIONNAIRE);
  await form.getByLabel('Peso').fill('54');
  // A message opens the record anew, which does not load.
  await world.script({ method: 'GET', path: pathOf(helena), status: 500 });
  await openPage(page, INTRO);
  await closeError(page);
  await tap(await inFront(page, INTRO), 'Voltar');
  // The failed reading has cost nothing: the questionnaire below still holds the weight.
  await expect((await inFront(page, QUESTIONNAIRE)).getByLabel('Peso')).toHaveValue('54');

  await world.patch({ medicalRecords: { [placeIdOf(helena)]: { answers: demoAnswers() } } });
  await openPage(page, INTRO);
  await answer(page, 'Algumas respostas não são mais as que você viu');
  await inFront(page, REVIEW);
  // Before this visit the stack was home, intro, questionnaire; a second intro and the review came
  // on top. Only the questionnaire is taken out from between, since going back to it would offer a
  // fresh start on a record already on file.
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage', INTRO, INTRO, REVIEW]);
});

test('a record that is closed or deleted while somebody changes it', async ({ page, world }) => {
  await openAsResponsible(page, renata, davi);
  await openPage(page, INTRO);
  const review = await inFront(page, REVIEW);
  await choose(await edit(page, 1), 'uso contínuo', 'Sim', 'Insulina');
  const erro = { codigo: 2, mensagem: 'A ficha está em análise.' };
  // Atualizar reads the record before it writes, so this answer reaches it first. The change is
  // given up and the editor closes.
  await world.script({ method: 'GET', path: pathOf(davi), body: { data: { erro } } });
  await tap(editor(page), 'Atualizar');
  await answer(page, 'A ficha está em análise.');
  await expect(editor(page)).toHaveCount(0);

  // With `answers` null the server has no record any more. The change then stays in the app, and
  // Enviar posts what the review shows: Dipirona as before, and the new Insulina.
  await world.patch({ medicalRecords: { [placeIdOf(davi)]: { answers: null } } });
  await choose(await edit(page, 1), 'uso contínuo', 'Sim', 'Insulina');
  await tap(editor(page), 'Atualizar');
  await expect(editor(page)).toHaveCount(0);
  await tap(review, 'Enviar');
  await declare(page);
  await inFront(page, SENT);
  expect((await onFile(world, davi))!.answers).toMatchObject({
    21: { resposta: true, respostaObservacao: 'Dipirona' },
    23: { resposta: true, respostaObservacao: 'Insulina' },
  });
});

test('answers to questions that the server no longer asks are neither sent nor lost without a word', async ({
  page,
  world,
}) => {
  // The new question reuses the id 21, so an answer cannot be matched by its id alone. Sim,
  // Penicilina about an allergy must not become a Sim about the fear of heights.
  const perguntas = [{ id: 21, tipo: 'boolean', titulo: 'Tem medo de altura?' }];
  const next = { idModelo: 4, idViagem: PORTO, secoes: [{ titulo: 'Na viagem', perguntas }] };
  // Davi's answer carries the `id` of his record on file. Helena has none yet, and an undefined
  // `id` is left out of the JSON.
  const ask = (child: typeof davi, id?: number): Promise<void> =>
    world.script({ method: 'GET', path: pathOf(child), body: { data: { ...next, idPax: child.paxId, id } } });
  await openAsResponsible(page, renata, davi);
  await openPage(page, INTRO);
  await inFront(page, REVIEW);
  await choose(await edit(page, 1), ALLERGY, 'Sim', 'Penicilina');
  await ask(davi, placeIdOf(davi));
  await tap(editor(page), 'Atualizar');
  await answer(page, 'Tem alergia a algum medicamento? – Sim, Penicilina');
  await expect(editor(page)).toHaveCount(0);
  await expect(shown(page, 'medo de altura')).toHaveCount(1);

  await page.reload();
  await choosePassenger(page, helena);
  await openPage(page, INTRO);
  await tap(await inFront(page, INTRO), 'Continuar');
  const review = await fillIn(page);
  await tap(review, 'Enviar');
  // Set between Enviar and the declaration, so that the questions change at the last moment before
  // the post.
  await ask(helena);
  await declare(page);
  await answer(page, 'As perguntas da Ficha Médica mudaram');
  await expect(await inFront(page, QUESTIONNAIRE)).toContainText('Na viagem');
  expect(await stackNames(page)).toEqual(['NewMenuPage', INTRO, QUESTIONNAIRE]);

  // What she has answered of these lies on the device when there are others again.
  await choose(await inFront(page, QUESTIONNAIRE), 'medo de altura', 'Sim');
  // The scripted answer is used up, so this reading brings the first questions back. The draft
  // belongs to the other ones, and the weight starts empty.
  await openPage(page, INTRO);
  await answer(page, 'As perguntas da Ficha Médica mudaram');
  await tap(await inFront(page, INTRO), 'Continuar');
  await expect((await inFront(page, QUESTIONNAIRE)).getByLabel('Peso')).toHaveValue('');
  for (const child of [davi, helena]) {
    expect(await world.requests(pathOf(child), 'POST')).toEqual([]);
    expect(await world.requests(pathOf(child), 'PUT')).toEqual([]);
  }
});

test('a double tap passes one section, also of optional questions', async ({ page, world }) => {
  // Nothing in these questions holds Próximo back. If the second tap counted, it would pass Sono
  // too and end at Alimentação.
  const section = (titulo: string, id: number) => ({ titulo, perguntas: [{ id, tipo: 'text', titulo: 'Conte mais' }] });
  const secoes = [section('Rotina', 1), section('Sono', 2), section('Alimentação', 3)];
  await world.script({ method: 'GET', path: pathOf(helena), body: { data: { secoes } } });
  await openAsResponsible(page, renata, helena);
  const form = await fromHome(page, QUESTIONNAIRE);
  await doubleTap(form.getByRole('button', { name: 'Próximo' }));
  await expect(form.getByRole('heading', { name: 'Sono' })).toBeVisible();
  expect(await secondTapMeets(form.getByRole('button', { name: 'Voltar' }))).toBe('body');
  await expect(form.getByRole('heading', { name: 'Rotina' })).toBeVisible();
});

test('a teacher, led by a message to the review, fills in his own record', async ({ page, world }) => {
  await world.patch({ users: { [gilberto.id]: { etapaId: 3 } } });
  await openHome(page, gilberto);
  await openPage(page, REVIEW);
  // The message names the review, but without a record on file the intro comes up in its place.
  await tap(await inFront(page, INTRO), 'Continuar');
  const review = await fillIn(page);
  await loseNextWrite(page);
  await tap(review, 'Enviar');
  await declare(page);
  await closeError(page);
  // The post has reached the server, so this second Enviar asks for no declaration and posts
  // nothing. It only finishes what was still due, the step for his own id.
  await tap(review, 'Enviar');
  await inFront(page, SENT);
  expect(await world.requests(pathOf(gilberto), 'POST')).toHaveLength(1);
  expect(await stepsOf(world, gilberto)).toEqual([{ etapaId: 7, usuarioIdPax: gilberto.id }]);
});

test('a draft outlives a restart, and reaches neither another passenger nor another trip', async ({ page, world }) => {
  const home = await openAsResponsible(page, renata, helena);
  const draft = (): Promise<string | null> => page.evaluate(() => localStorage.getItem('medicalTemp'));
  const weigh = async (): Promise<void> => (await fromHome(page, QUESTIONNAIRE)).getByLabel('Peso').fill('54');
  await weigh();

  await page.reload();
  await choosePassenger(page, helena);
  await fromHome(page, REVIEW);
  await expect(shown(page, 'Peso')).toHaveText(['54']);

  await page.reload();
  await choosePassenger(page, davi);
  expect(await draft()).toBe('null');

  await page.reload();
  await choosePassenger(page, helena);
  // Has to be typed again, because choosing Davi has emptied her draft.
  await weigh();
  await page.reload();
  await choosePassenger(page, helena);
  await home.getByRole('button', { name: 'Minhas Viagens' }).click();
  await page.locator('ion-modal').getByText('Gramado').click();
  await tap(page.locator('ion-modal'), 'Trocar viagem');
  await expect(home).toContainText('Você esta na viagem: Gramado');
  expect(await draft()).toBeNull();
  // The questionnaire comes up instead of the review, so no draft was taken along. The last
  // reading must also ask for the new trip.
  await fromHome(page, QUESTIONNAIRE);
  expect((await world.requests(pathOf(helena))).at(-1)!.query['viagemId']).toBe(String(GRAMADO));
});

test('a closed record can only be read', async ({ page, world }) => {
  await openAsResponsible(page, renata, iris);
  await tapEntry(page, 'Informações de', 'Ficha médica');
  await answer(page, 'não pode mais ser alterada');
  const review = await inFront(page, REVIEW);
  await expect(review.getByRole('button', { name: 'Editar' })).toHaveCount(0);
  await tap(review, 'Continuar');
  await answer(page, 'não pode mais ser alterada');
  expect(await stepsOf(world, iris)).toEqual([]);

  // The intro opened next has nothing to show for a record with `erro`. It must leave by itself
  // once the message is closed, and the stack be as it was.
  const before = await stackNames(page);
  await world.script({ path: pathOf(iris), body: { data: { erro: { codigo: 1, mensagem: 'Sem inscrição.' } } } });
  await openPage(page, INTRO);
  await answer(page, 'Sem inscrição.');
  await expect.poll(() => stackNames(page)).toEqual(before);
});

test('a student is told who fills in the record', async ({ page, world }) => {
  await openHome(page, helena);
  await tapEntry(page, 'Minhas informações', 'Ficha médica');
  await tap(await inFront(page, INTRO), 'Continuar');
  await answer(page, 'é o seu responsável');
  // Without this wait, a request still on its way would escape the check that none was made.
  await settled(page);
  expect(await world.requests(pathOf(helena))).toEqual([]);
});
