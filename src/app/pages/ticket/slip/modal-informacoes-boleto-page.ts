import { Component, OnDestroy, computed, inject, input, signal } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { ClipboardPlugin } from '../../../core/device/clipboard-plugin';
import { FilePathPlugin } from '../../../core/device/file-path-plugin';
import { SocialSharingPlugin } from '../../../core/device/social-sharing-plugin';
import { pageRequests } from '../../../core/feedback/page-requests';
import { SessionStore } from '../../../core/session/session-store';
import { Utils } from '../../../core/text/utils';
import { BankSlipInfo, SlipDetailsResult } from '../../../core/ticket/ticket-records';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { CloseButton } from '../../../shared/components/modal/close-button';
import { StatusBadge } from '../../../shared/components/status-badge';
import { ValueLine } from '../../../shared/components/value-line';

const COPIED_FOR = 2000;

/** One slip, ready to be paid. A new due date is only asked for here: whoever opened it carries that out. */
@Component({
  selector: 'page-modal-informacoes-boleto',
  templateUrl: './modal-informacoes-boleto-page.html',
  styles: `
    .line {
      font-size: 19px;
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
  imports: [AssetIcon, CloseButton, StatusBadge, ValueLine],
})
export class ModalInformacoesBoletoPage implements OnDestroy {
  private readonly clipboard = inject(ClipboardPlugin);
  private readonly dialog = inject(IonModalToken);
  private readonly files = inject(FilePathPlugin);
  private readonly requests = pageRequests();
  private readonly sharing = inject(SocialSharingPlugin);

  readonly params = input<BankSlipInfo | null>();
  readonly isVencido = input<boolean | null>();

  protected readonly slip = computed(() => this.params() ?? {});
  protected readonly vencimento = computed(() => Utils.formataDataBoleto(this.slip().vencimento));
  protected readonly vencimentoOriginal = computed(() => Utils.formataDataBoleto(this.slip().vencimentoOriginal));
  protected readonly isModalNovoVencimento = Boolean(inject(SessionStore).getCustom('modalNovoVencimentoBoleto'));
  protected readonly copiado = signal(false);
  protected readonly compartilhar = computed(() => this.requests.busy());
  protected readonly problem = signal('');
  private timer?: ReturnType<typeof setTimeout>;

  ngOnDestroy(): void {
    clearTimeout(this.timer);
  }

  protected async copiarCodigoBarras(): Promise<void> {
    this.problem.set('');
    await this.requests.send(
      () => this.clipboard.copy(this.slip().linhaDigitavel ?? ''),
      () => {
        this.copiado.set(true);
        this.timer = setTimeout(() => this.copiado.set(false), COPIED_FOR);
      },
      {
        key: 'copy',
        overlay: false,
        failed: () => this.problem.set('Não foi possível copiar. Selecione o código acima e copie.'),
      },
    );
  }

  protected async compartilharBoleto(): Promise<void> {
    const name = `boleto-${Utils.clearText(this.vencimento())}`;
    this.problem.set('');
    await this.requests.send(
      () => this.files.downloadArquivo(this.slip().urlCompartilharBoleto ?? '', name),
      (file) => this.sharing.share(file, name),
      { overlay: false, failed: () => this.problem.set('Não foi possível compartilhar o boleto. Tente novamente.') },
    );
  }

  protected confirmarReemissao(): void {
    void this.dialog.dismiss({ reemissao: true } satisfies SlipDetailsResult);
  }

  protected dismiss(): void {
    void this.dialog.dismiss();
  }
}
