/*
 * Checks both ends of the waiting-list form: the contacts it starts from and the phone it sends.
 */
import { knownContacts, waitingListRequest } from './waiting-list-request';

describe('a request for the waiting list', () => {
  const user = { id: 1, nome: 'Ana', sobrenome: 'Luz', celular: '11900000001' };
  const child = { id: 2, paxId: 3, nome: 'Bia' };

  // Equal but not the same objects, so that a change to the contacts can't reach the session's own
  // records.
  it('begins with copies of what a responsible is known by', () => {
    const parent = { ...user, tipo: 1 };
    const { passageiro, resp } = knownContacts(parent, child);
    expect([passageiro, resp]).toEqual([child, parent]);
    expect(passageiro).not.toBe(child);
    expect(resp).not.toBe(parent);
  });

  // For these types the child plays no part: the user's own data, with both names blanked, becomes
  // the passenger, and the responsible starts empty.
  it.each([0, 3])('asks a user of type %i for the names', (tipo) => {
    expect(knownContacts({ ...user, tipo }, child)).toEqual({
      passageiro: { ...user, tipo, nome: '', sobrenome: '' },
      resp: {},
    });
  });

  // Only the digits are sent. An emptied phone stays an empty text, while null turns into
  // undefined.
  it.each([
    ['(11) 9 8888-7777', '11988887777'],
    ['', ''],
    [null, undefined],
    [undefined, undefined],
  ])('with the phone %j', (celular, sent) => {
    expect(waitingListRequest(7, { passageiro: user, resp: { celular } })?.resp.celular).toBe(sent);
  });
});
