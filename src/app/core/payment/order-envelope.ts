import { encryptText } from '../session/passphrase-cipher';
import { Utils } from '../text/utils';

/** Length of an order's passphrase, and how much of it goes before the ciphertext. */
const SIZE = 61;
const HEAD = 30;

/**
 * Seals an order of the trip, the shop or a party pack; the result is posted as `pedido`. The passphrase travels
 * inside, as the order service expects it: the envelope keeps a card out of plain sight, but whoever has it can open
 * it. It belongs in no log.
 */
export function encryptOrder(order: unknown): string | undefined {
  if (typeof order !== 'object') return undefined;
  const passphrase = Utils.generateKey(SIZE);
  return btoa(passphrase.slice(0, HEAD) + encryptText(JSON.stringify(order), passphrase) + passphrase.slice(HEAD));
}
