import { Component, computed, input } from '@angular/core';
import { create } from 'qrcode';

/** The quiet edge that scanners need, in dots. */
const EDGE = 4;

/** A text as a QR code, black on white. The drawing comes with the page that shows it, and needs no network. */
@Component({
  selector: 'qr-code',
  template: `
    @if (drawing(); as drawing) {
      <svg role="img" aria-label="QR Code" shape-rendering="crispEdges" [attr.viewBox]="drawing.viewBox">
        <path [attr.d]="drawing.path" />
      </svg>
    } @else {
      <p role="alert">Não foi possível gerar o QR Code.</p>
    }
  `,
  host: { '[style.width.px]': 'size()' },
  styles: `
    :host {
      display: block;
      max-width: 100%;
      aspect-ratio: 1;
      padding: 0;
      background: #fff;
    }
    p {
      display: grid;
      place-items: center;
      height: 100%;
      padding: 16px;
      text-align: center;
    }
    svg {
      display: block;
      width: 100%;
      height: 100%;
      fill: #000;
    }
  `,
})
export class QrCode {
  readonly value = input.required<string>();
  /** Its width in pixels, where the screen has that much room. */
  readonly size = input.required<number>();

  protected readonly drawing = computed(() => draw(this.value()));
}

/** Null for a text that is empty, or too long for a code. */
function draw(value: string): { viewBox: string; path: string } | null {
  try {
    const { modules } = create(value);
    let path = '';
    for (let row = 0; row < modules.size; row++) {
      for (let column = 0; column < modules.size; column++) {
        if (modules.get(row, column)) path += `M${column} ${row}h1v1h-1z`;
      }
    }
    const side = modules.size + 2 * EDGE;
    return { viewBox: `${-EDGE} ${-EDGE} ${side} ${side}`, path };
  } catch {
    return null;
  }
}
