/*
 * Loads the voucher when the page opens, turns it into sections and lists them as foldable blocks.
 * The element that shows the card is also the one handed to `picture.share`, so screen and picture
 * have one source. An answer without a voucher shows the server's reason and leaves the page,
 * while a failed load goes to `tell`. As long as there are no sections, `not-loaded` stands in
 * their place and works on the same `requests`.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { pictureShare } from '../../../core/device/picture-share';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { saidNo } from '../../../core/http/answers';
import { MenuParams } from '../../../core/menu/menu-records';
import { PageStack } from '../../../core/navigation/page-stack';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { EVoucherResponse, EVoucherRoute } from './e-voucher-route';
import { VoucherInfos } from './voucher-infos';
import { VoucherSection, sectionsOf } from './voucher-sections';

/** The passenger's travel document, to be shown or shared as one picture. */
@Component({
  selector: 'e-voucher',
  imports: [AssetIcon, IonContent, NotLoaded, PageHeader, TranslatePipe, VoucherInfos],
  template: `
    <page-header [whose]="params()" />
    <ion-content>
      <div #card id="e-voucher" class="page">
        <div>
          <h1>E-voucher</h1>
          <p class="muted">Seguem as informações da melhor viagem da sua vida.</p>
        </div>
        @for (section of sections(); track $index) {
          <voucher-infos [section]="section" [alwaysOpen]="picture.sharing()" />
        } @empty {
          <not-loaded data-no-capture [requests]="requests" />
        }
        <p class="farewell centered">Boa viagem!</p>
        @if (!picture.sharing()) {
          <div class="page-footer">
            <button type="button" class="button" (click)="picture.share(card)">
              <asset-icon name="share" />
              {{ 'TEXT.shareButtom' | translate }}
            </button>
          </div>
        }
      </div>
    </ion-content>
  `,
  styles: `
    .page {
      padding-top: var(--space);
    }
    .farewell {
      color: var(--ocean);
      font-size: var(--type-22);
      font-weight: 700;
    }
  `,
})
export class EVoucher implements OnInit {
  private readonly modals = inject(ModalInjectable);
  protected readonly requests = pageRequests();
  private readonly route = inject(EVoucherRoute);
  private readonly stack = inject(PageStack);

  readonly params = input<MenuParams | null>();

  /**
   * Empty before the answer, after a failed first load and for an answer with nothing in it; the
   * template's empty branch treats these alike.
   */
  protected readonly sections = signal<readonly VoucherSection[]>([]);
  /**
   * While `sharing()` is true the sections ignore their folding and the share button is gone, so
   * the picture holds the whole document and no control.
   */
  protected readonly picture = pictureShare();

  /**
   * Without `params` the id is undefined; the route then rejects, and `tell` deals with that as
   * with a failed request.
   */
  ngOnInit(): void {
    void this.requests.load(
      () => this.route.getEVoucher(this.params()?.checkinId),
      (voucher) => this.show(voucher),
      { failed: (failure) => this.tell(failure) },
    );
  }

  private show(voucher: EVoucherResponse): void {
    // An answer with a voucher ends here; the rest is for one that brings only a reason.
    if (!voucher.abrirPopup) return this.sections.set(sectionsOf(voucher));
    void this.modals.openGenericMessage({ title: 'Ops!', message: voucher.textoPopup, inner: true });
    // The answer may come when the person has already moved on. Going back without this check
    // could then close a different page.
    if (this.requests.shown) void this.stack.back();
  }

  /**
   * A failure that `saidNo` recognises is passed on whole and keeps its own content; any other is
   * replaced by one fixed sentence about the voucher.
   */
  private tell(failure: unknown): void {
    if (saidNo(failure)) this.requests.tell(failure);
    else this.modals.openModalErro('Houve um erro ao carregar o E-Voucher!');
  }
}
