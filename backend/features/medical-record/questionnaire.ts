/**
 * Defines the questionnaire, its example answers and the test that an answer must pass. An answer
 * is a value with an optional observation, and null stands for what was not given. SECTIONS holds
 * the questions in the order shown, QUESTIONS is the same list without the sections, and holds
 * checks one question against one answer. Answers and questions meet through the question's id
 * alone.
 */
export interface Answer {
  resposta: boolean | string | number | null;
  respostaObservacao: string | null;
}

/**
 * A question of type number needs both valorMinimo and valorMaximo, because holds reads them
 * without checking that they exist.
 */
export interface Question {
  id: number;
  tipo: 'boolean' | 'number' | 'text' | 'info';
  titulo: string;
  subtitulo?: string;
  obrigatorio: boolean;
  tituloObservacao?: string;
  observacaoObrigatoria?: boolean;
  valorMinimo?: number;
  valorMaximo?: number;
}

export const MODEL_ID = 3;
/**
 * It has a name because the change route also uses it, to refuse the withdrawal of a declared
 * allergy.
 */
export const DRUG_ALLERGY = 21;

/**
 * Questions are required unless more says otherwise, as it is spread last.
 */
function ask(id: number, tipo: Question['tipo'], titulo: string, more: Partial<Question> = {}): Question {
  return { id, tipo, titulo, obrigatorio: true, ...more };
}

const note = (tituloObservacao: string, observacaoObrigatoria?: boolean) => ({
  tituloObservacao,
  observacaoObrigatoria,
});

/**
 * The ids are the keys of stored answers, so a new number for a question would cut it off from
 * what was already sent.
 */
export const SECTIONS = [
  {
    titulo: 'Dados gerais',
    perguntas: [
      ask(11, 'number', 'Peso', { subtitulo: 'Em quilos', valorMinimo: 30, valorMaximo: 200 }),
      ask(12, 'number', 'Altura', { subtitulo: 'Em centímetros', valorMinimo: 120, valorMaximo: 220 }),
      ask(13, 'boolean', 'Sabe nadar?', note('Mesmo assim, o colete é obrigatório nos passeios de barco.')),
    ],
  },
  {
    titulo: 'Alergias e medicamentos',
    perguntas: [
      ask(DRUG_ALLERGY, 'boolean', 'Tem alergia a algum medicamento?', note('A quais medicamentos?', true)),
      ask(22, 'boolean', 'Tem restrição alimentar?', note('Conte mais, se quiser', false)),
      ask(23, 'boolean', 'Toma remédio de uso contínuo?', note('Nome, dose e horários', true)),
    ],
  },
  {
    titulo: 'Em caso de emergência',
    perguntas: [
      ask(31, 'text', 'Quem devemos avisar?', { subtitulo: 'Nome, parentesco e telefone' }),
      ask(32, 'text', 'Plano de saúde', {
        subtitulo: 'Operadora e número da carteirinha, se houver',
        obrigatorio: false,
      }),
      ask(33, 'info', 'Equipe médica 24 horas', {
        subtitulo: 'Um médico acompanha o grupo em toda a viagem.',
        obrigatorio: false,
      }),
    ],
  },
];

export const QUESTIONS = SECTIONS.flatMap(({ perguntas }) => perguntas);
export const UNANSWERED: Answer = { resposta: null, respostaObservacao: null };

const answer = (resposta: Answer['resposta'], respostaObservacao: string | null = null): Answer => ({
  resposta,
  respostaObservacao,
});

/** By question id. */
export const demoAnswers = (): Record<string, Answer> => ({
  11: answer(62),
  12: answer(171),
  13: answer(true),
  [DRUG_ALLERGY]: answer(true, 'Dipirona'),
  22: answer(false),
  23: answer(false),
  31: answer('Célia, avó, (11) 98765-4321'),
});

export function holds(question: Question, { resposta, respostaObservacao }: Answer = UNANSWERED): boolean {
  // An empty answer passes for optional questions alone. This is also the one way for an info
  // question to pass, since any value given to it fails below.
  if (resposta === null || resposta === '') return !question.obrigatorio;
  switch (question.tipo) {
    case 'boolean':
      // No needs no explanation. Yes to question 21 needs a text, and spaces alone do not count.
      return (
        resposta === false || (resposta === true && (!question.observacaoObrigatoria || !!respostaObservacao?.trim()))
      );
    case 'number':
      // Numbers may come as text: "62" lies within 30 to 200 and passes, while "abc" becomes NaN
      // and fails both comparisons.
      return Number(resposta) >= question.valorMinimo! && Number(resposta) <= question.valorMaximo!;
    default:
      return question.tipo === 'text' && typeof resposta === 'string';
  }
}
