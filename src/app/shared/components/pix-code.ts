import { Component, input, signal } from '@angular/core';
import { CopyButton } from './copy-button';
import { QrCode } from './qr-code';

/** A PIX charge, to be scanned or copied into a bank's app. Its content goes between the QR code and the button. */
@Component({
  selector: 'pix-code',
  imports: [CopyButton, QrCode],
  template: `
    @if (qr() && code(); as code) {
      <qr-code [value]="code" [size]="200" />
    }
    <ng-content />
    <copy-button label="Copiar código PIX" copiedLabel="Copiando" [text]="code()" (copied)="failed.set(!$event)" />
    @if (failed()) {
      <p class="error" role="alert">Não foi possível copiar. Toque no código e segure para copiá-lo:</p>
      <p class="card code">{{ code() }}</p>
    }
  `,
  host: { class: 'stack centered' },
  styles: `
    qr-code {
      border-radius: var(--radius);
    }
    .code {
      overflow-wrap: anywhere;
      -webkit-user-select: all;
      user-select: all;
    }
  `,
})
export class PixCode {
  /** The copy-and-paste code. Without one there is nothing to copy yet. */
  readonly code = input.required<string | undefined>();
  readonly qr = input(true);

  /** The charge runs out within minutes, so the code is then shown to be copied by hand. */
  protected readonly failed = signal(false);
}
