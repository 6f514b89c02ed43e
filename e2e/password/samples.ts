/*
 * Pairs password pages with whoever opens them: an account and its child once, otherwise a
 * visitor.
 */
import { Samples, visitor } from '../sample.ts';
import { accounts } from '../support.ts';

export const samples: Samples = {
  CreateResponsiblePasswordPage: { as: accounts.family, child: accounts.daughter },
  NewPasswordSentPage: visitor(),
  PasswordRecoverPage: visitor(),
  PasswordSentPage: visitor(),
};
