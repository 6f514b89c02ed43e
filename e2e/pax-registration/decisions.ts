/*
 * Describes the moments at which a passenger's or responsible's data is sent, one entry for each.
 * The reach function of an entry signs in and walks the real pages up to the deciding tap, but
 * does not make it. The remaining fields say which button sends, which question may come in
 * between, which request must result, and what the screen shows on success. The walking is done
 * with the step helpers that the registration tests use, so a change in the order of the form
 * steps affects both.
 */
import * as slips from '../../backend/features/bank-slips/accounts.ts';
import { bruna, clara, paula, tiago } from '../../backend/features/registration/accounts.ts';
import { dayText } from '../../backend/world/days.ts';
import { Decisions, UPLOAD, says, named, asks, openAs, openEntry, photograph } from '../decision.ts';
import { arriveAt } from '../responsible/steps.ts';
import { accounts, expect, frontModal, frontPage, openHome, openSignedIn, tap } from '../support.ts';
import * as registration from './steps.ts';

/**
 * The satisfies clause at the end checks each entry against Decisions and still keeps the exact
 * keys in the type. A success is either a message, wrapped in says, or a plain selector of the
 * page that follows.
 */
export const decisions = {
  "upload: passenger's document": {
    request: UPLOAD,
    async reach({ page }) {
      await (await openHome(page, accounts.step5)).getByRole('button', { name: 'Enviar documentos' }).click();
      await arriveAt(page, 'PaxScanDocumentPage');
      // The photo is chosen but not sent. The upload itself is left to the button named below.
      await photograph(page, 1);
    },
    button: 'Cadastrar documentos',
    confirm: asks('Sim!'),
    success: says('Documentos enviado'),
  },
  'record: passenger': {
    request: ['POST', /tormi\/pax$/],
    // The pattern for the request ends in $, so it matches the POST to /pax itself and not one to
    // a path below it.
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
      // Only waits for the address step. Submitting it here would already send the passenger.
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
      // Filled directly, because the submit helper would also press the button, and that tap
      // belongs to the decision.
      await contact.locator('input[name=respNumberCel]').fill('11987654321');
      await contact.locator('input[name=respEmail]').fill('lucia@exemplo.com.br');
    },
    button: 'Continuar',
    confirm: asks('Sim, certeza.'),
    success: 'page-just-wait',
  },
  'upload: document deleted': {
    request: ['DELETE', /passageiro\/documento\/\d+$/],
    // Only a document that was sent can be deleted this way, so a complete upload comes first.
    async reach({ page }) {
      await openAs(page, [accounts.step5], 'PaxScanDocumentPage');
      await photograph(page, 1);
      await tap(page, 'Cadastrar documentos');
      for (const name of ['Sim!', 'Ok']) await named(page, name).click();
      // The upload's message must be gone before the delete button is tapped. Success is then read
      // from the page no longer containing the word Enviada, which the sent photo had put there.
      await expect(frontModal(page)).toHaveCount(0);
    },
    button: 'Deletar documentos',
    confirm: asks('Deletar'),
    success: 'page-pax-scan-document:not(:has-text("Enviada"))',
  },
  'record: passenger, corrected': {
    request: ['PUT', /pax\/\d+$/],
    // Takes the route of a refused slip. The pattern ends after the digits: /pax/12 fits, while
    // /pax/12/resp belongs to the responsible's entries.
    async reach({ page }) {
      await openEntry(page, [slips.denise, slips.carolina], 'Boletos');
      await frontPage(page).getByRole('button', { name: '7/10' }).click();
      await registration.answer(page, 'Atualizar CEP');
      await registration.submit(page, 'pax-contact-informations');
      await registration.answer(page, 'SIM');
      await registration.giveStreet(page);
      await registration.at(page, 'pax-address');
    },
    button: 'Continuar',
    success: says('Dados do passageiro atualizados'),
  },
  "record: passenger's RG and CPF": {
    request: ['POST', /tormi\/pax$/],
    async reach({ page }) {
      await openAs(page, [bruna], 'PaxDocumentsPage');
      // The request has the same address as that of a new passenger. Here just the RG is typed,
      // and its last character is a letter.
      await frontPage(page).getByLabel('RG').fill('22333444X');
    },
    button: 'Continuar',
    success: 'page-pax-scan-document',
  },
  'record: passenger taken on by a responsible': {
    request: ['POST', /responsavel\/acesso$/],
    async reach({ page }) {
      await openSignedIn(page, paula);
      await named(page, 'Adicionar Passageiro').click();
      // The lookup has to find this very passenger, so RG, CPF and birth date all come from his
      // account, the date turned into the text that the form takes.
      const { rg, cpf, nascimentoData } = tiago;
      await registration.submit(page, 'new-pax', { rg, cpf, birthDate: dayText(nascimentoData) });
      // Choosing the proposal sends nothing yet; the access is requested when the choice is
      // confirmed.
      await (await registration.at(page, 'proposal-found')).getByRole('radio', { name: 'Tiago' }).check();
    },
    button: 'Continuar',
    success: 'page-pax-name',
  },
  "record: responsible's contact, corrected": {
    request: ['PUT', /pax\/\d+\/resp$/],
    async reach({ page }) {
      await openEntry(page, [accounts.family, accounts.daughter], 'Informações de', 'Atualizar dados do responsável');
      // One field is changed and the form stays unsent, since both the button and its question are
      // part of the decision.
      await (
        await registration.at(page, 'contact-person')
      )
        .locator('input[name=respEmail]')
        .fill('novo@exemplo.com.br');
    },
    button: 'Continuar',
    confirm: asks('Sim, certeza.'),
    success: says('Dados alterados com sucesso'),
  },
} satisfies Decisions;
