import { cbc } from '@noble/ciphers/aes.js';
import { md5 } from '@noble/hashes/legacy.js';

const MAGIC = new TextEncoder().encode('Salted__');

/**
 * AES-256 under a passphrase, as `openssl enc -aes-256-cbc -md md5 -base64 -A` writes it. The weak key derivation is
 * part of the format: records that earlier versions of the app left on the phones must stay readable.
 */
export function encryptText(text: string, passphrase: string): string {
  const salt = crypto.getRandomValues(new Uint8Array(8));
  const { key, iv } = deriveKey(passphrase, salt);
  return toBase64(join(MAGIC, salt, cbc(key, iv).encrypt(new TextEncoder().encode(text))));
}

/** Fails when the text was not written with this passphrase. */
export function decryptText(base64: string, passphrase: string): string {
  const bytes = Uint8Array.from(atob(base64), (char) => char.charCodeAt(0));
  if (MAGIC.some((byte, index) => bytes[index] !== byte)) throw new Error('Not an encrypted record');
  const { key, iv } = deriveKey(passphrase, bytes.subarray(8, 16));
  return new TextDecoder('utf-8', { fatal: true }).decode(cbc(key, iv).decrypt(bytes.subarray(16)));
}

export function md5Hex(text: string): string {
  return Array.from(md5(new TextEncoder().encode(text)), (byte) => byte.toString(16).padStart(2, '0')).join('');
}

function deriveKey(passphrase: string, salt: Uint8Array): { key: Uint8Array; iv: Uint8Array } {
  const secret = join(new TextEncoder().encode(passphrase), salt);
  const first = md5(secret);
  const second = md5(join(first, secret));
  return { key: join(first, second), iv: md5(join(second, secret)) };
}

function join(...parts: Uint8Array[]): Uint8Array {
  const whole = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let offset = 0;
  for (const part of parts) {
    whole.set(part, offset);
    offset += part.length;
  }
  return whole;
}

function toBase64(bytes: Uint8Array): string {
  let binary = '';
  for (const byte of bytes) binary += String.fromCharCode(byte);
  return btoa(binary);
}
