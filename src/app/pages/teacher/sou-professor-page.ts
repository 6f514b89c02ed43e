/*
 * Loads the user's requests each time the page is entered and keeps them in a signal for the
 * template. From here one request can be opened, its record going along as the view page's
 * `params`, or a new one begun. Coming back from the form enters this page again and so fetches
 * the list afresh. Failures of the load go to the same `tellFailure` as those of the form.
 */
import { Component, inject, signal } from '@angular/core';
import type { ViewDidEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { PageStack } from '../../core/navigation/page-stack';
import { SessionStore } from '../../core/session/session-store';
import { MomentDatePipe } from '../../core/text/pipes';
import { UsersRoutes } from '../../core/users/users-routes';
import { AssetIcon } from '../../shared/components/asset-icon';
import { EmptyState } from '../../shared/components/empty-state';
import { NotLoaded } from '../../shared/components/not-loaded';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { RequestStatus } from './request-status';
import { TeacherRequest, tellFailure } from './teacher-request';

/** What a teacher has asked for so far, and the way to ask again. */
@Component({
  selector: 'page-sou-professor',
  templateUrl: './sou-professor-page.html',
  styles: `
    .grow {
      display: grid;
      gap: 4px;
    }
  `,
  imports: [AssetIcon, EmptyState, IonContent, MomentDatePipe, NotLoaded, PageHeader, RequestStatus],
})
export class SouProfessorPage implements ViewDidEnter {
  private readonly modals = inject(ModalInjectable);
  protected readonly requests = pageRequests();
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly usersRoutes = inject(UsersRoutes);

  protected readonly solicitacoes = signal<readonly TeacherRequest[]>([]);
  /**
   * Tells an empty list from one that hasn't arrived, which the empty array in `solicitacoes`
   * can't do. The earlier entries stay in that signal during a reload; only this flag is reset.
   */
  protected readonly loaded = signal(false);

  /**
   * Ionic calls this after each entry, also on the return from a page above, whereas `ngOnInit`
   * runs once per instance.
   */
  async ionViewDidEnter(): Promise<void> {
    // By now there may be a first one.
    this.loaded.set(false);
    // Needs a session user: the `!` satisfies the type only and checks nothing at run time.
    await this.requests.load(
      () => this.usersRoutes.buscarSolicitacoesProfessor<TeacherRequest>(this.session.getSessionUser()!.id),
      (solicitacoes) => {
        this.solicitacoes.set(solicitacoes);
        this.loaded.set(true);
      },
      { key: 'list', failed: (failure) => tellFailure(this.modals, failure) },
    );
  }

  protected pushSolicitacao(solicitacao: TeacherRequest): void {
    // The whole record travels along, so the view page needs no request of its own.
    void this.stack.push('SouProfessorViewPage', { params: solicitacao });
  }

  protected solicitar(): void {
    void this.stack.push('SouProfessorListPage');
  }
}
