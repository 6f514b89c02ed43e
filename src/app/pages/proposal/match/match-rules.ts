import { isRefusal } from '../../../core/http/http-interceptor';
import { OrderPlace } from '../../../core/payment/payment-records';
import { CityRecord, SchoolRecord, StateRecord } from '../../../core/places/places-routes';
import { Utils } from '../../../core/text/utils';
import { TripProposal } from '../../../core/trips/proposal-records';
import { ProposalRegistrationResponse, SchoolProposalList } from '../../../core/trips/trips-routes';
import { RadioOption } from '../../../shared/components/radio-group';

export interface TripYear {
  name: string;
  item: number;
}

export interface SchoolChoice {
  state: StateRecord;
  city: CityRecord;
  school: SchoolRecord;
  /** Only a search asks for it. */
  anoViagem?: TripYear;
}

/** A destination as the school's list or an opener has it; it is handed on whole. */
export interface Destination {
  id: number;
  idsDestino?: unknown;
}

declare module '../../../core/session/session-keys' {
  interface SessionCustom {
    /** The school that trips were last searched for. */
    matchProposal: SchoolChoice;
  }
}

export const YEARS: readonly TripYear[] = [2020, 2021, 2022].map((item) => ({ name: `Viagem de ${item}`, item }));

export function orderPlace({ state, city, school }: SchoolChoice): Required<OrderPlace> {
  return { cidade: city.codigoMunicipio, estado: Number(state.id), escola: school.id };
}

export function proposalPage({ textoPropostaDigital }: Pick<TripProposal, 'textoPropostaDigital'>): string {
  return Utils.validaVersaoMinima('3.0.0', textoPropostaDigital?.versaoMinima) ? 'TripOfferPage' : 'ProposalPage';
}

/** What came of a typed id. A proposal of the shop counts whatever else the answer says. */
export function outcomeOf(answer: ProposalRegistrationResponse): 'shop' | 'full' | 'refused' | 'joined' {
  if (answer.propostaVelmor) return 'shop';
  if (!isRefusal(answer)) return 'joined';
  return answer.isModalListaEspera ? 'full' : 'refused';
}

/** The proposals of all groups as one choice. `nights` is the word for them. */
export function proposalOptions(groups: SchoolProposalList['data'] = [], nights: string): RadioOption<number>[] {
  return groups.flatMap(({ destino, noites, subtitulo, data = [] }) =>
    data.map(({ id, signal, periodoGenerico, aeroporto, preco }, index) => ({
      value: id,
      heading: signal ? 'O grupo da escola selecionada já tem uma viagem reservada:' : undefined,
      label: `${destino} ${noites} ${nights}`,
      detail: [periodoGenerico, aeroporto].filter(Boolean).join('\n'),
      trailing: preco,
      note: index === data.length - 1 ? subtitulo : undefined,
    })),
  );
}
