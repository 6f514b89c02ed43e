/*
 * Pairs page names with visitors, `AccessCodePage` alone with `isResponsible` false.
 */
import { Samples, visitor } from '../sample.ts';

export const samples: Samples = {
  AccessCodePage: visitor({ isResponsible: false }),
  CodeSentPage: visitor(),
  ModalUserAccessCodePage: visitor(),
  PhoneVerificationPage: visitor(),
};
