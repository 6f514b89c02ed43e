/*
 * Maps the survey's page names to lazy imports; the invitation is a sheet.
 */
import { PageList, sheet } from '../../core/navigation/page-table';

export const SURVEY_PAGES = {
  ConfirmSurveyModalPage: sheet(() => import('./confirm-survey-modal-page')),
  SurveyPage: () => import('./survey-page'),
} satisfies PageList;
