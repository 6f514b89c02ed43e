/*
 * Answers what kit is on offer, which orders a place has and where they go, and accepts new
 * orders. The requests authenticate as the app, so the routes first resolve the person's own
 * session token and check that this person may act for the place. Whether a kit may be ordered
 * follows from the step, the destination and the earlier orders in the state. New orders go into
 * kitOrders, while kitAddresses is only read here.
 */
import { pdfPath } from '../../files/paths.ts';
import { type Call, Refusal, type Services } from '../../http/service.ts';
import { BOOLEAN, DIGITS, TEXT, WHOLE } from '../../http/shapes.ts';
import { type Day, day, dayText } from '../../world/days.ts';
import { paxIdOf, stepOf, tripOf } from '../../world/places.ts';
import { type Place, RESPONSIBLE, type State } from '../../world/state.ts';
import { type Table, add, nextId, where } from '../../world/table.ts';
import { CHOICES, type Choice, type OrderedItem, hasKit, itemsOf, offer } from './catalog.ts';

/**
 * Declaration merging adds these tables to the shared State type. The empty tables themselves come
 * from the records function of the kit feature.
 */
declare module '../../world/state.ts' {
  interface State {
    kitOrders: Table<KitOrder>;
    /** By the id of the place: how its address differs from the usual one. */
    kitAddresses: Table<Partial<Address & { enderecoValido: boolean; permiteEdicao: boolean }>>;
  }
}

interface Address {
  logradouro: string;
  numero: string;
  complemento?: string;
  bairro: string;
  cidade: string;
  uf: string;
  cep: string;
}

/**
 * An order belongs to a place rather than to a user, so a passenger with two trips has separate
 * orders for them.
 */
export interface KitOrder {
  id: number;
  placeId: number;
  placedOn: Day;
  status: string;
  /** Set once the kit has left. */
  carrier?: string;
  endereco: Address & { loja?: boolean };
  produtos: OrderedItem[];
}

/**
 * The one status that leaves a place free for a new order; mayOrder compares with this exact text.
 */
export const CANCELLED = 'Cancelado';

export const USUAL_ADDRESS: Address = {
  logradouro: 'Rua das Acácias',
  numero: '245',
  complemento: 'Apto 32',
  bairro: 'Vila Mariana',
  cidade: 'São Paulo',
  uf: 'SP',
  cep: '04101-300',
};

/**
 * The postal code must come as eight bare digits, so the usual address with 04101-300 has to be
 * sent as 04101300.
 */
const ORDER = {
  idCheckin: WHOLE,
  endereco: { logradouro: TEXT, numero: TEXT, bairro: TEXT, cidade: TEXT, uf: /^[A-Z]{2}$/, cep: /^\d{8}$/ },
  opcoes: CHOICES,
  'isResp?': BOOLEAN,
  'idUsuario?': WHOLE,
};

/** The kit of a trip that is bought: what is on offer, where it goes, and its orders. */
export function deliveryRoutes({ Delivery, Tormi }: Services): void {
  // Here the session token comes in the query, whereas the Delivery routes below take it from a
  // header.
  const query = { idCheckin: DIGITS, isResp: /^(true|false)$/, idUsuario: DIGITS, sessionId: TEXT };
  Tormi.get('/buscar-kit', { auth: 'delivery', query }, (call) => {
    const place = placeAskedFor(call, call.text('sessionId'));
    if (call.number('idUsuario') !== place.usuarioId) return { errors: true, message: 'Passageiro não encontrado.' };
    return mayOrder(call.state, place) ? offer(call) : { data: {} };
  });

  Delivery.get('/pedidos/checkin/:idCheckin', { auth: 'delivery' }, (call) => {
    const pedidos = ordersOf(call.state, placeAskedFor(call)).map((order) => shown(call, order));
    // A place without orders gets an empty data object, with no pedidos key in it.
    return { data: pedidos.length ? { pedidos } : {} };
  });

  Delivery.get('/pedidos/checkin/endereco/:idCheckin', { auth: 'delivery' }, (call) => {
    const place = placeAskedFor(call);
    // Three layers follow, the later winning: the registered address, these defaults, and the
    // exceptions of the place. Exceptions of { numero: '', enderecoValido: false } blank the
    // number and mark the address invalid, while the street stays and permiteEdicao remains true.
    const about = { idCheckin: place.id, paxId: paxIdOf(call.state, place), enderecoValido: true, permiteEdicao: true };
    return {
      data: { endereco: { ...registeredAddress(call.state, place), ...about, ...call.state.kitAddresses[place.id] } },
    };
  });

  Delivery.post('/pedidos', { auth: 'delivery', body: ORDER }, (call) => {
    const { state } = call;
    const place = placeAskedFor(call);
    const produtos = itemsOf(call.body['opcoes'] as Choice[]);
    const byResponsible = call.world.tokens.userOf(sessionOf(call))?.tipo === RESPONSIBLE;
    // Acting for the place is already checked; this also makes sure that a responsible names the
    // passenger to whom the place belongs.
    if (byResponsible && call.number('idUsuario') !== place.usuarioId) return refusal('Passageiro não encontrado.');
    if (!mayOrder(state, place)) return refusal('Não há kit a ser solicitado para este passageiro.');
    if (!produtos) return refusal('Escolha uma opção de cada produto do kit.');

    // The write comes after all checks, so a refused order leaves the table as it was.
    const { id } = add(state.kitOrders, {
      id: nextId(state.kitOrders),
      placeId: place.id,
      placedOn: day(),
      status: 'Em separação',
      endereco: call.body['endereco'] as Address,
      produtos,
    });
    return { data: { id } };
  });
}

