import { pushPayload } from './push-messaging';

describe('pushPayload', () => {
  it('reads the server’s fields, which all travel as texts', () => {
    const data = { id: '12', acao: 'NewMenuPage', acaoParametros: '{"a":1}', acaoRequerida: 'false' };
    expect(pushPayload({ id: 'sent-1', title: 'Oi', body: 'Pague hoje', data })).toEqual({
      id: '12',
      titulo: 'Oi',
      mensagem: 'Pague hoje',
      body: 'Pague hoje',
      acao: 'NewMenuPage',
      acaoParametros: '{"a":1}',
      acaoRequerida: false,
    });
    expect(pushPayload({ id: 'sent-2', data: { acaoRequerida: 'true' } }).acaoRequerida).toBe(true);
  });
});
