import { Component, inject } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { pageRequests } from '../../core/feedback/page-requests';
import { fieldControl } from '../../shared/components/form-field/field-control';
import { CouponForm } from '../../shared/components/modal/coupon-form';
import { EcommerceProdutoService } from '../purchase/ecommerce-produto-service';
import { ModalErrorService } from '../purchase/modal-error-service';

/** Applies a coupon to the cart, and closes with the cart's new summary. */
@Component({
  selector: 'page-ecommerce-cupom',
  imports: [CouponForm],
  template: `
    <coupon-form
      [form]="form"
      [busy]="requests.busy()"
      [maxlength]="16"
      [errors]="{ required: 'campo obrigatório', minlength: 'campo deve ter no mínimo 6 caracteres' }"
      (submitted)="buscarCupom()"
    />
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
      (summary) => {
        // A refusal may come with the whole cart: it has no coupon then, but a reason.
        if (summary.mensagemErro && !summary.cupom) this.errors.showAlert(summary.mensagemErro);
        else void this.dialog.dismiss(summary);
      },
      { ...this.errors.asAlert, overlay: false },
    );
  }
}
