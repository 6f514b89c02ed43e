/** A pattern for a plain value's text, a test, the fields of a record, or `[shape]` for a list of such. */
export type Shape = RegExp | ((value: unknown) => boolean) | Fields | readonly Shape[];

/** The shape of each value by its name; a name that ends in `?` may be missing. */
export interface Fields {
  readonly [name: string]: Shape;
}

/** A file of a form. */
export class UploadedFile {
  constructor(
    readonly name: string,
    readonly type: string,
    readonly bytes: Buffer,
  ) {}

  toJSON(): { name: string; type: string; size: number } {
    return { name: this.name, type: this.type, size: this.bytes.length };
  }
}

export const DIGITS = /^\d+$/;
export const PHONE = /^\d{10,11}$/;
export const CPF = /^\d{11}$/;
export const DAY = /^\d{4}-\d\d-\d\d$/;
export const TEXT = /\S/;
export const CHANNEL = /^[SW]$/;
/** These three mind the JSON type, which a pattern does not. */
export const NUMBER: Shape = (value) => typeof value === 'number';
export const WHOLE: Shape = (value) => Number.isInteger(value);
export const BOOLEAN: Shape = (value) => typeof value === 'boolean';
export const FILE: Shape = (value) => value instanceof UploadedFile;

export function orNull(shape: Shape): Shape {
  return (value) => value === null || faultOf(value, shape) === undefined;
}

/** The way to the first value that is out of shape, such as "cartao.cvv" or "itens.0.id". */
export function faultOf(value: unknown, shape: Shape, path = ''): string | undefined {
  const below = (name: string | number): string => (path ? `${path}.${name}` : String(name));
  if (typeof shape === 'function') return shape(value) ? undefined : path;
  if (shape instanceof RegExp) {
    return value != null && typeof value !== 'object' && shape.test(String(value)) ? undefined : path;
  }
  if (Array.isArray(shape)) {
    if (!Array.isArray(value)) return path;
    return value.map((item, index) => faultOf(item, shape[0] as Shape, below(index))).find(Boolean);
  }
  if (typeof value !== 'object' || value === null || (path && Array.isArray(value))) return path;
  return Object.entries(shape)
    .map(([field, inner]) => {
      const name = field.replace(/\?$/, '');
      const item = (value as Record<string, unknown>)[name];
      return item === undefined && name !== field ? undefined : faultOf(item, inner, below(name));
    })
    .find(Boolean);
}

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
