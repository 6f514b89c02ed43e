/*
 * Gives each page of the registration what it takes to show it by itself, to someone not signed
 * in. The phone and isResponsible stand for what the steps before would have handed on.
 */
import { Samples, visitor } from '../sample.ts';
import { holdTimers } from '../support.ts';

export const samples: Samples = {
  AccountTypePage: visitor({ isResponsible: true }),
  // It would go by itself while it is looked at.
  FinishedRegisterPage: { ...visitor(), before: ({ page }) => holdTimers(page, 3000) },
  LoginDataPage: visitor({ isResponsible: true }),
  PhoneRegisterConfirmationPage: visitor({ phone: '(11) 9 0000-0009', isResponsible: true }),
  ProfileSelectionPage: visitor(),
  RegisterUserMailPage: visitor(),
  TavrinTripPage: visitor(),
  UserAreaPage: visitor({ isResponsible: true }),
  UserExistingPage: visitor({ params: '(11) 9 0000-0009' }),
  UserNamePage: visitor(),
};
