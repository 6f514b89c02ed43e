import type { Feature } from '../../feature.ts';
import { page } from '../../menu-entries.ts';

/** Questions and answers, and what the operator tells of itself and its destinations. */
export const help: Feature = {
  entries: ({ place }) => [
    page(50, 'TheTavrinPage', 'Quem somos', 'building', { group: 'TheTavrin' }),
    page(51, 'AgencyPage', 'Nossas lojas', 'gps', { group: 'TheTavrin' }),
    place && page(60, 'ConteudoPage', 'Conheça o destino', 'conteudoUm', { group: 'Destiny' }),
    place && page(61, 'ConteudoPage', 'O que levar', 'conteudoCinco', { group: 'Destiny' }),
  ],
};
