/*
 * Walks the ways in which somebody comes to a proposal: typing its id, searching by school,
 * joining a waiting list, or answering whether to join a group. Each test drives the pages as one
 * account and uses `world` for the backend's side: patch changes its data, script prepares the
 * next answer of a path, and requests gives back what the app has sent. A script therefore has to
 * stand before the tap that triggers its call, and the requests are read after the page has shown
 * the result.
 */
import type { Page } from '@playwright/test';
import {
  FULL_TRIP,
  OLDER_TRIP,
  apart,
  olderChild,
  olderParent,
  returning,
  returningParent,
  seeker,
} from '../../backend/features/proposals/accounts.ts';
import { placeIdOf } from '../../backend/world/families.ts';
import { PORTO } from '../../backend/world/trips.ts';
import {
  accounts,
  callSession,
  doubleTap,
  expect,
  frontPage,
  homeOf,
  openAsResponsible,
  openHome,
  openPage,
} from '../support.ts';
import { leaveModal, stackNames, tapEntry, test, tap } from '../support.ts';
import { answer, expectErrorModal, expectInFront, openMessage, turnCover } from './steps.ts';

/**
 * Joining by id and joining from the search post to this same path; the bodies differ, with `tipo`
 * 1 for a typed id and 2, plus the school's ids, for a trip that was found.
 */
const JOIN = '/proposta/semComissao-velmor-wm';

/**
 * Opens the field's list, taps the entry and waits until the form is in front again, so that calls
 * can follow one another. The button's name is matched only at its start, which finds the field
 * whatever text comes after it. `field` goes into the pattern unescaped, while `entry` must be the
 * exact name.
 */
async function select(page: Page, field: string, entry: string): Promise<void> {
  await page
    .locator('page-match-proposal-school')
    .getByRole('button', { name: new RegExp(`^${field}`) })
    .click();
  await page.getByRole('listitem').getByRole('button', { name: entry, exact: true }).click();
  await expectInFront(page, 'MatchProposalSchoolPage');
}

/**
 * fill replaces what the field held, so this can be called again after a refused id. Text is
 * accepted beside numbers to allow ids that are not numeric.
 */
async function typeId(page: Page, id: string | number): Promise<void> {
  await page.getByLabel('ID da proposta').fill(String(id));
  await tap(page, 'Validar');
}

/**
 * Both the choice of destination and the id form have a button 'Validar'. The wait at the end
 * makes sure that the caller's next tap meets the one of the id form. For Porto Seguro the join
 * request is expected to carry `idsDestino` [1].
 */
async function openIdForm(page: Page, destination = 'Porto Seguro'): Promise<void> {
  await openHome(page, seeker);
  await tapEntry(page, 'Proposta', 'Adicionar proposta');
  await page.getByRole('radio', { name: destination }).check();
  await tap(page, 'Validar');
  await expectInFront(page, 'AddProposalPage');
}

test('a student adds the proposal by its id, and the home has the trip', async ({ page, world }) => {
  await openIdForm(page);
  // Nothing is typed yet: the form must complain by itself, and the list of requests checked
  // further down has no entry for this tap.
  await tap(page, 'Validar');
  await expect(page.getByText('digite o ID da proposta')).toBeVisible();
  // An id that looks like a path has to reach the backend in the body exactly as typed, and be
  // answered like any unknown id.
  await typeId(page, '../9');
  await answer(page, 'Não encontramos uma proposta com este ID.');
  await typeId(page, PORTO);
  const offer = await turnCover(page);
  // A typed id travels as text, so PORTO is expected as '901'. The exact list also shows that each
  // of the two ids was posted once.
  expect((await world.requests(JOIN)).map(({ body }) => body)).toEqual(
    ['../9', '901'].map((idViagem) => ({ idUsuario: seeker.id, idViagem, idsDestino: [1], tipo: 1 })),
  );
  // The id form is gone from the stack, so closing the offer leads straight to the home.
  expect(await stackNames(page)).toEqual(['NewMenuPage', 'TripOfferPage']);
  await offer.getByRole('button', { name: 'Fechar' }).click();
  await expect(homeOf(page)).toContainText('Próximo passo: faça sua inscrição');
});

