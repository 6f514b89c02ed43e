/*
 * Registers the routes for a person's own record with its picture, and those that read passengers
 * and their responsibles. The handlers change the records of the call's world in place, so later
 * requests to that world see the result. An uploaded picture is kept in the world under a name of
 * its own, and the person's foto holds the path by which the file route finds it again.
 */
import type { Services } from '../server.ts';
import { DIGITS, PHONE, Refusal, TEXT } from '../service.ts';
import { sessionUser } from '../session.ts';
import type { User } from '../world.ts';

/** What a person may change about the own record. */
const EDITABLE = ['nome', 'sobrenome', 'apelido', 'email', 'receberPush', 'etapaId'] as const;

/** A person's own record. */
export function account({ Tormi, Vasku }: Services): void {
  Tormi.get('/usuarios', { auth: 'service', query: { celular: PHONE } }, (call) => {
    const user = call.world.userByPhone(call.text('celular'));
    return user ? sessionUser(user) : null;
  });

  Tormi.get('/usuarios/:id', { auth: 'service' }, (call) => sessionUser(call.find(call.state.users)));

  Tormi.put('/usuarios/:id', { auth: 'service' }, (call) => {
    const user = call.find(call.state.users);
    // Fields outside EDITABLE are ignored and missing ones stay as they are; null is not
    // undefined, so it is written.
    const changes = EDITABLE.filter((field) => call.body[field] !== undefined);
    Object.assign(user, Object.fromEntries(changes.map((field) => [field, call.body[field]])) as Partial<User>);
    return sessionUser(user);
  });

  Tormi.put('/usuarios/acesso', { auth: 'user', body: { fcmToken: TEXT } }, (call) => {
    call.user.fcmToken = call.text('fcmToken');
    return { status: 1 };
  });

  Tormi.get('/usuarios/desativar', { auth: 'service' }, () => ({ status: true, showDesativarUsuario: true }));

  Tormi.delete('/usuarios/desativar/:id', { auth: 'service' }, (call) => {
    const user = call.find(call.state.users);
    call.world.signOutAll(user);
    Reflect.deleteProperty(call.state.users, user.id);
    return { status: 1 };
  });

  Tormi.post('/usuarios/:id/foto', { auth: 'service' }, async (call) => {
    const user = call.find(call.state.users);
    const type = call.request.headers['content-type'] ?? '';
    if (!Buffer.isBuffer(call.request.body)) throw new Refusal(400, { mensagem: 'Envie a foto como formulário.' });
    // The Response serves merely as a parser: formData splits the raw bytes at the boundary that
    // the content-type header names, so the header must come along.
    const form = await new Response(new Uint8Array(call.request.body), {
      headers: { 'content-type': type },
    }).formData();
    const file = form.get('foto');
    // A missing field or one of plain text gives an empty buffer, which matches no picture type
    // and so ends in the 400 below.
    const bytes = file instanceof Blob ? Buffer.from(await file.arrayBuffer()) : Buffer.alloc(0);
    const kind = pictureType(bytes);
    if (!kind) throw new Refusal(400, { mensagem: 'A foto deve ser JPEG, PNG ou WebP.' });
    // A new name for each picture, or browsers would go on showing the old one.
    const name = `${user.id}-${call.world.pictures.size + 1}`;
    // The number counts the pictures of everybody: with 3 stored, user 7 gets "7-4". Names stay
    // unique as long as nothing is taken out of this map.
    call.world.pictures.set(name, { type: kind, bytes });
    user.foto = `${Tormi.prefix}/fotos/${name}`;
    return { status: 1, foto: user.foto };
  });

  // Asked for by the browser itself, which brings no token.
  Tormi.file('/fotos/:name', (call) => call.world.pictures.get(call.text('name')));

  Vasku.get('/pax/:id', { auth: 'service' }, (call) => [call.find(call.state.passengers)]);

  // paxIds is set to undefined on a copy, so JSON leaves it out while the record keeps it.
  Vasku.get('/pax/:id/resp', { auth: 'service', query: { 'id?': DIGITS } }, (call) =>
    call.world.responsiblesOf(call.number('id')).map((person) => ({ ...person, paxIds: undefined })),
  );
}

/** Told from the first bytes: the name and the type that come with an upload prove nothing. */
function pictureType(bytes: Buffer): string | undefined {
  if (bytes.subarray(0, 3).equals(Buffer.from([0xff, 0xd8, 0xff]))) return 'image/jpeg';
  if (bytes.subarray(0, 4).equals(Buffer.from([0x89, 0x50, 0x4e, 0x47]))) return 'image/png';
  if (bytes.subarray(8, 12).toString('latin1') === 'WEBP') return 'image/webp';
  return undefined;
}
