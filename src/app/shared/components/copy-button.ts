import { Component, DestroyRef, inject, input, output, signal } from '@angular/core';
import { ClipboardPlugin } from '../../core/device/clipboard-plugin';
import { singleRun } from '../../core/feedback/single-run';
import { AssetIcon } from './asset-icon';

const FEEDBACK_LASTS = 2000;

/**
 * Copies a text, and shows for a moment that it did. Meanwhile the button keeps the focus and, for a screen reader, its
 * name: a label that comes back sounds as if nothing had been copied.
 */
@Component({
  selector: 'copy-button',
  imports: [AssetIcon],
  host: { style: 'display: contents' },
  template: `
    <button
      type="button"
      class="button"
      [class.outlined]="outlined()"
      [disabled]="!text()"
      [attr.aria-label]="label()"
      (click)="copy()"
    >
      <asset-icon [name]="showsCopied() ? 'check' : 'copy'" />
      {{ showsCopied() ? copiedLabel() : label() }}
    </button>
    <span class="visually-hidden" role="status">{{ showsCopied() ? 'Copiado' : '' }}</span>
  `,
})
export class CopyButton {
  private readonly clipboard = inject(ClipboardPlugin);
  private timer?: ReturnType<typeof setTimeout>;

  readonly text = input.required<string | undefined>();
  readonly label = input.required<string>();
  readonly copiedLabel = input('Copiado');
  readonly outlined = input(false);
  /** False when the device did not let it: whoever shows the button says what to do then. */
  readonly copied = output<boolean>();

  protected readonly showsCopied = signal(false);

  constructor() {
    inject(DestroyRef).onDestroy(() => clearTimeout(this.timer));
  }

  protected readonly copy = singleRun(async () => {
    if (this.showsCopied()) return;
    const copied = await this.clipboard.copy(this.text()!).then(
      () => true,
      () => false,
    );
    this.copied.emit(copied);
    this.showsCopied.set(copied);
    if (copied) this.timer = setTimeout(() => this.showsCopied.set(false), FEEDBACK_LASTS);
  });
}