test('a full trip offers its waiting list, and the home says that one is on it', async ({ page, world }) => {
  await openIdForm(page);
  await typeId(page, FULL_TRIP);
  await page.getByRole('button', { name: 'O que é a lista de espera?' }).click();
  // The explanation lies over the question about the waiting list: it is closed first, and the
  // question must still be there to answer.
  await answer(page, 'Estamos na torcida');
  await answer(page, 'Estamos em lista de espera', 'Entrar na lista de espera');
  await expect(frontPage(page)).toContainText('não garante a vaga');
  await tap(page, 'Continuar');
  await answer(page, 'Para continuar é necessário aceitar os termos!');
  await page.getByRole('checkbox').check();
  await tap(page, 'Continuar');
  await expectInFront(page, 'InclusaoListaEsperaSolicitacaoPage');

  // Exact labels are needed because getByLabel matches parts of a label by default: 'nome' would
  // also find 'sobrenome' and 'nome do passageiro'.
  const fill = (label: string, text: string) => page.getByLabel(label, { exact: true }).fill(text);
  await expect(page.getByLabel('nº de cel com ddd do passageiro')).toHaveValue('(11) 9 0000-1001');
  await tap(page, 'Entrar na lista de espera');
  await fill('nº de cel com ddd do responsável', '11988887777');
  await tap(page, 'Entrar na lista de espera');
  await answer(page, 'Confira os dados');
  await fill('nome do passageiro', 'Yasmin');
  await fill('sobrenome do passageiro', 'Farias');
  await page.getByRole('radio', { name: 'Feminino' }).check();
  await fill('nome', 'Rita');
  await fill('sobrenome', 'Farias');
  // The space is typed on purpose; the request below must carry the address without it.
  await fill('e-mail do responsável', 'rita @exemplo.com');
  await doubleTap(frontPage(page).getByRole('button', { name: 'Entrar na lista de espera' }));
  await answer(page, 'Você está na lista de espera!');
  await expect(homeOf(page)).toContainText('Em lista de espera');

  // The first request is skipped, as it comes from an attempt with fields still empty. The second
  // is the complete one, and an empty rest shows that the double tap sent it only once.
  const [, sent, ...more] = await world.requests('/inserir-lista-espera');
  expect(more).toEqual([]);
  expect(sent?.body).toEqual({
    idViagem: String(FULL_TRIP),
    passageiro: expect.objectContaining({ id: seeker.id, nome: 'Yasmin', sexo: '2', celular: seeker.celular }),
    resp: { nome: 'Rita', sobrenome: 'Farias', email: 'rita@exemplo.com', celular: '11988887777' },
  });
});

test('a student finds the older proposal by his school, and wants to go', async ({ page, world }) => {
  test.slow();
  await world.patch({ trips: { [OLDER_TRIP]: { surcharge: 8 } } });
  await openHome(page, seeker);
  await openMessage(page, 'Procure a viagem pelo seu colégio');
  // Choosing the state loads its cities, so the failure is prepared before that choice. It is used
  // up by the first call, and 'Tentar novamente' gets the real list.
  await world.script({ path: '/maps/cidades', status: 500 });
  await select(page, 'estado', 'SP');
  await expectErrorModal(page);
  await tap(page, 'Tentar novamente');
  await select(page, 'cidade', 'São Paulo');
  await select(page, 'nome da escola', 'Colégio Monte Verde');
  await select(page, 'ano da viagem', 'Viagem de 2022');
  await tap(page, 'Continuar');
  await page.getByRole('radio', { name: 'Porto Seguro' }).check();
  await tap(page, 'Ver propostas');
  await expect(frontPage(page)).toContainText('O grupo da escola selecionada já tem uma viagem reservada:');
  // The search sends codes as text, not the names chosen above. The school goes by '7001' here but
  // by `idColegio` 11 in the join request, where the city's 3550308 is a number as well.
  expect(await world.requests('/colegios/proposta')).toMatchObject([
    { query: { codigoMunicipio: '3550308', idDestino: '1', anoViagem: '2022', codigoColegio: '7001' } },
  ]);

  await page.getByRole('radio', { name: '2.740,00' }).check();
  // The proposal fails to load once after the choice. The list has to stay usable, so that a
  // second tap on the same button gets through.
  await world.script({ path: `/propostas/${OLDER_TRIP}`, status: 500 });
  await tap(page, 'Continuar');
  await expectErrorModal(page);
  await tap(page, 'Continuar');
  await expectInFront(page, 'ProposalPage');
  const school = { idCidade: 3550308, idEstado: 26, idColegio: 11 };
  expect((await world.requests(JOIN))[0]?.body).toEqual({
    idUsuario: seeker.id,
    idViagem: OLDER_TRIP,
    idsDestino: [1],
    tipo: 2,
    ...school,
  });
  // 2.740,00 with the surcharge of 8 per cent is 2.959,20, and a tenth of that is 295,92; the
  // other price is 15,00 more per instalment. `\s` also matches a no-break space after the
  // currency sign.
  await expect(frontPage(page)).toContainText(/Em até 10x de\s+R\$\s310,92\s+por\s+R\$\s295,92/);
  await tap(page, 'Quero ir');
  await expectInFront(page, 'PaxNamePage');
});

