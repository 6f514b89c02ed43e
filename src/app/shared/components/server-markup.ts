import { Component, ViewEncapsulation, inject, input } from '@angular/core';
import { InappBrowserPlugin } from '../../core/device/inapp-browser-plugin';
import { openOutside } from '../../core/device/web-address';

/** For the mail program and the dialler. */
const SYSTEM_LINKS = ['mailto:', 'tel:'];

/** Markup of the server or of the texts: sanitised, in one look, its links opening outside the app. */
@Component({
  selector: 'server-markup',
  template: '',
  host: { '[innerHTML]': 'html() ?? ""', '(click)': 'openLink($event)' },
  // The markup's own elements know no component.
  encapsulation: ViewEncapsulation.None,
  styleUrl: './server-markup.css',
})
export class ServerMarkup {
  private readonly browser = inject(InappBrowserPlugin);

  readonly html = input.required<string | null | undefined>();

  /** Followed in place, a link would put another site where the app was, with no way back. */
  protected openLink(event: Event): void {
    const link = (event.target as Element).closest<HTMLAnchorElement>('server-markup :is(a, area)[href]');
    if (!link) return;
    event.preventDefault();
    if (SYSTEM_LINKS.includes(link.protocol)) openOutside(link.href);
    else this.browser.open(link.getAttribute('href'));
  }
}
