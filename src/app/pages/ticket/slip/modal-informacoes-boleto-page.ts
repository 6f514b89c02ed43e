/*
 * Shows the details of one bank slip in a sheet, shares the slip as a file and passes on the wish
 * for a new due date. The opener hands in the record, and the computed values follow it. Sharing
 * runs through the page's requests in two steps, first the download and then the share dialogue.
 * The sheet answers its opener through the dialogue: an object when a reissue is wanted, nothing
 * when it is just closed.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { FilePathPlugin } from '../../../core/device/file-path-plugin';
import { SocialSharingPlugin } from '../../../core/device/social-sharing-plugin';
import { pageRequests } from '../../../core/feedback/page-requests';
import { SessionStore } from '../../../core/session/session-store';
import { Utils } from '../../../core/text/utils';
import { BankSlipInfo, SlipDetailsResult } from '../../../core/ticket/ticket-records';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { CopyButton } from '../../../shared/components/copy-button';
import { CloseButton } from '../../../shared/components/modal/close-button';
import { StatusBadge } from '../../../shared/components/status-badge';
import { ValueLine } from '../../../shared/components/value-line';

/** One slip, ready to be paid. A new due date is only asked for here: whoever opened it carries that out. */
@Component({
  selector: 'page-modal-informacoes-boleto',
  templateUrl: './modal-informacoes-boleto-page.html',
  styles: `
    .line {
      font-size: 1.1875rem;
      font-weight: 600;
      font-variant-numeric: tabular-nums;
      user-select: all;
    }
    .code {
      padding: 12px var(--space);
      border-radius: var(--radius);
      background: var(--sand);
    }
    .facts {
      gap: 8px;
    }
  `,
  imports: [AssetIcon, CloseButton, CopyButton, StatusBadge, ValueLine],
})
export class ModalInformacoesBoletoPage {
  private readonly dialog = inject(IonModalToken);
  private readonly files = inject(FilePathPlugin);
  private readonly requests = pageRequests();
  private readonly sharing = inject(SocialSharingPlugin);

  readonly params = input<BankSlipInfo | null>();
  readonly isVencido = input<boolean | null>();

  /**
   * A missing or null record becomes an empty object, so the values below can read its fields
   * without a check of their own.
   */
  protected readonly slip = computed(() => this.params() ?? {});
  protected readonly vencimento = computed(() => Utils.formataDataBoleto(this.slip().vencimento));
  protected readonly vencimentoOriginal = computed(() => Utils.formataDataBoleto(this.slip().vencimentoOriginal));
  /**
   * Read once, when the sheet is created. It is no signal, so a later change in the session
   * doesn't show in an open sheet.
   */
  protected readonly isModalNovoVencimento = Boolean(inject(SessionStore).getCustom('modalNovoVencimentoBoleto'));
  /**
   * True as long as any request of this sheet is running, since it follows the shared busy state.
   */
  protected readonly compartilhar = computed(() => this.requests.busy());
  protected readonly problem = signal('');

  protected async compartilharBoleto(): Promise<void> {
    // Taken once, before the download starts, so that the download and the share use the same name
    // even if the record changes in between.
    const name = `boleto-${Utils.clearText(this.vencimento())}`;
    // Removes the message of an earlier failure, which would otherwise stand beside the new
    // attempt.
    this.problem.set('');
    await this.requests.send(
      () => this.files.downloadArquivo(this.slip().urlCompartilharBoleto ?? '', name),
      (file) => this.sharing.share(file, name),
      { overlay: false, failed: () => this.problem.set('Não foi possível compartilhar o boleto. Tente novamente.') },
    );
  }

  protected confirmarReemissao(): void {
    // The opener tells a reissue from a plain close by this object. With satisfies, a change to
    // SlipDetailsResult that no longer fits is caught when compiling.
    void this.dialog.dismiss({ reemissao: true } satisfies SlipDetailsResult);
  }

  protected dismiss(): void {
    void this.dialog.dismiss();
  }
}
