import type { PaxDocument, State } from './state.ts';
import { add, nextId, where } from './table.ts';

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

/** Takes the place of the passenger's earlier one of that type. */
export function fileDocument(state: State, paxId: number, tipoId: number, path: string): PaxDocument {
  const id = nextId(state.documents);
  const earlier = documentsOf(state, paxId).find((document) => document.tipoId === tipoId);
  if (earlier) Reflect.deleteProperty(state.documents, earlier.id);
  return add(state.documents, { id, paxId, tipoId, path });
}
