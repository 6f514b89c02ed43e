import { Component, DestroyRef, inject, input, signal } from '@angular/core';
import { ClipboardPlugin } from '../../core/device/clipboard-plugin';
import { singleRun } from '../../core/feedback/single-run';
import { AssetIcon } from './asset-icon';
import { QrCode } from './qr-code';

const FEEDBACK_LASTS = 2000;

/** A PIX charge, to be scanned or copied into a bank's app. Its content goes between the QR code and the button. */
@Component({
  selector: 'pix-code',
  imports: [AssetIcon, QrCode],
  template: `
    @if (qr()) {
      <qr-code [value]="code()" [size]="200" />
    }
    <ng-content />
    <button type="button" class="button" aria-live="polite" [disabled]="copiado()" (click)="copiarChavePix()">
      <asset-icon [name]="copiado() ? 'check' : 'copy'" />
      {{ copiado() ? 'Copiando' : 'Copiar código PIX' }}
    </button>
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
  private readonly clipboard = inject(ClipboardPlugin);
  private timer?: ReturnType<typeof setTimeout>;

  /** The copy-and-paste code. */
  readonly code = input.required<string>();
  readonly qr = input(true);

  protected readonly copiado = signal(false);
  /** The charge runs out within minutes, so the code is then shown to be copied by hand. */
  protected readonly failed = signal(false);

  constructor() {
    inject(DestroyRef).onDestroy(() => clearTimeout(this.timer));
  }

  protected readonly copiarChavePix = singleRun(async () => {
    try {
      await this.clipboard.copy(this.code());
    } catch {
      this.failed.set(true);
      return;
    }
    this.failed.set(false);
    this.copiado.set(true);
    this.timer = setTimeout(() => this.copiado.set(false), FEEDBACK_LASTS);
  });
}
