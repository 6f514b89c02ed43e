import { randomInt } from 'node:crypto';
import { RESPONSIBLE, type State, type User } from './state.ts';
import { Tokens } from './tokens.ts';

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
  auth: 'none' | 'service' | 'bearer' | 'delivery' | 'user' | 'unknown';
  contentType?: string;
  /** Without secrets; a sealed order stands opened in `pedido`, a form's file as its name, type and size. */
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

export interface StoredFile {
  type: string;
  bytes: Buffer;
}

export class World {
  readonly log: LogEntry[] = [];
  readonly sent: Sent[] = [];
  readonly scripts: Script[] = [];
  /** What people sent in, by name. */
  readonly uploads = new Map<string, StoredFile>();
  readonly tokens: Tokens;

  constructor(
    readonly id: string,
    readonly state: State,
    private readonly deliver: (message: Sent) => void,
  ) {
    this.tokens = new Tokens(id, state);
  }

  userByPhone(celular: string): User | undefined {
    return Object.values(this.state.users).find((user) => user.celular === celular);
  }

  userOfPassenger(paxId: number): User | undefined {
    return Object.values(this.state.users).find((user) => user.tipo !== RESPONSIBLE && user.paxId === paxId);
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

  send(message: Sent): void {
    this.sent.push(message);
    this.deliver(message);
  }
}

function fits(pattern: string, path: string): boolean {
  const parts = pattern.split('*').map((part) => part.replace(/[.+?^${}()|[\]\\]/g, '\\$&'));
  return new RegExp(`^${parts.join('.*')}$`).test(path);
}