const refusal = (message: string) => ({ errors: { message } });

/**
 * Node gives header names in lower case, so a header sent as SessionId is found under sessionid.
 */
const sessionOf = (call: Call): string => String(call.request.headers['sessionid'] ?? '');

/** The caller is the app itself; whose affairs it may see is told by the person's token beside its own. */
function placeAskedFor(call: Call, token = sessionOf(call)): Place {
  // The order of the checks decides the answer: an unknown session ends in 401 before a place is
  // looked up, and a place the person may not act for ends in 403.
  const user = call.world.tokens.userOf(token);
  if (!user) throw new Refusal(401, { mensagem: 'Sessão expirada.' });
  const place = call.find(call.state.places, 'idCheckin');
  if (!call.mayActFor(call.state.users[place.usuarioId]!, user)) throw new Refusal(403, { mensagem: 'Acesso negado.' });
  return place;
}

function ordersOf(state: State, place: Place): KitOrder[] {
  return where(state.kitOrders, ({ placeId }) => placeId === place.id).reverse();
}

/** One kit for each passenger of a paid trip. A cancelled order stays on the list. */
function mayOrder(state: State, place: Place): boolean {
  // A delivered order still counts here, so a second kit is possible only when the earlier orders
  // are all cancelled. Step 5 and a destination with a kit are required besides.
  const has = ordersOf(state, place).some(({ status }) => status !== CANCELLED);
  return stepOf(state, place) === 5 && hasKit(tripOf(state, place).destinoId) && !has;
}

function shown(call: Call, { id, placedOn, status, carrier, endereco, produtos }: KitOrder) {
  // The path is built for any order, but the answer contains the link just when a carrier is set.
  // An order still being prepared gets an empty one.
  const tracking = pdfPath('rastreio', `Rastreio do pedido ${id}`, [`${dayText(placedOn)}: pedido recebido`, status]);
  return {
    id,
    dataInclusao: `${placedOn}T23:30:00`,
    statusPedido: { descricaoApp: status },
    nomeTransportadora: carrier ?? '',
    urlRastreio: carrier ? call.url(tracking) : '',
    endereco,
    produtos,
  };
}

/** The one that the passenger registered with; the demo people gave none. */
function registeredAddress(state: State, place: Place): Address {
  const passenger = state.passengers[paxIdOf(state, place) ?? 0];
  // The street decides for the whole address: without it the usual one is used entire, and with it
  // the missing fields become empty, so the two are not mixed.
  if (!passenger?.logradouro) return USUAL_ADDRESS;
  // The field estado goes out as uf. Postal codes get a hyphen after the fifth digit, 04101300
  // becoming 04101-300; the pattern wants a digit next, so a code that already has its hyphen is
  // left alone.
  const { logradouro, numero = '', complemento = '', bairro = '', cidade = '', estado: uf = '', cep = '' } = passenger;
  return { logradouro, numero, complemento, bairro, cidade, uf, cep: cep.replace(/^(\d{5})(?=\d)/, '$1-') };
}
