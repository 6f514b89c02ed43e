import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../../testing/fake-server';
import { SecureStorageProvider } from '../session/secure-storage-provider';
import { SessionStore } from '../session/session-store';
import { ContentRoute } from './content-route';

describe('ContentRoute', () => {
  it.each([
    [{ id: 8, paxId: 40 }, '8'],
    [undefined, '7'],
  ])('with the passenger %o the rules are those of user %s, and the user accepts them', async (passageiro, paxId) => {
    const usuario = { id: 7, tipo: 1, nome: 'Eva' };
    await TestBed.inject(SecureStorageProvider).storageEncrypt({ usuario, token: 't', passageiro });
    TestBed.inject(SessionStore).setSessionUser(usuario);
    const { fetch, requests } = fakeServer(() => []);
    vi.spyOn(globalThis, 'fetch').mockImplementation(fetch);
    await TestBed.inject(ContentRoute).rules();
    await TestBed.inject(ContentRoute).acceptRules(3);
    expect(requests[0]!.query).toEqual({ paxId });
    expect(requests[1]!.body).toEqual({ permissaoId: 3, usuarioId: 7 });
  });
});
