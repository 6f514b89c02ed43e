import type { Call } from '../../http/service.ts';
import type { Fields } from '../../http/shapes.ts';

/** What the body holds of the fields that its route has checked. What is missing changes no record. */
export function sent<T>(call: Call, fields: Fields): Partial<T> {
  const names = Object.keys(fields).map((field) => field.replace(/\?$/, ''));
  return Object.fromEntries(
    names.map((name) => [name, call.body[name]]).filter(([, value]) => value !== undefined && value !== null),
  ) as Partial<T>;
}

/** The same shapes, for a body that may also leave any of them out or empty. */
export function optional(fields: Record<string, RegExp>): Fields {
  return Object.fromEntries(
    Object.entries(fields).map(([name, shape]) => [
      `${name}?`,
      (value: unknown) => !value || shape.test(String(value)),
    ]),
  );
}
