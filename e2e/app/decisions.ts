import type { Locator, Page } from '@playwright/test';
import * as slips from '../../backend/features/bank-slips/accounts.ts';
import { CLASS_TRIP, commissionIdOf, leader, outsider } from '../../backend/features/commission/accounts.ts';
import { yasmin } from '../../backend/features/help/accounts.ts';
import * as kit from '../../backend/features/kit/accounts.ts';
import * as medical from '../../backend/features/medical-record/accounts.ts';
import * as partyOrders from '../../backend/features/party-orders/accounts.ts';
import { igor } from '../../backend/features/party-purchase/accounts.ts';
import {
  FULL_TRIP,
  OLDER_TRIP,
  returning,
  returningParent,
  seeker,
} from '../../backend/features/proposals/accounts.ts';
import { clara } from '../../backend/features/registration/accounts.ts';
import * as payers from '../../backend/features/responsible-data/accounts.ts';
import * as shoppers from '../../backend/features/shop/accounts.ts';
import * as checkout from '../../backend/features/trip-checkout/accounts.ts';
import { newcomer } from '../../backend/accounts.ts';
import { placeIdOf } from '../../backend/world/families.ts';
import { STUDENTS_BORN } from '../../backend/world/people.ts';
import { pricesOf } from '../../backend/world/prices.ts';
import { PORTO, trip } from '../../backend/world/trips.ts';
import * as gift from '../gift/steps.ts';
import * as record from '../medical-record/steps.ts';
import * as party from '../party-pack/steps.ts';
import * as registration from '../pax-registration/steps.ts';
import * as road from '../payment/road.ts';
import { arriveAt, field, fill, tapTo } from '../responsible/steps.ts';
import type { Stage } from '../sample.ts';
import * as shop from '../shop/steps.ts';
import { Account, PASSWORD, accounts, choosePhoto, expect, frontModal, frontPage, homeOf } from '../support.ts';
import { openApp, openAsResponsible, openHome, openPage, setSession, settled, tapEntry } from '../support.ts';
import { openSlips } from '../ticket/support.ts';

/** A tap that orders, pays, cancels, refunds, uploads or sends a record. */
export interface Decision {
  /** The request that must not go twice: its method, and the end of its path. */
  request: [method: string, path: RegExp];
  /** How many of them one decision is, where it is several files. */
  files?: number;
  /** From the app's start, with everything filled in, to the screen that has the button. */
  reach(stage: Stage): Promise<unknown>;
  /** The button's name on that screen. */
  button: string | RegExp;
  /** Goes through the questions that the button asks, up to the button that sends. */
  confirm?(page: Page): Promise<Locator>;
  /** A selector of what only a success shows. */
  success: string;
  /** A failure leaves the screen as it was and says nothing. */
  untold?: true;
  /** What is meant to close this screen. The feature's own journey goes that way, and the table leaves it out. */
  endsWith?: 'back' | 'a refusal';
}

const PRICES = pricesOf(trip(PORTO));
const TRIP_ORDER: Decision['request'] = ['POST', /usuarios\/\d+\/pedido$/];
const SHOP_ORDER: Decision['request'] = ['POST', /pedido-ecommerce$/];
const PARTY_ORDER: Decision['request'] = ['POST', /passeiosBaladas\/pedido$/];
const UPLOAD: Decision['request'] = ['POST', /pax\/\d+\/documentos$/];
const HEALTH = /pax\/\d+\/saude$/;
export const MEDICAL_NOTE = 'Insulina de oito em oito horas';
export const NEW_PASSWORD = 'mar azul 27';

const says = (text: string): string => `:text("${text}")`;
const named = (page: Page, name: string): Locator => page.getByRole('button', { name, exact: true });
const tap = (page: Page, name: string): Promise<void> => road.tap(frontPage(page), name);
const asks = (name: string) => async (page: Page) => named(page, name);

async function openAs(page: Page, [person, child]: [Account, Account?], name: string, params?: object): Promise<void> {
  await (child ? openAsResponsible(page, person, child) : openHome(page, person));
  await openPage(page, name, params);
  await arriveAt(page, name);
}

async function openEntry(page: Page, [person, child]: [Account, Account?], entry: string, sub?: string): Promise<void> {
  await (child ? openAsResponsible(page, person, child) : openHome(page, person));
  await tapEntry(page, entry, sub);
  await expect(page.locator(sub ? 'page-new-sub-menu' : 'page-new-menu')).toBeHidden();
  await settled(page);
}

