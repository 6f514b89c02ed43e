/*
 * Gives the pages of both medical questionnaires a person, a child and a draft to be shown with. A
 * before hook puts the draft into the session: medicalTemp for the current questionnaire,
 * medicalTempOld for the older one. The two intro pages go without a draft.
 */
import { davi, helena, murilo, renata, sergio } from '../../backend/features/medical-record/accounts.ts';
import { SECTIONS, demoAnswers } from '../../backend/features/medical-record/questionnaire.ts';
import { LONG, Sample, Samples } from '../sample.ts';
import { setSession } from '../support.ts';

/**
 * The demo answer is spread last, so its fields win over those of the question with the same id.
 */
const secoes = SECTIONS.map(({ titulo, perguntas }) => ({
  titulo,
  perguntas: perguntas.map((question) => ({ ...question, ...demoAnswers()[question.id] })),
}));

const current: Sample = {
  as: renata,
  child: davi,
  before: ({ page }) => setSession(page, { medicalTemp: { secoes } }),
};

/**
 * Yes and no appear here both as booleans and as 0, and LONG stretches the text to try the layout.
 */
const medicalTempOld = {
  status: 0,
  tratamentoPax: true,
  tratamento: `Asma, com a Dra. ${LONG}`,
  alergiaPax: false,
  diabetes: 0,
};
const older: Sample = { as: sergio, child: murilo, before: ({ page }) => setSession(page, { medicalTempOld }) };

export const samples: Samples = {
  MedicalRecordIntroPage: { as: renata, child: helena },
  MedicalRecordIntroPageOld: { as: sergio, child: murilo },
  MedicalRecordStep_1Page: current,
  MedicalRecordStep_1PageOld: older,
  MedicalRecordStep_2PageOld: older,
  MedicalRecordStep_3PageOld: older,
  MedicalRecordStep_4PageOld: older,
  MedicalRecordStep_5PageOld: older,
  MedicalRecordStep_6Page: current,
  MedicalRecordStep_6PageOld: older,
  MedicalRecordStep_7Page: {},
  MedicalRecordStep_7PageOld: older,
};
