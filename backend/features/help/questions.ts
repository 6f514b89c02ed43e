/*
 * Answers questions about trips, the kit and the parties from texts held in code. Depending on the
 * route, the result is a list of questions and answers, a choice of destinations, or one record of
 * HTML text. The destination routes work on trips reduced by destination, taken either from the
 * user's own places or from the whole state. Nothing here changes the state.
 */
import type { Services } from '../../http/service.ts';
import { DIGITS } from '../../http/shapes.ts';
import { placesOf, tripOf } from '../../world/places.ts';
import type { State, Trip } from '../../world/state.ts';

/**
 * The tuple type makes a question without an answer fail to compile.
 */
const questions = (...pairs: [string, string][]) => pairs.map(([questao, resposta]) => ({ questao, resposta }));

/**
 * Built anew for each trip, because the first question carries the trip's preposition and
 * destination name.
 */
const ofDestination = ({ destino, preposicao }: Trip) =>
  questions(
    [
      `Quem acompanha a turma ${preposicao} ${destino}?`,
      'Os monitores da Tavrin, dia e noite, do embarque até a volta. A equipe médica fica de plantão no hotel.',
    ],
    [
      'Que documentos preciso levar?',
      'Um documento original com foto e o voucher da viagem.\nMenores de 16 anos levam também a autorização do responsável.',
    ],
    [
      'Posso escolher com quem divido o quarto?',
      'Sim. A comissão da turma monta a lista de quartos pelo app, algumas semanas antes do embarque.',
    ],
    [
      'Perdi o vencimento de um boleto. E agora?',
      'Abra os boletos em "Meu pedido" e peça uma nova via, com outra data.',
    ],
  );

const KIT = questions(
  [
    'O que vem no kit?',
    'A camiseta do destino e a mochila da Tavrin. O kit faz parte da viagem: você não paga nada por ele.',
  ],
  [
    'Como escolho o tamanho da camiseta?',
    'Meça uma camiseta sua e compare com a tabela de medidas, que fica ao lado dos tamanhos.',
  ],
  ['Quando o kit chega?', 'Antes do embarque. Depois de fazer o pedido você acompanha a entrega pelo app.'],
  [
    'Posso mudar o endereço de entrega?',
    'Sim, antes de finalizar o pedido. Depois disso, fale com o nosso atendimento.',
  ],
);

const PARTIES = {
  titulo: 'Festas e passeios',
  texto:
    '<h3>O que é o Free Pass?</h3><p>O ingresso para <b>todas as festas</b> da viagem, por um preço menor que o das festas avulsas.</p><h3>Por que o preço muda?</h3><p>Os ingressos são vendidos em lotes. Quando um lote termina, vale o preço do seguinte.</p><h3>Posso cancelar?</h3><p>Sim, sem custo, em até 7 dias depois da compra.</p><h3>Como chego às festas?</h3><p>O transporte sai do hotel e volta com a turma, sempre com os monitores.</p>',
};

export function questionRoutes({ Tormi }: Services): void {
  // Who travels to one destination gets its questions; anybody else chooses among their own, or among all.
  Tormi.get('/faq/conteudo/usuario', { auth: 'service', query: { usuarioId: DIGITS } }, (call) => {
    const { state } = call;
    // Separate trip records to one destination count once, so that person gets the answers
    // straight away instead of a choice with a single entry.
    const own = perDestination(
      placesOf(state, call.find(state.users, 'usuarioId').id).map((place) => tripOf(state, place)),
    );
    if (own.length === 1) return { conteudos: ofDestination(own[0]!) };
    // With no trip of their own, own.length is 0 and the choice falls back to all destinations;
    // otherwise it holds just their own. The trips are cut down to id and name before they go out.
    return {
      destinos: (own.length ? own : destinations(state)).map(({ destinoId, destino }) => ({ destinoId, destino })),
    };
  });

  // An id without a trip leaves nothing after the filter, and the answer is an empty list rather
  // than an error.
  Tormi.get('/faq/conteudo/destino', { auth: 'service', query: { destinoId: DIGITS } }, (call) =>
    destinations(call.state)
      .filter(({ destinoId }) => destinoId === call.number('destinoId'))
      .flatMap(ofDestination),
  );

  // Both numbers must match for the kit's questions; another pair, such as 71 and 1, gets an empty
  // list.
  Tormi.get('/faq/conteudo', { auth: 'service', query: { faqId: DIGITS, destinoId: DIGITS } }, (call) =>
    call.number('faqId') === 71 && call.number('destinoId') === 55 ? KIT : [],
  );

  Tormi.get('/usuarios/passeiosBaladas/faq', { auth: 'service' }, () => [PARTIES]);
}

/** One trip for each place that the operator travels to. */
export function destinations(state: State): Trip[] {
  // Trips are keyed by number and Object.values walks such keys in ascending order, so the
  // lowest-numbered trip stands for its destination.
  return perDestination(Object.values(state.trips));
}

/**
 * Keeps a trip when find, which stops at the first match, returns that very object. Of three
 * separate trips to destinations 1, 2 and 1, the third finds the first instead of itself and drops
 * out. The order of the input is kept.
 */
function perDestination(trips: Trip[]): Trip[] {
  return trips.filter((trip) => trip === trips.find(({ destinoId }) => destinoId === trip.destinoId));
}
