/*
 * Holds the decisions of the older proposal as pure functions, apart from the page: what the
 * installment line says and where the button leads. The page hands in the prices, the user's step
 * and what it knows of the purchase, and acts on the returned name.
 */
import { UserSteps } from '../../../core/ids';
import { Centavos } from '../../../core/money/money';
import { ProposalCheckout } from '../../../core/payment/payment-records';

export interface InstallmentLine {
  count: number;
  each: Centavos;
  /** Without the discount, where there is one. */
  before?: Centavos;
}

export function installmentLine({
  qtdAgencia: count,
  aPrazo,
  desconto,
}: ProposalCheckout): InstallmentLine | undefined {
  // A count of 0 is caught here too, before it could become a divisor.
  if (!count || !aPrazo) return undefined;
  const total = aPrazo.valorTotal;
  // Nothing is rounded: a total of 1000 in 3 parts gives 333.33… and is left to whoever formats
  // it.
  return { count, each: total / count, before: desconto ? (total + desconto) / count : undefined };
}

export type PassengerStep = 'bought' | 'register' | 'nameResponsible' | 'wait';
export type ResponsibleStep = 'medicalRecord' | 'PaymentIntroPage' | 'PaymentResponsiblePage' | 'PaymentSentPage';

export function passengerStep(etapaId: number | undefined, bought: boolean): PassengerStep {
  // Goes before the step, which may still be an early one when the trip is already bought.
  if (bought) return 'bought';
  if (etapaId === UserSteps.STEP_1_PAX) return 'register';
  return etapaId === UserSteps.STEP_2_PAX ? 'nameResponsible' : 'wait';
}

/** `ordered`: an order of this trip may stand. Else step 9 is left from a cancelled one, or from another trip. */
export function responsibleStep(etapaId: number | undefined, ordered: boolean): ResponsibleStep {
  // An unknown or missing step falls to the medical record, the first of the four.
  switch (etapaId) {
    case UserSteps.STEP_2_RESP:
      return 'PaymentIntroPage';
    case UserSteps.STEP_3_RESP:
      return 'PaymentResponsiblePage';
    case UserSteps.STEP_4_RESP:
      return ordered ? 'PaymentSentPage' : 'PaymentResponsiblePage';
    default:
      return 'medicalRecord';
  }
}
