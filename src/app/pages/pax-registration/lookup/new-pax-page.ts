/*
 * Asks for RG, birth date and CPF, looks for matching passengers and opens the page that fits the
 * result. The feature gate is asked as soon as the page opens. A valid form is turned into
 * `typed`, which serves both the search and the parameters of the next page; `pageAfterLookup`
 * chooses that page from the records found and the kind of user.
 */
import { Component, OnInit, inject } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { isResponsible, isTeacher } from '../../../core/session/profiles';
import { SessionStore } from '../../../core/session/session-store';
import { TranslatePipe } from '../../../core/text/texts';
import { Utils } from '../../../core/text/utils';
import { FeatureGate } from '../../../core/users/feature-gate';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { fieldControl } from '../../../shared/components/form-field/field-control';
import { FormField } from '../../../shared/components/form-field/form-field';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { CaptionPipe } from '../caption-pipe';
import { pageAfterLookup } from './lookup-rules';
import { PaxRoutes } from './pax-routes';

/** The way into the registration: the operator may know the passenger already. */
@Component({
  selector: 'page-new-pax',
  templateUrl: './new-pax-page.html',
  imports: [AssetIcon, CaptionPipe, FormField, IonContent, PageHeader, ReactiveFormsModule, TranslatePipe],
})
export class NewPaxPage implements OnInit {
  private readonly gate = inject(FeatureGate);
  private readonly requests = pageRequests();
  private readonly routes = inject(PaxRoutes);
  private readonly stack = inject(PageStack);

  private readonly user = inject(SessionStore).getSessionUser();
  protected readonly teacher = isTeacher(this.user);
  /** Nobody but a responsible registers somebody else. */
  protected readonly pax = !isResponsible(this.user);
  /**
   * The RG may stay empty, in which case `checkForPassenger()` makes no search.
   */
  protected readonly form = new FormGroup({
    rg: fieldControl('rg', { optional: true }),
    birthDate: fieldControl('date'),
    cpf: fieldControl('cpf'),
  });

  ngOnInit(): void {
    this.askGate();
  }

  protected async checkForPassenger(): Promise<void> {
    if (this.form.invalid) return;
    const { rg, birthDate, cpf } = this.form.getRawValue();
    // The date is converted once, so the search and the next page get the same "YYYY-MM-DD" text.
    const typed = { rg, birthDate: Utils.formatBirthDate(birthDate), cpf };
    await this.requests.send(
      async () => (rg ? this.routes.getPax(rg, typed.birthDate) : []),
      (found) => this.stack.push(...pageAfterLookup(found, typed, this.pax)),
    );
  }

  private askGate(): void {
    // The gate gets a callback that asks it again from the start, so each further attempt carries
    // the same way to retry.
    void this.gate.pass('cadastroPassageiro', () => this.askGate());
  }
}
