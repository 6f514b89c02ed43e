/*
 * Asks on opening whether both pages of the additive are already stored, and shows either the
 * success panel or the explanation with its two buttons. At the same time it fetches the link to
 * the model, which is kept with the day of fetching so that the download button can use it again.
 * When the link is missing or its day is over, the button fetches a new one first. Handing in
 * happens on a page of its own, pushed from here.
 */
import { Component, OnInit, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { InappBrowserPlugin } from '../../../core/device/inapp-browser-plugin';
import { pageRequests } from '../../../core/feedback/page-requests';
import { singleRun } from '../../../core/feedback/single-run';
import { PageStack } from '../../../core/navigation/page-stack';
import { TranslatePipe } from '../../../core/text/texts';
import { Utils } from '../../../core/text/utils';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { FinancialAdditiveService } from './financial-additive-service';
import { SuccessComponent } from './success';

/** Why an additive is needed, its model, and the way to hand it in; or that it was handed in. */
@Component({
  selector: 'page-financial-additive',
  imports: [AssetIcon, IonContent, PageHeader, SuccessComponent, TranslatePipe],
  template: `
    <page-header />
    <ion-content>
      @if (isCompleted()) {
        <success />
      } @else {
        <div class="page">
          <span class="mark"><asset-icon name="wallet" /></span>
          <h1>Aditivo financeiro</h1>
          <p>
            Identificamos queo seu pagamento precisa de um aditivo financeiro, isto é, um documento preenchido e
            assinado pela pesoa indicada como Responsável Financeiro (modelo abaixo).
          </p>
          <p>Para enviar o aditivo preenchid, é só tirar uma foto e fazer upload aqui mesmo.</p>
          <span class="spring"></span>
          <button type="button" class="button" (click)="downloadPdf()">
            <asset-icon name="download" />
            {{ 'TEXT.financialAdditive.downloadButton' | translate }}
          </button>
          <button type="button" class="button outlined" (click)="sendAdditive()">
            <asset-icon name="camera" />
            {{ 'TEXT.financialAdditive.sendButton' | translate }}
          </button>
        </div>
      }
    </ion-content>
  `,
})
export class FinancialAdditivePage implements OnInit {
  private readonly browser = inject(InappBrowserPlugin);
  private readonly requests = pageRequests();
  private readonly service = inject(FinancialAdditiveService);
  private readonly stack = inject(PageStack);

  /**
   * False until the check has answered, so the explanation is what shows first.
   */
  protected readonly isCompleted = signal(false);
  private modelLink?: string;
  /** The day that the model bears. */
  private modelDay?: string;

  ngOnInit(): void {
    // A signal's `set` doesn't depend on `this`, so it can be handed over bare.
    void this.requests.load(() => this.service.isCompleted(), this.isCompleted.set);
    void this.getModel();
  }

  protected readonly downloadPdf = singleRun(async () => {
    // A link fetched today is opened without a new request; one fetched yesterday is replaced
    // first, because the model is made out for a given day. A false result from `getModel` ends
    // the run with nothing opened.
    if ((!this.modelLink || Utils.isOver(this.modelDay)) && !(await this.getModel())) return;
    // The link can be missing even after a load that worked, since the service answers `{}` when
    // there is no trip. Then `tell` is called in place of opening anything.
    if (this.modelLink) this.browser.open(this.modelLink);
    else this.requests.tell(undefined);
  });

  protected sendAdditive(): void {
    void this.stack.push('FinancialAdditiveUploadPage');
  }

  private getModel(): Promise<boolean> {
    return this.requests.load(
      () => this.service.model(),
      ({ link }) => {
        // Link and day are set together, so the day is that of this very link.
        this.modelLink = link;
        this.modelDay = Utils.currentDate0();
      },
    );
  }
}