test('the school is corrected from the home, and confirmed on the way to the payment', async ({ page, world }) => {
  test.slow();
  await openAsResponsible(page, returningParent, returning);
  const known = [{ estado: '26', cidade: '3550308', colegio: 11 }];
  // State and city come as text and the school as a number; the form has to turn all three into
  // names.
  await world.script({ path: '/usuarios/propostaSemComissao', body: known });
  // As a message about another child would.
  await openPage(page, 'MatchProposalSchoolPage', { params: { viagemId: OLDER_TRIP } });
  await tap(page, 'Atualizar dados');
  // State, city and school are all still empty: nothing of Lívia's record, nor her name, may
  // appear in a form opened for another trip.
  await expect(page.getByText('campo obrigatório')).toHaveCount(3);
  await expect(frontPage(page)).not.toContainText('Lívia');
  await tap(page, 'Voltar');
  await expectInFront(page, 'NewMenuPage');

  await tapEntry(page, 'Informações de Lívia', 'Dados do colégio');
  await expect(frontPage(page)).toContainText(/São Paulo.*Colégio Monte Verde/s);
  // A new city empties the school, which belonged to the old one. That is why exactly one required
  // field is reported next.
  await select(page, 'cidade', 'Campinas');
  await tap(page, 'Atualizar dados');
  await expect(page.getByText('campo obrigatório')).toHaveCount(1);
  await select(page, 'nome da escola', 'Colégio Jequitibá');
  await tap(page, 'Atualizar dados');
  await answer(page, 'Dados do colégio atualizados!');
  const place = { cidade: 3509502, estado: 26, escola: 13 };
  // A single request is expected although the button was tapped four times, since the incomplete
  // forms must send nothing. The user is the parent, not the child.
  expect((await world.requests('/proposta/atualizar-dados-colegio')).map(({ body }) => body)).toEqual([
    { ...place, viagemId: PORTO, usuarioId: returningParent.id },
  ]);

  await expectInFront(page, 'NewSubMenuPage');
  await openPage(page, 'MatchProposalSchoolPage', { proposal: true, medical: true, verificarSessaoLiberada: true });
  await expect(frontPage(page)).toContainText('Colégio Jequitibá');
  // Either of these two calls may fail without keeping the payment from opening. Going back after
  // each round puts the form in front for the next one.
  for (const path of ['/brindes/viagem', '/propostas/*']) {
    await world.script({ path, status: 500 });
    await tap(page, 'Continuar');
    await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage', 'MatchProposalSchoolPage', 'PaymentMethodPage']);
    await tap(page, 'Voltar');
    await expectInFront(page, 'MatchProposalSchoolPage');
  }
  // The corrected school is kept in the session under the same keys and numbers that were sent.
  expect(await callSession(page, 'getCustom', 'local')).toEqual(place);
});

