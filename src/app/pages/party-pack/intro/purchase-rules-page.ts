/*
 * Shows the purchase rules with one or two statements, and opens the purchase once those shown are
 * ticked and their acceptance has been sent. Loading fills rules first and options last. From then
 * on options steers the page: while it is empty the button is replaced by the not-loaded element,
 * its length says how many ticks count, and its ids are the ones sent to the server.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { CONTENT, ContentRecord, ContentRoute, PurchasePermission } from '../../../core/content/content-route';
import { DeviceStore } from '../../../core/device/device-store';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { singleRun } from '../../../core/feedback/single-run';
import { accepted } from '../../../core/http/answers';
import { PageStack } from '../../../core/navigation/page-stack';
import { SessionStore } from '../../../core/session/session-store';
import { escapeMarkup } from '../../../core/text/markup';
import { TranslatePipe } from '../../../core/text/texts';
import { CheckboxComponent } from '../../../shared/components/checkbox';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ServerMarkup } from '../../../shared/components/server-markup';
import { acceptingName } from '../accepting-name';
import { PurchaseNavigation } from '../purchase-navigation';

/** The rules of the parties, and the statements that a buyer has to accept: two, or one. */
@Component({
  selector: 'page-purchase-rules',
  imports: [CheckboxComponent, IonContent, NotLoaded, PageHeader, ServerMarkup, TranslatePipe],
  template: `
    <page-header title="Regras de compra" [help]="true" (helped)="openInformationPage()" />
    <ion-content>
      <div class="page">
        @if (rules()?.texto; as text) {
          <server-markup class="card" [html]="text" />
        }
        @if (options()[0]; as first) {
          <checkbox [(checked)]="acceptFirst"><server-markup [html]="first.permissao" /></checkbox>
        }
        @if (options()[1]; as second) {
          <checkbox [(checked)]="acceptSeccond"><server-markup [html]="second.permissao" /></checkbox>
        }
        @if (options().length) {
          <footer class="page-footer">
            <button type="button" class="button" (click)="buyingScreen()">{{ 'TEXT.continue' | translate }}</button>
          </footer>
        } @else {
          <not-loaded [requests]="requests" />
        }
      </div>
    </ion-content>
  `,
})
export class PurchaseRulesPage implements OnInit {
  protected readonly requests = pageRequests();
  private readonly contents = inject(ContentRoute);
  private readonly modals = inject(ModalInjectable);
  private readonly navigation = inject(PurchaseNavigation);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly store = inject(DeviceStore);

  /** The description below has nothing to show, and is no place to go back to. */
  readonly isFreepassInativo = input(false);

  protected readonly rules = signal<ContentRecord | undefined>(undefined);
  /**
   * Holds two entries at most, and their order matters: the first belongs to acceptFirst, the
   * second to acceptSeccond.
   */
  protected readonly options = signal<readonly PurchasePermission[]>([]);
  protected readonly acceptFirst = signal(false);
  protected readonly acceptSeccond = signal(false);

  ngOnInit(): void {
    if (this.isFreepassInativo()) void this.stack.removeBelow('PartyPackDescriptionPage');
    void this.requests.load(() => this.loadRules(), this.options.set);
  }

  protected readonly buyingScreen = singleRun(async () => {
    // Only ticks with a statement on screen count. With one statement, true and false are cut down
    // to true and the purchase goes on; with two, the same ticks lead to the warning.
    const ticks = [this.acceptFirst(), this.acceptSeccond()].slice(0, this.options().length);
    // The length is checked because every is true for an empty array, which would let a buyer
    // through before anything has loaded.
    if (ticks.length && ticks.every(Boolean)) await this.acceptRules();
    else await this.navigation.warn('Para continuar você deve aceitar os termos!');
  });

  protected openInformationPage(): void {
    this.modals.presentOnce('PartyPackInformationModalPage');
  }

  /** The statements come after the rules: nobody accepts what could not be shown. */
  private async loadRules(): Promise<PurchasePermission[]> {
    const trip = this.session.getMenuParams();
    if (!trip) throw new Error('No trip is loaded');
    // Awaited before the statements are requested. If it rejects, loadRules ends here, options
    // stays empty and no button to continue appears.
    this.rules.set(await this.contents.content(CONTENT.partyRules, trip.checkinId));
    const [first, ...others] = await this.contents.rules();
    // An empty list is made a failed load. Returned as it is, it would leave a page without
    // statements and without a reason to tell.
    if (!first) throw new Error('There is nothing to accept');
    const name = escapeMarkup(acceptingName(this.session));
    // The name becomes part of markup, so it is escaped beforehand. It is handed over by a
    // function because replace would read signs such as $& in a plain string as patterns. Just the
    // first placeholder of the first statement is filled, in a copy of the record. The slice keeps
    // one further statement, as the page has two boxes: of four statements, the last two are
    // dropped.
    return [{ ...first, permissao: first.permissao.replace('@PASSAGEIRO', () => name) }, ...others.slice(0, 1)];
  }

  private acceptRules(): Promise<boolean> {
    return this.requests.send(
      async () => {
        // Sent one after the other, so a rejection stops the loop before the next id and reaches
        // requests.send. Another attempt starts again from the first id.
        for (const { id } of this.options()) await accepted(this.contents.acceptRules(id));
      },
      () => {
        // Only spares the description next time, so the purchase goes on without it.
        this.store.set('readPartyDescription', true).catch(() => undefined);
        return this.stack.push('PartyPackPurchasePage');
      },
    );
  }
}