async function photograph(page: Page, count: number, accept?: string): Promise<void> {
  for (let at = 0; at < count; at++) {
    const card = frontPage(page).locator('photo-card').nth(at);
    await choosePhoto(page, () => card.getByRole('button').first().click());
    if (accept) await named(page, accept).click();
    await expect(card).toContainText('Falta enviar');
  }
}

async function typeAlterar(page: Page): Promise<Locator> {
  await named(page, 'Prosseguir').click();
  await page.locator('ion-alert, ion-modal').getByRole('textbox').fill('ALTERAR');
  return named(page, 'Alterar forma de pagamento');
}

async function signContract({ page }: Stage): Promise<void> {
  await road.openWithChoice(page, 'RespSignaturePage', { paymentMethodId: 7 }, { proposalCheckout: PRICES });
  await road.tap(page.locator('page-resp-signature'), 'Clique aqui para assinar');
  await road.sign(page);
}

async function partyContract({ page }: Stage): Promise<Locator> {
  await openAs(page, [igor], 'PartyPackPurchasePage');
  await party.confirmChoice(await party.choose(page));
  await road.tap(await party.pickExtras(page, 'Passeios'), 'Continuar');
  await road.tap(await party.at(page, 'page-party-pack-purchase-summary'), 'Continuar');
  return party.tickContract(page);
}

async function partyPayment(stage: Stage, method: string): Promise<void> {
  await (await partyContract(stage)).click();
  await road.tap(await party.pickOption(stage.page, 'generic-payment-method', method), 'Continuar');
}

const partyHub = (page: Page, account: Account): Promise<void> =>
  openEntry(page, [account], 'Festas e Opcionais', 'Pedidos de festas');

const OLDER_ANSWERS = {
  ...{ tratamentoPax: 1, tratamento: MEDICAL_NOTE, acompPsicologico: 0, medicacaoPax: 0, diabetes: 0 },
  ...{ antecedentesClinicosGrave: 0, alergiaPax: 0, outrasAlergias: 0, convulsao: 0, sonambulismo: 0 },
};

