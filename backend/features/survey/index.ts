import type { Feature } from '../../feature.ts';
import type { Services } from '../../http/service.ts';
import { DIGITS } from '../../http/shapes.ts';
import type { Table } from '../../world/table.ts';

declare module '../../world/state.ts' {
  interface State {
    /** What people answered, by their user id. */
    surveyAnswers: Table<unknown>;
  }
}

export const survey: Feature = { records: () => ({ surveyAnswers: {} }), routes };

function routes({ Tormi }: Services): void {
  Tormi.get('/analise/perguntas', { auth: 'service', query: { usuarioId: DIGITS } }, (call) => ({
    ...SURVEY,
    cadastrado: call.text('usuarioId') in call.state.surveyAnswers,
  }));

  Tormi.post('/analise/resposta', { auth: 'service', body: { usuarioId: DIGITS, questionarioId: DIGITS } }, (call) => {
    const { surveyAnswers } = call.state;
    if (call.text('usuarioId') in surveyAnswers) return { error: { message: 'Você já respondeu. Obrigado!' } };
    surveyAnswers[call.text('usuarioId')] = call.body['respostas'];
    return { status: 1 };
  });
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
