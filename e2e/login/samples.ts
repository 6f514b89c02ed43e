/*
 * Gives the samples of the sign-in pages; PaxVerifyPage gets two passengers to list, one of them
 * named with `LONG`.
 */
import { LONG, Samples, visitor } from '../sample.ts';

export const samples: Samples = {
  LoginPage: visitor({ isResponsible: 1, celUser: '(11) 9 0000-0009' }),
  PassengerLoginPage: visitor(),
  PaxNotFoundPage: visitor(),
  PaxVerifyPage: visitor({
    cpf: '529.982.247-25',
    params: [
      { id: 1, paxUsuarioId: 2, nome: LONG },
      { id: 3, paxUsuarioId: 4, nome: 'Theo' },
    ],
  }),
  UserNotFoundLoginPage: visitor(),
};
