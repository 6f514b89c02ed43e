/*
 * Turns a one-letter status into a word and a badge tone, worked out again whenever the input
 * changes.
 */
import { Component, computed, input } from '@angular/core';
import { StatusBadge } from '../../shared/components/status-badge';
import { Tone } from '../../shared/components/tone';

const STATUSES: Readonly<Record<string, { word: string; tone: Tone }>> = {
  P: { word: 'Pendente', tone: 'waiting' },
  A: { word: 'Aprovado', tone: 'ok' },
  R: { word: 'Rejeitado', tone: 'bad' },
  E: { word: 'Erro', tone: 'neutral' },
};

/** How far a request is; nothing for a status that this version does not know. */
@Component({
  selector: 'request-status',
  imports: [StatusBadge],
  template: `
    @if (known(); as status) {
      Status:
      <status-badge [tone]="status.tone">{{ status.word }}</status-badge>
    }
  `,
})
export class RequestStatus {
  readonly status = input.required<string>();

  /**
   * `Object.hasOwn` keeps inherited keys out: "toString" gives null and not a function, and an
   * unlisted "X" gives null too. "A" gives the word "Aprovado" with the tone "ok".
   */
  protected readonly known = computed(() => (Object.hasOwn(STATUSES, this.status()) ? STATUSES[this.status()] : null));
}
