import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../../testing/fake-server';
import { FilePathPlugin } from '../device/file-path-plugin';
import { SecureStorageProvider } from '../session/secure-storage-provider';
import { LoginResponse } from '../session/session-records';
import { SessionStore } from '../session/session-store';
import { ServicesProvider } from './services-provider';

describe('ServicesProvider', () => {
  let services: ServicesProvider;
  const answer = (given: unknown) => {
    const server = fakeServer(() => given);
    vi.spyOn(globalThis, 'fetch').mockImplementation(server.fetch);
    return server.requests;
  };

  beforeEach(() => {
    localStorage.clear();
    services = TestBed.inject(ServicesProvider);
  });

  it.each([
    [{ auth: 1 }, true],
    [{ auth: 2 }, true],
    [{ auth: 0 }, false],
    [{ auth: 3 }, false],
    [{}, false],
    [{ error: true, mensagem: 'Serviço indisponível' }, true],
    [null, true],
  ])('the mailer’s %o means %s', async (given, valid) => {
    answer(given);
    expect(await services.checkEmail('ana@x.example')).toBe(valid);
  });

  it('waits for a slow mailer', async () => {
    vi.useFakeTimers();
    try {
      const limit = new AbortController();
      vi.spyOn(AbortSignal, 'timeout').mockImplementationOnce((patience) => {
        setTimeout(() => limit.abort(), patience);
        return limit.signal;
      });
      const slow = new Promise<Response>((resolve) => setTimeout(resolve, 15_000, Response.json({ auth: 1 })));
      vi.spyOn(globalThis, 'fetch').mockReturnValue(slow);
      const checked = services.checkEmail('ana@x.example').catch(() => 'given up');
      await vi.advanceTimersByTimeAsync(15_000);
      expect(await checked).toBe(true);
    } finally {
      vi.useRealTimers();
    }
  });

  it('finds a passenger by what was typed', async () => {
    const requests = answer([{ id: 1 }, { id: 2 }]);
    expect(await services.getPassenger({ data: '07/03/2008', email: 'ana@x', rg: '' })).toEqual({
      status: 1,
      dados: { paxId: 2, email: 'ana@x', data: '07/03/2008' },
    });
    const query = { nascimentoDataDe: '2008-03-07', nascimentoDataAte: '2008-03-07', email: 'ana@x' };
    expect(requests[0]?.query).toEqual(query);

    answer([]);
    expect(await services.getPassenger({ rg: '1' })).toEqual({ status: 0 });
    // A broken answer must not read as "there is no such passenger".
    answer(null);
    await expect(services.getPassenger({ rg: '1' })).rejects.toMatchObject({ body: null });
  });

  it.each([
    ['PEDRO', 1],
    ['Pedro Henrique', 1],
    ['Maria Clara', 2],
    ['João Pedro', 3],
    ['Maria', 5],
    ['Sophia', 6],
    ['', 6],
  ])('ties the account of "%s" to the twin of that name, else to the last one found', async (firstName, paxId) => {
    answer([
      { id: 1, nome: 'Pedro', sobrenome: 'Luz' },
      { id: 2, nome: 'MARIA CLARA', sobrenome: 'LUZ' },
      { id: 3, nome: 'Joao', sobrenomeCompleto: 'Pedro', sobrenome: 'Luz' },
      { id: 4 },
      { id: 5, nome: 'Maria Luísa', sobrenome: 'Luz' },
      { id: 6, nome: 'Theo', sobrenome: 'Luz' },
    ]);
    expect(await services.getPassenger({ email: 'a@x' }, firstName)).toMatchObject({ dados: { paxId } });
  });

  it('writes kinships alike', async () => {
    answer([
      { id: 1, parentesco: 'MÃE' },
      { id: 2, parentesco: 'avó' },
    ]);
    expect((await services.getKinship()).map(({ parentesco }) => parentesco)).toEqual(['Mãe', 'Avó']);
  });

  describe('of a signed-in responsible', () => {
    const storage = () => TestBed.inject(SecureStorageProvider);
    const session = () => TestBed.inject(SessionStore);
    const record = {
      usuario: { id: 7, tipo: 1, nome: 'Ana', etapaId: 6 },
      passageiro: { id: 101, paxId: 501 },
      token: 't',
    } satisfies LoginResponse;

    beforeEach(async () => {
      await storage().storageEncrypt(record);
      session().setSessionResponsible(await storage().storageDecrypt());
    });

    it('moves the own journey, here and on the server', async () => {
      const requests = answer({ status: 1 });
      await services.putStepPax(7, 8, 101);
      expect(requests).toMatchObject([{ method: 'PUT', body: { etapaId: 8, usuarioIdPax: 101 } }]);
      expect(session().getSessionUser()?.etapaId).toBe(8);
      expect((await storage().storageDecrypt()).usuario).toEqual({ ...record.usuario, etapaId: 8 });
    });

    it.each([
      ['a passenger moves', 101, undefined, { status: 1 }],
      ['it is the one for another child', 7, 102, { status: 1 }],
      ['the server refuses', 7, undefined, new Response('{}', { status: 500 })],
    ])('stays where it is when %s', async (_name, userId, passengerId, given) => {
      answer(given);
      await services.putStepPax(userId, 8, passengerId).catch(() => undefined);
      expect(session().getSessionUser()?.etapaId).toBe(6);
      expect(await storage().storageDecrypt()).toEqual(record);
    });

    it('moves on to a later step, and not back to an earlier one', async () => {
      const requests = answer({ status: 1 });
      for (const step of [3, 7, 6]) await services.moveOn(step);
      expect(requests.map(({ body }) => body)).toEqual([{ etapaId: 7 }]);
    });

    it('begins a part that the record does not have yet', async () => {
      await Promise.all([
        services.updateSession('responsible2', { resp2Nome: 'Rui' }),
        services.updateSession('responsible2', { resp2Email: 'rui@x' }),
      ]);
      const saved = { resp2Nome: 'Rui', resp2Email: 'rui@x' };
      expect(session().getResponsible2()).toEqual(saved);
      expect((await storage().storageDecrypt()).responsavel2).toEqual(saved);
    });

    it('knows what a responsible has corrected of the chosen passenger, and of no other', async () => {
      await services.renewPassenger(502, { celular: '11900000003' });
      await services.renewPassenger(501, { nome: '', celular: '11900000002' });
      const renewed = { ...record.passageiro, celular: '11900000002' };
      expect(session().getCustom('passenger')).toEqual(renewed);
      expect((await storage().storageDecrypt()).passageiro).toEqual(renewed);
    });

    it('sends the photo as a form, whose content type the browser names', async () => {
      const requests = answer({ status: 1 });
      vi.spyOn(TestBed.inject(FilePathPlugin), 'readFile').mockResolvedValue(new Blob(['jpeg']));
      await services.uploadImage('file:///photo.jpg', 7);
      const sent = requests[0]!;
      expect(Object.keys(sent.headers)).toEqual(['Authorization']);
      expect(sent.path).toMatch(/\/usuarios\/7\/foto$/);
      expect((sent.body as FormData).get('foto')).toMatchObject({ name: 'name.jpg' });
    });
  });
});
