import { Component, inject, input, linkedSignal, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { pageRequests } from '../../core/feedback/page-requests';
import { TranslatePipe } from '../../core/text/texts';
import { FoundPassenger } from '../../core/users/login-route';
import { LoginService } from '../../core/users/login-service';
import { AssetIcon } from '../../shared/components/asset-icon';
import { PageHeader } from '../../shared/components/page-header/page-header';

/** A responsible who came by the CPF says for which passenger, and is signed in. */
@Component({
  selector: 'page-pax-verify',
  imports: [AssetIcon, IonContent, PageHeader, TranslatePipe],
  template: `
    <page-header />
    <ion-content>
      <div class="page">
        <span class="mark"><asset-icon [name]="params().length ? 'smile' : 'sad'" /></span>
        @if (params().length) {
          <h1 id="pax-verify-title">{{ 'TEXT.pax-verify.txt1' | translate }}</h1>
          <div role="radiogroup" aria-labelledby="pax-verify-title">
            <div class="rows">
              @for (pax of params(); track pax.id) {
                <label class="row">
                  <input type="radio" name="pax" [checked]="pax === selectPax()" (change)="selectPax.set(pax)" />
                  <span class="grow">{{ pax.nome }}</span>
                </label>
              }
            </div>
            @if (submitted() && !selectPax()) {
              <p class="error" role="alert">{{ 'VALIDATORS.justRequired' | translate }}</p>
            }
          </div>
          <button class="button" type="button" (click)="validateLogin()">{{ 'TEXT.continue' | translate }}</button>
        } @else {
          <h1>{{ 'TEXT.paxNotFound' | translate }}</h1>
        }
      </div>
    </ion-content>
  `,
})
export class PaxVerifyPage {
  private readonly requests = pageRequests();
  private readonly loginService = inject(LoginService);

  readonly params = input<readonly FoundPassenger[]>([]);
  /** As the responsible typed it. */
  readonly cpf = input('');

  /** A single passenger needs no choice. */
  protected readonly selectPax = linkedSignal(() => (this.params().length === 1 ? this.params()[0] : undefined));
  protected readonly submitted = signal(false);

  protected validateLogin(): void {
    this.submitted.set(true);
    const pax = this.selectPax();
    if (!pax) return;
    const access = { paxId: pax.id, paxUsuarioId: pax.paxUsuarioId, cpf: this.cpf() };
    void this.requests.send(
      () => this.loginService.loginResponsible(access),
      (answer) => this.loginService.enter(answer),
    );
  }
}
