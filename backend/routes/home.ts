/*
 * Answers the requests behind the home, from the menu to the survey, out of the records of the
 * call's world. Where a signed-in person asks about somebody, the two are compared, through mayAct
 * if a responsible may act for a passenger. A failure takes one of two forms: a thrown Refusal
 * sets the HTTP status, while some handlers return an object with an error as an ordinary answer,
 * which the caller has to look for in the body. New teacher requests and survey answers are
 * written straight into the state.
 */
import { menu } from '../menu.ts';
import type { Services } from '../server.ts';
import { CPF, type Call, DIGITS, Refusal, TEXT } from '../service.ts';
import { type User, lookUp, nextId } from '../world.ts';

/** The home and what it opens by itself. */
export function home({ Tormi, Vasku }: Services): void {
  // The older home asks with the service's token and knows no trip.
  Tormi.get(
    '/usuarios/:id/menu',
    { auth: ['user', 'service'], query: { versao: TEXT, 'usuarioIdResponsavel?': DIGITS, 'viagemId?': DIGITS } },
    (call) => {
      const { world, state } = call;
      const user = call.find(state.users);
      const caller = world.userOf(call.token);
      // A passenger whose record names a responsible asks with his own id in this place.
      const responsible = lookUp(state.users, call.text('usuarioIdResponsavel'));
      // Applies when the token belongs to a person. That person must be the user or the user's
      // responsible, and a responsible named in the query must be the caller: user 5 may send 5
      // there, but not the id of another existing user. An id that finds nobody counts as not
      // given.
      if (caller && (!mayAct(call, user) || (responsible ?? caller) !== caller)) {
        throw new Refusal(403, { mensagem: 'Acesso negado.' });
      }
      return menu(world, user, responsible, call.number('viagemId'));
    },
  );

  Tormi.get('/usuarios/:id/viagens', { auth: 'service' }, (call) => {
    const user = call.find(call.state.users);
    return call.world.placesOf(user.paxId ?? 0).map(({ viagemId, localizador }) => ({
      viagemId,
      localizador: localizador ?? null,
      destino: call.state.trips[viagemId]?.destino,
    }));
  });

  Tormi.get('/usuarios/:id/notificacoes', { auth: 'service' }, (call) => {
    const user = call.find(call.state.users);
    return Object.values(call.state.notifications).filter(({ usuarioId }) => usuarioId === user.id);
  });

  Tormi.put('/usuarios/notificacoes/:id', { auth: 'service', body: { acaoExecutada: /^true$/ } }, (call) => {
    call.find(call.state.notifications).acaoExecutada = true;
    return { status: 1 };
  });

  Tormi.get('/usuarios/:id/passageiros', { auth: 'user' }, (call) => {
    const { world, state, user } = call;
    if (user.id !== call.number('id')) throw new Refusal(403, { mensagem: 'Acesso negado.' });
    // Somebody without a responsible record gets an empty list. A passenger without a user account
    // still gets a row, with foto null.
    return (state.responsibles[user.respId ?? 0]?.paxIds ?? []).map((paxId) => ({
      paxId,
      nome: state.passengers[paxId]?.nome,
      sobrenome: state.passengers[paxId]?.sobrenome,
      foto: world.userOfPassenger(paxId)?.foto ?? null,
    }));
  });

  Tormi.get(
    '/usuarios/passeiosBaladas/pacotes',
    { auth: 'service', query: { paxId: DIGITS, checkinId: DIGITS } },
    (call) => {
      const place = call.world
        .placesOf(call.number('paxId'))
        .find((each) => each.checkinId === call.number('checkinId'));
      // An unknown checkinId leaves place undefined, which fails this test too, so it gets the
      // same answer as a trip that has not reached step 5.
      if (place?.passo !== 5) return { error: { message: 'As festas abrem depois da compra da viagem.' } };
      return partyPacks(place.checkinId, call.state.trips[place.viagemId]!.embarque);
    },
  );

  Tormi.get(
    '/compra/proposta-localizador-novo',
    { auth: 'user', query: { idViagem: TEXT, idUsuario: DIGITS } },
    (call) => {
      const user = call.find(call.state.users, 'idUsuario');
      const place = call.world
        .placesOf(user.paxId ?? 0)
        .find(({ localizador }) => localizador === call.text('idViagem'));
      // A locator that doesn't exist and one that the person may not see get the same answer, so
      // the two can't be told apart.
      if (!place || !mayAct(call, user)) return { error: true, mensagem: 'Proposta não encontrada.' };
      const trip = call.state.trips[place.viagemId]!;
      // valorTotal has to stay parcelas times valorParcela, here 10 × 289 = 2890. Both regions
      // share this one plan.
      const plan = [{ id: 1, parcelas: 10, valorParcela: 289, valorTotal: 2890 }];
      return {
        id: place.id,
        nome: `${trip.destino} · ${trip.turma}`,
        planoPagamentoRegiaoA: plan,
        planoPagamentoRegiaoB: plan,
        propostaWM: { id: place.viagemId, textoAutorizacao: '<p>Aceito receber mensagens sobre a viagem.</p>' },
      };
    },
  );

  Vasku.get(
    '/professor/solicitacao',
    { auth: 'bearer', query: { pagina: DIGITS, idUsuarioApp: DIGITS } },
    ({ state, request }) => {
      const { pagina, idUsuarioApp } = request.query as Record<string, string>;
      const own = Object.values(state.teacherRequests).filter((each) => each.idUsuarioApp === Number(idUsuarioApp));
      // Integer keys come out ascending, so reversing puts the highest id first; `own` is a fresh
      // array, and the state keeps its order. Page 1 is slice(0, 20), page 2 is slice(20, 40), and
      // a page past the end is empty.
      return own.reverse().slice(20 * (Number(pagina) - 1), 20 * Number(pagina));
    },
  );

  Vasku.post(
    '/professor/solicitacao',
    {
      auth: 'bearer',
      body: { nome: TEXT, idViagem: TEXT, documento: CPF, idUsuarioApp: DIGITS, tipoDocumento: /^C$/ },
    },
    (call) => {
      const trip = lookUp(call.state.trips, call.text('idViagem').trim());
      if (!trip) throw new Refusal(404, { message: 'Não encontramos esta viagem. Confira o ID.' });
      const id = nextId(call.state.teacherRequests);
      call.state.teacherRequests[id] = {
        id,
        idUsuarioApp: call.number('idUsuarioApp'),
        idProposta: trip.id,
        nome: call.text('nome'),
        documento: call.text('documento'),
        dataCriacao: new Date().toISOString(),
        status: 'P',
      };
      return { message: 'Solicitação enviada. A nossa equipe responde em até dois dias úteis.' };
    },
  );

  Tormi.get('/analise/perguntas', { auth: 'service', query: { usuarioId: DIGITS } }, (call) => ({
    ...SURVEY,
    cadastrado: call.text('usuarioId') in call.state.surveyAnswers,
  }));

  Tormi.post('/analise/resposta', { auth: 'service', body: { usuarioId: DIGITS, questionarioId: DIGITS } }, (call) => {
    const { surveyAnswers } = call.state;
    // One answer per person: `in` asks for the key alone, so even an entry stored without
    // respostas counts as answered, here and in the cadastrado flag above.
    if (call.text('usuarioId') in surveyAnswers) return { error: { message: 'Você já respondeu. Obrigado!' } };
    surveyAnswers[call.text('usuarioId')] = call.body['respostas'];
    return { status: 1 };
  });
}

