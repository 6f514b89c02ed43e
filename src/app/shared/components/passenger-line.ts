import { Component, inject, input } from '@angular/core';
import { SessionStore } from '../../core/session/session-store';
import { travellerName } from '../../core/session/traveller-name';
import { TranslatePipe } from '../../core/text/texts';

/** Whose file this goes into: a message about one child opens its page for whichever child is chosen. */
@Component({
  selector: 'passenger-line',
  imports: [TranslatePipe],
  template: `
    @if (name() ?? chosen; as name) {
      <p class="muted">{{ 'TEXT.passenger' | translate }}: {{ name }}</p>
    }
  `,
  host: { style: 'display: contents' },
})
export class PassengerLine {
  protected readonly chosen = travellerName(inject(SessionStore));

  /** For a page that is about another one. */
  readonly name = input<string>();
}
