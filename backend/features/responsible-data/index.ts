/*
 * Registers the feature that covers a responsible's own data, the second responsible and the
 * person who pays instead. It brings its own table, two families, menu entries for responsibles,
 * and the routes that read and change these records. `seed` puts the two families in different
 * situations: Patrícia's record lacks data, while Enzo already has a second responsible and a
 * payer.
 */
import type { Feature } from '../../feature.ts';
import { page } from '../../menu-entries.ts';
import { day } from '../../world/days.ts';
import { family } from '../../world/families.ts';
import { cpf } from '../../world/people.ts';
import type { State } from '../../world/state.ts';
import { add } from '../../world/table.ts';
import { PORTO } from '../../world/trips.ts';
import { enzo, manuela, patricia, ricardo } from './accounts.ts';
import { routes } from './routes.ts';

const group = 'Information';

/** The responsible's own data and papers, the second responsible, and who pays in their place. */
export const responsibleData: Feature = {
  // The table starts empty here, and `seed` and the payer routes add to it.
  records: () => ({ financialResponsibles: {} }),
  families: [
    family(manuela, { step: 3, responsible: patricia }),
    family(enzo, { step: 3, responsible: ricardo, responsibleStep: 8 }),
  ],
  seed,
  // For anyone but a responsible, each entry comes out as the falsy value of `forResponsible`
  // instead of a page.
  entries: ({ forResponsible }) => [
    forResponsible && page(22, 'RespDocumentsPage', 'Atualizar dados do responsável', 'responsibles', { group }),
    forResponsible && page(3001, 'SndRespNameContactPage', 'Cadastrar 2º Responsável', 'addPax', { group }),
    forResponsible && page(3002, 'RespScanDocumentPage', 'Documento do responsável', 'camera', { group }),
  ],
  routes,
};

/**
 * Needs the families to be in `state` already, since it changes Patrícia's existing record.
 */
function seed(state: State): void {
  // Her daughter has named her, and knew neither.
  Object.assign(state.responsibles[patricia.respId]!, { rg: '', nascimentoData: '' });
  // Keyed by the passenger's id, as in the `/segundoResp/:id` route, so saving there replaces this
  // entry.
  state.secondResponsibles[enzo.paxId] = {
    resp2Nome: 'Cláudia Tavares',
    resp2Celular: '11987650001',
    resp2Email: 'claudia.tavares@exemplo.com.br',
    resp2GrauParentescoId: 2,
  };
  add(state.financialResponsibles, {
    id: 3001,
    paxId: enzo.paxId,
    propostaId: PORTO,
    nome: 'Antônio Tavares',
    rg: '112233445',
    cpf: cpf(3099),
    celular: '11987650002',
    email: 'antonio.tavares@exemplo.com.br',
  });

  // `void` drops what `add` returns, and the notifications share one date, `day(-1)`.
  const notify = (id: number, usuarioId: number, acao: string, mensagem: string): void =>
    void add(state.notifications, { id, usuarioId, acao, mensagem, data: day(-1) });
  notify(
    3001,
    patricia.id,
    'PaymentIntroPage',
    'Falta pouco: complete o seu cadastro para garantir a viagem da Manuela.',
  );
  notify(3002, patricia.id, 'RespKinshipPage', 'Confirme o seu parentesco com a Manuela e os seus contatos.');
  notify(3003, patricia.id, 'AddSndRespPage', 'Cadastre um 2º responsável para casos de emergência.');
  notify(3004, ricardo.id, 'PaymentResponsiblePage', 'Diga quem vai pagar a viagem do Enzo e conclua a compra.');
}
