import { PageList, sheet } from '../../core/navigation/page-table';

export const SURVEY_PAGES: PageList = {
  ConfirmSurveyModalPage: sheet(() => import('./confirm-survey-modal-page')),
  SurveyPage: () => import('./survey-page'),
};
