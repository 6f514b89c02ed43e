/** How a trip is offered. Paths of pictures count from a bucket. */
export interface ProposalPresentation<Template = OfferTemplate> {
  propostaId?: number;
  bucket?: string;
  /** The offer improves a trip that is bought already. */
  upgrade?: boolean;
  /** Markup: the terms for messages by SMS. */
  texto?: string;
  /** 1 for a trip that leaves from an airport. */
  transporteTipoId?: number;
  aeroporto?: string;
  mostrarEscolas?: boolean;
  /** The offer reads the first one. The older proposal asks for another version, and gets blocks of its own kind. */
  templates?: Template[];
}

/** `title` and every `subtitle` are markup. */
export interface OfferTemplate {
  /** Picture of the cover; without it there is none. */
  background?: string;
  logo?: OfferPicture & { subtitle?: string };
  backgroundHeader?: string;
  header?: OfferPicture & { subtitle?: string };
  title?: string;
  video?: string;
  proposalList?: OfferItem[];
}

export interface OfferPicture {
  url: string;
  alt?: string;
}

/** Something that the trip includes. All but `text` is markup. */
export interface OfferItem {
  title?: string;
  accordionIcon?: { icon?: string; alt?: string };
  subtitle?: string;
  text?: string;
  slides?: { images?: OfferPicture[]; description?: string; list?: string[] };
}

export interface TripProposal {
  /** Of the proposal, and of the trip. */
  id: number;
  /** Name of the group. */
  viagem?: string;
  destinoId: number;
  /** First and last day, as "2027-07-12T00:00:00.000Z". */
  de: string;
  ate: string;
  /** From "3.0.0" on the trip has an offer; below, the older proposal. */
  textoPropostaDigital?: { versaoMinima?: string };
}
