/*
 * Gives the teacher pages an account to open with, and the detail page a request whose name is the
 * `LONG` text.
 */
import { LONG, Samples } from '../sample.ts';
import { accounts } from '../support.ts';

export const samples: Samples = {
  SouProfessorListPage: { as: accounts.teacher },
  SouProfessorPage: { as: accounts.teacher },
  SouProfessorViewPage: {
    as: accounts.teacher,
    params: {
      params: {
        idProposta: 901,
        nome: LONG,
        documento: '31021228761',
        dataCriacao: '2026-03-05T10:00:00Z',
        status: 'A',
      },
    },
  },
};
