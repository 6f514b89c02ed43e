/*
 * Draws a text as a QR code in a single SVG path. An effect runs draw for each new value; draw
 * loads the library, turns the dark modules into squares and sets path and view box together, and
 * until then the template renders nothing. `size` sets only the width of the host, to which the
 * drawing scales.
 */
import { Component, effect, input, signal } from '@angular/core';

/** A text as a QR code, black on white with the quiet edge that scanners need. */
@Component({
  selector: 'qr-code',
  template: `
    @if (drawing(); as drawing) {
      <svg role="img" aria-label="QR Code" shape-rendering="crispEdges" [attr.viewBox]="drawing.viewBox">
        <path [attr.d]="drawing.path" />
      </svg>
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
  readonly size = input.required<number>();

  protected readonly drawing = signal<{ viewBox: string; path: string } | null>(null);

  constructor() {
    // `value` is read before draw reaches its first await, so the effect tracks it and runs again
    // when it changes.
    effect(() => void this.draw(this.value()));
  }

  private async draw(value: string): Promise<void> {
    // Imported on demand, so the library is fetched with the first drawing; later calls get the
    // same module.
    const { default: qrcode } = await import('qrcode');
    const { modules } = qrcode.create(value);
    let path = '';
    for (let row = 0; row < modules.size; row++) {
      for (let column = 0; column < modules.size; column++) {
        // A square of one unit per dark module, with the column as x and the row as y: row 2,
        // column 5 gives "M5 2h1v1h-1z".
        if (modules.get(row, column)) path += `M${column} ${row}h1v1h-1z`;
      }
    }
    // Counted in modules and added on both sides: a code of 21 modules gets the view box "-4 -4 29
    // 29".
    const edge = 4;
    this.drawing.set({ viewBox: `${-edge} ${-edge} ${modules.size + 2 * edge} ${modules.size + 2 * edge}`, path });
  }
}
