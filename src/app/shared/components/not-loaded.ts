import { Component, input } from '@angular/core';
import { PageRequests } from '../../core/feedback/page-requests';
import { EmptyState } from './empty-state';

/** In place of content that is not there, once the page waits for none: what did not load is asked for again at a tap. */
@Component({
  selector: 'not-loaded',
  imports: [EmptyState],
  template: `
    @if (!requests().waiting()) {
      <empty-state [picture]="requests().missing() ? 'offline' : 'empty'" [text]="text()">
        @if (requests().missing()) {
          <button type="button" class="button outlined" (click)="requests().loadAgain()">Tentar novamente</button>
        }
        <ng-content />
      </empty-state>
    }
  `,
})
export class NotLoaded {
  readonly requests = input.required<PageRequests>();
  readonly text = input('TEXT.contentMissing');
}