export const DECISIONS = {
  'trip: order by slip': {
    request: TRIP_ORDER,
    reach: ({ page }) => road.openWithChoice(page, 'PurchaseSummaryPage', { paymentMethodId: 7 }),
    button: 'Continuar',
    success: 'page-subscription-completed',
  },
  'trip: order by card': {
    request: TRIP_ORDER,
    async reach({ page }) {
      await road.openWithChoice(page, 'PaymentCreditCardPage', { paymentMethodId: 1 }, { checkout: PRICES });
      await road.fillCard(road.cardPageOf(page));
    },
    button: 'Continuar',
    success: 'page-payment-sent',
  },
  'trip: signature': { request: UPLOAD, reach: signContract, button: 'Enviar', success: 'page-subscription-completed' },
  'trip: order after signing': {
    request: TRIP_ORDER,
    reach: signContract,
    button: 'Enviar',
    success: 'page-subscription-completed',
  },
  'trip: voucher given up': {
    request: ['PUT', /pedidos\/\d+\/cancelar$/],
    reach: ({ page }) => openEntry(page, [checkout.sergio, checkout.bruno], 'Voucher de atendimento'),
    button: 'Cancelar voucher',
    confirm: asks('Pagar pelo app'),
    success: 'page-payment-responsible',
  },
  'trip: order cancelled': {
    request: ['PUT', /pedido\/\d+\/cancelar$/],
    reach: ({ page }) => openAsResponsible(page, slips.sergio, slips.bruno).then(() => openSlips(page)),
    button: 'Quero alterar minha forma de pagamento',
    confirm: typeAlterar,
    success: 'page-trip-offer',
  },
  'trip: slip issued anew': {
    request: ['POST', /sv\/reemitir$/],
    reach: ({ page }) =>
      openAsResponsible(page, slips.denise, slips.carolina).then(() => openSlips(page, { frozen: true })),
    button: /\(3\/10\)/,
    confirm: asks('Emitir nova parcela'),
    success: 'page-modal-informacoes-boleto',
  },
  'trip: transfer accepted': {
    request: ['PUT', /transferencia\/solicitacao\/\d+\/passageiros\/\d+$/],
    async reach({ page }) {
      await openEntry(page, [slips.diego], 'Meu pedido', 'Transferência de viagem');
      await frontPage(page).getByRole('checkbox').click();
    },
    button: 'Enviar',
    success: 'page-transf-trip:has-text("Status: Aceito")',
  },
  'trip: waiting list': {
    request: ['POST', /inserir-lista-espera$/],
    async reach({ page }) {
      await openHome(page, seeker);
      await setSession(page, { propostaListaEspera: FULL_TRIP });
      await openPage(page, 'InclusaoListaEsperaSolicitacaoPage');
      await fill(page, { 'nome do passageiro': 'Yasmin', 'sobrenome do passageiro': 'Farias' });
      await field(page, 'Feminino').check();
      await fill(page, { nome: 'Rita', sobrenome: 'Farias', 'e-mail do responsável': 'rita@exemplo.com' });
      await fill(page, { 'nº de cel com ddd do responsável': '11988887777' });
    },
    button: 'Entrar na lista de espera',
    success: says('Você está na lista de espera!'),
  },

  'shop: order by PIX': {
    request: SHOP_ORDER,
    reach: ({ page }) => shop.openSummary(page),
    button: 'Finalizar compra',
    success: 'page-pagamento-pix',
  },
  'shop: order by card': {
    request: SHOP_ORDER,
    async reach({ page }) {
      await openAsResponsible(page, shoppers.roberto, shoppers.manuela);
      await shop.beginPurchase(page);
      await shop.declineAll(page);
      await shop.choosePlan(page, 'Parcelado', 'Cartão sem juros');
      await shop.choose(page, 'opcoes-parcelamento', '6x');
      await road.tap(await shop.toSummary(page), 'Continuar');
      await shop.fillCard(shop.shopPage(page, 'pagamento-cartao'), road.CARD);
    },
    button: 'Continuar',
    success: 'page-pagamento-cartao-finalizado',
  },

  'parties: contract accepted': {
    request: ['POST', /passeiosBaladas\/contrato$/],
    reach: partyContract,
    button: 'Continuar',
    success: 'generic-payment-method',
  },
  'parties: order by PIX': {
    request: PARTY_ORDER,
    reach: (stage) => partyPayment(stage, 'PIX').then(() => party.at(stage.page, 'generic-bank-slip-payment')),
    button: /^(?!Voltar)/,
    success: 'generic-bank-slip-payment-success',
  },
  'parties: order by card': {
    request: PARTY_ORDER,
    async reach(stage) {
      await partyPayment(stage, 'Cartão');
      await road.tap(await party.pickOption(stage.page, 'generic-installments-payment', '2x'), 'Continuar');
      await party.fillCard(await party.at(stage.page, 'generic-credit-card-payment'));
    },
    button: 'Continuar',
    success: 'page-payment-sent',
  },
  'parties: order cancelled': {
    request: ['PUT', /passeiosBaladas\/pedido\/cancelar$/],
    async reach({ page }) {
      await partyHub(page, partyOrders.renata);
      await tapTo(page, 'Acompanhar status', 'PartyPackStatusPage');
    },
    button: 'Cancelar pedido',
    confirm: typeAlterar,
    success: 'page-my-parties',
  },
  'parties: refund': {
    request: ['POST', /passeiosBaladas\/reembolso$/],
    async reach({ page }) {
      await partyHub(page, partyOrders.davi);
      await tapTo(page, 'Solicitar reembolso', 'PartyPackAvailableRefundPage');
      await tapTo(page, 'Continuar', 'PartyPackAvailableDataRefundPage');
      const typed = { banco: 'Banco do Litoral', agência: '0123', 'nome completo': 'Ana Lima', cpf: '01234567890' };
      for (const [label, text] of Object.entries(typed)) await frontPage(page).getByLabel(label).fill(text);
      await fill(page, { Conta: '12345-6' });
      await frontPage(page).getByRole('radio', { name: 'conta poupança' }).check();
    },
    button: 'Continuar',
    success: 'page-party-pack-refund-success',
  },

  'kit: order': {
    request: ['POST', /delivery\/pedidos$/],
    async reach({ page }) {
      await openHome(page, kit.nina);
      await (await gift.openKitForm(page)).getByRole('radio', { name: 'M', exact: true }).check();
    },
    button: 'Finalizar pedido',
    async confirm(page) {
      await named(page, 'Confirmar').click();
      await (await gift.tickAddress(page)).click();
      return named(page, 'Ok, pode mandar');
    },
    success: 'page-gift-order-status',
  },

  "upload: passenger's document": {
    request: UPLOAD,
    async reach({ page }) {
      await (await openHome(page, accounts.step5)).getByRole('button', { name: 'Enviar documentos' }).click();
      await arriveAt(page, 'PaxScanDocumentPage');
      await photograph(page, 1);
    },
    button: 'Cadastrar documentos',
    confirm: asks('Sim!'),
    success: says('Documentos enviado'),
  },
  "upload: responsible's document": {
    request: UPLOAD,
    files: 2,
    async reach({ page }) {
      await openAs(page, [payers.patricia, payers.manuela], 'RespScanDocumentPage');
      await photograph(page, 2, 'Usar esta');
    },
    button: 'Cadastrar documentos',
    success: says('Documentos enviado'),
  },
  'upload: financial additive': {
    request: UPLOAD,
    files: 2,
    async reach({ page }) {
      await openEntry(page, [slips.bruno], 'Meu pedido', 'Aditivo financeiro');
      await tapTo(page, 'Enviar aditivo', 'FinancialAdditiveUploadPage');
      await photograph(page, 2, 'Usar esta');
    },
    button: 'Continuar',
    success: 'page-financial-additive-sent',
  },
  'upload: profile photo': {
    request: ['POST', /usuarios\/\d+\/foto$/],
    reach: ({ page }) => openAs(page, [accounts.step4], 'SettingsPage'),
    button: 'Alterar foto',
    async confirm(page) {
      await choosePhoto(page, () => named(page, 'Tirar Foto').click());
      return named(page, 'Usar');
    },
    success: 'page-settings .person img[src^=http]',
    untold: true,
  },

  'record: medical': {
    request: ['POST', HEALTH],
    async reach({ page }) {
      await openAs(page, [medical.renata, medical.helena], 'MedicalRecordIntroPage');
      await tapTo(page, 'Continuar', 'MedicalRecordStep_1Page');
      const form = frontPage(page);
      await form.getByLabel('Peso').fill('54');
      await form.getByLabel('Altura').fill('165');
      await record.choose(form, 'Sabe nadar?', 'Sim');
      await tap(page, 'Próximo');
      await record.choose(form, 'alergia a algum medicamento', 'Não');
      await record.choose(form, 'restrição alimentar', 'Não');
      await record.choose(form, 'uso contínuo', 'Sim', MEDICAL_NOTE);
      await tap(page, 'Próximo');
      await form.getByLabel('Quem devemos avisar?').fill('A mãe');
      await form.locator('.button:not(.outlined)').last().click();
      await arriveAt(page, 'MedicalRecordStep_6Page');
    },
    button: 'Enviar',
    confirm: asks('Confirmar'),
    success: 'page-medical-record-step-7',
  },
  'record: medical, changed': {
    request: ['PUT', HEALTH],
    async reach({ page }) {
      await openEntry(page, [medical.renata, medical.davi], 'Informações de', 'Ficha médica');
      await arriveAt(page, 'MedicalRecordStep_6Page');
      await record.choose(await record.edit(page, 1), 'uso contínuo', 'Sim', MEDICAL_NOTE);
    },
    button: 'Atualizar',
    success: 'body:not(:has(ion-modal question-card))',
    endsWith: 'a refusal',
  },
  'record: medical, older': {
    request: ['PUT', HEALTH],
    async reach({ page, world }) {
      await world.patch({
        medicalRecords: { [placeIdOf(returning)]: { older: { ...OLDER_ANSWERS, observacao: 'Óculos' } } },
      });
      await openAs(page, [returningParent, returning], 'MedicalRecordIntroPageOld');
      await tapTo(page, 'Continuar', 'MedicalRecordStep_6PageOld');
      await openPage(page, 'MedicalRecordStep_3PageOld');
      await record.choose(await record.inFront(page, 'MedicalRecordStep_3PageOld'), 'acrescentar', 'Não');
      await tapTo(page, 'Continuar', 'MedicalRecordStep_6PageOld');
    },
    button: 'Enviar',
    confirm: asks('Confirmar'),
    success: says('Comprar viagem da'),
  },
  'record: account': {
    request: ['POST', /tormi\/usuarios$/],
    async reach({ page }) {
      await openApp(page);
      await page.getByLabel('Número de celular').fill(newcomer.celular);
      for (const name of ['Buscar usuário', 'Sou Passageiro', 'Cadastrar']) await named(page, name).click();
      for (const [first, ...values] of [
        ['Nome', 'Mariana', 'Teles'],
        ['E-mail', newcomer.email, newcomer.email],
        ['RG', newcomer.rg, `1403${STUDENTS_BORN}`],
      ]) {
        await field(page, first!).click();
        for (const value of values) await page.keyboard.type(`${value}\n`);
      }
      await page.getByRole('checkbox', { name: 'li e concordo com os' }).click();
      for (const input of await frontPage(page).locator('input[type=password]').all()) await input.fill(NEW_PASSWORD);
    },
    button: 'Terminar',
    async confirm(page) {
      await named(page, 'Sim, certeza').click();
      return named(page, 'SMS');
    },
    success: says('Quase lá!'),
  },
  'record: passenger': {
    request: ['POST', /tormi\/pax$/],
    async reach({ page }) {
      await openHome(page, clara);
      await registration.wantToGo(page);
      await registration.submit(page, 'new-pax', {
        rg: '123456789',
        birthDate: '01022010',
        cpf: registration.FREE_CPF,
      });
      await registration.submit(page, 'pax-name', { firstName: 'Clara', lastname: 'Menezes' });
      await registration.choose(page, 'pax-gender', 'Feminino');
      await registration.submit(page, 'pax-contact-informations', { email: clara.email });
      await registration.giveStreet(page);
      await registration.at(page, 'pax-address');
    },
    button: 'Continuar',
    success: 'page-responsibles-data',
  },
  'record: responsible, named by the passenger': {
    request: ['PUT', /pax\/\d+\/resp$/],
    async reach({ page }) {
      await openAs(page, [accounts.step2], 'ResponsiblesDataPage');
      await tap(page, 'Ok, entendi.');
      await registration.submit(page, 'resp-documents', { respName: 'Lúcia Menezes', respCpf: '52998224725' });
      await registration.choose(page, 'kinship', 'Mãe');
      const contact = await registration.at(page, 'contact-person');
      await contact.locator('input[name=respNumberCel]').fill('11987654321');
      await contact.locator('input[name=respEmail]').fill('lucia@exemplo.com.br');
    },
    button: 'Continuar',
    confirm: asks('Sim, certeza.'),
    success: 'page-just-wait',
  },
  "record: responsible's own data": {
    request: ['PUT', /pax\/\d+\/resp$/],
    async reach({ page }) {
      await road.acceptOffer(page, payers.patricia, payers.manuela);
      await arriveAt(page, 'ResponsiblePersonalDataPage');
      await fill(page, { 'Nome completo': 'PATRÍCIA SIQUEIRA', 'Data de nascimento': '17041981', RG: '23456789' });
    },
    button: 'Continuar',
    success: 'page-gift-order',
  },
  'record: second responsible': {
    request: ['PUT', /segundoResp\/\d+$/],
    async reach({ page }) {
      await openEntry(page, [payers.patricia, payers.manuela], 'Informações de', 'Cadastrar 2º Responsável');
      await fill(page, {
        'Nome completo': 'Jorge Lima',
        'Número de celular': '11987651234',
        'E-mail': 'j@exemplo.com',
      });
      await tapTo(page, 'Continuar', 'RespKinshipPage');
      await field(page, 'Pai').check();
    },
    button: 'Continuar',
    success: 'page-snd-resp-added',
  },
  'record: payer': {
    request: ['POST', /respFinanceiro$/],
    async reach({ page }) {
      await openAs(page, [payers.patricia, payers.manuela], 'FinancialRespDocsPage');
      await fill(page, { 'Nome completo': 'Jorge Lima', RG: '112223334', CPF: '52998224725' });
      await tapTo(page, 'Continuar', 'FinancialResponsibleInfoPage');
      await fill(page, { 'E-mail': 'jorge@exemplo.com.br', 'Número de celular': '11987651234' });
    },
    button: 'Enviar',
    success: 'page-payment-explanation',
  },
  'record: who picks up': {
    request: ['POST', /retirada-passageiro$/],
    async reach({ page }) {
      await openEntry(page, [kit.otavio, kit.caio], 'Preparativos', 'Autorização de desembarque');
      await frontPage(page).getByLabel('Nome').fill('Jorge Prado');
    },
    button: 'Enviar',
    success: says('Autorização registrada'),
  },
  'record: companion at the meeting': {
    request: ['PUT', /comissao\/participantes\/\d+$/],
    async reach({ page }) {
      await openHome(page, leader);
      await homeOf(page).getByRole('button', { name: 'Minha reunião' }).click();
      await page.getByLabel('Nome do responsável').fill('Ana Siqueira');
      await page.getByLabel('Celular do responsável').fill('11987654321');
    },
    button: 'Ver dados da reunião',
    success: 'page-meeting-qrcode',
    endsWith: 'back',
  },
  'record: room mates': {
    request: ['POST', /quarto\/202$/],
    async reach({ page }) {
      await openEntry(page, [accounts.step5], 'Preparativos', 'Room list');
      await road.tap(frontModal(page), 'Ok, continuar');
      await frontPage(page).getByRole('button', { name: 'Quarto 202' }).click();
      await tapTo(page, 'Adicionar passageiros', 'RoomListAddPassengersPage');
      await frontPage(page).getByRole('checkbox', { name: 'Yasmin Assis' }).click();
    },
    button: 'Continuar',
    success: says('Passageiros adicionados'),
  },
  'record: survey': {
    request: ['POST', /analise\/resposta$/],
    async reach({ page }) {
      await openEntry(page, [yasmin], 'A Tavrin', 'Pesquisa');
      const option = (name: string): Locator =>
        page.getByRole('radio', { name }).or(page.getByRole('checkbox', { name }));
      await option('Outro jeito').click();
      await page.getByLabel('Quais?').fill('Minha irmã foi');
      for (const name of ['As festas', 'Nunca', 'Pop', 'WhatsApp']) {
        await tap(page, 'Continuar');
        await option(name).click();
      }
      await tap(page, 'Continuar');
    },
    button: 'Finalizar',
    confirm: asks('Sim'),
    success: says('Obrigado por responder'),
  },
  'record: profile': {
    request: ['PUT', /usuarios\/\d+$/],
    async reach({ page }) {
      await openAs(page, [accounts.step4], 'ChangeInfoPage');
      await fill(page, { Nome: 'Mila' });
    },
    button: 'Alterar',
    success: says('Dados alterados'),
  },
  'record: password': {
    request: ['POST', /alterarSenha$/],
    async reach({ page }) {
      await openAs(page, [accounts.step4], 'ChangePasswordPage');
      const inputs = frontPage(page).locator('input');
      for (const [at, text] of [PASSWORD, NEW_PASSWORD, NEW_PASSWORD].entries()) await inputs.nth(at).fill(text);
    },
    button: 'Alterar',
    success: says('Senha alterada'),
  },
  'record: joining a trip': {
    request: ['POST', /proposta\/semComissao[\w-]+$/],
    async reach({ page }) {
      await openAs(page, [seeker], 'AddProposalPage');
      await page.getByLabel('ID da proposta').fill(String(OLDER_TRIP));
    },
    button: 'Validar',
    success: 'page-proposal',
  },
  'record: friend added to the group': {
    request: ['PUT', /comissao\/participantes(\/\w+)?$/],
    async reach({ page }) {
      await openAs(page, [leader], 'PhoneAddPage', { comissionId: commissionIdOf(CLASS_TRIP) });
      await page.getByLabel('Número de celular').fill(outsider.celular);
    },
    button: 'Adicionar',
    success: says('foi adicionado ao seu grupo'),
  },
  'record: account deleted': {
    request: ['DELETE', /usuarios\/desativar\/\d+$/],
    reach: ({ page }) => openAs(page, [accounts.step4], 'SettingsPage'),
    button: 'Deletar conta',
    confirm: asks('Sim, certeza'),
    success: 'page-verify-user',
  },
} satisfies Record<string, Decision>;

/** Goes all the way to the button, and gives it. */
export async function buttonOf(stage: Stage, { reach, button }: Decision): Promise<Locator> {
  await reach(stage);
  await settled(stage.page);
  const screen = (await frontModal(stage.page).count())
    ? stage.page.locator('ion-modal').first()
    : frontPage(stage.page);
  return screen.getByRole('button', { name: button, exact: true }).last();
}
