/*
 * Asks for the bank account of a refund and sends it together with the refund's own data. The
 * refund and the payment types arrive as inputs from the page before, and are passed on when the
 * form is submitted. The form's values are regrouped into the shape of the refund record, with the
 * holder nested inside the account. Without a refund the page is left as soon as its inputs are
 * known.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { RefundBankData, RefundInfo } from '../../../core/party-pack/party-pack-records';
import { fieldControl } from '../../../shared/components/form-field/field-control';
import { FormField } from '../../../shared/components/form-field/form-field';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { RadioGroup, RadioOption } from '../../../shared/components/radio-group';
import { PurchaseNavigation } from '../purchase-navigation';
import { RefundSender } from './refund-sender';

type AccountType = RefundBankData['tipoConta'];

/** Branch and account travel as numbers, and a longer one would arrive with other last digits. */
const FITS_A_NUMBER = { validators: [Validators.maxLength(15)] };

/** The bank account that a refund is deposited into. */
@Component({
  selector: 'page-party-pack-available-data-refund',
  imports: [FormField, IonContent, PageHeader, RadioGroup, ReactiveFormsModule],
  template: `
    @let fields = form.controls;
    <page-header title="Dados para depósito" />
    <ion-content>
      <div class="page">
        <form novalidate [formGroup]="form" (ngSubmit)="submitForm()">
          <radio-group label="Tipo de conta" [control]="fields.tipoConta" [options]="accountTypes" />
          <form-field label="banco" autocapitalize="words" [control]="fields.nomeBanco" [afterSubmit]="true" />
          <div class="pair">
            <form-field label="agência" [control]="fields.agencia" [afterSubmit]="true" />
            <form-field label="Conta" [control]="fields.conta" [afterSubmit]="true" />
          </div>
          <form-field
            label="nome completo do favorecido"
            autocapitalize="words"
            [control]="fields.nomeFavorecido"
            [afterSubmit]="true"
          />
          <form-field label="CPF do favorecido" [control]="fields.cpf" [afterSubmit]="true" />
          <footer class="page-footer"><button type="submit" class="button">Continuar</button></footer>
        </form>
      </div>
    </ion-content>
  `,
})
export class PartyPackAvailableDataRefundPage implements OnInit {
  private readonly sender = new RefundSender();
  private readonly navigation = inject(PurchaseNavigation);

  readonly reembolso = input<RefundInfo>();
  /**
   * Not edited here, merely handed to the sender; an empty list stands in when the opener gives
   * none.
   */
  readonly tiposPagamento = input<readonly number[]>([]);

  protected readonly accountTypes: readonly RadioOption<AccountType>[] = [
    { value: 'C', label: 'conta corrente' },
    { value: 'P', label: 'conta poupança' },
  ];
  /**
   * The control names nomeBanco, agencia, conta and tipoConta become field names of the record
   * sent, so renaming a control changes the data. The limit of fifteen digits fits because
   * 999999999999999 lies below 9007199254740991, the largest integer up to which a JavaScript
   * number is exact; sixteen digits can exceed it.
   */
  protected readonly form = new FormGroup({
    tipoConta: new FormControl<AccountType | null>(null, Validators.required),
    nomeBanco: fieldControl('text'),
    agencia: fieldControl('digits', FITS_A_NUMBER),
    conta: fieldControl('digits', FITS_A_NUMBER),
    nomeFavorecido: fieldControl('text'),
    cpf: fieldControl('cpf'),
  });

  ngOnInit(): void {
    // The template does not depend on the refund, so the form would appear even without one; this
    // check is what turns such a visit back.
    if (!this.reembolso()) this.navigation.leaveWithoutPurchase();
  }

  protected submitForm(): void {
    const reembolso = this.reembolso();
    // What is not picked out by name stays in account: bank, branch and account number. Name and
    // CPF are taken out because they belong one level deeper, under favorecido.
    const { tipoConta, nomeFavorecido: nome, cpf, ...account } = this.form.getRawValue();
    // The account type is required by the form already; testing it here also rules out null for
    // the type of the record below. An incomplete form ends here without sending.
    if (!reembolso || !tipoConta || this.form.invalid) return;
    // The bank account travels under dadosCartao, despite that name. A filled form gives
    // nomeBanco, agencia, conta and tipoConta side by side, then favorecido with nome and cpf.
    const dadosCartao = { ...account, tipoConta, favorecido: { nome, cpf } };
    // The spread makes a new object, so the refund given as input is not changed, and a
    // dadosCartao already in it is replaced.
    void this.sender.send({ ...reembolso, dadosCartao }, this.tiposPagamento());
  }
}
