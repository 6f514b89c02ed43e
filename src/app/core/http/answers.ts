import { HttpFailure } from './http-interceptor';

/**
 * The list that was asked for. Whatever else came instead, a refusal with its text included, becomes a failure that
 * pages know how to show.
 */
export async function listOf<T>(answer: Promise<unknown>): Promise<T[]> {
  const list = await answer;
  if (!Array.isArray(list)) throw new HttpFailure(200, list);
  return list as T[];
}
