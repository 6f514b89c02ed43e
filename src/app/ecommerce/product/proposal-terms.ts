/*
 * Builds the form of the three consents, each starting unticked, and decides whether they are
 * enough for a given trip. The departure consent counts only for a trip by air.
 */
import { FormControl, FormGroup } from '@angular/forms';
import { EcommerceProposal } from './product-records';

export type TermsForm = FormGroup<
  Record<'termosContrato' | 'autorizacaoRecebimentoMensagens' | 'saidaAeroporto', FormControl<boolean>>
>;

export function termsForm(): TermsForm {
  const box = (): FormControl<boolean> => new FormControl(false, { nonNullable: true });
  return new FormGroup({ termosContrato: box(), autorizacaoRecebimentoMensagens: box(), saidaAeroporto: box() });
}

export const byAir = ({ contrato }: EcommerceProposal): boolean => contrato?.tipoTransporte === 'A';

export function termsAccepted(form: TermsForm, proposal: EcommerceProposal): boolean {
  // `getRawValue` includes disabled controls, which `value` leaves out of a group that is partly
  // enabled.
  const { termosContrato, autorizacaoRecebimentoMensagens, saidaAeroporto } = form.getRawValue();
  return termosContrato && autorizacaoRecebimentoMensagens && (saidaAeroporto || !byAir(proposal));
}
