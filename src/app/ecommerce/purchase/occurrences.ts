import { failureText } from '../../core/http/answers';
import { HttpFailure, failureBody } from '../../core/http/http-interceptor';
import { formatLocalTime } from '../../core/text/local-dates';
import { Occurrence } from './occurrence-records';

export const OccurrenceCode = {
  CUPOM_REMOVIDO: 'COMPRA001',
  PLANO_REMOVIDO: 'COMPRA002',
  CARRINHO_DESATUALIZADO: 'COMPRA003',
  INADIMPLENTE: 'COMPRA004',
  PRODUTO_REMOVIDO: 'COMPRA005',
} as const;

export const BONUS_LEAVES = 'Os produtos vinculados ao cupom serão removidos.';

export interface OccurrenceOutcome {
  /** What goes with the alert: nothing, the choice of another plan, or a refresh of the cart. */
  readonly action: 'tell' | 'choosePlan' | 'refresh';
  readonly stops: boolean;
  readonly title: string;
  readonly text?: string;
  readonly subtitle?: string;
}

/** Of several occurrences all are told, but only the gravest is acted on. With `simple` none is. */
export function outcomeOf(
  occurrences: readonly Occurrence[] | null | undefined,
  simple = false,
  fallback?: string | null,
): OccurrenceOutcome | undefined {
  if (!occurrences?.length) return undefined;
  const has = (code: string): boolean => occurrences.some(({ codigo }) => codigo === code);
  const title = occurrences.flatMap(({ descricao }) => descricao || []).join(' <br> ');

  if (simple) return { action: 'tell', stops: true, title };
  if (has(OccurrenceCode.PLANO_REMOVIDO) || has(OccurrenceCode.INADIMPLENTE)) {
    return { action: 'choosePlan', stops: true, title: title || (fallback ?? '') };
  }
  const outdated = has(OccurrenceCode.CARRINHO_DESATUALIZADO);
  if (outdated || has(OccurrenceCode.PRODUTO_REMOVIDO)) {
    return { action: 'refresh', stops: !outdated, title, text: fallback ?? undefined };
  }
  return { action: 'tell', stops: false, title, ...bonusThatLeaves(occurrences) };
}

function bonusThatLeaves(occurrences: readonly Occurrence[]): Pick<OccurrenceOutcome, 'text' | 'subtitle'> {
  const lines = occurrences
    .flatMap(({ cupom }) => cupom?.produtosBonificados ?? [])
    .map(
      ({ quantidade, nomeComercial, dataFimVigencia }) =>
        `${quantidade} x ${nomeComercial} <br> Válido até ${formatLocalTime(dataFimVigencia, 'DD/MM/YYYY HH:mm')}`,
    );
  return lines.length ? { subtitle: BONUS_LEAVES, text: lines.join(' <br><br> ') } : {};
}

/** Whether the cart may no longer be what was shown. A code of another kind says nothing about it. */
export function changesCart(occurrences: readonly Occurrence[]): boolean {
  const codes: readonly string[] = Object.values(OccurrenceCode);
  return occurrences.some(({ codigo }) => codes.includes(codigo));
}

export interface ShopFailure {
  /** In the server's words, or in those that the shop rejected with. */
  readonly message?: string;
  /** The message, where it came inside a record: only then it is meant to go with the occurrences. */
  readonly inner?: string;
  readonly ocorrencias: Occurrence[];
}

interface FailureBody {
  message: string | { message?: unknown; ocorrencias?: Occurrence[] } | null;
  ocorrencias: Occurrence[];
}

export function readFailure(failure: unknown): ShopFailure {
  const { message, ocorrencias } = failureBody<FailureBody>(failure);
  const record = typeof message === 'object' ? message : null;
  const inner = typeof record?.message === 'string' && record.message ? record.message : undefined;
  const answered = failure instanceof HttpFailure && failure.status === 200;
  const list = [(message || answered) && ocorrencias, record?.ocorrencias].find(Array.isArray);
  return { message: inner ?? failureText(failure), inner, ocorrencias: list ?? [] };
}

/** The server breaks lines with `<br>`. Alerts show plain text, so all other markup stays as it is written. */
export function withLineBreaks(text: string | undefined): string | undefined {
  return text?.replace(/ *<br ?\/?> */gi, '\n').trim() || undefined;
}
