import { Component, computed, inject, input, output } from '@angular/core';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { PageStack } from '../../../core/navigation/page-stack';
import { isResponsible } from '../../../core/session/profiles';
import { SessionStore } from '../../../core/session/session-store';
import { travellerName } from '../../../core/session/traveller-name';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../asset-icon';

/** By which a page may be told whom it is about. */
const TRAVELLER_IDS = ['checkinId', 'idTransf', 'paxId', 'propostaId', 'viagemId'] as const;
type TravellerIds = Partial<Record<(typeof TRAVELLER_IDS)[number], unknown>>;

/** A page's top bar: back where there is a way back, the title, help where the page offers it, and what is put in. */
@Component({
  selector: 'page-header',
  imports: [AssetIcon, IonHeader, IonToolbar, TranslatePipe],
  // Left on the element, a title's key would show as a tooltip and be read out.
  host: { '[attr.title]': 'null' },
  template: `
    <ion-header class="ion-no-border">
      <ion-toolbar>
        <div class="bar">
          @if (back()) {
            <button type="button" class="icon-button back" aria-label="Voltar" (click)="goBack()">
              <asset-icon name="back" />
            </button>
          }
          @if (title()) {
            <h2>{{ title() | translate }}</h2>
          } @else {
            <span class="brand"><img src="assets/images/logo-text.svg" alt="Tavrin" /></span>
          }
          <ng-content />
          @if (help()) {
            <button type="button" class="icon-button" aria-label="Ajuda" (click)="helped.emit()">
              <asset-icon name="question" />
            </button>
          }
          @if (close()) {
            <button type="button" class="icon-button" aria-label="Fechar" (click)="closeModal()">
              <asset-icon name="closeUi" />
            </button>
          }
        </div>
      </ion-toolbar>
      @if (passenger(); as passenger) {
        <p class="whose muted">{{ 'TEXT.passenger' | translate }}: {{ passenger }}</p>
      }
    </ion-header>
  `,
  styles: `
    :host {
      display: contents;
    }
    .bar {
      display: flex;
      align-items: center;
      gap: 4px;
      min-height: 56px;
      padding: 0 8px;
    }
    h2,
    .brand {
      flex: 1;
      min-width: 0;
      padding: 0 12px;
      overflow: hidden;
      text-overflow: ellipsis;
    }
    .brand img {
      display: block;
      height: 22px;
    }
    .whose {
      padding: 0 20px 8px;
    }
    .back + h2,
    .back + .brand {
      padding-inline-start: 4px;
    }
  `,
})
export class PageHeader {
  private readonly dialog = inject(IonModalToken, { optional: true });
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  /** A text or its key; without one the bar shows the operator's name. */
  readonly title = input<string>();
  readonly back = input(true);
  /** What the back button does instead of leaving the page. The back key of the phone always leaves it. */
  readonly onBack = input<() => unknown>();
  readonly help = input(false);
  readonly helped = output();
  /** For a modal that covers the screen: a cross that closes it without an answer. */
  readonly close = input(false);

  /**
   * Of a page that may be about another passenger than the chosen one: his name, or the ids that the page goes by. Empty
   * where he has no name yet, and where the page is about the signed-in person.
   */
  readonly whose = input<string | TravellerIds | null>();
  /** Shows only on what a message has opened. */
  protected readonly passenger = computed(() => this.isOneOfSeveral && nameOf(this.session, this.whose()));
  private readonly isOneOfSeveral = isOneOfSeveral(this.session);

  protected goBack(): void {
    const instead = this.onBack();
    void (instead ? instead() : this.stack.back());
  }

  protected closeModal(): void {
    void (this.dialog ? this.dialog.dismiss() : this.stack.back());
  }
}

/** Of anybody but the chosen passenger no name is known. */
function nameOf(session: SessionStore, whose: string | TravellerIds | null | undefined): string {
  if (typeof whose === 'string') return whose;
  const own: TravellerIds = { ...session.getMenuParams(), paxId: session.getTraveller()?.paxId };
  const isOther = TRAVELLER_IDS.some((id) => whose?.[id] != null && String(whose[id]) !== String(own[id]));
  return isOther ? '' : travellerName(session);
}

/** Whether a responsible has chosen the passenger among others. */
function isOneOfSeveral(session: SessionStore): boolean {
  const chosen = isResponsible(session.getSessionUser()) && session.getCustom('passenger');
  return !!chosen && !session.getCustom('onlyPax');
}
