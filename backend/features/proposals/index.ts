import type { Feature } from '../../feature.ts';
import { page } from '../../menu-entries.ts';

/** A class's proposal: finding it, reading it, waiting for a place. */
export const proposals: Feature = {
  entries({ place, order, forResponsible }) {
    const waiting = place?.listaEspera;
    return [
      !place && page(31, 'MatchProposalSchoolPage', 'Adicionar proposta', 'proposalSchool'),
      waiting && page(1, 'NoProposalPage', 'Viagem', 'airplane', { group: 'MyProposal' }),
      place && !waiting && !order && page(30, 'TripOfferPage', 'Proposta', 'pgc'),
      order && page(3, 'ProposalPage', 'Proposta', 'pgc', { group: 'MyOrder' }),
      forResponsible && page(41, 'NovaViagemPage', 'Comprar nova viagem', 'shoppingCart'),
    ];
  },
  params: ({ place, paid }) =>
    place && {
      statusProposta: place.listaEspera ? 'LISTA' : paid ? 'APROVADA' : 'ABERTA',
      isModalNonoAno: false,
      modalPromocao: { hobilitado: false, diasPromocao: 0 },
    },
};
