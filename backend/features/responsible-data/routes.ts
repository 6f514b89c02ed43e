/*
 * Serves the payer of a trip and the second responsible of a passenger. A payer belongs to a pair
 * of passenger and trip: `payersOf` finds it by both ids, and `payerIn` builds its fields from the
 * request for creating as well as changing. A second responsible is stored directly under the
 * passenger's id, so there is at most one for each.
 */
import { type Call, Refusal, type Services } from '../../http/service.ts';
import { CPF, DIGITS, PHONE, TEXT, WHOLE } from '../../http/shapes.ts';
import { type Table, add, nextId, where } from '../../world/table.ts';

/** Who pays one trip of one passenger in the responsible's place. */
interface FinancialResponsible {
  id: number;
  paxId: number;
  propostaId: number;
  nome: string;
  rg: string;
  cpf: string;
  celular: string;
  email: string;
}

/**
 * Declaration merging adds the table to the shared `State` type; the table itself is created by
 * the feature's `records`.
 */
declare module '../../world/state.ts' {
  interface State {
    financialResponsibles: Table<FinancialResponsible>;
  }
}

const PAYERS = '/pax/:id/respFinanceiro';
const PAYER = { celular: PHONE, nome: TEXT, email: /@/, rg: DIGITS, cpf: CPF, propostaId: WHOLE };
const SECOND = { resp2Celular: PHONE, resp2GrauParentescoId: WHOLE, resp2Nome: TEXT, resp2Email: /@/ };

export function routes({ Tormi, Vasku }: Services): void {
  Vasku.get(PAYERS, { auth: 'service', query: { propostaId: DIGITS } }, payersOf);

  Vasku.post(PAYERS, { auth: 'service', body: PAYER }, (call) => {
    const all = call.state.financialResponsibles;
    return add(all, { id: nextId(all), ...payerIn(call) });
  });

  Vasku.put(PAYERS, { auth: 'service', body: PAYER }, (call) => {
    const [payer] = payersOf(call);
    if (!payer) throw new Refusal(404, { mensagem: 'Responsável financeiro não encontrado.' });
    // `payerIn` yields no `id`, so the stored payer is changed in place and keeps its own.
    return Object.assign(payer, payerIn(call));
  });

  Tormi.put('/segundoResp/:id', { auth: 'service', body: SECOND }, (call) => {
    // The whole entry is replaced, which makes the same call work for a first entry and for a
    // later change.
    call.state.secondResponsibles[call.find(call.state.passengers).id] = {
      resp2Nome: call.text('resp2Nome'),
      resp2Celular: call.text('resp2Celular'),
      resp2Email: call.text('resp2Email'),
      resp2GrauParentescoId: call.number('resp2GrauParentescoId'),
    };
    return { status: 1 };
  });
}

/**
 * Serves both reading and changing: `propostaId` comes with the query in the first case and with
 * the body in the second.
 */
function payersOf(call: Call): FinancialResponsible[] {
  return where(
    call.state.financialResponsibles,
    ({ paxId, propostaId }) => paxId === call.number('id') && propostaId === call.number('propostaId'),
  );
}

/**
 * Both ids are taken from the records that were found, which ties a payer to an existing passenger
 * and trip.
 */
function payerIn(call: Call): Omit<FinancialResponsible, 'id'> {
  return {
    paxId: call.find(call.state.passengers).id,
    propostaId: call.find(call.state.trips, 'propostaId').id,
    nome: call.text('nome'),
    rg: call.text('rg'),
    cpf: call.text('cpf'),
    celular: call.text('celular'),
    email: call.text('email'),
  };
}