test('the older proposal names the passenger as text, and asks for the medical record first', async ({
  page,
  world,
}) => {
  // The tag must show up letter by letter. Were the name inserted as HTML, `<i>` would vanish from
  // the text and the button below would not be found.
  await world.patch({ passengers: { [olderChild.paxId]: { nome: 'Alice <i>Ramos' } } });
  await openAsResponsible(page, olderParent, olderChild);
  await openMessage(page, 'Veja por onde começar');
  await answer(page, 'é necessário preencher a Ficha Médica', 'Continuar');
  expect(await page.evaluate(() => localStorage.getItem('readResponsibleTutorial'))).toBe('true');
  await frontPage(page).getByRole('listitem').getByRole('button').first().click();
  await expectInFront(page, 'ProposalPage');
  await tap(page, /Comprar viagem da Alice <i>Ramos/);
  await answer(page, 'precisamos da Ficha Médica', 'Voltar');
  // Being sent to the medical record must not leave a purchase begun in the session.
  expect(await callSession(page, 'getCustom', 'initProposal')).toBeFalsy();

  // Stage 7 in the session lets the same button pass the medical record, and the platform iOS
  // makes it stop at the camera notice instead. Once the browser context grants the camera, the
  // next tap reaches the payment.
  await callSession(page, 'updateSession', 'user', { etapaId: 7 });
  await callSession(page, 'setCustom', 'platform', 'iOS');
  await tap(page, /Comprar viagem/);
  await expect(page.getByText('precisamos autorizar a utilização da câmera')).toBeVisible();
  await leaveModal(page);
  await page.context().grantPermissions(['camera']);
  await tap(page, /Comprar viagem/);
  await expectInFront(page, 'PaymentIntroPage');
});

test('who bought alone says whether he joins the group, and is asked no more', async ({ page, world }) => {
  const home = await openHome(page, apart);
  // A locator is looked up anew at each use, so the same constant serves to tap the block now and
  // to show later that the home has dropped it.
  const block = home.getByText('Você não está inserido(a) em um grupo de viagem');
  await block.click();
  await expectInFront(page, 'MatchRegisterDestinyPage');
  await tap(page, 'Continuar');
  await page.getByRole('radio', { name: 'Não quero' }).check();
  await tap(page, 'Continuar');
  await expectInFront(page, 'NewMenuPage');
  await expect(block).toHaveCount(0);
  // 'Não quero' is sent as '0'. The list has one entry, so the first 'Continuar', tapped with
  // nothing chosen, posted nothing.
  expect((await world.requests('/usuario/vendaDireta/transferencia/registrar')).map(({ body }) => body)).toEqual([
    { idVendaDireta: placeIdOf(apart), idTransferencia: '0' },
  ]);
});

test('the home leads to the waiting list too, which rules that do not load keep nobody from', async ({
  page,
  world,
}) => {
  await openHome(page, accounts.waiting);
  await tapEntry(page, 'Proposta', 'Viagem');
  // Prepared before the question is answered, because the rules are loaded on the way to their
  // page. The error's message is shown and closed, and the checkbox still works.
  await world.script({ path: '/conteudo/20', body: { error: { message: 'Regras em revisão.' } } });
  await answer(page, 'Estamos em lista de espera', 'Entrar na lista de espera');
  await expectInFront(page, 'InclusaoListaEsperaRegrasPage');
  await answer(page, 'Regras em revisão.');
  await frontPage(page).getByRole('checkbox').check();
  await tap(page, 'Continuar');
  await expectInFront(page, 'InclusaoListaEsperaSolicitacaoPage');
});

test('a teacher is asked for by his own id, whatever his passenger record says', async ({ page, world }) => {
  const { id } = accounts.teacher;
  await openHome(page, accounts.teacher);
  // Puts another account's ids into the session's passenger. If the page took its id from there,
  // the three requests below would carry that of step3.
  await callSession(page, 'setCustom', 'passenger', { paxId: accounts.step3.id, id: accounts.step3.id });
  await openPage(page, 'AddProposalPage');
  await typeId(page, OLDER_TRIP);
  // The requests are read once, without retrying, so the enabled button is awaited first as the
  // sign that the page has its answers.
  await expect(frontPage(page).getByRole('button', { name: 'Comprar viagem' })).toBeEnabled();
  expect(await world.requests(JOIN)).toMatchObject([{ body: { idUsuario: id } }]);
  expect(await world.requests(`/usuarios/${id}/proposta`)).toHaveLength(1);
  expect(await world.requests('/usuarios/viagem/pedidos')).toMatchObject([{ query: { usuarioId: String(id) } }]);
});
