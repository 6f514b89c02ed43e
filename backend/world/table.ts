/** Records by their id. */
export type Table<T> = Record<string, T>;

/** The record under a key that came from outside, and never something that every object has. */
export function lookUp<T>(table: Table<T>, key: string | number): T | undefined {
  return Object.hasOwn(table, key) ? table[key] : undefined;
}

/** For records made while the app is used. Seeds name their ids, so that none depends on another feature's seed. */
export function nextId(table: Table<unknown>): number {
  return Math.max(0, ...Object.keys(table).map(Number)) + 1;
}

/** Two features that chose the same id find out at once. */
export function add<T extends { id: number }>(table: Table<T>, record: NoInfer<T>): T {
  if (lookUp(table, record.id)) throw new Error(`The id ${record.id} is taken: ${JSON.stringify(record)}`);
  table[record.id] = record;
  return record;
}

export function where<T>(table: Table<T>, fits: (record: T) => unknown): T[] {
  return Object.values(table).filter(fits);
}
