/*
 * Names the four settings pages as samples, with no options set.
 */
import { Samples } from '../sample.ts';

export const samples: Samples = {
  ChangeInfoPage: {},
  ChangePasswordPage: {},
  DataUsageAuthorizationPage: {},
  SettingsPage: {},
};
