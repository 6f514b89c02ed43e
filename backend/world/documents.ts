/*
 * Keeps a passenger's documents as records in the state, each with a type id and a path.
 */
import type { PaxDocument, State } from './state.ts';
import { add, nextId, where } from './table.ts';

/**
 * `fileDocument` takes any number as its type, so this list doesn't limit it.
 */
export const DocumentType = {
  FRONT: 1075,
  BACK: 1078,
  SCHOOLING: 1080,
  RESPONSIBLE_FRONT: 1076,
  RESPONSIBLE_BACK: 1079,
  SIGNATURE: 1077,
  ADDITIVE_FIRST_PAGE: 1086,
  ADDITIVE_LAST_PAGE: 1087,
} as const;

export function documentsOf(state: State, paxId: number): PaxDocument[] {
  return where(state.documents, (document) => document.paxId === paxId);
}

/** Earlier ones of that type stay, and are listed before it. */
export function fileDocument(state: State, paxId: number, tipoId: number, path: string): PaxDocument {
  return add(state.documents, { id: nextId(state.documents), paxId, tipoId, path });
}
