/*
 * Connects the party addresses to the offer, the coupons and the order. A purchase runs from the
 * offer through the contract to the order: accepting the contract records its id in
 * `partyConsents`, and the order is refused without it. Nearly every route first passes through
 * `paidPlace`, which turns an id into a place whose trip is bought. Packs and contracts have no
 * tables; their ids are place ids plus an offset, which the routes subtract again.
 */
import { escapeMarkup } from '../../../src/app/core/text/markup.ts';
import { type Call, Refusal, type Services } from '../../http/service.ts';
import { DIGITS, TEXT, WHOLE } from '../../http/shapes.ts';
import { moneyText, toCentavos, toReais } from '../../world/money.ts';
import { paxIdOf, responsiblesOf, stepOf, tripOf } from '../../world/places.ts';
import { type Place, type State, type User } from '../../world/state.ts';
import { lookUp } from '../../world/table.ts';
import { couponValue } from './coupons.ts';
import { PACK_IDS, offerAnswer, tiersAnswer } from './offer.ts';
import { ORDER, type SentOrder, refuse, takeOrder } from './order.ts';
import { PERMISSIONS, contractText } from './texts.ts';

const PARTIES = '/usuarios/passeiosBaladas';
/** The id of a place's contract lies so far above that of the place. */
const CONTRACT_IDS = 8_000_000;
/**
 * The form that `toISOString` gives for years of four digits, with milliseconds and a closing Z.
 */
const INSTANT = /^\d{4}-\d\d-\d\dT[\d:]{8}\.\d{3}Z$/;
const auth = 'service';

export function routes({ Tormi }: Services): void {
  Tormi.get(`${PARTIES}/pacotes`, { auth, query: { paxId: DIGITS, checkinId: DIGITS } }, (call) =>
    offerAnswer(call, paidPlace(call.state, call.number('checkinId'), call.number('paxId'))),
  );

  // For place 7001 the pack id is 7007001, and the subtraction leads back to 7001. An id that
  // belongs to no place is refused by `paidPlace`.
  Tormi.get(`${PARTIES}/lote`, { auth, query: { pacoteId: DIGITS } }, (call) =>
    tiersAnswer(call, paidPlace(call.state, call.number('pacoteId') - PACK_IDS)),
  );

  // The key is called paxId, but holds the passenger's user id.
  Tormi.get('/permissoes/regrasCompra', { auth, query: { paxId: DIGITS } }, (call) => {
    if (!lookUp(call.state.users, call.number('paxId'))) refuse('Passageiro não encontrado.');
    return PERMISSIONS;
  });

  Tormi.post('/permissoes/aceitar', { auth, body: { permissaoId: WHOLE, usuarioId: WHOLE } }, (call) => {
    const id = call.number('permissaoId');
    if (!PERMISSIONS.some((permission) => permission.id === id)) refuse('Permissão não encontrada.');
    return consent(call, call.find(call.state.users, 'usuarioId'), id);
  });

  Tormi.get(`${PARTIES}/contrato`, { auth, query: { checkinId: DIGITS } }, (call) => {
    const place = paidPlace(call.state, call.number('checkinId'));
    const { nome, sobrenome } = call.state.users[place.usuarioId]!;
    // The name is escaped because `contractText` puts it straight into markup.
    const contrato = contractText(escapeMarkup(`${nome} ${sobrenome}`), tripOf(call.state, place).destino);
    return [{ id: place.id + CONTRACT_IDS, contrato }];
  });

  const acceptance = { idContratro: WHOLE, idUsuario: WHOLE, dataAtual: INSTANT };
  Tormi.post(`${PARTIES}/contrato`, { auth, body: acceptance }, (call) => {
    const id = call.number('idContratro');
    const user = call.find(call.state.users, 'idUsuario');
    // Must come before `consent`, so that a stranger's acceptance is never recorded.
    checkBuyer(call.state, user, paidPlace(call.state, id - CONTRACT_IDS));
    return consent(call, user, id);
  });

  // The address names the place here, and the user in the order's.
  Tormi.get(
    '/usuarios/:id/passeiosBaladas/cupom',
    { auth, query: { cupom: TEXT, valor: /^\d+(\.\d\d?)?$/ } },
    (call) => {
      paidPlace(call.state, call.number('id'));
      // With FESTA15, a `valor` of 200.00 is 20000 centavos; the coupon is worth 3000, so the
      // answer holds 30 and a new price of 170.
      const price = toCentavos(call.number('valor'));
      const value = couponValue(call.text('cupom'), price) ?? refuse('Cupom inválido ou vencido.');
      return {
        valor: toReais(value),
        novoValor: toReais(price - value),
        fraseApoio: 'Desconto do cupom',
        valorApoio: moneyText(value),
      };
    },
  );

  Tormi.post('/usuarios/:id/passeiosBaladas/pedido', { auth, sealed: ORDER }, (call) => {
    const { state } = call;
    const sent = call.order as unknown as SentOrder;
    const user = call.find(state.users);
    const place = paidPlace(state, sent.checkinId, sent.paxId);
    checkBuyer(state, user, place);
    // Consent is looked up under the user of the address. A responsible who orders must have
    // accepted the contract personally; the passenger's acceptance does not count.
    if (!state.partyConsents[user.id]?.includes(place.id + CONTRACT_IDS)) refuse('Aceite o contrato antes de comprar.');
    return takeOrder(call, place, sent);
  });
}

/**
 * Without a `paxId` the passenger is not compared, as for tiers and contracts. `refuse` never
 * returns, so behind the check the place is known to exist.
 */
export function paidPlace(state: State, checkinId: number, paxId?: number): Place {
  const place = lookUp(state.places, checkinId);
  if (!place || (paxId !== undefined && paxIdOf(state, place) !== paxId) || stepOf(state, place) !== 5) {
    refuse('As festas abrem depois da compra da viagem.');
  }
  return place;
}

/**
 * Lets through the passenger of the place or one of the responsibles. The latter are matched by
 * the user's `respId`, not by the user id.
 */
function checkBuyer(state: State, user: User, place: Place): void {
  const responsible = responsiblesOf(state, paxIdOf(state, place) ?? 0).some(({ id }) => id === user.respId);
  if (user.id !== place.usuarioId && !responsible) throw new Refusal(403, { mensagem: 'Acesso negado.' });
}

/**
 * Permissions and contracts share one list per user, where the contract offset keeps their ids
 * apart. The set makes a second acceptance harmless, and a user without a list starts with an
 * empty one.
 */
function consent({ state }: Call, { id }: User, to: number) {
  state.partyConsents[id] = [...new Set([...(state.partyConsents[id] ?? []), to])];
  return { sucesso: true };
}
