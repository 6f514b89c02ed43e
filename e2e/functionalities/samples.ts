/*
 * Gives navigation parameters for opening pages directly, page by page; an empty entry passes
 * none, and LONG serves as a destination name.
 */
import { LONG, Samples } from '../sample.ts';

export const samples: Samples = {
  AgencyPage: {},
  ConteudoPage: { params: { params: { conteudoId: 2, conteudoDesino: true, destinoId: 1 } } },
  FaqContentPage: { params: { destinationId: '1' } },
  FaqInfoPage: {},
  FaqKitViagemPage: {},
  FaqPage: { params: { destinations: ['Porto Seguro', LONG].map((destino, destinoId) => ({ destinoId, destino })) } },
  FunctionalitiesPage: {},
  TheTavrinPage: {},
};
