import { Samples, visitor } from '../sample.ts';

export const samples: Samples = {
  AccountTypePage: visitor({ isResponsible: true }),
  FinishedRegisterPage: visitor(),
  LoginDataPage: visitor({ isResponsible: true }),
  PhoneRegisterConfirmationPage: visitor({ phone: '(11) 9 0000-0009', isResponsible: true }),
  ProfileSelectionPage: visitor(),
  RegisterUserMailPage: visitor(),
  TavrinTripPage: visitor(),
  UserAreaPage: visitor({ isResponsible: true }),
  UserExistingPage: visitor({ params: '(11) 9 0000-0009' }),
  UserNamePage: visitor(),
};
