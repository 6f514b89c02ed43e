/*
 * Gives each page of the proposals what it needs to be opened on its own: `as` and `child` choose
 * the accounts, and `params` fills the page's properties. Some pages read a property that is
 * itself called params, hence the nesting in those entries. An empty entry adds nothing.
 */
import {
  OLDER_TRIP,
  olderChild,
  olderParent,
  returning,
  returningParent,
} from '../../backend/features/proposals/accounts.ts';
import { LONG, MENU_PARAMS, Samples } from '../sample.ts';
import { accounts } from '../support.ts';

/**
 * Shared by both list pages, with one long text among the short ones.
 */
const textos = {
  titulo: 'Escolha a sua viagem',
  subtitulo: LONG,
  subtitulo2: 'Preços à vista.',
  button: 'Ver propostas',
};
/**
 * Spread into two trips that differ only in `id` and `signal`.
 */
const option = { periodoGenerico: '12/07 a 19/07', aeroporto: 'Saída de Guarulhos (GRU)', preco: 'R$ 123.456,78' };
/**
 * For the pages that are seen by a responsible on behalf of a child.
 */
const father = { as: accounts.family, child: accounts.daughter };

export const samples: Samples = {
  AddProposalPage: { params: { params: [1] } },
  InclusaoListaEsperaPage: {},
  InclusaoListaEsperaRegrasPage: {},
  InclusaoListaEsperaSolicitacaoPage: father,
  ListDestinyPage: {},
  MatchDestinyListPage: { params: { params: { textos, data: [{ id: 1, destino: 'Porto Seguro', subtitulo: LONG }] } } },
  MatchProposalListPage: {
    params: {
      params: {
        textos,
        data: [
          {
            destino: 'Porto Seguro',
            noites: 7,
            subtitulo: 'Vagas limitadas.',
            data: [
              { id: 1, signal: true, ...option },
              { id: 2, ...option },
            ],
          },
        ],
      },
    },
  },
  MatchProposalSchoolPage: { as: returningParent, child: returning, params: { proposal: true } },
  MatchRegisterDestinyPage: { params: { params: { idTransf: 1 } } },
  ProposalPage: { as: olderParent, child: olderChild, params: { params: { viagemId: OLDER_TRIP } } },
  ResponsibleInformativePage: father,
  ShowVideoPage: { params: { urlVideo: 'javascript:alert(1)' } },
  TripOfferPage: { ...father, params: { params: MENU_PARAMS } },
};
