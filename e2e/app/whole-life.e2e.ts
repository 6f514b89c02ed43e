/*
 * Follows a girl and her father, each on a phone of their own, from her sign-up through his
 * purchase to her bed in a shared room. It is one long test because its steps build on what the
 * server kept from earlier ones: his password comes from the message that her registration caused,
 * and the room needs a paid trip. After nearly every step `expectHome` compares the whole home
 * with what is due at that point. `reopen` starts an app again where it has to learn what happened
 * elsewhere. The functions below the test each play one step, largely with the helpers of other
 * journeys.
 */
import type { Page } from '@playwright/test';
import { STUDENTS_BORN } from '../../backend/world/people.ts';
import { PORTO } from '../../backend/world/trips.ts';
import * as kit from '../gift/steps.ts';
import * as medical from '../medical-record/steps.ts';
import * as parties from '../party-pack/steps.ts';
import * as registration from '../pax-registration/steps.ts';
import * as checkout from '../payment/road.ts';
import * as offers from '../proposal/steps.ts';
import { begin, fillStep, acceptTerms, typeCode } from '../register/steps.ts';
import { fill } from '../responsible/steps.ts';
import { World, accounts, expect, frontModal, frontPage, homeOf, openHome, openLogin, settled } from '../support.ts';
import { stackNames, tapEntry, test, button, tap } from '../support.ts';
import { openSlips } from '../ticket/support.ts';
import { goBackHome } from './tour-steps.ts';

const JULIA = { celular: '11976540001', email: 'julia.paiva@exemplo.com.br', rg: '223344556', senha: 'formatura26' };
/**
 * Day, month and year without separators: 2106 is 21 June. The year is taken from the server's own
 * people.
 */
const BIRTHDAY = `2106${STUDENTS_BORN}`;
/**
 * She types these data when naming him, and his number later finds the message with his password,
 * so both steps have to use the same object.
 */
const FATHER = {
  nome: 'Antônio Paiva',
  celular: '11976540002',
  cpf: '529.982.247-25',
  email: 'antonio@exemplo.com.br',
};

/** What a home shows, in the order of the screen. */
interface Home {
  step: number;
  says: string | RegExp;
  /**
   * The complete list in its order; of each entry only the beginning has to be given.
   */
  entries: string[];
  /** What it asks to be done. */
  shortcuts?: string[];
}

const DESTINATION = 'em Porto Seguro';
const HER_OWN = ['Minhas informações', 'A Tavrin'];
const HIS_OWN = ['Informações de Júlia', 'Meus passageiros', 'Comprar nova viagem', 'A Tavrin'];
/**
 * Appear together once the first payment has arrived. `Quem vai` can also be seen before buying,
 * but not while the order is pending.
 */
const WHEN_PAID = ['Preparativos', 'Festas e Opcionais', 'Opcionais', 'Quem vai'];
const BEFORE_BUYING = ['Proposta', DESTINATION, 'Quem vai', ...HER_OWN];
const DOCUMENTS = 'Enviar documentos';
const MEDICAL_RECORD = 'Prencher ficha médica';

/**
 * Her home from the medical record onwards. The kit, the parties and the check-list must leave it
 * as it is, so the later steps all compare with this one value.
 */
const READY: Home = {
  step: 4,
  says: /Faltam\s+\d+\s+dias!/,
  entries: ['Meu pedido', DESTINATION, ...WHEN_PAID, ...HER_OWN],
  shortcuts: [DOCUMENTS],
};

