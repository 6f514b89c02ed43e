/*
 * Checks that a sealed order can be opened again and that two envelopes differ in their
 * passphrases.
 */
import { opened } from '../../../testing/opened-order';
import { encryptOrder } from './order-envelope';

describe('the envelope of an order', () => {
  // `null` is sealed too, since its `typeof` is 'object'.
  it.each([[{}], [null], [{ cartao: { numero: '4111111111111111', nome: 'JOÃO D’ÁVILA' }, pgc: false }]])(
    'of %j opens with openssl',
    (order) => expect(opened(encryptOrder(order))).toEqual(order),
  );

  it('has a passphrase of its own around the ciphertext', () => {
    const [one, other] = [atob(encryptOrder({})!), atob(encryptOrder({})!)];
    // 30 and 31 characters of passphrase enclose 44 of ciphertext, the length that the two bytes
    // of `{}` come to.
    expect(one).toMatch(/^[a-zA-Z0-9]{30}U2FsdGVkX1.{34}[a-zA-Z0-9]{31}$/);
    expect(one.slice(0, 30)).not.toBe(other.slice(0, 30));
  });

  it.each(['text', 7, undefined])('is not made of %j', (value) => expect(encryptOrder(value)).toBeUndefined());
});
