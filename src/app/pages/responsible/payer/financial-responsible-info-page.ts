/*
 * Adds e-mail and phone to the payer object received from the page before and has
 * FinancialRespService save it. bindForm writes each change straight into that object, so
 * submitting passes the object and not the form's values. The submit goes through MailCheck, then
 * the save, and from there to the explanation page.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { TranslatePipe } from '../../../core/text/texts';
import { FormField } from '../../../shared/components/form-field/form-field';
import { MailCheck } from '../../../shared/components/form-field/mail-check';
import { FormStep } from '../../../shared/components/form-step';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { bindForm, requiredText } from '../bind-form';
import { FinancialRespForm } from './financial-resp';
import { FinancialRespService } from './financial-resp-service';

/** Second step for another payer: takes the contact, and saves the whole person. */
@Component({
  selector: 'page-financial-responsible-info',
  imports: [FormField, FormStep, IonContent, PageHeader, ReactiveFormsModule, TranslatePipe],
  template: `
    <page-header />
    <ion-content>
      <form-step icon="mail" heading="TEXT.payment.financialRespDocs.title" [steps]="2" [indexStep]="1">
        <form [formGroup]="form" novalidate (ngSubmit)="onSubmit()">
          <form-field kind="email" autocomplete="off" [control]="form.controls.email" />
          <form-field
            kind="phone"
            autocomplete="off"
            placeholder="PLACEHOLDERS.cellphone"
            [control]="form.controls.cellphone"
          />
          <button type="submit" class="button" [attr.aria-busy]="mailCheck.busy()">
            {{ 'TEXT.send' | translate }}
          </button>
        </form>
      </form-step>
    </ion-content>
  `,
})
export class FinancialResponsibleInfoPage implements OnInit {
  private readonly payers = inject(FinancialRespService);
  private readonly requests = pageRequests();
  private readonly stack = inject(PageStack);

  /** The record of the page below, which keeps what is typed here for the next visit. */
  readonly model = input<FinancialRespForm>({});

  protected readonly form = new FormGroup({ email: requiredText(), cellphone: requiredText() });
  /**
   * Needs `form` to be there already, so it has to stay below it: fields are initialised in the
   * order they are written.
   */
  protected readonly mailCheck = new MailCheck(this.form.controls.email);

  ngOnInit(): void {
    // Opened by its name alone, it would save a payer without name or papers.
    if (!this.model().cpf) void this.stack.replace('FinancialRespDocsPage');
    // Bound here and not in the constructor, where the input would still give its default `{}` and
    // everything typed would land in that object instead of the payer's. The redirect above is not
    // awaited, so this line runs in that case too.
    bindForm(this.form, this.model());
  }

  protected onSubmit(): void {
    // The save is handed over as a callback, and MailCheck decides whether and when it runs. The
    // push stands in a callback of its own, apart from the save, so that going on is no part of
    // the request.
    void this.mailCheck.submit(() =>
      this.requests.send(
        () => this.payers.save(this.model()),
        () => this.stack.push('PaymentExplanationPage'),
      ),
    );
  }
}