test('a whole life, from the sign-up to the room', async ({ page: hers, anotherPhone, world }) => {
  // Six minutes for the whole test, as all its steps share one limit.
  test.setTimeout(360_000);
  const his = await anotherPhone();

  await test.step('she signs up', async () => {
    await signUp(hers, world);
    await expectHome(hers, { step: 1, says: 'faça sua inscrição', entries: ['Proposta', ...HER_OWN] });
  });
  await test.step('she reads the proposal', async () => {
    await readProposal(hers);
    // With the `s` flag the dot also crosses line breaks, which may lie between the destination
    // and the request.
    await expectHome(hers, { step: 1, says: /Porto Seguro.*faça sua inscrição/s, entries: BEFORE_BUYING });
  });
  await test.step('she registers', async () => {
    await register(hers);
    await expectHome(hers, { step: 2, says: 'preencher dados do responsável', entries: BEFORE_BUYING });
  });
  await test.step('she names her father', async () => {
    await nameFather(hers);
    await expectHome(hers, { step: 3, says: 'Aguardando responsável', entries: BEFORE_BUYING });
  });
  await test.step('he signs in', async () => {
    await signInByMessage(his, world);
    const entries = ['Proposta', 'Viagem da Júlia', 'Quem vai', ...HIS_OWN];
    await expectHome(his, { step: 3, says: /da Júlia.*finalizar pagamento/s, entries });
  });
  await test.step('he buys by bank slip', async () => {
    await buyBySlip(his);
    const entries = ['Meu pedido', 'Viagem da Júlia', ...HIS_OWN];
    await expectHome(his, { step: 4, says: 'Pedido pendente', entries });
    await reopen(hers);
    await expectHome(hers, { step: 4, says: 'Aguardando pagamento', entries: ['Meu pedido', DESTINATION, ...HER_OWN] });
  });

  // Shared by two steps that differ in their shortcuts alone: the one for the medical record goes
  // away once the record is sent.
  const hisPaid = {
    step: 4,
    says: 'Compra concluída',
    entries: ['Meu pedido', 'Viagem da Júlia', ...WHEN_PAID, ...HIS_OWN],
  };
  await test.step('he sees the slips, and pays the first', async () => {
    // The five slips come from the `5x` chosen in `buyBySlip`; none of them is paid yet.
    await expect(await openSlips(his)).toContainText('0 de 5');
    await goBackHome(his);
    // The payment is booked on the server, past the app, so his phone has to be started again to
    // show it. One call pays one slip, and 0 of 5 becomes 1 of 5.
    await his.request.post('/backend/pay');
    await reopen(his, 'Júlia');
    await expectHome(his, { ...hisPaid, shortcuts: [DOCUMENTS, MEDICAL_RECORD] });
    await expect(await openSlips(his)).toContainText('1 de 5');
    await goBackHome(his);
  });
  await test.step('he fills in the medical record', async () => {
    await fillMedicalRecord(his);
    await expectHome(his, { ...hisPaid, shortcuts: [DOCUMENTS] });
    await reopen(hers);
    await expectHome(hers, READY);
  });
  await test.step('she orders the kit', async () => {
    await orderKit(hers);
    await expectHome(hers, READY);
  });
  await test.step('she buys a party pack', async () => {
    await buyParties(hers);
    await expectHome(hers, READY);
  });
  await test.step('she ticks her check-list', async () => {
    // A locator searches anew at each use, so this one also finds the box after the reload.
    const shoes = hers.getByRole('checkbox', { name: 'Tênis' });
    await tapEntry(hers, 'Preparativos', 'Checklist');
    await shoes.click();
    await settled(hers);
    // The reload comes between ticking and checking, to show that the tick was kept and not merely
    // displayed.
    await reopen(hers);
    await tapEntry(hers, 'Preparativos', 'Checklist');
    await expect(shoes).toBeChecked();
    await goBackHome(hers);
    await expectHome(hers, READY);
  });
  await test.step('a classmate gives her a bed, and she finds her room', async () => {
    // Has to be finished before she opens the room list, or she would still see the room without
    // herself.
    await giveBed(await anotherPhone());
    await tapEntry(hers, 'Preparativos', 'Room list');
    // The classmate found this room at 2/4; with Júlia in it, it counts 3/4.
    await tap(hers, /Quarto 202 - 3\/4/);
    await expect(frontPage(hers)).toContainText(/Sexo: feminino.*Júlia Paiva/is);
    await goBackHome(hers);
    await expectHome(hers, READY);
  });
});

async function expectHome(page: Page, { step, says, entries, shortcuts = [] }: Home): Promise<void> {
  // Polled, since the pages of the last step may still be leaving. Only when the home is alone on
  // the stack does the rest say anything about it.
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage']);
  await settled(page);
  const home = homeOf(page);
  // A question left open by the step before would fail here, so each step has to answer its own.
  await expect(frontModal(page)).toHaveCount(0);
  await registration.expectStep(home, step);
  await expect(home).toContainText(says);
  // Given a list, the check wants the same number in the same order. Each text is made into a
  // pattern tied to the beginning, so an entry may go on with more words, but a name with special
  // characters would have to be escaped.
  await expect(home.locator('.entry')).toHaveText(entries.map((entry) => new RegExp(`^\\s*${entry}`)));
  // Left out, the shortcuts default to an empty list, which demands that there are none.
  await expect(home.locator('.shortcut')).toHaveText(shortcuts);
}

/** What others did meanwhile shows at the next start of the app. */
async function reopen(page: Page, child?: string): Promise<void> {
  await page.reload();
  // A responsible is asked at the start whose home to show, so for him the child has to be named;
  // she comes straight to her own.
  if (child) await page.locator('page-my-pax').getByRole('button', { name: child }).click();
  await expect(homeOf(page)).toBeVisible();
  await settled(page);
}

