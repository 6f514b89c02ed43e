import { PaxRecord } from '../../../core/users/routes-provider';

export interface Typed {
  rg: string;
  /** "YYYY-MM-DD" */
  birthDate: string;
  cpf: string;
}

/** Whoever registers himself gets no choice: the first record is his. */
export function pageAfterLookup(
  found: readonly PaxRecord[],
  typed: Typed,
  isPax: boolean,
): [page: string, params: Record<string, unknown>] {
  if (!found.length) return ['PaxNamePage', { ...typed }];
  return isPax
    ? ['PaxNamePage', { passenger: found[0], cpf: typed.cpf }]
    : ['ProposalFoundPage', { passengers: found }];
}
