/*
 * Confirms that a provisional password was sent and offers one button that goes back a page. On
 * opening it looks through the page stack for the login page, which changes the button's label but
 * not what it does.
 */
import { Component, OnInit, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../core/navigation/page-stack';
import { TranslatePipe } from '../../core/text/texts';
import { ResultScreen } from '../../shared/components/result-screen';

/** Tells of a provisional password, and where to change it. Opened by name, from the server's menus and messages. */
@Component({
  selector: 'page-new-password-sent',
  imports: [IonContent, ResultScreen, TranslatePipe],
  template: `
    <ion-content>
      <result-screen heading="Nova senha enviada!">
        <p>
          {{ 'TEXT.authentication.provisory_password_sent_message_1' | translate }}
          <strong>{{ 'TEXT.authentication.provisory_password_sent_message_2' | translate }}</strong>
          {{ 'TEXT.authentication.provisory_password_sent_message_3' | translate }}
        </p>
        <button class="button" type="button" (click)="onLoginClick()">
          {{ (isOnAuthStack() ? 'TEXT.authentication.login' : 'TEXT.continue') | translate }}
        </button>
      </result-screen>
    </ion-content>
  `,
})
export class NewPasswordSentPage implements OnInit {
  private readonly stack = inject(PageStack);

  /**
   * False until the stack has been read, so the button says continue at first.
   */
  protected readonly isOnAuthStack = signal(false);

  /**
   * Looks at the whole stack, so a login page lying several pages below counts too.
   */
  async ngOnInit(): Promise<void> {
    this.isOnAuthStack.set((await this.stack.views()).some(({ page }) => page === 'LoginPage'));
  }

  /**
   * Goes one page back, whichever label the button shows.
   */
  protected onLoginClick(): void {
    void this.stack.back();
  }
}
