import { Component, inject } from '@angular/core';
import { FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { pageRequests } from '../../core/feedback/page-requests';
import { fieldControl } from '../../shared/components/form-field/field-control';
import { FormField } from '../../shared/components/form-field/form-field';
import { EcommerceProdutoService } from '../purchase/ecommerce-produto-service';
import { ModalErrorService } from '../purchase/modal-error-service';
import { CartSheet } from './cart-sheet';

/** Applies a coupon to the cart, and closes with the cart's new summary. */
@Component({
  selector: 'page-ecommerce-cupom',
  imports: [CartSheet, FormField, ReactiveFormsModule],
  template: `
    <cart-sheet heading="Inserir cupom?">
      <form class="stack" [formGroup]="form" (ngSubmit)="buscarCupom()">
        <form-field
          label="Se você tiver um cupom, por favor, insira o código abaixo:"
          hint="código do cupom"
          [control]="form.controls.cupom"
          [maxlength]="16"
          [afterSubmit]="true"
          [errors]="{ required: 'campo obrigatório', minlength: 'campo deve ter no mínimo 6 caracteres' }"
        />
        <button type="submit" class="button" aria-label="Validar" [disabled]="requests.busy()">
          @if (requests.busy()) {
            <span class="loading-ring"></span>
          } @else {
            Validar
          }
        </button>
      </form>
    </cart-sheet>
  `,
  styles: `
    .loading-ring {
      width: 24px;
      height: 24px;
    }
  `,
})
export class EcommerceCupomPage {
  private readonly dialog = inject(IonModalToken);
  private readonly errors = inject(ModalErrorService);
  private readonly shop = inject(EcommerceProdutoService);
  protected readonly requests = pageRequests();

  protected readonly form = new FormGroup({ cupom: fieldControl('text', { validators: [Validators.minLength(6)] }) });

  constructor() {
    // Left while the code is on its way, the cart would change behind a summary that shows the old total.
    this.dialog.canDismiss = async (summary?: unknown) => !!summary || !this.requests.busy();
  }

  protected async buscarCupom(): Promise<void> {
    if (this.form.invalid) return;
    await this.requests.send(
      () => this.shop.aplicarCupomCarrinhoCompra(this.form.controls.cupom.value),
      (summary) => this.dialog.dismiss(summary),
      { ...this.errors.asAlert, overlay: false },
    );
  }
}
