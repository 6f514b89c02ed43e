import { randomBytes, randomInt } from 'node:crypto';
import { seed } from './seed.ts';

/** What the services know. Plain JSON, keyed by id, so that a test can change any of it with one patch. */
export interface State {
  version: Version;
  /** Features that are paused, with the message shown instead. */
  paused: Record<string, string>;
  users: Record<string, User>;
  passengers: Record<string, Passenger>;
  responsibles: Record<string, Responsible>;
  trips: Record<string, Trip>;
  /** A passenger's place on a trip, from the proposal to the journey. */
  places: Record<string, Place>;
  notifications: Record<string, Notification>;
  teacherRequests: Record<string, TeacherRequest>;
  /** What people answered to the survey, by their user id. */
  surveyAnswers: Record<string, unknown>;
}

export interface Version {
  bloqueio: boolean;
  atualizacao: boolean;
  mensagem: string;
  dtNascimento: boolean;
}

export const PASSENGER = 0;
export const RESPONSIBLE = 1;
export const TEACHER = 3;

export interface User {
  id: number;
  tipo: number;
  nome: string;
  sobrenome: string;
  celular: string;
  senha: string;
  email?: string;
  apelido?: string;
  foto?: string;
  etapaId: number;
  receberPush: boolean;
  /** Whether the phone was confirmed with the access code. */
  confirmado: boolean;
  codigo?: string;
  /** Set for passengers and teachers. */
  paxId?: number;
  /** Set for responsibles. */
  respId?: number;
  /** Used to enter with CPF and birth date, and has no password of his own choice yet. */
  cadastrarSenha?: boolean;
  fcmToken?: string;
}

export interface Passenger {
  id: number;
  nome: string;
  sobrenome: string;
  /** 1 male, 2 female. */
  sexo: number;
  /** YYYY-MM-DD */
  nascimentoData: string;
  rg: string;
  cpf: string;
  celular?: string;
  email?: string;
}

export interface Responsible {
  id: number;
  nome: string;
  sobrenome: string;
  sexo: number;
  cpf: string;
  rg: string;
  nascimentoData: string;
  respTel: string;
  respEmail: string;
  parentescoId: number;
  paxIds: number[];
}

export interface Trip {
  id: number;
  destinoId: number;
  destino: string;
  preposicao: string;
  colegio: string;
  turma: string;
  /** YYYY-MM-DD */
  embarque: string;
}

export interface Place {
  /** The proposal's id. */
  id: number;
  paxId: number;
  viagemId: number;
  checkinId: number;
  /** Only for proposals that are sold through the shop. */
  localizador?: string;
  /** 1 to 4 until the trip is paid, then 5: only the days are left to count. */
  passo: number;
  statusProposta: string;
  /** Status id of the trip order, absent before the purchase. */
  statusPedido?: number;
  codigoPix?: string;
  listaEspera?: boolean;
  /** Payments are overdue. */
  congelado?: boolean;
  fichaPreenchida?: boolean;
  documentosEnviados?: boolean;
  lider?: boolean;
  reuniao?: Meeting;
  /** Parameters of the home's menu that hold for this place alone, over the computed ones. */
  params?: Record<string, unknown>;
}

export interface Meeting {
  agendaId: number;
  codigoQr: string;
  atualizar: boolean;
  /** YYYY-MM-DD */
  dia: string;
  hora: string;
  local: string;
}

export interface Notification {
  id: number;
  usuarioId: number;
  mensagem: string;
  /** YYYY-MM-DD */
  data: string;
  acao?: string;
  acaoParametros?: Record<string, unknown> | null;
  acaoExecutada?: boolean;
}

export interface TeacherRequest {
  id: number;
  idUsuarioApp: number;
  idProposta: number;
  nome: string;
  documento: string;
  dataCriacao: string;
  /** Pending, approved, refused or failed. */
  status: 'P' | 'A' | 'R' | 'E';
  dataAtualizacao?: string;
  observacao?: string;
}

