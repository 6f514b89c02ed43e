/*
 * Ties the page names of this flow to lazy imports, so a page's code is fetched when asked for.
 */
import { PageList, sheet } from '../../core/navigation/page-table';

export const ACCESS_CODE_PAGES = {
  AccessCodePage: () => import('./access-code-page'),
  CodeSentPage: () => import('./code-sent-page'),
  ModalUserAccessCodePage: sheet(() => import('./modal-user-access-code-page')),
  PhoneVerificationPage: () => import('./phone-verification-page'),
} satisfies PageList;
