import { MeioPagamentoEnum } from '../../core/ids';
import { Reais } from '../../core/money/money';
import { Occurrence } from '../purchase/occurrence-records';

export const MetodoPagamentoEnum = { A_VISTA: 'V', PARCELADO: 'E' } as const;
export type MetodoPagamentoEnum = (typeof MetodoPagamentoEnum)[keyof typeof MetodoPagamentoEnum];

export interface PaymentPlanSet {
  planosPagamentoAVista?: PaymentPlan[] | null;
  planosPagamentoParcelado?: PaymentPlan[] | null;
}

/** Title and descriptions are markup. */
export interface PaymentPlan {
  valor: Reais;
  descricaoDestaque?: string;
  descricao?: string;
  opcaoPagamento: {
    id: number | string;
    titulo?: string | null;
    meiosPagamentoPrimeiraParcela: MeioPagamentoEnum[];
    meiosPagamentoDemaisParcelas?: MeioPagamentoEnum[] | null;
    /** The first installment and the others each get their own means. */
    multiplosMeiosPagamento?: boolean;
  };
  /** From the fewest installments to the most. */
  opcoesParcelamento?: InstallmentOption[] | null;
}

export interface InstallmentOption {
  /** The option's id, not a count. */
  opcaoParcela: number | string;
  quantidadeParcelas: number;
  descricao: string;
}

export interface PaymentParams {
  idOpcaoPagamento: number | string;
  meioPagamentoPrimeiraParcela: MeioPagamentoEnum | null;
  meioPagamentoDemaisParcelas: MeioPagamentoEnum | null;
  /** The chosen option's `opcaoParcela`. */
  numeroParcela: number | string | undefined;
}

export interface PaymentsPreview {
  ocorrencias?: Occurrence[] | null;
  entrada?: PaymentsPreviewLine | null;
  parcelas?: PaymentsPreviewLine[] | null;
}

export interface PaymentsPreviewLine {
  dataVencimento: string;
  valor: Reais;
  meioPagamento: MeioPagamentoEnum;
  /** How many installments a line paid by card stands for. */
  numeroParcelas?: number;
}
