/*
 * Signs a person in by phone and password, typed here or left in `registerModel` by an earlier
 * screen. Either way `loginUser` puts the pair into `registerModel` first, since
 * `loginService.login()` takes no arguments. The answer's `status` then picks the next step: the
 * access code page, entering the app, or asking whether the person is new. A failed request is
 * told to the person and clears the draft, but not the form.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { Capacitor } from '@capacitor/core';
import { IonContent } from '@ionic/angular/ion-content';
import { Alerts } from '../../core/feedback/alerts';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { singleRun } from '../../core/feedback/single-run';
import { failureBody } from '../../core/http/http-interceptor';
import { PageStack } from '../../core/navigation/page-stack';
import { LoginResponse } from '../../core/session/session-records';
import { SessionStore } from '../../core/session/session-store';
import { TranslatePipe } from '../../core/text/texts';
import { LoginService } from '../../core/users/login-service';
import { RegisterModel } from '../../core/users/register-model';
import { ServicesProvider } from '../../core/users/services-provider';
import { AssetIcon } from '../../shared/components/asset-icon';
import { fieldControl } from '../../shared/components/form-field/field-control';
import { FormField } from '../../shared/components/form-field/form-field';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { ResponsibleAccessPage } from './responsible-access-page';

/** Signing in with phone and password, as a passenger or as a responsible. */
@Component({
  selector: 'page-login',
  templateUrl: './login-page.html',
  styles: `
    .mark.responsible {
      background: color-mix(in srgb, var(--sun) 35%, var(--white));
      color: var(--ink);
    }
  `,
  imports: [AssetIcon, FormField, IonContent, PageHeader, ReactiveFormsModule, TranslatePipe],
})
export class LoginPage implements OnInit {
  private readonly alerts = inject(Alerts);
  private readonly requests = pageRequests();
  private readonly loginService = inject(LoginService);
  private readonly modals = inject(ModalInjectable);
  private readonly registerModel = inject(RegisterModel);
  private readonly services = inject(ServicesProvider);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  /** The service's `tipo`, or a flag: any true value means a responsible. */
  readonly isResponsible = input<unknown>(false);
  /**
   * Fills the phone field when the page opens; a complete draft replaces it when `checkTempData`
   * is set.
   */
  readonly celUser = input('');
  /** Signs in at once with the phone and password that an earlier screen left in the draft. */
  readonly checkTempData = input(false);

  protected readonly form = new FormGroup({
    phone: fieldControl('phone'),
    password: fieldControl('password'),
  });

  ngOnInit(): void {
    this.session.setCustom('numberTemp', null);
    this.form.controls.phone.setValue(this.celUser());
    // Not awaited, so the form does not have to wait for the address.
    void this.storeIp();
    // There may be no draft at all, hence the empty object. Unless both values are there, the page
    // just waits for typing.
    const { phone, password } = this.registerModel.getItens() ?? {};
    if (!this.checkTempData() || !phone || !password) return;
    // Should it fail, one tap tries again.
    this.form.setValue({ phone, password });
    void this.loginUser(phone, password);
  }

  protected openModal(): void {
    this.modals.presentOnce('InformationPage', {
      params: this.isResponsible() ? 'responsible' : 'passenger',
      isCrm: true,
    });
  }

  protected async validUser(): Promise<void> {
    const { phone, password } = this.form.getRawValue();
    // An invalid form sends nothing. The automatic login in `ngOnInit` calls `loginUser` directly
    // and does not pass this check.
    if (this.form.valid) await this.loginUser(phone, password);
  }

  protected toRecoverPassword(): void {
    this.registerModel.clearSession();
    void this.stack.push('PasswordRecoverPage');
  }

  /**
   * Pushed by its class and not by a name, because `LOGIN_PAGES` has no entry for it. Its code
   * therefore comes along with this page's.
   */
  protected readonly toResponsibleAccess = singleRun(async () => {
    await this.stack.pushComponent(ResponsibleAccessPage);
  });

  private async loginUser(phone: string, password: string): Promise<void> {
    await this.requests.send(
      () => {
        // Set anew for every attempt, because `tellFailure` clears the draft. The form keeps what
        // was typed, so the same pair can be sent again with one tap.
        this.registerModel.setItens({ phone, password });
        return this.loginService.login();
      },
      (answer) => this.validaStatusLogin(answer),
      { failed: (failure) => this.tellFailure(failure) },
    );
  }

  private tellFailure(failure: unknown): void {
    const { code, name, message } = failureBody<{ code: unknown; name: string; message: string }>(failure);
    // `Number` lets both 409 and '409' match, while a missing code becomes NaN and does not. For a
    // 409 the body's own `name` and `message` are shown; other failures get the general treatment
    // of `requests.tell`.
    if (Number(code) === 409) void this.modals.openGenericMessage({ title: name, message });
    else this.requests.tell(failure);
    this.registerModel.clearSession();
  }

  private async validaStatusLogin(answer: LoginResponse | null): Promise<void> {
    // The comparison is strict: 0 is a real status here, not a missing one. A null answer, an
    // unknown number or a status sent as text such as '1' falls through to the error modal.
    if (answer?.status === 0) await this.stack.push('AccessCodePage', { isResponsible: this.isResponsible() });
    else if (answer?.status === 1) await this.loginService.enter(answer);
    else if (answer?.status === 2) await this.userNotFount();
    else this.modals.openModalErro();
  }

  /** The login tells the server where it comes from; a browser has no say in that. */
  private async storeIp(): Promise<void> {
    try {
      // In a browser nothing is asked for: a fixed text takes the place of the address.
      const ip = Capacitor.isNativePlatform() ? await this.services.getIp() : '000.000.0.0';
      // An empty answer leaves whatever `ipuser` held before.
      if (ip) this.session.setCustom('ipuser', ip);
    } catch {
      // The login goes without it.
    }
  }

  private async userNotFount(): Promise<void> {
    const isNew = await this.alerts.choose({
      title: 'Ops!',
      message: 'Não encontramos este usuário.',
      options: [
        { text: 'Digitar a senha novamente', value: false },
        { text: 'Sou novo ainda não tenho cadastro', value: true },
      ],
    });
    // Only the choice of being new leaves the page, for the one before it. Otherwise the form
    // stays as it was, ready for another password.
    if (isNew) await this.stack.back();
  }
}
