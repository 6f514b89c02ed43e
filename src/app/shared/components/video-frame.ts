import { Component, computed, inject, input } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { webAddress } from '../../core/device/web-address';
import { TranslatePipe } from '../../core/text/texts';

/** Plays a video page of the web. The only place where the app goes past the sanitiser, and only for a web address. */
@Component({
  selector: 'video-frame',
  imports: [TranslatePipe],
  host: { '[class.fill]': 'fill()' },
  template: `
    @if (source(); as source) {
      <!-- The sandbox keeps the page in the frame from leading the app itself elsewhere. -->
      <iframe
        sandbox="allow-scripts allow-same-origin allow-forms allow-popups allow-presentation"
        allow="autoplay; encrypted-media; fullscreen; picture-in-picture"
        [title]="label() | translate"
        [src]="source"
      ></iframe>
    } @else {
      <p>Vídeo indisponível</p>
    }
  `,
  styles: `
    :host {
      position: relative;
      display: grid;
      place-items: center;
      width: 100%;
      overflow: hidden;
      background: #000;
      color: var(--white);
    }
    :host(:not(.fill)) {
      aspect-ratio: 16 / 9;
      border-radius: var(--radius);
    }
    :host(.fill) {
      height: 100%;
    }
    iframe {
      position: absolute;
      width: 100%;
      height: 100%;
      border: 0;
    }
  `,
})
export class VideoFrame {
  private readonly sanitizer = inject(DomSanitizer);

  readonly url = input.required<string | null | undefined>();
  /** What screen readers call it. */
  readonly label = input('Vídeo');
  /** As high as what it stands in, in place of 16 : 9. */
  readonly fill = input(false);

  protected readonly source = computed(() => {
    // Embed codes often leave the scheme out.
    const address = webAddress(this.url()?.replace(/^\s*\/\//, 'https://'));
    return address && this.sanitizer.bypassSecurityTrustResourceUrl(address);
  });
}