/** A message that a person would have got on the phone. */
export interface Sent {
  celular: string;
  /** S for SMS, W for WhatsApp. */
  tipoEnvio: string;
  codigo?: string;
  senha?: string;
}

export interface LogEntry {
  method: string;
  service: string;
  path: string;
  query: Record<string, unknown>;
  /** Who the request spoke for, told from its Authorization header. */
  auth: 'none' | 'service' | 'bearer' | 'user' | 'unknown';
  contentType?: string;
  body?: unknown;
  /** Absent while the answer is on its way; 0 when the connection was dropped. */
  status?: number;
}

/** The next answers to a call, in place of the real ones. */
export interface Script {
  method?: string;
  /** Path below the service's prefix; `*` stands for any text. */
  path: string;
  status?: number;
  body?: unknown;
  /** A body that is not JSON. */
  text?: string;
  /** Milliseconds. Alone, it only slows the real answer down. */
  delay?: number;
  /** Closes the connection without an answer. */
  drop?: boolean;
  /** How often it applies; 0 for always. */
  times?: number;
}

export class World {
  readonly state: State = seed();
  readonly log: LogEntry[] = [];
  readonly sent: Sent[] = [];
  readonly scripts: Script[] = [];
  /** Uploaded pictures by name. */
  readonly pictures = new Map<string, { type: string; bytes: Buffer }>();
  private readonly tokens = new Map<string, number>();

  constructor(
    readonly id: string,
    private readonly deliver: (message: Sent) => void,
  ) {}

  signIn(user: User): string {
    const token = randomBytes(24).toString('base64url');
    this.tokens.set(token, user.id);
    return token;
  }

  signOut(token: string): void {
    this.tokens.delete(token);
  }

  signOutAll(user: User): void {
    for (const [token, id] of this.tokens) if (id === user.id) this.tokens.delete(token);
  }

  userOf(token: string): User | undefined {
    const id = this.tokens.get(token);
    return id === undefined ? undefined : this.state.users[id];
  }

  userByPhone(celular: string): User | undefined {
    return Object.values(this.state.users).find((user) => user.celular === celular);
  }

  userOfPassenger(paxId: number): User | undefined {
    return Object.values(this.state.users).find((user) => user.tipo !== RESPONSIBLE && user.paxId === paxId);
  }

  responsiblesOf(paxId: number): Responsible[] {
    return Object.values(this.state.responsibles).filter(({ paxIds }) => paxIds.includes(paxId));
  }

  placesOf(paxId: number): Place[] {
    return Object.values(this.state.places).filter((place) => place.paxId === paxId);
  }

  sendCode(user: User, tipoEnvio: string, celular = user.celular): void {
    user.codigo = String(randomInt(10_000)).padStart(4, '0');
    this.send({ celular, tipoEnvio, codigo: user.codigo });
  }

  sendPassword(user: User, tipoEnvio: string): void {
    user.senha = `nova${randomInt(1_000_000).toString().padStart(6, '0')}`;
    this.send({ celular: user.celular, tipoEnvio, senha: user.senha });
  }

  /** The first script that fits the request; it is used up by being taken. */
  takeScript(method: string, path: string): Script | undefined {
    const index = this.scripts.findIndex(
      (script) => (!script.method || script.method === method) && fits(script.path, path),
    );
    const script = this.scripts[index];
    if (!script?.times) return script;
    script.times--;
    if (!script.times) this.scripts.splice(index, 1);
    return script;
  }

  private send(message: Sent): void {
    this.sent.push(message);
    this.deliver(message);
  }
}

/** The record under a key that came from outside, and never something that every object has. */
export function lookUp<T>(records: Record<string, T>, key: string | number): T | undefined {
  return Object.hasOwn(records, key) ? records[key] : undefined;
}

export function nextId(records: Record<string, unknown>): number {
  return Math.max(0, ...Object.keys(records).map(Number)) + 1;
}

function fits(pattern: string, path: string): boolean {
  const parts = pattern.split('*').map((part) => part.replace(/[.+?^${}()|[\]\\]/g, '\\$&'));
  return new RegExp(`^${parts.join('.*')}$`).test(path);
}
