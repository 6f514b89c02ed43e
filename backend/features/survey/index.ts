/*
 * Asks a fixed set of questions once per user and keeps the answers. Whether a user has an entry
 * in surveyAnswers decides three things together: the menu entry disappears, the question request
 * reports cadastrado, and a second submission is turned down. The questions are built when the
 * module loads and are the same for everybody.
 */
import type { Feature } from '../../feature.ts';
import { type Scene, picturePath } from '../../files/paths.ts';
import type { Services } from '../../http/service.ts';
import { DIGITS, WHOLE } from '../../http/shapes.ts';
import { page } from '../../menu-entries.ts';
import type { Table } from '../../world/table.ts';

declare module '../../world/state.ts' {
  interface State {
    /** What people answered, by their user id. */
    surveyAnswers: Table<unknown>;
  }
}

export const survey: Feature = {
  records: () => ({ surveyAnswers: {} }),
  // The table's keys are text, and `in` turns the numeric id into text as well, so it finds what
  // the POST stored under usuarioId.
  entries: ({ state, viewer }) => [
    !(viewer.id in state.surveyAnswers) && page(13_003, 'SurveyPage', 'Pesquisa', 'pesquisa', { group: 'TheTavrin' }),
  ],
  routes,
};

function routes({ Tormi }: Services): void {
  Tormi.get('/analise/perguntas', { auth: 'service', query: { usuarioId: DIGITS } }, (call) => ({
    questionarioId: 1,
    bucket: call.url(''),
    questionario: QUESTIONS,
    cadastrado: call.text('usuarioId') in call.state.surveyAnswers,
  }));

  // The key altenativas has to stay as spelled, because request bodies are matched against it.
  // Array.isArray tests only that a list came, not what it holds.
  const respostas = [{ perguntaId: WHOLE, tipoId: WHOLE, altenativas: Array.isArray }];
  Tormi.post(
    '/analise/resposta',
    { auth: 'service', body: { usuarioId: DIGITS, questionarioId: DIGITS, respostas } },
    (call) => {
      const { surveyAnswers } = call.state;
      // Tested before writing, so the first answers are never overwritten.
      if (call.text('usuarioId') in surveyAnswers) return { error: { message: 'Você já respondeu. Obrigado!' } };
      surveyAnswers[call.text('usuarioId')] = call.body['respostas'];
      return { status: 1 };
    },
  );
}

/** An alternative that begins with "Outr" asks for words of one's own; what follows a "|" is its second label. */
function question(id: number, scene: Scene, pergunta: string, titles: string[], most?: number) {
  const alternativas = titles.map((title, at) => {
    const [titulo, tituloAuxiliar] = title.split('|');
    // The second alternative of question 3 gets 3 * 10 + 1 = 31. Ids stay unique only up to ten
    // alternatives for each question. A title without "|" leaves tituloAuxiliar undefined.
    return { id: id * 10 + at, titulo, tituloAuxiliar, outros: Number(title.startsWith('Outr')) };
  });
  // A limit makes the question one with several answers; without it tipoId is 3 and no limit is
  // sent.
  const kind = most ? { tipoId: 2, textoAuxiliar: '(Escolha até)', respostasPermitidas: most } : { tipoId: 3 };
  // The icon is a bare path, since no call exists at load time. The reply sends call.url('') as
  // bucket beside it.
  return { id, ...kind, pergunta, icon: picturePath(scene, { variant: id, height: 300 }), alternativas };
}

/**
 * Answers refer to ids made from the question number and the position of a title, so reordering
 * titles changes what stored answers mean.
 */
const QUESTIONS = [
  question(1, 'beach', 'Como você conheceu a viagem?', [
    'Pelo colégio',
    'Por amigos',
    'Pelas redes sociais',
    'Outro jeito',
  ]),
  question(2, 'party', 'O que você mais espera?', ['As festas', 'Os passeios', 'Os amigos', 'Outras coisas'], 2),
  question(3, 'mountains', 'Você já viajou sem a família?', ['Nunca', 'Uma vez', 'Várias vezes']),
  question(4, 'party', 'Que música não pode faltar?', ['Funk', 'Sertanejo', 'Pop', 'Eletrônica', 'Outros estilos'], 3),
  question(5, 'sunset', 'Por onde prefere receber novidades?', ['Pelo app|Notificações', 'WhatsApp', 'E-mail']),
  question(6, 'beach', 'Você indicaria a Tavrin a um amigo?', ['Com certeza', 'Talvez', 'Ainda não sei']),
];
