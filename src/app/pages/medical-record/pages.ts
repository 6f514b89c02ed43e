/*
 * Maps page names to the modules that hold them, for both the current and the older questionnaire.
 * The imports are functions, so a module is loaded only when its page is asked for. The navigation
 * calls use these keys as plain strings, for example 'MedicalRecordStep_7PageOld'.
 */
import { PageList } from '../../core/navigation/page-table';

export const MEDICAL_RECORD_PAGES = {
  MedicalRecordIntroPage: () => import('./current/medical-record-intro-page'),
  MedicalRecordIntroPageOld: () => import('./older/medical-record-intro-page-old'),
  MedicalRecordStep_1Page: () => import('./current/medical-record-step-1-page'),
  // Four entries share this module, so the key has to equal the name of the exported class.
  MedicalRecordStep_1PageOld: () => import('./older/question-pages'),
  MedicalRecordStep_2PageOld: () => import('./older/medical-record-step-2-page-old'),
  MedicalRecordStep_3PageOld: () => import('./older/question-pages'),
  MedicalRecordStep_4PageOld: () => import('./older/question-pages'),
  MedicalRecordStep_5PageOld: () => import('./older/question-pages'),
  MedicalRecordStep_6Page: () => import('./current/medical-record-step-6-page'),
  MedicalRecordStep_6PageOld: () => import('./older/medical-record-step-6-page-old'),
  MedicalRecordStep_7Page: () => import('./current/medical-record-step-7-page'),
  MedicalRecordStep_7PageOld: () => import('./older/medical-record-step-7-page-old'),
} satisfies PageList;