/** Whether the signed-in person may see this one's affairs: one's own, and those of one's passengers. */
function mayAct({ user, state }: Call, about: User): boolean {
  // Without a responsible record the list is empty, and only one's own affairs pass. With paxIds
  // [12] the user whose paxId is 12 passes as well; a user without a paxId is never matched
  // through the list.
  const linked = state.responsibles[user.respId ?? 0]?.paxIds ?? [];
  return about.id === user.id || (about.paxId !== undefined && linked.includes(about.paxId));
}

const SURVEY = {
  questionarioId: 1,
  bucket: '',
  questionario: [
    {
      id: 1,
      tipoId: 3,
      pergunta: 'Como você conheceu a viagem?',
      alternativas: [
        { id: 1, titulo: 'Pelo colégio', outros: 0 },
        { id: 2, titulo: 'Por amigos', outros: 0 },
        { id: 3, titulo: 'De outro jeito', outros: 1 },
      ],
    },
    {
      id: 2,
      tipoId: 2,
      pergunta: 'O que você mais espera?',
      textoAuxiliar: 'Escolha até duas respostas.',
      respostasPermitidas: 2,
      alternativas: [
        { id: 4, titulo: 'As festas', outros: 0 },
        { id: 5, titulo: 'A praia', outros: 0 },
        { id: 6, titulo: 'Os amigos', outros: 0 },
      ],
    },
  ],
};

function partyPacks(checkinId: number, firstDay: string) {
  // For id 1 and a price of 120 this gives passeioBaladaId 301 and a valorFreepass of 96, which is
  // 0.8 of the single price.
  const party = (id: number, name: string, grupo: string, valorIndividual: number) => ({
    id,
    passeioBaladaId: 300 + id,
    passeioBaladaComercial: name,
    passeioBaladaData: firstDay,
    grupo,
    urlCard: null,
    flyerUrl: null,
    comprada: false,
    cortesiaInidividual: false,
    cortesiaFreepass: false,
    ordemCortesia: id,
    valorIndividual,
    valorFreepass: valorIndividual * 0.8,
  });
  // The fixed freepass figures fit the two parties in passeiosBaladas: (120 + 150) × 0.8 = 216,
  // and 216 over the 6 instalments of cartao is 36. They don't follow a changed price by
  // themselves, so change them together.
  return {
    toggleCupomBaladasLiberado: true,
    toggleVendaIngressos: true,
    toggleExibicaoDataFestas: true,
    ingressoOnlyFreepass: [],
    porcentagemDesconto: 5,
    viagensPacotes: [
      {
        checkinId,
        isFreepassAtivo: true,
        toggleExibicaoDataFestas: true,
        pacoteDisponivel: {
          id: 1,
          destinoId: 1,
          passeiosBaladas: [party(1, 'Luau na praia', 'B', 120), party(2, 'Festa das cores', 'B', 150)],
          passeiosBaladasAdicionais: [party(3, 'Passeio de escuna', 'P', 90), party(4, 'Parque aquático', 'P', 110)],
          passeiosBaladasCortesias: [],
          passeiosBaladasCortesiasFreepass: [],
          cortesiaTotal: false,
          opcoesPagameto: {
            cartao: true,
            boleto: true,
            pix: true,
            parcelas: { cartao: 6, cartaoIndividual: 3, boleto: 3, pix: 1 },
          },
          valorFreepass: 216,
          valorFreepassFormatado: '216,00',
          valorFreepassParcelado: 36,
        },
      },
    ],
  };
}
