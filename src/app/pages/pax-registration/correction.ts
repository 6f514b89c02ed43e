import { PageStack } from '../../core/navigation/page-stack';
import { PAX_REGISTRATION_PAGES } from './pages';

export const CORRECTED = 'Dados alterados com sucesso.';

/** Back to the list that a correction was begun from; to the home when it was opened from there. */
export async function leaveCorrection(stack: PageStack): Promise<void> {
  const [, second] = await stack.views();
  await (second && second.page in PAX_REGISTRATION_PAGES ? stack.backToFirst() : stack.backToSecond());
}
