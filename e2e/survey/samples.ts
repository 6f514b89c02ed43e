/*
 * Lists the survey's two pages as samples with no settings of their own.
 */
import { Samples } from '../sample.ts';

export const samples: Samples = {
  ConfirmSurveyModalPage: {},
  SurveyPage: {},
};
