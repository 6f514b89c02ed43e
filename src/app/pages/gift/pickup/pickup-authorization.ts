import type { MenuParams } from '../../../core/menu/menu-records';

/** The two that need a second answer; the menu may offer more. */
export const PickupType = { TERCEIRO: 'T', TRANSPORTE: 'E' } as const;

/** Who picks the passenger up. Whatever else the server sends in it goes back unchanged. */
export interface PickupAuthorization {
  tipo?: string | null;
  nomeTerceiro?: string | null;
  /** "A" is a ride by app, "T" a taxi. */
  tipoTransporte?: string | null;
  idUsuarioResponsavel?: number;
  idCheckin?: number;
}

export interface PickupAnswer {
  mensagem?: string;
  /** The first is the saved one. */
  data?: PickupAuthorization[] | null;
  historico?: PickupChange[] | null;
  edicaoLiberada?: boolean;
}

export interface PickupChange {
  texto: string;
  dataAtualizacao: string;
}

export interface PickupOption {
  tipo: string;
  titulo: string;
}

export interface PickupParams extends MenuParams {
  tipoTerceiros?: PickupOption[];
  tipoTransporte?: PickupOption[];
}

/** A name belongs only to another person, a kind of transport only to a transport. */
export function withType(draft: PickupAuthorization, tipo: string | null): PickupAuthorization {
  const changed = { ...draft, tipo };
  if (tipo !== PickupType.TERCEIRO) delete changed.nomeTerceiro;
  if (tipo !== PickupType.TRANSPORTE) delete changed.tipoTransporte;
  return changed;
}
