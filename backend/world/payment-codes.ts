import { type Centavos, toReais } from './money.ts';
import type { Slip } from './state.ts';

/** A well-formed copy-and-paste code for a key that no bank knows. */
export function pixCode(orderId: number, amount: Centavos): string {
  const text = [
    field('00', '01'),
    field('26', field('00', 'br.gov.bcb.pix') + field('01', 'pix@tavrin.example')),
    field('52', '0000'),
    field('53', '986'),
    field('54', toReais(amount).toFixed(2)),
    field('58', 'BR'),
    field('59', 'TAVRIN DEMO'),
    field('60', 'SAO PAULO'),
    field('62', field('05', String(orderId))),
    '6304',
  ].join('');
  return text + checksum(text);
}

/** The 47 digits under a slip's bar code, for a bank that doesn't exist. They change with the day and the amount. */
export function typedLine({ id, due, amount }: Slip): string {
  const dueFactor = 1000 + (((Date.parse(due) - Date.parse('2025-02-22')) / 86_400_000 + 9000) % 9000);
  const digits = `0009${String(id).padStart(28, '0')}1${dueFactor}${String(amount).padStart(10, '0')}`;
  return digits.replace(/^(.{5})(.{5})(.{5})(.{6})(.{5})(.{6})(.)/, '$1.$2 $3.$4 $5.$6 $7 ');
}

function field(id: string, value: string): string {
  return `${id}${String(value.length).padStart(2, '0')}${value}`;
}

/** CRC-16/CCITT */
function checksum(text: string): string {
  let crc = 0xffff;
  for (const byte of Buffer.from(text)) {
    crc ^= byte << 8;
    for (let bit = 0; bit < 8; bit++) crc = ((crc << 1) ^ (crc & 0x8000 ? 0x1021 : 0)) & 0xffff;
  }
  return crc.toString(16).toUpperCase().padStart(4, '0');
}
