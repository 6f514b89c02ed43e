/*
 * Sets up people at different stages of registration and connects the routes that move them on.
 * The families and accounts come first, and the two seeding steps then fill in addresses, a place
 * and a notification.
 */
import type { Feature } from '../../feature.ts';
import { day, dayText } from '../../world/days.ts';
import { family, placeIdOf } from '../../world/families.ts';
import { add } from '../../world/table.ts';
import { PORTO } from '../../world/trips.ts';
import { bruna, clara, paula, tiago } from './accounts.ts';
import { passengerRoutes } from './passengers.ts';
import { responsibleRoutes } from './responsibles.ts';

const ADDRESS = {
  cep: '01310100',
  logradouro: 'Avenida Paulista',
  numero: '1578',
  complemento: 'Apto 42',
  bairro: 'Bela Vista',
  cidade: 'São Paulo',
  estado: 'SP',
};

/** Registering a passenger and naming the responsible. */
export const registration: Feature = {
  accounts: [clara, paula],
  families: [family(tiago, { step: 1 }), family(bruna, { step: 3 })],
  seedPlace(state, place) {
    // Whoever has registered gave an address.
    const pax = state.passengers[state.users[place.usuarioId]?.paxId ?? 0];
    // An address already there is kept. The fields are copied, so passengers do not share one
    // address object.
    if (pax && place.registeredOn && !pax.cep) Object.assign(pax, ADDRESS);
  },
  seed(state) {
    // Clara's place is added by hand and has no registeredOn; register in passengers.ts sets that
    // day once she is entered as a passenger.
    add(state.places, { id: placeIdOf(clara), usuarioId: clara.id, viagemId: PORTO });
    add(state.notifications, {
      id: 2001,
      usuarioId: bruna.id,
      mensagem: 'Confira o seu RG e o seu CPF e envie as fotos do documento.',
      data: day(-1),
      acao: 'PaxDocumentsPage',
    });
  },
  hints: [
    `"Adicionar Passageiro" finds RG ${tiago.rg}, born ${dayText(tiago.nascimentoData)}; a free CPF is 123.456.789-09, a known postal code 01310-100.`,
  ],
  routes(services) {
    passengerRoutes(services);
    responsibleRoutes(services);
  },
};
