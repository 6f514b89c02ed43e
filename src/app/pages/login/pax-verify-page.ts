/*
 * Lists the passengers given in `params` as radio options and signs the responsible in for the
 * chosen one. The passenger's ids and the `cpf` go to `grantedAccess`, and its answer goes
 * straight on to `enter`. With an empty list there is only a notice and no form.
 */
import { Component, OnInit, computed, inject, input } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { pageRequests } from '../../core/feedback/page-requests';
import { TranslatePipe } from '../../core/text/texts';
import { FoundPassenger } from '../../core/users/login-route';
import { LoginService } from '../../core/users/login-service';
import { AssetIcon } from '../../shared/components/asset-icon';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { RadioGroup } from '../../shared/components/radio-group';

/** A responsible who came by the CPF says for which passenger, and is signed in. */
@Component({
  selector: 'page-pax-verify',
  imports: [AssetIcon, IonContent, PageHeader, RadioGroup, ReactiveFormsModule, TranslatePipe],
  template: `
    <page-header />
    <ion-content>
      <div class="page">
        <span class="mark"><asset-icon [name]="params().length ? 'smile' : 'sad'" /></span>
        @if (params().length) {
          <h1>{{ 'TEXT.pax-verify.txt1' | translate }}</h1>
          <form [formGroup]="form" novalidate (ngSubmit)="validateLogin()">
            <radio-group
              label="TEXT.pax-verify.txt1"
              [labelHidden]="true"
              [control]="form.controls.pax"
              [options]="options()"
            />
            <button class="button" type="submit">{{ 'TEXT.continue' | translate }}</button>
          </form>
        } @else {
          <h1>{{ 'TEXT.paxNotFound' | translate }}</h1>
        }
      </div>
    </ion-content>
  `,
})
export class PaxVerifyPage implements OnInit {
  private readonly requests = pageRequests();
  private readonly loginService = inject(LoginService);

  readonly params = input<readonly FoundPassenger[]>([]);
  /** As the responsible typed it. */
  readonly cpf = input('');

  /**
   * The value of an option is the passenger object itself, so `validateLogin` gets both ids from
   * the control without a lookup. A preselected value has to be an object from this same list.
   */
  protected readonly options = computed(() => this.params().map((pax) => ({ value: pax, label: pax.nome })));
  protected readonly form = new FormGroup({ pax: new FormControl<FoundPassenger | null>(null, Validators.required) });

  /**
   * The inputs have no bound values yet while the fields are being initialised, so the
   * preselection has to wait until here.
   */
  ngOnInit(): void {
    // A single passenger needs no choice.
    if (this.params().length === 1) this.form.setValue({ pax: this.params()[0]! });
  }

  protected validateLogin(): void {
    const { pax } = this.form.getRawValue();
    // The required validator only marks the form as invalid and does not hold back the submit
    // event. This check stops a submit without a choice, and narrows the type for the lines below.
    if (!pax) return;
    const access = { paxId: pax.id, paxUsuarioId: pax.paxUsuarioId, cpf: this.cpf() };
    void this.requests.send(
      () => this.loginService.grantedAccess(access),
      (answer) => this.loginService.enter(answer),
    );
  }
}
