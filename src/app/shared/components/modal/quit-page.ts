import { Component, inject, input, signal } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { LoadingEvent } from '../../../core/feedback/loading-event';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { singleRun } from '../../../core/feedback/single-run';
import { accepted, mayHaveBeenTaken } from '../../../core/http/answers';
import { HttpFailure } from '../../../core/http/http-interceptor';
import { AppRestart } from '../../../core/navigation/restart';
import { SessionStore } from '../../../core/session/session-store';
import { TranslatePipe } from '../../../core/text/texts';
import { LoginService } from '../../../core/users/login-service';
import { QuitRoute } from '../../../core/users/quit-route';
import { RoutesProvider } from '../../../core/users/routes-provider';

/** Asks before the person leaves: signing out, or deleting the account for good. */
@Component({
  selector: 'page-quit',
  imports: [TranslatePipe],
  template: `
    <div class="sheet-body">
      <h1>{{ (desativarConta() ? 'Tem certeza que deseja deletar sua conta?' : 'TEXT.quit.title') | translate }}</h1>
      <button type="button" class="button" [disabled]="busy()" (click)="logout()">
        {{ 'TEXT.quit.opt1' | translate }}
      </button>
      <button type="button" class="button outlined" [disabled]="busy()" (click)="closeModal()">
        {{ 'TEXT.quit.opt2' | translate }}
      </button>
    </div>
  `,
})
export class QuitPage {
  private readonly loading = inject(LoadingEvent);
  private readonly loginService = inject(LoginService);
  private readonly dialog = inject(IonModalToken);
  private readonly modals = inject(ModalInjectable);
  private readonly quitRoute = inject(QuitRoute);
  private readonly restart = inject(AppRestart);
  private readonly routes = inject(RoutesProvider);
  private readonly session = inject(SessionStore);

  readonly desativarConta = input(false);

  protected readonly busy = signal(false);

  protected closeModal(): void {
    void this.dialog.dismiss();
  }

  protected readonly logout = singleRun(async () => {
    this.busy.set(true);
    // Back or Escape would look like a way to stop what can't be stopped any more.
    this.dialog.canDismiss = false;
    const gone = !this.desativarConta() || (await this.deleteAccount());
    this.dialog.canDismiss = true;
    await this.dialog.dismiss();
    if (gone) await this.deslogarUsuario();
    else this.modals.openModalErro();
  });

  /** Only an answer says that the account is gone; a refusal, or 2 in it, says that it is not. */
  private async deleteAccount(): Promise<boolean> {
    const { id } = this.session.getSessionUser()!;
    try {
      const answer = await accepted(this.routes.desativarUsuario(id));
      return !(answer instanceof Object && answer.status === 2);
    } catch (failure) {
      // The answer to the last try was lost, not the request.
      if (this.quitRoute.inDoubt === id && failure instanceof HttpFailure && failure.status === 404) return true;
      if (mayHaveBeenTaken(failure)) this.quitRoute.inDoubt = id;
      return false;
    }
  }

  private async deslogarUsuario(): Promise<void> {
    // Leaving must work without a network too.
    await this.loading.during(() => this.quitRoute.quit()).catch(() => undefined);
    try {
      await this.loginService.leave();
    } catch {
      // Nobody must think that the account is closed to the next one who takes this phone.
      this.modals.openModalErro();
      return;
    }
    this.restart.restart();
  }
}
