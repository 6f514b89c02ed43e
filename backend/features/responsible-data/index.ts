import type { Feature } from '../../feature.ts';
import { page } from '../../menu-entries.ts';

/** The responsible's own data and papers. */
export const responsibleData: Feature = {
  entries: ({ forResponsible }) => [
    forResponsible &&
      page(22, 'RespDocumentsPage', 'Atualizar dados do responsável', 'responsibles', { group: 'Information' }),
  ],
};
