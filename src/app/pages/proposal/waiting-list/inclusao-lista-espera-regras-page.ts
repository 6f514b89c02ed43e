/*
 * Shows the rules of the waiting list from the server and lets the person go on to the request
 * form only after ticking the box. The loaded record fills `content`, the box fills `termo`, and
 * the button reads `termo` alone. Acceptance stays on this page: it is neither stored nor sent
 * from here.
 */
import { Component, OnInit, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { CONTENT, ContentRecord, ContentRoute } from '../../../core/content/content-route';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { CheckboxComponent } from '../../../shared/components/checkbox';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ServerMarkup } from '../../../shared/components/server-markup';

/** The rules of the waiting list, to be accepted before asking for a place on it. */
@Component({
  selector: 'page-inclusao-lista-espera-regras',
  imports: [CheckboxComponent, IonContent, NotLoaded, PageHeader, ServerMarkup],
  template: `
    <page-header />
    <ion-content>
      <div class="page">
        @if (content(); as content) {
          @if (content.titulo) {
            <h1>{{ content.titulo }}</h1>
          }
          @if (content.texto) {
            <div class="card"><server-markup [html]="content.texto" /></div>
          }
        } @else {
          <not-loaded [requests]="requests" />
        }
        <checkbox [(checked)]="termo">Estou de acordo com as regras e quero entrar na lista de espera.</checkbox>
        <div class="page-footer">
          <button type="button" class="button" (click)="pushPage()">Continuar</button>
          <button type="button" class="link" (click)="popPage()">Voltar</button>
        </div>
      </div>
    </ion-content>
  `,
})
export class InclusaoListaEsperaRegrasPage implements OnInit {
  private readonly contents = inject(ContentRoute);
  private readonly modals = inject(ModalInjectable);
  /**
   * Also handed to the template, where `not-loaded` stands in for the rules as long as there is no
   * content.
   */
  protected readonly requests = pageRequests();
  private readonly stack = inject(PageStack);

  /**
   * Undefined means that nothing has loaded yet. An empty record means loaded without rules; as an
   * object it is truthy, so the template leaves `not-loaded` and draws neither heading nor card.
   */
  protected readonly content = signal<ContentRecord | undefined>(undefined);
  /**
   * Bound both ways to the checkbox. It starts unticked, so acceptance takes an act of the person.
   */
  protected readonly termo = signal(false);

  ngOnInit(): void {
    // Without rules on the server there is only the wish to confirm.
    const rules = async (): Promise<ContentRecord> => (await this.contents.content(CONTENT.waitingListRules)) ?? {};
    // The fallback to `{}` sits inside the loader, so it covers only an answer without a record. A
    // request that fails still rejects and leaves `content` undefined.
    void this.requests.load(rules, this.content.set);
  }

  /**
   * The button can be pressed without the tick; the person is then told what is missing instead of
   * facing a dead button.
   */
  protected pushPage(): void {
    if (this.termo()) void this.stack.push('InclusaoListaEsperaSolicitacaoPage');
    else this.modals.presentOnce('GenericMessagePage', { message: 'Para continuar é necessário aceitar os termos!' });
  }

  protected popPage(): void {
    void this.stack.back();
  }
}
