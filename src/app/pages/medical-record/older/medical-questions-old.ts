export interface MedicalQuestionOld {
  readonly title: string;
  /** The field of the answer. */
  readonly nameRadio: string;
  /** What the field holds for yes and for no. */
  readonly radios: typeof FLAGS | typeof NUMBERS;
  /** The field of the note that a yes asks for. */
  readonly nameArea?: string;
}

export interface MedicalTextFieldOld {
  readonly name: string;
  readonly placeholder: string;
}

/** Where a draft goes on. The numbers are those of the drafts on people's devices, and follow no order. */
export interface Bookmark {
  readonly viewNumber: number;
  readonly view: string;
}

export interface StepOld {
  readonly page: string;
  readonly subtitle?: string;
  /** The heading of its block in the review. */
  readonly heading?: string;
  readonly questions: readonly MedicalQuestionOld[];
  readonly next: Bookmark;
}

const FLAGS = { yes: true, no: false } as const;
const NUMBERS = { yes: 1, no: 0 } as const;
const CONDITIONS = 'TEXT.medical-record.medicalRecord5.title';

function question(
  key: string,
  nameRadio: string,
  radios: MedicalQuestionOld['radios'],
  nameArea?: string,
): MedicalQuestionOld {
  return { title: `TEXT.medical-record.${key}`, nameRadio, radios, nameArea };
}

export const REVIEW = 'MedicalRecordStep_6PageOld';
export const START: Bookmark = { viewNumber: 1, view: 'MedicalRecordStep_1PageOld' };

export const STEP_1: StepOld = {
  page: START.view,
  questions: [
    question('medicalRecord1.question1', 'tratamentoPax', FLAGS, 'tratamento'),
    question('medicalRecord1.question2', 'acompPsicologico', NUMBERS, 'acompPsicologicoObs'),
    question('medicalRecord1.question3', 'medicacaoPax', FLAGS, 'medicacao'),
    question('medicalRecord1.question4', 'antecedentesClinicosGrave', NUMBERS, 'antecedentesClinicosGraveObs'),
  ],
  next: { viewNumber: 2, view: 'MedicalRecordStep_4PageOld' },
};

export const STEP_4: StepOld = {
  page: 'MedicalRecordStep_4PageOld',
  subtitle: CONDITIONS,
  heading: CONDITIONS,
  questions: [
    question('medicalRecord4.question1', 'alergiaPax', FLAGS, 'alergia'),
    question('medicalRecord4.question2', 'outrasAlergias', NUMBERS, 'outrasAlergiasObs'),
    question('medicalRecord4.question3', 'convulsao', NUMBERS),
  ],
  next: { viewNumber: 5, view: 'MedicalRecordStep_5PageOld' },
};

export const STEP_5: StepOld = {
  page: 'MedicalRecordStep_5PageOld',
  subtitle: CONDITIONS,
  questions: [
    question('medicalRecord4.question4', 'diabetes', NUMBERS),
    question('medicalRecord5.question1', 'sonambulismo', NUMBERS),
  ],
  next: { viewNumber: 6, view: 'MedicalRecordStep_3PageOld' },
};

export const STEP_3: StepOld = {
  page: 'MedicalRecordStep_3PageOld',
  questions: [question('medicalRecord3.question1', 'observacaoPax', FLAGS, 'observacao')],
  next: { viewNumber: 6, view: REVIEW },
};

/** In the order in which they are asked. */
export const STEPS: readonly StepOld[] = [STEP_1, STEP_4, STEP_5, STEP_3];

/** No other step leads here. */
export const STEP_2 = {
  page: 'MedicalRecordStep_2PageOld',
  fields: [
    { name: 'febre', placeholder: 'TEXT.medical-record.fever' },
    { name: 'diarreia', placeholder: 'TEXT.medical-record.diarrhea' },
    { name: 'medicamentoEnjoo', placeholder: 'TEXT.medical-record.nausea' },
    { name: 'medicamentoTosse', placeholder: 'TEXT.medical-record.cough' },
  ] satisfies MedicalTextFieldOld[],
  next: { viewNumber: 3, view: STEP_3.page },
} as const;
