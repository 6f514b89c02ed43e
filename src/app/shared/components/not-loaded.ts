import { Component, input, output } from '@angular/core';
import { PageRequests } from '../../core/feedback/page-requests';
import { EmptyState } from './empty-state';

/** In place of what a page could not load, once that is clear: says so, and asks for it again at a tap. */
@Component({
  selector: 'not-loaded',
  imports: [EmptyState],
  template: `
    @if (!requests().waiting()) {
      <empty-state picture="offline" [text]="text()">
        <button type="button" class="button outlined" (click)="again.emit()">Tentar novamente</button>
        <ng-content />
      </empty-state>
    }
  `,
})
export class NotLoaded {
  readonly requests = input.required<PageRequests>();
  readonly text = input('TEXT.contentMissing');
  readonly again = output();
}
