/*
 * Serves the class photo feed of a trip: a list of small pictures, the text and large address of
 * one photo, and the image files themselves. No photo is stored: the number alone decides the
 * type, the caption and the drawing. The two JSON routes write addresses with the number in the
 * file name, and the file route reads it back from there. The address format and the pattern in
 * the file route therefore have to change together.
 */
import type { Call, Service } from '../../http/service.ts';
import { PICTURES } from './drawings.ts';
import { refusal } from './refusal.ts';
import { snapshot } from './snapshot.ts';

export const PHOTOS = 300;
const AT_THE_PARTY = 1;
const OUTSIDE = 2;
const CAPTIONS = {
  [AT_THE_PARTY]: ['Ninguém parado na Noite Neon!', 'A pista é nossa.', 'Essa música é da turma!'],
  [OUTSIDE]: ['A turma toda na areia.', 'O melhor dia da viagem (até agora).', 'Amigos para a vida inteira.'],
};

/**
 * Numbers that leave 2 or 4 when divided by 5 show the party, so 2, 4, 7 and 9 do and 1, 3, 5 and
 * 6 do not. The list, the caption and the drawing all ask here, which keeps them in agreement.
 */
const typeOf = (id: number) => (id % 5 === 2 || id % 5 === 4 ? AT_THE_PARTY : OUTSIDE);
/** With a blank in the name, as files from a monitor's phone have. */
const address = (call: Call, size: string, id: number): string =>
  call.url(`${PICTURES}/fotos/${size}/foto%20${id}.png`);
const exists = (id: number): boolean => Number.isInteger(id) && id >= 1 && id <= PHOTOS;

export function feedRoutes(Tormi: Service): void {
  Tormi.get('/fotovra/fotos/checkin/:checkinId', { auth: 'service' }, (call) => {
    // The place found is not used further: the list is the same for each check-in.
    call.find(call.state.places, 'checkinId');
    const ids = Array.from({ length: PHOTOS }, (_, index) => index + 1);
    return ids.map((id) => ({ id, url: address(call, 'mini', id), type: typeOf(id) }));
  });

  Tormi.get('/fotovra/fotos/:id/checkin/:checkinId', { auth: 'service' }, (call) => {
    call.find(call.state.places, 'checkinId');
    const id = call.number('id');
    if (!exists(id)) return refusal('Esta foto foi removida.');
    // Both types need three captions, since the remainder picks among 0, 1 and 2. Photo 7 is a
    // party photo and 7 % 3 is 1, so it gets the second party caption.
    return { texto: CAPTIONS[typeOf(id)][id % 3], foto: [{ url: address(call, 'grande', id) }] };
  });

  Tormi.file('/imagens/fotos/:size/:name', (call) => {
    // A name that does not match gives NaN, which exists() turns down, so the route answers
    // undefined.
    const id = Number(/^foto (\d+)\.png$/.exec(call.text('name'))?.[1]);
    return exists(id) ? snapshot(id, typeOf(id) === AT_THE_PARTY, call.text('size') === 'mini' ? 280 : 800) : undefined;
  });
}
