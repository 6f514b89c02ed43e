/*
 * Registers the help feature: a demo account, its notices, the menu entries for pages about the
 * operator and the destination, and the routes behind them. The seed step writes the notices into
 * the shared state under the account's id. Entries and parameters about a destination depend on
 * the home having a place or a trip, and the routes come from two sibling modules.
 */
import type { Feature } from '../../feature.ts';
import { page } from '../../menu-entries.ts';
import { day } from '../../world/days.ts';
import { family } from '../../world/families.ts';
import { add } from '../../world/table.ts';
import { yasmin } from './accounts.ts';
import { contentRoutes } from './contents.ts';
import { questionRoutes } from './questions.ts';

/**
 * These ids must stay distinct from those that other features seed into the same notifications
 * table, such as 10_001 and 10_002 of the kit.
 */
const MESSAGES = [
  { id: 13_001, mensagem: 'Tem um minutinho? Queremos conhecer você melhor.', acao: 'ConfirmSurveyModalPage' },
  { id: 13_002, mensagem: 'A nossa pesquisa tem só 6 perguntas. Responda agora.', acao: 'SurveyPage' },
  {
    id: 13_003,
    mensagem: 'Veja o que espera por você em Porto Seguro.',
    acao: 'ConteudoPage',
    acaoParametros: { conteudoId: 2, conteudoDesino: true, destinoId: 1 },
  },
];

/** Questions and answers, and what the operator tells of itself and its destinations. */
export const help: Feature = {
  families: [family(yasmin, { step: 3 })],
  // The spread is shallow: a seeded record still shares its nested acaoParametros with the
  // constant above, so replace that object rather than change it.
  seed(state) {
    for (const message of MESSAGES) add(state.notifications, { ...message, usuarioId: yasmin.id, data: day(-1) });
  },
  // The app takes the number of a content from the entry's icon.
  entries: ({ place }) => [
    page(50, 'TheTavrinPage', 'Quem somos', 'building', { group: 'TheTavrin' }),
    page(51, 'AgencyPage', 'Nossas lojas', 'gps', { group: 'TheTavrin' }),
    page(13_001, 'ConteudoPage', 'Segurança', 'conteudoQuatro', { group: 'TheTavrin' }),
    page(13_002, 'ConteudoPage', 'Depoimentos', 'conteudoTres', { group: 'TheTavrin' }),
    place && page(60, 'ConteudoPage', 'O que levar', 'conteudoUm', { group: 'Destiny' }),
    place && page(61, 'ConteudoPage', 'Conheça o destino', 'conteudoCinco', { group: 'Destiny' }),
  ],
  // Without a trip this yields undefined, which the menu's merge takes as an empty part, so
  // destinoId is then absent from the parameters.
  params: ({ trip }) => trip && { destinoId: trip.destinoId },
  routes(services) {
    questionRoutes(services);
    contentRoutes(services);
  },
};
