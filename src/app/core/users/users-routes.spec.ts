/*
 * Runs the feature gate and the teacher request against a fake server that stands in for fetch.
 * Each row of the table gives the answers to the "contador" request and to the feature's own
 * request, then the status expected and how many requests it takes to get there.
 */
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../../testing/fake-server';
import { UsersRoutes } from './users-routes';

describe('UsersRoutes', () => {
  const open = { ativo: true };
  const paused = (mensagem: string) => ({ ativo: false, mensagem });
  // A row holding this string makes the fake server answer with status 500 and markup, so the
  // request fails instead of giving a status.
  const failed = 'failed';

  it.each([
    { name: 'both are active', contador: open, feature: open, ativo: true, asked: 2 },
    { name: 'everything is paused', contador: paused('Tudo'), feature: open, ativo: false, mensagem: 'Tudo', asked: 1 },
    { name: 'the feature is paused', contador: open, feature: paused('Só'), ativo: false, mensagem: 'Só', asked: 2 },
    {
      name: 'only the first request fails',
      contador: failed,
      feature: paused('Só'),
      ativo: false,
      mensagem: 'Só',
      asked: 2,
    },
    { name: 'both requests fail', contador: failed, feature: failed, ativo: true, asked: 2 },
    { name: 'the first answer says nothing', contador: {}, feature: open, ativo: true, asked: 1 },
    { name: 'the first answer is null', contador: null, feature: open, ativo: true, asked: 1 },
    { name: 'the second answer is null', contador: open, feature: null, ativo: true, asked: 2 },
  ])('gate: $name', async ({ contador, feature, ativo, mensagem, asked }) => {
    const server = fakeServer(({ query }) => {
      const status = query['funcionalidade'] === 'contador' ? contador : feature;
      return status === failed ? new Response('<html>', { status: 500 }) : status;
    });
    vi.spyOn(globalThis, 'fetch').mockImplementation(server.fetch);

    // toEqual treats an undefined property like a missing one, so rows without a mensagem match an
    // answer whose mensagem is undefined.
    expect(await TestBed.inject(UsersRoutes).getEspera('pagamento')).toEqual({ ativo, mensagem });
    // With asked 1 the slice leaves only 'contador', which also proves that it is asked before the
    // feature.
    const names = ['contador', 'pagamento'].slice(0, asked);
    expect(server.requests).toMatchObject(
      names.map((funcionalidade) => ({ query: { funcionalidade, aplicacao: 'FLUXO_APP' }, headers: {} })),
    );
    expect(server.requests).toHaveLength(asked);
  });

  it('sends the digits of a teacher’s document, whatever the form holds', async () => {
    const server = fakeServer(() => ({ message: 'ok' }));
    vi.spyOn(globalThis, 'fetch').mockImplementation(server.fetch);
    const form = { documento: '529.982.247-25', tipoDocumento: 'X', nome: 'Ana' };
    await TestBed.inject(UsersRoutes).cadastrarSolicitacaoProfessor(form);
    // The form's 'X' becomes 'C' because the service sets tipoDocumento after spreading the form.
    expect(server.requests[0]?.body).toEqual({ documento: '52998224725', tipoDocumento: 'C', nome: 'Ana' });
  });
});
