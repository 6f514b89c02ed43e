import { createDecipheriv, createHash } from 'node:crypto';
import { isRecord } from './shapes.ts';

/** The passphrase travels in two halves, before and after the ciphertext. */
const HEAD = 30;
const TAIL = 31;

/** The order in an envelope, or nothing where it doesn't open. Shares no code with the app, so that it checks it. */
export function openOrder(envelope: unknown): Record<string, unknown> | undefined {
  if (typeof envelope !== 'string') return undefined;
  const text = Buffer.from(envelope, 'base64').toString();
  const passphrase = text.slice(0, HEAD) + text.slice(-TAIL);
  const salted = Buffer.from(text.slice(HEAD, -TAIL), 'base64');
  if (!/^[\dA-Za-z]{61}$/.test(passphrase) || salted.toString('latin1', 0, 8) !== 'Salted__') return undefined;
  const secret = derive(passphrase, salted.subarray(8, 16));
  try {
    const decipher = createDecipheriv('aes-256-cbc', secret.subarray(0, 32), secret.subarray(32));
    const plain = Buffer.concat([decipher.update(salted.subarray(16)), decipher.final()]);
    const order: unknown = JSON.parse(plain.toString());
    return isRecord(order) ? order : undefined;
  } catch {
    return undefined;
  }
}

/** Key and initialisation vector as OpenSSL derives them from a passphrase. */
function derive(passphrase: string, salt: Buffer): Buffer {
  let secret = Buffer.alloc(0);
  while (secret.length < 48) {
    const block = createHash('md5').update(secret.subarray(-16)).update(passphrase).update(salt).digest();
    secret = Buffer.concat([secret, block]);
  }
  return secret;
}
