/*
 * Shows a menu whose entries each carry the action that opens them. Most lead straight to a page
 * by its name; the questions need a request first, because the answer decides which page comes
 * next, and the exit entry opens a modal.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { PageStack } from '../../core/navigation/page-stack';
import { SessionStore } from '../../core/session/session-store';
import { TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { FaqRoute } from './faq/faq-route';

/** The tab with everything that is not the trip itself. */
@Component({
  selector: 'page-functionalities',
  templateUrl: './functionalities-page.html',
  imports: [AssetIcon, IonContent, PageHeader, TranslatePipe],
})
export class FunctionalitiesPage {
  private readonly faqRoute = inject(FaqRoute);
  private readonly requests = pageRequests();
  private readonly modals = inject(ModalInjectable);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  /**
   * Titles are keys for the translation, not finished texts. The actions are arrow functions, so
   * they keep the page as their this, and nothing opens until one is called.
   */
  protected readonly itensFuncionalitites = [
    { title: 'TEXT.paxfuncionalities.theTavrin', icon: 'toga', open: () => this.pushPage('TheTavrinPage') },
    { title: 'TEXT.paxfuncionalities.faq', icon: 'question', open: () => this.loadFaqPage() },
    { title: 'TEXT.paxfuncionalities.sac', icon: 'phone', open: () => this.pushPage('ContactCenterPage') },
    { title: 'TEXT.paxfuncionalities.configurations', icon: 'settings', open: () => this.pushPage('SettingsPage') },
    { title: 'TEXT.permissions.titlemenu', icon: 'lock', open: () => this.pushPage('PermissionPage') },
    { title: 'TEXT.quit.opt3', icon: 'exit', open: () => this.modals.openModalCloseApp() },
  ];

  private pushPage(name: string): void {
    void this.stack.push(name, { perm: true });
  }

  private loadFaqPage(): void {
    // The user's id is read without a check, so somebody must be signed in when the entry is
    // chosen.
    void this.requests.send(
      () => this.faqRoute.getFaqContentByUser(this.session.getSessionUser()!.id),
      async (answer) => {
        // Destinations win if the answer holds both. An empty list of them still counts and leads
        // to FaqPage with its empty notice; an answer that is null or has neither field opens the
        // error modal.
        if (answer?.destinos) await this.stack.push('FaqPage', { destinations: answer.destinos });
        else if (answer?.conteudos) await this.stack.push('FaqContentPage', { questions: answer.conteudos });
        else this.modals.openModalErro();
      },
    );
  }
}
