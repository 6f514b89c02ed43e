/*
 * Gives the sample of InitAppPage, with a message and both flags set.
 */
import { Samples, visitor } from '../sample.ts';

export const samples: Samples = {
  InitAppPage: visitor({ params: { bloqueio: true, atualizacao: true, mensagem: 'Atualize o app.' } }),
};
