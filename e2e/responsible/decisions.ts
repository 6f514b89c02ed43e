/*
 * Lists what a responsible can send to be recorded: documents, personal data, a second responsible
 * and a payer. Each entry names the request, a way that stops just before the deciding tap, the
 * button and what shows success, either a message or the page that comes next. Forms of several
 * pages send their record from the last one, so reach fills the earlier pages and goes on from
 * them.
 */
import * as payers from '../../backend/features/responsible-data/accounts.ts';
import { Decisions, UPLOAD, says, openAs, openEntry, photograph } from '../decision.ts';
import * as road from '../payment/road.ts';
import { frontPage } from '../support.ts';
import { arriveAt, field, fill, tapTo } from './steps.ts';

export const decisions = {
  "upload: responsible's document": {
    request: UPLOAD,
    parts: 2,
    async reach({ page }) {
      await openAs(page, [payers.patricia, payers.manuela], 'RespScanDocumentPage');
      // Two photographs, to match the two parts above.
      await photograph(page, 2, 'Usar esta');
    },
    button: 'Cadastrar documentos',
    success: says('Documentos enviado'),
  },
  "record: responsible's own data": {
    request: ['PUT', /pax\/\d+\/resp$/],
    async reach({ page }) {
      // This form is reached by way of an accepted offer, and its success is the next page on that
      // road.
      await road.acceptOffer(page, payers.patricia, payers.manuela);
      await arriveAt(page, 'ResponsiblePersonalDataPage');
      // The date is typed as bare digits, day first: 17 April 1981.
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
      // The kinship is the last thing asked, so the tap on this page sends the contact data from
      // the page before as well.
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
  "record: responsible's own data, in three steps": {
    request: ['PUT', /pax\/\d+\/resp$/],
    async reach({ page }) {
      // The request is the same as that of the single form above, but gathered over kinship,
      // contact and documents.
      await openAs(page, [payers.patricia, payers.manuela], 'RespKinshipPage');
      await field(page, 'Mãe').check();
      await frontPage(page).getByRole('checkbox').click();
      await tapTo(page, 'Continuar', 'RespContactInformationPage');
      await fill(page, { 'E-mail': payers.patricia.email, 'Número de celular': payers.patricia.celular });
      await tapTo(page, 'Continuar', 'RespDocsPage');
      await fill(page, { RG: '23456789', CPF: payers.patricia.cpf });
    },
    button: 'Enviar',
    success: 'page-payment-method',
  },
} satisfies Decisions;
