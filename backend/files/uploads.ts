import { randomUUID } from 'node:crypto';
import { Refusal } from '../http/service.ts';
import type { UploadedFile } from '../http/shapes.ts';
import type { World } from '../world/world.ts';

/** Keeps a picture that somebody sent and answers its path: a new one each time, or browsers would show the old. */
export function keepPicture(world: World, { bytes }: UploadedFile): string {
  const type = pictureType(bytes);
  if (!type) throw new Refusal(400, { mensagem: 'A foto deve ser JPEG, PNG ou WebP.' });
  const name = `${randomUUID()}.${type.slice('image/'.length)}`;
  world.uploads.set(name, { type, bytes });
  return `/files/uploads/${name}`;
}

/** Told from the first bytes: the name and the type that come with an upload prove nothing. */
function pictureType(bytes: Buffer): string | undefined {
  if (bytes.subarray(0, 3).equals(Buffer.from([0xff, 0xd8, 0xff]))) return 'image/jpeg';
  if (bytes.subarray(0, 4).equals(Buffer.from([0x89, 0x50, 0x4e, 0x47]))) return 'image/png';
  if (bytes.subarray(8, 12).toString('latin1') === 'WEBP') return 'image/webp';
  return undefined;
}
