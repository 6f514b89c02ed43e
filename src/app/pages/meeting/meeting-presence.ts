/** The server's answer to an entry. The app reads nothing of it, and sends it back as the exit. */
export type PresenceRecord = object;

/** Reports each stay in a virtual meeting. Failures are neither told nor tried again: the video does not depend on them. */
export class MeetingPresence {
  private stay?: symbol;
  private record?: PresenceRecord;

  constructor(
    private readonly recordInput: () => Promise<PresenceRecord>,
    private readonly recordOutput: (record: PresenceRecord) => Promise<unknown>,
  ) {}

  async enter(): Promise<void> {
    if (this.stay) return;
    const stay = (this.stay = Symbol());
    const record = await this.recordInput().catch(() => undefined);
    if (!record) return;
    if (this.stay === stay) this.record = record;
    // The stay was over before the server answered: nobody else would close this entry.
    else this.close(record);
  }

  leave(): void {
    if (!this.stay) return;
    this.stay = undefined;
    if (this.record) this.close(this.record);
  }

  private close(record: PresenceRecord): void {
    this.recordOutput(record).catch(() => undefined);
  }
}
