/*
 * Builds the answer for a person's home from the world, without changing anything in it. The place
 * of the wanted trip decides the most: its step gives the stage of the home, and the state of its
 * order gives the entries of the trip. Two people are kept apart: the user, whose trip and data
 * are shown, and the viewer, whose role adds entries for a responsible or a teacher. Without a
 * place the defaults of step 1 apply, and the first entry offers to add a proposal.
 */
import { RESPONSIBLE, TEACHER, type Place, type User, type World } from './world.ts';

interface Entry {
  id: number;
  controller: string;
  descricao: string;
  icone: string;
  /** Whether a tap opens the page at once, rather than the list below the entry. */
  showController?: boolean;
  subMenu?: Entry[];
  params?: Record<string, unknown>;
}

const ORDERED_IN_APP = 13;
const WAITING_LIST = 7;

/** The home of one person: for a passenger's own eyes, or for the responsible who looks after the passenger. */
export function menu(world: World, user: User, responsible: User | undefined, viagemId: number) {
  const places = user.paxId ? world.placesOf(user.paxId) : [];
  // A viagemId that matches none of the places falls back to the first place, so a caller that
  // names no trip of this person still gets a home.
  const place = places.find((each) => each.viagemId === viagemId) ?? places[0];
  const viewer = responsible ?? user;
  const forResponsible = viewer.tipo === RESPONSIBLE;
  const step = place?.passo ?? 1;
  // In step 3 a passenger gets id 3 and a responsible 8, both with etapa 3. In step 5 they get 5
  // and 9, with etapa 4: the responsible's ids end at 9, so steps 4 and 5 share it. The place's
  // own params are spread last and so replace a computed value of the same name.
  return {
    id: forResponsible ? Math.min(5 + step, 9) : step,
    etapa: Math.min(step, 4),
    controller: `Step${step}`,
    textDias: step === 5,
    propostaId: place?.id ?? 0,
    fichaPreenchida: place?.fichaPreenchida ?? false,
    localizador: place?.localizador ?? null,
    menuSuperior: entries(place, viewer),
    opcoes: options(place),
    params: { ...params(world, user, place), cadastrarSenha: viewer.cadastrarSenha ?? false, ...place?.params },
  };
}

function params(world: World, user: User, place: Place | undefined): Record<string, unknown> {
  if (!place) return { status: 0, paxId: user.paxId, pedido: [] };
  // Every place must point to a trip in the table: the fields below read from it without a check,
  // and a missing one would throw.
  const trip = world.state.trips[place.viagemId]!;
  const { reuniao, statusPedido } = place;
  const paid = place.passo === 5;
  // A meeting on 2030-03-09 at 19:00 reads "09/03/2030 às 19:00". Without a meeting
  // informacoesReuniao is undefined and drops out of the JSON, while reuniao stays there as false.
  // pedido is an empty list until the order has a status.
  return {
    viagemId: place.viagemId,
    propostaId: place.id,
    paxId: place.paxId,
    checkinId: place.checkinId,
    status: place.listaEspera ? WAITING_LIST : 1,
    statusProposta: place.statusProposta,
    statusPedido,
    congeladoStatus: place.congelado ? 1 : undefined,
    artigo: world.state.passengers[place.paxId]?.sexo === 2 ? 'da' : 'do',
    preposicao: trip.preposicao,
    destinoNome: trip.destino,
    dias: daysUntil(trip.embarque),
    lider: place.lider ?? false,
    isModalNonoAno: false,
    modalPromocao: { hobilitado: false, diasPromocao: 0 },
    uploadDocs: {
      docs: block(paid && !place.documentosEnviados),
      ficha: block(paid && !place.fichaPreenchida),
    },
    pedido: statusPedido ? [{ codigoPix: place.codigoPix, tipoPedido: ORDERED_IN_APP, statusId: statusPedido }] : [],
    reuniao: Boolean(reuniao),
    informacoesReuniao: reuniao && {
      agendaId: reuniao.agendaId,
      participanteId: user.id,
      codigoQr: reuniao.codigoQr,
      atualizar: reuniao.atualizar,
      data: `${reuniao.dia.split('-').reverse().join('/')} às ${reuniao.hora}`,
      local: reuniao.local,
      dias: daysUntil(reuniao.dia),
      reuniaoVirtural: { it_status: 0, vc_url_digital: null },
    },
    etapaBalada: 'B',
    isNonoAno: trip.turma.startsWith('9'),
    contrato: 'https://tavrin.example/contrato.pdf',
    guiaEmbarque: 'https://tavrin.example/guia-de-embarque.pdf',
  };
}

