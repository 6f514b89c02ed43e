/*
 * Follows the signed-in record through `localStorage`: stored encrypted, read back, updated,
 * replaced by another access and cleared. Tests look at the stored entries directly, and a
 * rejected `storageDecrypt` means that nobody can be taken as signed in. The last test covers the
 * QR codes, which use no storage.
 */
import { TestBed } from '@angular/core/testing';
import { environment } from '../../../environments/environment';
import { encryptText } from './passphrase-cipher';
import { SecureStorageProvider } from './secure-storage-provider';
import { LoginResponse } from './session-records';

describe('SecureStorageProvider', () => {
  // Builds a new object at each call, so a change made to a stored record can't reach the expected
  // one. Fields in `usuario` override the defaults.
  const record = (usuario: object): LoginResponse =>
    ({ usuario: { id: 7, tipo: 1, nome: 'João', ...usuario }, token: 'secret-token' }) as LoginResponse;
  let storage: SecureStorageProvider;

  beforeEach(() => {
    localStorage.clear();
    storage = TestBed.inject(SecureStorageProvider);
  });

  it('keeps the record unreadable for others, and reads it in the next run', async () => {
    await storage.storageEncrypt(record({}));
    // Takes in the keys as well as the values, since the passphrase must not show as a key either.
    const stored = JSON.stringify({ ...localStorage });
    for (const secret of ['secret-token', 'João', environment.Storage]) expect(stored).not.toContain(secret);

    TestBed.resetTestingModule();
    await expect(TestBed.inject(SecureStorageProvider).storageDecrypt()).resolves.toEqual(record({}));
  });

  // Both have `paxId` 41; only for the teacher does reading derive a passenger from it.
  it.each([
    { who: 'a teacher', usuario: { tipo: 3, paxId: 41 }, passageiro: { paxId: 41, id: 41 } },
    { who: 'a responsible', usuario: { tipo: 1, paxId: 41 }, passageiro: undefined },
  ])('gives $who the right passenger', async ({ usuario, passageiro }) => {
    await storage.storageEncrypt(record(usuario));
    expect((await storage.storageDecrypt()).passageiro).toEqual(passageiro);
  });

  it('moves the record of an earlier version away from the key that told its passphrase', async () => {
    localStorage.setItem(environment.Storage, encryptText(JSON.stringify(record({})), environment.Storage));
    await expect(storage.storageDecrypt()).resolves.toEqual(record({}));
    expect(localStorage.getItem(environment.Storage)).toBeNull();
    // The former key is gone by now, so this second read proves that the record was moved and not
    // just removed.
    await expect(storage.storageDecrypt()).resolves.toEqual(record({}));
  });

  // The rows fail at different steps: no text, Base64 decoding, the wrong key, and the check for a
  // user. 'null' decrypts and parses without error, so that check has to bear a null record too.
  it.each([
    ['nothing', undefined],
    ['text that is not encrypted', 'Hello'],
    ['another passphrase', encryptText('{"usuario":{"id":1}}', 'other')],
    ['no user', encryptText('{"token":"x"}', environment.Storage)],
    ['null', encryptText('null', environment.Storage)],
  ])('rejects when %s is stored', async (_name, text) => {
    if (text) localStorage.setItem('signedIn', JSON.stringify(text));
    await expect(storage.storageDecrypt()).rejects.toBeDefined();
  });

  it('keeps the stored record when there is nothing to store', async () => {
    await storage.storageEncrypt(record({}));
    // The cast gets null past the types. It is refused before anything is written, which keeps the
    // older record.
    await expect(storage.storageEncrypt(null as unknown as LoginResponse)).rejects.toBeDefined();
    await expect(storage.storageDecrypt()).resolves.toEqual(record({}));
  });

  it('loses none of two updates at once, and brings nobody back who signs out meanwhile', async () => {
    await storage.storageEncrypt(record({}));
    // Each update reads, changes and writes the whole record. Without taking turns both would
    // start from the same one, and the later write would drop either 7 or 'Jô'.
    await Promise.all([
      storage.storageUpdate(({ usuario }) => (usuario.etapaId = 7)),
      storage.storageUpdate(({ usuario }) => (usuario.apelido = 'Jô')),
    ]);
    await expect(storage.storageDecrypt()).resolves.toEqual(record({ etapaId: 7, apelido: 'Jô' }));

    localStorage.setItem('tripOrdersInDoubt', '[["41",true]]');
    // The update was asked for first, so it writes its record before the clearing starts. The
    // other way round, it would find nobody signed in.
    await Promise.all([storage.storageUpdate(({ usuario }) => (usuario.etapaId = 8)), storage.clearStorage()]);
    await expect(storage.storageDecrypt()).rejects.toBeDefined();
    expect(localStorage.getItem('tripOrdersInDoubt'), 'whoever signs in next').toBe('[["41",true]]');
    expect(localStorage.getItem('WelcomePage')).toBe('true');
  });

  // The stored access is user 7 with passenger 41, and both must match for the draft to stay.
  // Otherwise clearing writes null over it, which is the text 'null' here, while a key that was
  // only removed gives null itself.
  it.each([
    { who: 'the same passenger again', id: 7, paxId: 41, draft: '{"peso":60}' },
    { who: 'another passenger', id: 7, paxId: 42, draft: 'null' },
    { who: 'another responsible', id: 8, paxId: 41, draft: 'null' },
  ])('after an access for $who, the medical draft is $draft; orders in doubt stay', async ({ id, paxId, draft }) => {
    await storage.storageEncrypt({ ...record({}), passageiro: { id: 1, paxId: 41 } });
    localStorage.setItem('medicalTemp', '{"peso":60}');
    localStorage.setItem('tripOrdersInDoubt', '[["41",true]]');
    localStorage.setItem('sndRespTemp', '{}');
    localStorage.setItem('TRAVEL_ON_FOCUS', '903');
    const access = { ...record({ id }), token: 'next', passageiro: { id: 1, paxId } };
    await storage.storageReplace(access);
    expect(localStorage.getItem('medicalTemp')).toBe(draft);
    expect(localStorage.getItem('tripOrdersInDoubt')).toBe('[["41",true]]');
    expect(localStorage.getItem('sndRespTemp')).toBeNull();
    // The server may refuse the trip that was looked at last: the choice of the passenger is the way out.
    expect(localStorage.getItem('TRAVEL_ON_FOCUS')).toBeNull();
    await expect(storage.storageDecrypt()).resolves.toEqual(access);
  });

  it('reads only QR codes that it has signed', () => {
    const code = storage.encryptId(42);
    // 'NDI=' is "42" in Base64, after the 32 hex digits of the MD5 signature and a dot.
    expect(code).toMatch(/^[0-9a-f]{32}\.NDI=$/);
    expect(storage.decryptId(code)).toBe(42);

    // Replaces one character at a time, a '0' by '1' and others by '0', so that each text differs
    // from the code in exactly one place.
    const changed = [...code].map((char, at) => code.slice(0, at) + (char === '0' ? '1' : '0') + code.slice(at + 1));
    // These lack the dot, the id or the right signature. The last adds a '=' to the id: the
    // signature covers the id's text as it stands, so even that is refused.
    const foreign = ['', '.', 'NDI=', `${'0'.repeat(32)}.NDI=`, code.slice(33), code.slice(0, 32), `${code}=`];
    for (const other of [...changed, ...foreign]) expect(storage.decryptId(other), other).toBeNull();
  });
});
