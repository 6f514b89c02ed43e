import { isTeacher } from './profiles';

/** The signed-in person, as the server sends it. */
export interface SessionUser {
  id: number;
  /** 0 passenger, 1 responsible, 3 teacher. */
  tipo: number;
  paxId?: number;
  etapaId?: number;
  nome: string;
  sobrenome?: string;
  celular?: string;
  email?: string;
  apelido?: string;
  foto?: string | null;
  receberPush?: boolean;
}

export interface Passenger {
  /** The passenger's user id in the app; `paxId` is the id in the passenger service. */
  id: number;
  paxId: number;
  nome?: string;
  sobrenome?: string;
  /** 1 male, 2 female. */
  sexo?: number;
  celular?: string;
  email?: string;
}

/** A party who pays and signs. Which fields are there depends on how far the registration went. */
export type Responsible = Record<string, unknown> & { id?: number };

export interface Proposal {
  id: number;
}

/** What signing in answers, and what the device keeps encrypted. */
export interface LoginResponse {
  status?: number;
  usuario: SessionUser;
  token: string;
  passageiro?: Passenger;
  responsavel?: Responsible;
  responsavel2?: Responsible;
  proposta?: Proposal;
}

/**
 * Who goes on the trip: the passenger whom a responsible has chosen, else the person himself. A teacher's passenger
 * record may carry his `paxId` as its id, which is somebody else's.
 */
export function travellerOf<T extends { tipo: number } | null>(
  user: T,
  passenger: Passenger | null | undefined,
): T | Passenger {
  return isTeacher(user) ? user : (passenger ?? user);
}

/** Whose home is shown, and the responsible who looks at it: a responsible sees the passenger's. */
export function menuUsers({
  usuario,
  passageiro,
  responsavel,
}: LoginResponse): [userId: number, responsibleId: number | null] {
  const traveller = responsavel ? travellerOf(usuario, passageiro) : usuario;
  return [traveller.id, traveller === usuario ? null : usuario.id];
}

/** What the server is told about the device. */
export interface DeviceItens {
  deviceId: string;
  os: string;
  modelo: string;
  versao: string;
  fcmToken?: string;
}

export interface PushPayload {
  id: number | string;
  titulo?: string;
  mensagem?: string;
  body?: string;
  /** Page to open; without one the message only informs. */
  acao?: string;
  /** JSON text: a `url` to open, or the page's parameters. */
  acaoParametros?: string | null;
  acaoRequerida?: boolean;
}

/** What the person typed on the way in; grows with each step. */
export interface RegisterDraft {
  phone?: string;
  password?: string;
  passwordCheck?: string;
  termo?: boolean;
  name?: string;
  surname?: string;
  type?: number;
  email?: string;
  rg?: string;
  data?: string;
  dataValidate?: string;
  paxId?: number | string;
}
