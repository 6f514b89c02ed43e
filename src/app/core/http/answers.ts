import { HttpFailure, isRefusal } from './http-interceptor';

/** The answer as it came, unless it is a refusal: that becomes a failure. */
export async function accepted<T>(answer: Promise<T>): Promise<T> {
  const body = await answer;
  if (isRefusal(body)) throw new HttpFailure(200, body);
  return body;
}

/** For a change whose answer says no more than yes or no: any JSON is a yes, except a refusal, `false` and `null`. */
export async function carriedOut(answer: Promise<unknown>): Promise<void> {
  const body = await accepted(answer);
  if (body === null || body === false) throw new HttpFailure(200);
}

/** The record that was asked for. A refusal, and anything that is no record, becomes a failure. */
export async function recordOf<T>(answer: Promise<T | null | undefined>): Promise<T> {
  const body = await accepted(answer);
  if (body === null || typeof body !== 'object') throw new HttpFailure(200, body);
  return body;
}

/** The list that was asked for: the answer itself, or one of its fields. Whatever else came becomes a failure. */
export async function listOf<T>(answer: Promise<unknown>, field?: string): Promise<T[]> {
  const body = await accepted(answer);
  const list = field ? fieldsOf(body)[field] : body;
  if (!Array.isArray(list)) throw new HttpFailure(200, body);
  return list as T[];
}

/** The record that was asked for, which is none without its list in `field`. */
export async function recordWith<T>(field: keyof T & string, answer: Promise<T | null>): Promise<T> {
  await listOf(answer, field);
  return recordOf(answer);
}

/** What a refusal says: the text inside its `error` or `errors`, else the text beside them, else their own value. */
export function refusalText(answer: unknown): string | undefined {
  const { error, errors } = fieldsOf(answer);
  const reason: unknown = error || (Array.isArray(errors) ? errors[0] : errors);
  return textIn(reason) ?? textIn(answer) ?? text(reason);
}

/** Whether the server answered in full, but with a no or without what was asked for. */
export function wasRefused(failure: unknown): failure is HttpFailure {
  return failure instanceof HttpFailure && failure.status === 200 && typeof failure.body === 'object';
}

/** Any other failed request: what its body says is for technicians. */
export function brokeDown(failure: unknown): boolean {
  return failure instanceof HttpFailure && !wasRefused(failure);
}

/** Of those answers, the ones with a no: not one that merely lacks what was asked for. */
export function saidNo(failure: unknown): failure is HttpFailure {
  return wasRefused(failure) && isRefusal(failure.body);
}

/** A second try would end the same way: not so after a dropped line, a server that broke down or an empty answer. */
export function isClearNo(failure: unknown): boolean {
  if (!(failure instanceof HttpFailure)) return false;
  const { status, body } = failure;
  return status === 200 ? isRefusal(body) : status >= 400 && status < 500;
}

/** Only a clear no rules an order out: what else went wrong may have come after it. */
export function mayHaveBeenTaken(failure: unknown): boolean {
  return failure instanceof HttpFailure && !isClearNo(failure);
}

/**
 * What may be shown of a failure: the server's words, a text that the app rejected with, or the key of an error text.
 * Never the wording of an exception, nor the code in the `error` of a server that broke down.
 */
export function failureText(failure: unknown): string | undefined {
  if (failure instanceof Error) return failure.message.startsWith('ERRORS.') ? failure.message : undefined;
  if (wasRefused(failure)) return refusalText(failure.body);
  if (failure instanceof HttpFailure) return text(fieldsOf(failure.body)['message']);
  return text(failure) ?? text(fieldsOf(failure)['message']);
}

function textIn(value: unknown): string | undefined {
  const { message, mensagem } = fieldsOf(value);
  // Where there are both, the other one is for technicians.
  return text(mensagem) ?? text(message);
}

function text(value: unknown): string | undefined {
  return typeof value === 'string' && value.trim() ? value : undefined;
}

function fieldsOf(value: unknown): Record<string, unknown> {
  return value !== null && typeof value === 'object' ? (value as Record<string, unknown>) : {};
}
