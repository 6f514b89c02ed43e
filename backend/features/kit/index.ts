import type { Feature } from '../../feature.ts';
import { page } from '../../menu-entries.ts';

/** The trip kit, and who picks the passenger up. */
export const kit: Feature = {
  entries: ({ paid }) => [
    paid && page(70, 'GiftIntroPage', 'Kit exclusivo', 'giftBox', { group: 'Preparations' }),
    paid && page(74, 'TipoRetiradaPage', 'Autorização de desembarque', 'van', { group: 'Preparations' }),
  ],
};
