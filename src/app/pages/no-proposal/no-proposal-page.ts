import { Component, computed, inject, input, signal } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { SessionStore } from '../../core/session/session-store';
import { Texts } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';
import { PageHeader } from '../../shared/components/page-header/page-header';

const LAST_VACANCIES = 3;

/** Says why there is no trip to show. */
@Component({
  selector: 'page-no-proposal',
  imports: [AssetIcon, IonContent, PageHeader],
  template: `
    <page-header />
    <ion-content>
      <div class="page centered">
        <span class="mark"><asset-icon [name]="icon()" /></span>
        <h1>{{ title() }}</h1>
        @if (typeUser() && line()) {
          <p>{{ line() }}</p>
        }
      </div>
    </ion-content>
  `,
  styles: `
    .page {
      justify-content: center;
    }
  `,
})
export class NoProposalPage implements ViewWillEnter {
  private readonly session = inject(SessionStore);
  private readonly texts = inject(Texts);

  /** The trip's parameters; only its state counts here. */
  readonly params = input<{ status?: number }>();

  /** Nobody's responsible: the person is the one who travels. */
  protected readonly typeUser = signal(false);
  protected readonly icon = computed(() => (this.params()?.status === LAST_VACANCIES ? 'warning' : 'sad'));
  protected readonly title = computed(() => this.text('title') || 'Sua proposta não está disponível no app.');
  protected readonly line = computed(() => this.text('txt1'));

  ionViewWillEnter(): void {
    this.typeUser.set(!this.session.getCustom('passenger'));
  }

  /** The server knows more states than there are texts. */
  private text(part: string): string {
    const key = `TEXT.no-proposal.status${this.params()?.status}.${part}`;
    return this.texts.has(key) ? this.texts.of(key) : '';
  }
}
