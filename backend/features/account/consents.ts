/*
 * Lists the uses of personal data that a person can allow, and records each choice. The
 * declaration adds a table to the shared State, which the feature's `records` must create empty
 * before a route reads it. Both changing routes go through `answer`, and the list reads the same
 * table back.
 */
import type { Call, Services } from '../../http/service.ts';
import { DIGITS, WHOLE } from '../../http/shapes.ts';
import type { Table } from '../../world/table.ts';

declare module '../../world/state.ts' {
  interface State {
    /** The uses of their data that people have allowed, by their user id. */
    dataConsents: Table<number[]>;
  }
}

const USES = [
  { id: 13_001, permissao: 'Quero receber <b>novidades e ofertas</b> da Tavrin por e-mail e WhatsApp.' },
  { id: 13_002, permissao: 'Autorizo o uso das <b>fotos e vídeos</b> da viagem nas redes sociais da Tavrin.' },
  {
    id: 13_003,
    permissao:
      'Autorizo o envio do meu contato aos <a href="https://www.tavrin.example/parceiros">parceiros da Tavrin</a>, para cupons e descontos.',
  },
];

export function consentRoutes({ Tormi }: Services): void {
  Tormi.get('/permissoes', { auth: 'service', query: { usuarioId: DIGITS } }, (call) => {
    // Somebody who has never answered has no row, so each use comes back with status 0.
    const allowed = call.state.dataConsents[call.find(call.state.users, 'usuarioId').id] ?? [];
    return USES.map((use) => ({ ...use, status: Number(allowed.includes(use.id)) }));
  });

  // The rules of the party packs are accepted at the same address.
  const when = (call: Call): boolean => USES.some(({ id }) => id === call.number('permissaoId'));
  const rules = { auth: 'service', body: { permissaoId: WHOLE, usuarioId: WHOLE }, when } as const;
  Tormi.post('/permissoes/aceitar', rules, (call) => answer(call, true));
  Tormi.put('/permissoes/recusar', rules, (call) => answer(call, false));
}

function answer(call: Call, allowed: boolean) {
  const { dataConsents, users } = call.state;
  const { id } = call.find(users, 'usuarioId');
  const use = call.number('permissaoId');
  // Taking the id out first keeps it from being listed twice: accepting 13_001 with [13_001,
  // 13_002] stored gives [13_002, 13_001], and refusing it gives [13_002].
  const others = (dataConsents[id] ?? []).filter((each) => each !== use);
  dataConsents[id] = allowed ? [...others, use] : others;
  return { sucesso: true };
}
