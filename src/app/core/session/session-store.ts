import { Injectable, inject } from '@angular/core';
import type { MenuParams } from '../menu/menu-records';
import { DEVICE_KEYS, PERSON_KEYS } from './belongings';
import { isResponsible } from './profiles';
import { SecureStorageProvider } from './secure-storage-provider';
import { SessionCustom } from './session-keys';
import { LoginResponse, Passenger, Proposal, Responsible, SessionUser, travellerOf } from './session-records';

interface SessionFields {
  user: SessionUser | LoginResponse | null;
  token: string | null;
  responsible: Responsible | null;
  responsible2: Responsible | null;
  proposal: Proposal | null;
  respFinanceiro: Record<string, unknown> | null;
}

/** What can be changed in part. */
export type SessionPart = 'user' | 'responsible' | 'responsible2' | 'proposal';

/**
 * Who is signed in, and what the pages know about the trip. Lives as long as the app runs, restarts included.
 * Records are shared, not copied: a change is seen by everyone who holds them.
 */
@Injectable({ providedIn: 'root' })
export class SessionStore {
  private readonly secureStorageProvider = inject(SecureStorageProvider);

  private readonly fields: SessionFields = {
    user: null,
    token: null,
    responsible: null,
    responsible2: null,
    proposal: null,
    respFinanceiro: null,
  };
  private custom: Partial<{ [K in keyof SessionCustom]: SessionCustom[K] | null }> = {};
  private readonly clearings: (() => void)[] = [];
  private readonly tripClearings = new Set<() => void>();

  getCustom<K extends keyof SessionCustom>(key: K): SessionCustom[K] | null | undefined {
    return this.custom[key];
  }

  setCustom<K extends keyof SessionCustom>(key: K, value: SessionCustom[K] | null | undefined): void {
    this.custom[key] = value;
  }

  updateCustomSession<K extends keyof SessionCustom>(key: K, patch: Partial<SessionCustom[K]>): void {
    this.custom[key] = Object.assign(this.custom[key] ?? {}, patch) as SessionCustom[K];
  }

  /** The trip's ids and states as a home last loaded them; none between a change of trip and the next load. */
  getMenuParams(): MenuParams | undefined {
    return this.getCustom('sessionMenu')?.params;
  }

  /**
   * The signed-in person. Between the start and the splash the store holds the whole stored record;
   * callers get its `usuario` all the same. Each call writes the `paxId` of the session's passenger into it.
   */
  getSessionUser(): SessionUser | null {
    const held = this.fields.user;
    const user = held && 'usuario' in held ? held.usuario : held;
    const paxId = this.getCustom('passenger')?.paxId;
    if (user && paxId) user.paxId = paxId;
    return user;
  }

  /** Who goes on the trip: whoever else needs the answer takes it from here, not from the key `passenger`. */
  getTraveller(): Passenger | SessionUser | null {
    return travellerOf(this.getSessionUser(), this.getCustom('passenger'));
  }

  setSessionUser(user: SessionUser | LoginResponse | null): void {
    this.fields.user = user;
  }

  getApiToken(): string | null {
    return this.fields.token;
  }

  setApiToken(token: string | null): void {
    this.fields.token = token;
  }

  /** What a purchase is about: the trip, or the upgrade that is looked at. */
  getProposal(): Proposal | null {
    return this.getCustom('upgradeProposal') ?? this.fields.proposal;
  }

  /** The trip in focus, also while an upgrade of it is looked at: slips, kit and records are the trip's. */
  getTrip(): Proposal | null {
    const id = this.getMenuParams()?.viagemId;
    // A student's own record names no trip; his home does.
    return this.fields.proposal ?? (id ? { id } : null);
  }

  setProposal(proposal: Proposal | null): void {
    this.fields.proposal = proposal;
  }

  getResponsible(): Responsible | null {
    return this.fields.responsible;
  }

  setResponsible(responsible: Responsible | null): void {
    this.fields.responsible = responsible;
  }

  getResponsible2(): Responsible | null {
    return this.fields.responsible2;
  }

  setResponsible2(responsible: Responsible | null): void {
    this.fields.responsible2 = responsible;
  }

  getRespFinanceiro(): Record<string, unknown> | null {
    return this.fields.respFinanceiro;
  }

  setRespFinanceiro(responsible: Record<string, unknown> | null): void {
    this.fields.respFinanceiro = responsible;
  }

  /** Fills the store from a whole record, which becomes the store's own. */
  setSessionResponsible(record: LoginResponse, propostaId?: number | null): void {
    this.setCustom('passenger', record.passageiro ?? null);
    // A responsible's is that of whichever passenger was chosen.
    if (isResponsible(record.usuario)) delete record.usuario.paxId;
    if (record.usuario.foto == null) delete record.usuario.foto;
    this.fields.user = record.usuario;
    this.fields.responsible = record.responsavel ?? null;
    this.fields.responsible2 = record.responsavel2 ?? null;
    if (propostaId) record.proposta = Object.assign(record.proposta ?? {}, { id: propostaId });
    this.fields.proposal = record.proposta ?? null;
    this.fields.token = record.token;
  }

  setSessionDataUser(usuario: SessionUser, token: string): void {
    this.fields.user = usuario;
    this.fields.token = token;
    this.secureStorageProvider.sessionEncrypt({ usuario, token });
  }

  /** Merges into a held record, or begins one: the server may know a part that the app never saw. */
  updateSession(field: SessionPart, patch: Record<string, unknown>): void {
    const held = field === 'user' ? this.getSessionUser() : this.fields[field];
    if (held) Object.assign(held, patch);
    else this.fields[field] = { ...patch } as never;
  }

  /** A service that remembers something of a person says here how to forget it. */
  onClear(clearing: () => void): void {
    this.clearings.push(clearing);
  }

  /** The same for what belongs to a trip, which also goes with the person. Ends by calling what this gives. */
  onTripChange(clearing: () => void): () => void {
    this.tripClearings.add(clearing);
    return () => void this.tripClearings.delete(clearing);
  }

  /** Forgets the trip. For `TripOnFocus`, which knows when, and clears the device as well. */
  clearTrip(): void {
    this.fields.proposal = null;
    this.keepOnly(PERSON_KEYS);
    for (const clearing of this.tripClearings) clearing();
  }

  /** Forgets the person. The device's storage is cleared apart, by `clearStorage`. */
  clearSession(): void {
    for (const field of Object.keys(this.fields) as (keyof SessionFields)[]) this.fields[field] = null;
    this.keepOnly(DEVICE_KEYS);
    Object.assign(this.custom, { passenger: null, appberto: false, selecaoPax: false });
    this.secureStorageProvider.sessionForget();
    for (const clearing of [...this.tripClearings, ...this.clearings]) clearing();
  }

  private keepOnly(keys: readonly string[]): void {
    this.custom = Object.fromEntries(Object.entries(this.custom).filter(([key]) => keys.includes(key)));
  }
}
