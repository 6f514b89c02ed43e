import { createHmac } from 'node:crypto';
import { environment } from '../../src/environments/environment.ts';
import type { State, User } from './state.ts';
import { lookUp } from './table.ts';

/** A token proves itself rather than being remembered, so that a browser stays signed in over a new start. */
export class Tokens {
  private readonly revoked = new Set<string>();
  /** By user id: tokens up to this stamp count no more. */
  private readonly revokedUntil = new Map<number, number>();
  private lastStamp = 0;

  constructor(
    private readonly worldId: string,
    private readonly state: State,
  ) {}

  issue(user: User): string {
    return this.tokenOf(user, this.stamp());
  }

  revoke(token: string): void {
    this.revoked.add(token);
  }

  revokeAll(user: User): void {
    this.revokedUntil.set(user.id, this.stamp());
  }

  userOf(token: string): User | undefined {
    const [id = 0, stamp = 0] = token.split('.').map(Number);
    const user = lookUp(this.state.users, id);
    if (!user || this.revoked.has(token) || stamp <= (this.revokedUntil.get(id) ?? 0)) return undefined;
    return token === this.tokenOf(user, stamp) ? user : undefined;
  }

  private tokenOf({ id, createdAt }: User, stamp: number): string {
    // After a new start the id of an account that was made by hand goes to somebody else.
    const proof = createHmac('sha256', environment.Token).update([this.worldId, id, createdAt, stamp].join());
    return `${id}.${stamp}.${proof.digest('base64url')}`;
  }

  private stamp(): number {
    this.lastStamp = Math.max(Date.now(), this.lastStamp + 1);
    return this.lastStamp;
  }
}