async function signUp(page: Page, world: World): Promise<void> {
  await begin(page, JULIA.celular, 'Sou Passageiro');
  await fillStep(page, 'Nome', 'Júlia', 'Paiva');
  await fillStep(page, 'E-mail', JULIA.email, JULIA.email);
  await fillStep(page, 'RG', JULIA.rg, BIRTHDAY);
  await acceptTerms(page);
  await fillStep(page, 'Senha', JULIA.senha, JULIA.senha);
  await registration.answer(page, 'Sim, certeza');
  await page.getByRole('button', { name: 'SMS', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Quase lá!' })).toBeVisible();
  // Takes the first message sent, so nothing may cause another one before this step.
  const [message] = await world.sent();
  await typeCode(page, message!.codigo!);
  await button(page, 'Validar').click();
  await expect(homeOf(page)).toBeVisible();
}

async function readProposal(page: Page): Promise<void> {
  await tapEntry(page, 'Proposta', 'Adicionar proposta');
  await page.getByRole('radio', { name: 'Porto Seguro' }).check();
  await tap(page, 'Validar');
  await offers.expectInFront(page, 'AddProposalPage');
  // The field expects digits as text, while the id is shared with the server's trips.
  await page.getByLabel('ID da proposta').fill(String(PORTO));
  await tap(page, 'Validar');
  const offer = await offers.turnCover(page);
  await expect(offer.locator('offer-price')).toContainText(/R\$\s2\.800,00\s+à vista/);
  await offer.getByRole('button', { name: 'Fechar' }).click();
}

/** She stops where her father's data are asked for. */
async function register(page: Page): Promise<void> {
  const { submit, choose, giveStreet, FREE_CPF } = registration;
  await registration.wantToGo(page);
  await submit(page, 'new-pax', { rg: JULIA.rg, birthDate: BIRTHDAY, cpf: FREE_CPF });
  await submit(page, 'pax-name', { firstName: 'Júlia', lastname: 'Paiva' });
  await choose(page, 'pax-gender', 'Feminino');
  await submit(page, 'pax-contact-informations', { email: JULIA.email });
  await giveStreet(page);
  await submit(page, 'pax-address');
  // Being asked for the responsible shows that her own part is complete. `nameFather` sets out
  // again from the home and must arrive at this very page, so what she entered has to outlast the
  // way back.
  await registration.at(page, 'responsibles-data');
  await goBackHome(page);
}

async function nameFather(page: Page): Promise<void> {
  const { at, submit, choose, answer } = registration;
  await registration.wantToGo(page);
  await button(await at(page, 'responsibles-data'), 'Ok, entendi.').click();
  await submit(page, 'resp-documents', { respName: FATHER.nome, respCpf: FATHER.cpf });
  await choose(page, 'kinship', 'Pai');
  await submit(page, 'contact-person', { respNumberCel: FATHER.celular, respEmail: FATHER.email });
  await answer(page, 'Sim, certeza.');
  await button(await at(page, 'just-wait'), 'Ver status').click();
  // This question comes up after the status; unanswered, it would lie over the home that
  // `expectHome` looks at next.
  await answer(page, 'Avaliar mais tarde');
}

async function signInByMessage(page: Page, world: World): Promise<void> {
  // Found by his number, because her own code was sent before and is among the messages too. It
  // exists only after `nameFather` has handed in his data.
  const message = (await world.sent()).find(({ celular }) => celular === FATHER.celular);
  await openLogin(page, FATHER.celular);
  await page.getByLabel('Senha').fill(message!.senha!);
  await button(page, 'Entrar').click();
  await page.locator('page-my-pax').getByRole('button', { name: 'Júlia Paiva' }).click();
  // The list of passengers must be gone before the home is judged, since it may lie above it.
  await expect(page.locator('page-my-pax')).toHaveCount(0);
  await expect(homeOf(page)).toBeVisible();
}

async function buyBySlip(page: Page): Promise<void> {
  await checkout.buyOffer(page);
  await registration.answer(page, 'Prosseguir');
  await offers.expectInFront(page, 'ResponsiblePersonalDataPage');
  await fill(page, { 'Nome completo': FATHER.nome, 'Data de nascimento': '09031978', RG: '187654321' });
  await button(page, 'Continuar').click();
  await kit.reserveKit(page);
  // The boundary before the 5 keeps `15x` from being taken for it. This choice decides the number
  // of slips that he sees later.
  await checkout.choose(page, 'Parcelado', /^Boleto/, /\b5x/);
  await checkout.declineGuarantee(page);
  await expect(checkout.summaryOf(page)).toContainText('Viagem de Júlia');
  await tap(checkout.summaryOf(page), 'Continuar');
  await checkout.expectAboveHome(page, 'SubscriptionCompletedPage');
  await settled(page);
  // The closing page lies above the home, and the back key must lead from there to the home, not
  // into the payment again.
  await goBackHome(page);
}

async function fillMedicalRecord(page: Page): Promise<void> {
  const { inFront, choose } = medical;
  // Enters by the shortcut on the home, which must therefore still be there; sending the record
  // takes it away.
  await homeOf(page).getByRole('button', { name: MEDICAL_RECORD }).click();
  await tap(await inFront(page, 'MedicalRecordIntroPage'), 'Continuar');
  const form = await inFront(page, 'MedicalRecordStep_1Page');
  await form.getByLabel('Peso').fill('56');
  await form.getByLabel('Altura').fill('164');
  await choose(form, 'Sabe nadar?', 'Sim');
  await tap(form, 'Próximo');
  await choose(form, 'alergia a algum medicamento', 'Sim', 'Dipirona');
  await choose(form, 'restrição alimentar', 'Não');
  await choose(form, 'uso contínuo', 'Não');
  await tap(form, 'Próximo');
  await form.getByLabel('Quem devemos avisar?').fill('Antônio, pai');
  await tap(form, 'salvar');
  await tap(await inFront(page, 'MedicalRecordStep_6Page'), 'Enviar');
  // The record counts as sent only after this declaration, and the last page follows it.
  await medical.declare(page);
  // This button leads to the home by itself, so no steps back are needed here.
  await tap(await inFront(page, 'MedicalRecordStep_7Page'), 'Voltar para a Home');
}

async function orderKit(page: Page): Promise<void> {
  await kit.openKitForm(page);
  await kit.confirmSize(page);
  // The street from her registration is offered again, so she only has to confirm it.
  await expect(page.locator('page-gift-confirm-address')).toContainText(registration.ADDRESS.logradouro);
  await (await kit.tickAddress(page)).click();
  await registration.answer(page, 'Ok, pode mandar');
  await expect(page.locator('page-gift-order-status')).toContainText('Pedido realizado com sucesso!');
  await settled(page);
  await goBackHome(page);
}

async function buyParties(page: Page): Promise<void> {
  const { at, pickOption } = parties;
  await parties.acceptRules(await parties.openRules(page));
  await parties.confirmChoice(await parties.choose(page));
  // Each kind of extra has its own page, and they come in this order.
  for (const extras of ['Fotos', 'Acesso VIP', 'Atrações', 'Passeios']) {
    await button(await parties.pickExtras(page, extras), 'Continuar').click();
  }
  await button(await at(page, 'page-party-pack-purchase-summary'), 'Continuar').click();
  await (await parties.tickContract(page)).click();
  await button(await pickOption(page, 'generic-payment-method', 'PIX'), 'Continuar').click();
  await (await at(page, 'generic-bank-slip-payment')).locator('footer').getByRole('button').click();
  const end = await at(page, 'generic-bank-slip-payment-success');
  // The code is shown while the pack is still unpaid; the payment is then booked on the server
  // with the page still open.
  await expect(end.locator('qr-code')).toBeVisible();
  await page.request.post('/backend/pay');
  await end.getByRole('button', { name: 'Home' }).click();
  // The closing page has to be gone before the home's entry below it can be tapped.
  await expect(end).toHaveCount(0);
  await settled(page);
  await tapEntry(page, 'Festas e Opcionais', 'Minhas festas');
  await expect(await at(page, 'page-my-parties')).toContainText('Baile de despedida');
  await goBackHome(page);
}

async function giveBed(page: Page): Promise<void> {
  // A third phone with an account of its own, so neither of the other two sessions is disturbed.
  await openHome(page, accounts.twoTrips);
  await tapEntry(page, 'Preparativos', 'Room list');
  await registration.answer(page, 'Ok, continuar');
  // The name holds the count before the change, two of four beds taken; the test later looks for
  // the same room with three.
  await page.getByRole('button', { name: 'Quarto 202 - 2/4' }).click();
  await page.getByRole('button', { name: 'Adicionar passageiros' }).click();
  await page.getByRole('checkbox', { name: 'Júlia Paiva' }).click();
  await tap(page, 'Continuar');
  // The step ends with this confirmation still open. It shows that the server has taken her in,
  // and this phone is not used again.
  await expect(frontModal(page)).toContainText('Passageiros adicionados com sucesso');
}
