/*
 * Drives four submissions of the medical record up to their last button, two for each of the two
 * questionnaires. An entry of the table holds the request that is expected, a reach function that
 * takes a page to the button, the label of that button and the sign of success. The reach
 * functions share the helpers in steps.ts. They differ mainly in where the answers come from:
 * typed in, already on file or waiting as a draft in the session.
 */
import * as medical from '../../backend/features/medical-record/accounts.ts';
import { returning, returningParent } from '../../backend/features/proposals/accounts.ts';
import { placeIdOf } from '../../backend/world/families.ts';
import { Decisions, says, asks, openAs, openEntry } from '../decision.ts';
import { arriveAt, tapTo } from '../responsible/steps.ts';
import { frontPage, openAsResponsible, openPage, setSession, tap } from '../support.ts';
import * as record from './steps.ts';

/**
 * The end anchor keeps longer paths from matching. The method alone tells a first sending (POST)
 * from a change (PUT).
 */
const HEALTH = /pax\/\d+\/saude$/;
export const MEDICAL_NOTE = 'Insulina de oito em oito horas';
/**
 * 1 is yes and 0 is no. The remark is left out because its two users add it differently: as the
 * text observacao on file, and as observacaoPax: 0 in the draft.
 */
const OLDER_ANSWERS = {
  ...{ tratamentoPax: 1, tratamento: MEDICAL_NOTE, acompPsicologico: 0, medicacaoPax: 0, diabetes: 0 },
  ...{ antecedentesClinicosGrave: 0, alergiaPax: 0, outrasAlergias: 0, convulsao: 0, sonambulismo: 0 },
};

export const decisions = {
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
      // A locator is looked up anew at each action, so the form taken at the start also finds the
      // questions that come after each Próximo.
      await form.getByLabel('Quem devemos avisar?').fill('A mãe');
      await form.locator('.button:not(.outlined)').last().click();
      await arriveAt(page, 'MedicalRecordStep_6Page');
    },
    button: 'Enviar',
    confirm: asks('Confirmar'),
    success: 'page-medical-record-step-7',
    plainYes: true,
  },
  'record: medical, changed': {
    request: ['PUT', HEALTH],
    async reach({ page }) {
      await openEntry(page, [medical.renata, medical.davi], 'Informações de', 'Ficha médica');
      await arriveAt(page, 'MedicalRecordStep_6Page');
      // Blocks count from zero, so 1 opens the second Editar button of the review.
      await record.choose(await record.edit(page, 1), 'uso contínuo', 'Sim', MEDICAL_NOTE);
    },
    button: 'Atualizar',
    success: 'body:not(:has(ion-modal question-card))',
    plainYes: true,
    endsWith: 'a refusal',
  },
  'record: medical, older': {
    request: ['PUT', HEALTH],
    async reach({ page, world }) {
      // With a record on file before the app opens, Continuar leads from the intro straight to
      // step 6, and the sending is a PUT.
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
    plainYes: true,
  },
  'record: medical, older, for the first time': {
    request: ['POST', HEALTH],
    async reach({ page }) {
      await openAsResponsible(page, medical.sergio, medical.murilo);
      // Nothing is put on file here. The answers wait in the session as a draft, which is why this
      // one is sent by POST.
      await setSession(page, { medicalTempOld: { ...OLDER_ANSWERS, observacaoPax: 0 } });
      await openPage(page, 'MedicalRecordStep_3PageOld');
      await record.choose(await record.inFront(page, 'MedicalRecordStep_3PageOld'), 'acrescentar', 'Não');
      await tapTo(page, 'Continuar', 'MedicalRecordStep_6PageOld');
    },
    button: 'Enviar',
    confirm: asks('Confirmar'),
    success: says('Ficha Médica enviada'),
    plainYes: true,
  },
} satisfies Decisions;
