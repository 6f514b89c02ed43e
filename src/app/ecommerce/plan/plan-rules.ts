import { MeioPagamentoEnum } from '../../core/ids';
import { PAYMENT_MEANS } from '../../core/payment/payment-means';
import { PaginaEcommerceEnum } from '../purchase/shop-tables';
import { InstallmentOption, PaymentPlan } from './plan-records';

type Plans = readonly PaymentPlan[] | null | undefined;

export const cheapestFirst = (plans: Plans): PaymentPlan[] => [...(plans ?? [])].sort((a, b) => a.valor - b.valor);

const reach = ({ opcoesParcelamento }: PaymentPlan): number => opcoesParcelamento?.at(-1)?.quantidadeParcelas ?? 0;

export const longestFirst = (plans: Plans): PaymentPlan[] => [...(plans ?? [])].sort((a, b) => reach(b) - reach(a));

/** The next page with something to choose, and what the app has chosen for the pages that it skips. */
export interface PlanStep {
  readonly page: PaginaEcommerceEnum;
  readonly option?: InstallmentOption;
  readonly firstMeans?: MeioPagamentoEnum;
}

export function stepAfterPlan(plan: PaymentPlan): PlanStep {
  const option = onlyOne(plan.opcoesParcelamento);
  return option ? stepAfterOption(plan, option) : { page: PaginaEcommerceEnum.OPCOES_PARCELAMENTO };
}

export function stepAfterOption({ opcaoPagamento }: PaymentPlan, option: InstallmentOption): PlanStep {
  const firstMeans = onlyOne(opcaoPagamento.meiosPagamentoPrimeiraParcela);
  return firstMeans && !opcaoPagamento.multiplosMeiosPagamento
    ? { page: PaginaEcommerceEnum.PREVIEW_PAGAMENTOS, option, firstMeans }
    : { page: PaginaEcommerceEnum.SELECAO_MEIO_PAGAMENTO, option };
}

export function onlyOne<T>(list: readonly T[] | null | undefined): T | undefined {
  return list?.length === 1 ? list[0] : undefined;
}

/** The means that the app has a name and an icon for, in the order in which a plan shows them. */
export const MEANS: Readonly<Partial<Record<MeioPagamentoEnum, { name: string; icon: string }>>> = {
  [MeioPagamentoEnum.BOLETO]: PAYMENT_MEANS.slip,
  [MeioPagamentoEnum.CARTAO_CREDITO]: PAYMENT_MEANS.card,
  [MeioPagamentoEnum.PIX]: PAYMENT_MEANS.pix,
};

export function meansShown({ opcaoPagamento }: PaymentPlan): MeioPagamentoEnum[] {
  const taken = [opcaoPagamento.meiosPagamentoPrimeiraParcela, opcaoPagamento.meiosPagamentoDemaisParcelas].flat();
  return (Object.keys(MEANS) as MeioPagamentoEnum[]).filter((means) => taken.includes(means));
}

/** The page that takes the first installment, by its means. Cash is not paid in the app. */
export function chavearPagamento(firstMeans: MeioPagamentoEnum | null): PaginaEcommerceEnum | undefined {
  if (firstMeans === MeioPagamentoEnum.CARTAO_CREDITO) return PaginaEcommerceEnum.PAGAMENTO_CARTAO;
  const bySlipPage = firstMeans === MeioPagamentoEnum.PIX || firstMeans === MeioPagamentoEnum.BOLETO;
  return bySlipPage ? PaginaEcommerceEnum.PAGAMENTO_BOLETO : undefined;
}