function entries(place: Place | undefined, viewer: User): Entry[] {
  const forResponsible = viewer.tipo === RESPONSIBLE;
  // The entries are sent in the order of this array; nothing sorts them by id afterwards.
  return [
    ...(place ? tripEntries(place) : [page(31, 'MatchProposalSchoolPage', 'Adicionar proposta', 'proposalSchool')]),
    group(33, 'Information', 'Minhas informações', 'pax', [
      page(20, 'MedicalRecordIntroPage', 'Ficha médica', 'medicalRecord'),
      page(21, 'MyQrCodePage', 'Meu QR Code', 'qrCode'),
      ...(forResponsible ? [page(22, 'RespDocumentsPage', 'Atualizar dados do responsável', 'responsibles')] : []),
    ]),
    ...(forResponsible
      ? [
          page(32, 'MyPaxPage', 'Meus passageiros', 'groupPassengers'),
          page(41, 'NovaViagemPage', 'Comprar nova viagem', 'shoppingCart'),
        ]
      : []),
    ...(viewer.tipo === TEACHER ? [page(42, 'SouProfessorPage', 'Sou professor', 'toga')] : []),
    group(39, 'TheTavrin', 'A Tavrin', 'theTavrin', [
      page(50, 'TheTavrinPage', 'Quem somos', 'building'),
      page(51, 'AgencyPage', 'Nossas lojas', 'gps'),
    ]),
  ];
}

function tripEntries(place: Place): Entry[] {
  const destiny = group(38, 'Destiny', 'Destino', 'destination', [
    page(60, 'ConteudoPage', 'Conheça o destino', 'conteudoUm'),
    page(61, 'ConteudoPage', 'O que levar', 'conteudoCinco'),
    page(62, 'WeatherDestinyPage', 'Clima', 'weather'),
  ]);
  // Checked before the order: a place on the waiting list gets the short proposal list even if it
  // has a statusPedido.
  if (place.listaEspera) {
    return [group(36, 'MyProposal', 'Proposta', 'pgc', [page(1, 'NoProposalPage', 'Viagem', 'airplane')]), destiny];
  }
  if (!place.statusPedido) {
    return [page(30, 'TripOfferPage', 'Proposta', 'pgc'), destiny, page(43, 'MyGroupPage', 'Quem vai \\o/', 'group')];
  }
  const order = group(34, 'MyOrder', 'Meu pedido', 'shoppingBag', [
    page(3, 'ProposalPage', 'Proposta', 'pgc'),
    page(10, 'MyTicketListPage', 'Boletos', 'ticket'),
    { ...page(11, 'ContractLink', 'Contrato', 'doc'), params: { link: 'contrato', share: true } },
    page(12, 'FinancialAdditivePage', 'Aditivo financeiro', 'pdf'),
  ]);
  // From here on there is an order; preparations, parties and extras join it only from step 5.
  if (place.passo < 5) return [order, destiny];
  return [
    order,
    destiny,
    group(35, 'Preparations', 'Preparativos', 'backpack', [
      page(70, 'GiftIntroPage', 'Kit exclusivo', 'giftBox'),
      page(71, 'ChecklistPage', 'Checklist', 'checklist'),
      page(72, 'RoomlistPage', 'Room list', 'roomList'),
      { ...page(73, 'ShippingGuideLink', 'Guia de embarque', 'aviao'), params: { link: 'guiaEmbarque' } },
      page(74, 'TipoRetiradaPage', 'Autorização de desembarque', 'van'),
    ]),
    group(37, 'Party', 'Festas e Opcionais', 'festas', [
      {
        ...page(80, 'PartyPackPurchasePage', 'Pacote de festas', 'mirrorBall'),
        params: { checkinId: place.checkinId },
      },
      page(81, 'MyPartiesPage', 'Minhas festas', 'festas'),
      page(82, 'PartySchedulePage', 'Programação de festas', 'calendar'),
    ]),
    page(40, 'IngressosListPage', 'Opcionais', 'coconut'),
    page(43, 'MyGroupPage', 'Quem vai \\o/', 'group'),
  ];
}

/** The list of the older home. */
function options(place: Place | undefined) {
  const controllers = [
    [place?.statusPedido ? 'ProposalPage' : 'TripOfferPage', 'pgc'],
    ['MedicalRecordIntroPage', 'medicalRecord'],
    ['MyGroupPage', 'group'],
    ['MyQrCodePage', 'qrCode'],
  ];
  // The ids follow the position, so the first entry keeps id 1 whether it is the proposal or the
  // offer.
  return controllers.map(([controller, icone], index) => ({
    id: index + 1,
    controller,
    icone,
    cor: '#ffffff',
    corTexto: '#10242b',
    params: {},
  }));
}

function page(id: number, controller: string, descricao: string, icone: string): Entry {
  return { id, controller, descricao, icone, showController: true };
}

function group(id: number, controller: string, descricao: string, icone: string, subMenu: Entry[]): Entry {
  return { id, controller, descricao, icone, showController: false, subMenu };
}

/** The two flags of a shortcut that asks for missing papers; the app shows it when both are set. */
function block(missing: boolean) {
  return { uploadRealizado: missing, apareceBloco: missing };
}

function daysUntil(day: string): number {
  // The sv-SE locale writes the local date as YYYY-MM-DD, the form that `day` has too. Both then
  // parse as midnight UTC, so the difference is in whole days and summer time can't shift it. From
  // 2030-03-01 to 2030-03-09 it is 8; a day gone by gives 0.
  const today = new Date().toLocaleDateString('sv-SE');
  return Math.max(0, (Date.parse(day) - Date.parse(today)) / 86_400_000);
}
