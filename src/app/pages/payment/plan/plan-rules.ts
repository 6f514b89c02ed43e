import { AppConstants } from '../../../core/app-constants';
import { Centavos, formatCentavos } from '../../../core/money/money';
import { advertisedInstallments, isOffered } from '../../../core/payment/checkout-rules';
import { isAgencyPaymentMethod, paymentMethod } from '../../../core/payment/payment-methods';
import {
  CheckoutInstallment,
  PaymentMethodGroup,
  PaymentMethodOption,
  ProposalCheckout,
  WaitingListMethods,
} from '../../../core/payment/payment-records';
import { Texts } from '../../../core/text/texts';

/** Destinations that are sold without the cancellation guarantee. */
const IDS_SEM_PGC = ['', '124', '153', '156'];
const AGENCY_GROUP = 'optionTitleAgency';
const KEYS = 'TEXT.paymentMethodOptions';

/** One installment of the longest plan; nothing when it cannot be worked out. */
export function advertisedInstallment({ parcelamentos, qtdAgencia }: ProposalCheckout): Centavos | undefined {
  const total = parcelamentos?.at(-1)?.total;
  return total != null && qtdAgencia ? total / qtdAgencia : undefined;
}

/** The rows to choose from, in the server's order. `waitingList` only for a place that is on it. */
export function offeredMethods(
  groups: readonly PaymentMethodGroup[],
  checkout: ProposalCheckout,
  hasInstallments: boolean,
  waitingList?: WaitingListMethods,
): PaymentMethodOption[] {
  const types: string[] = [
    AppConstants.TYPE_ALL,
    hasInstallments ? AppConstants.TYPE_INSTALLMENTS : AppConstants.TYPE_CASH,
  ];
  const open = waitingList?.metodos
    .filter(({ metodo }) => metodo === (hasInstallments ? 2 : 1))
    .map(({ idPagamento }) => idPagamento);
  return groups
    .filter(({ title }) => !open || title !== AGENCY_GROUP)
    .flatMap(({ options }) => options ?? [])
    .filter(({ type }) => !type || types.includes(type))
    .filter(({ value }) => (!open || open.includes(value)) && isOffered(checkout, value, hasInstallments));
}

export function methodTexts(
  { value, name, descricaoApp }: PaymentMethodOption,
  checkout: ProposalCheckout,
  hasInstallments: boolean,
  texts: Pick<Texts, 'of' | 'has'>,
): { label: string; detail?: string } {
  const installments = advertisedInstallments(checkout, value);
  // The name is the server's: it may be one that the app has no words for.
  const text = (key: string): string | undefined =>
    texts.has(`${KEYS}.${key}`) ? texts.of(`${KEYS}.${key}`, { installments }) : undefined;

  if (isAgencyPaymentMethod(value)) {
    // The two titles stand under each other's keys.
    const label = text(hasInstallments ? 'agency.cash.title' : 'agency.installments.title') ?? name;
    return { label, detail: text(`${name}.${hasInstallments ? 'subtitle' : 'subtitle2'}`) };
  }
  const label = text(`${name}.title`) ?? name;
  if (!hasInstallments) return { label };
  const worded = paymentMethod(value).plans === 'parcelamentosFracionado' && descricaoApp;
  return { label, detail: worded ? worded.replace('{{parcelas}}', String(installments)) : text(`${name}.subtitle`) };
}

/** In cash the destination decides whether the guarantee is offered; in installments the prices say it. */
export function destinationHasGuarantee(destinoId: number | string | null | undefined): boolean {
  return !IDS_SEM_PGC.includes(String(destinoId));
}

/** A row that is too long breaks before its plus. */
export function planText({ parcelas, demais }: CheckoutInstallment, downPayment?: Centavos): string {
  return downPayment === undefined
    ? `${parcelas}x de ${formatCentavos(demais)}`
    : `Entrada de ${formatCentavos(downPayment)}\n+ ${parcelas - 1}x de ${formatCentavos(demais)}`;
}
