import { PageName } from '../../core/navigation/page-names';
import { PageStack } from '../../core/navigation/page-stack';

export const CORRECTED = 'Dados alterados com sucesso.';

/** The pages that a correction begins at when it was opened from the home itself. */
const BEGINNINGS: readonly string[] = [
  'ContactPersonPage',
  'KinshipPage',
  'PaxNamePage',
  'RespDocumentsPage',
  'ResponsiblesDataPage',
] satisfies PageName[];

/** Back to the list that a correction was begun from; to the home when it was opened from there. */
export async function leaveCorrection(stack: PageStack): Promise<void> {
  const [, second] = await stack.views();
  await (second && BEGINNINGS.includes(second.page) ? stack.backToFirst() : stack.backToSecond());
}
