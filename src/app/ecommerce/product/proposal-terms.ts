import { Component, inject, input } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { PageStack } from '../../core/navigation/page-stack';
import { CheckboxComponent } from '../../shared/components/checkbox';
import { ServerMarkup } from '../../shared/components/server-markup';
import { EcommerceProposal } from './product-records';

export type TermsForm = FormGroup<
  Record<'termosContrato' | 'autorizacaoRecebimentoMensagens' | 'saidaAeroporto', FormControl<boolean>>
>;

export function termsForm(): TermsForm {
  const box = (): FormControl<boolean> => new FormControl(false, { nonNullable: true });
  return new FormGroup({ termosContrato: box(), autorizacaoRecebimentoMensagens: box(), saidaAeroporto: box() });
}

const byAir = ({ contrato }: EcommerceProposal): boolean => contrato?.tipoTransporte === 'A';

export function termsAccepted(form: TermsForm, proposal: EcommerceProposal): boolean {
  const { termosContrato, autorizacaoRecebimentoMensagens, saidaAeroporto } = form.getRawValue();
  return termosContrato && autorizacaoRecebimentoMensagens && (saidaAeroporto || !byAir(proposal));
}

/** What whoever signs for the trip has to agree to. */
@Component({
  selector: 'proposal-terms',
  imports: [CheckboxComponent, ServerMarkup],
  template: `
    @let boxes = form().controls;
    <checkbox label="li e concordo com os termos de contrato" [control]="boxes.termosContrato">
      li e concordo com os
      <button type="button" class="link" (click)="abrirTermosContrato()">termos de contrato</button>
    </checkbox>
    <checkbox [control]="boxes.autorizacaoRecebimentoMensagens">
      <server-markup [html]="textoAutorizacao()" />
    </checkbox>
    @if (byAir(proposal())) {
      <checkbox [control]="boxes.saidaAeroporto">
        Estou ciente da saída de {{ proposal().contrato?.cidadeEmbarque }}
      </checkbox>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 4px;
    }
    /* Below the statement, which it goes on from; the box keeps its own place to tap. */
    .link {
      flex-basis: calc(100% - 40px);
      margin: -14px 0 0 40px;
      padding: 0 0 16px;
      text-align: start;
    }
  `,
})
export class ProposalTerms {
  private readonly stack = inject(PageStack);

  readonly form = input.required<TermsForm>();
  readonly proposal = input.required<EcommerceProposal>();
  /** Markup. */
  readonly textoAutorizacao = input<string>();

  protected readonly byAir = byAir;

  protected abrirTermosContrato(): void {
    void this.stack.push('RespSignatureTermsPage');
  }
}
