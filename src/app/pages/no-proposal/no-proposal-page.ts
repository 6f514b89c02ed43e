import { Component, computed, inject, input, signal } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { SessionStore } from '../../core/session/session-store';
import { Texts } from '../../core/text/texts';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { ResultScreen } from '../../shared/components/result-screen';

const LAST_VACANCIES = 3;

/** Says why there is no trip to show. */
@Component({
  selector: 'page-no-proposal',
  imports: [IonContent, PageHeader, ResultScreen],
  template: `
    <page-header />
    <ion-content>
      <result-screen tone="neutral" [icon]="icon()" [heading]="title()">
        @if (typeUser() && line()) {
          <p>{{ line() }}</p>
        }
      </result-screen>
    </ion-content>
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
