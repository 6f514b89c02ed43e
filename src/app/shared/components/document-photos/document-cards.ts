import { DocumentUpload } from '../../../core/passenger/document-uploads';
import { PaxDocument } from '../../../core/users/routes-provider';

/** A photo that a page asks for. */
export interface DocumentSlot {
  /** One of `DocumentTypes`. */
  type: number;
  /** Translation keys of the label and of the line below it. */
  text: string;
  subText?: string;
}

/** `file` is a photo taken here, or the address of a stored one. */
export interface DocumentCard extends DocumentSlot, DocumentUpload {
  /** Of the stored document and those that it has replaced, once the server has listed them. */
  ids?: readonly number[];
}

export function emptyCard({ type, text, subText }: DocumentSlot): DocumentCard {
  return { type, text, subText, file: '', alreadyExists: false };
}

/**
 * The card as the server's list leaves it. Of two documents of one type the later counts: it was sent in place of the
 * other. A photo that waits to be sent stays, unless what is stored cannot be replaced.
 */
export function withStored(card: DocumentCard, documents: readonly PaxDocument[], final: boolean): DocumentCard {
  const alike = documents.filter(({ tipoId }) => Number(tipoId) === card.type);
  const stored = alike.at(-1);
  // Deleted by the other parent, or here, and only the answer was lost.
  if (!stored && card.ids) return emptyCard(card);
  const waiting = card.file && !card.alreadyExists;
  if (!stored || (waiting && !final)) return card;
  return { ...card, file: stored.url, ids: alike.map(({ id }) => id), alreadyExists: true };
}
