/*
 * Says for the shop's pages how each can be shown by itself: some need only parameters, others a
 * session that earlier pages have filled. For the latter, `after` signs in the responsible with
 * his passenger and runs short steps built on the helpers of the purchase tests, up to the point
 * where the page would come.
 */
import { manuela, roberto } from '../../backend/features/shop/accounts.ts';
import { Products } from '../../backend/features/shop/catalog.ts';
import type { Sample, Samples, Stage } from '../sample.ts';
import { openPage } from '../support.ts';
import { beginPurchase, choose, choosePlan, product, tapIn, toSummary } from './steps.ts';

type Step = (stage: Stage) => Promise<unknown>;

/** The shop's pages stand on what the ones before them have left, so these are passed first. */
const after = (...steps: Step[]): Sample => ({
  as: roberto,
  child: manuela,
  // One after the other, since each step acts on the page that the one before it has opened.
  before: async (stage) => {
    for (const step of steps) await step(stage);
  },
});

/**
 * Waiting for the first offer makes sure that the trip is in the cart before another page is
 * opened.
 */
const cart: Step = ({ page }) => beginPurchase(page).then(() => product(page, 'Plano de Garantia'));
/**
 * Jumps over the offers by opening the page by name, so the cart holds the trip alone.
 */
const methods: Step = ({ page }) => openPage(page, 'MetodosPagamentoPage');
const plan =
  (name: string): Step =>
  ({ page }) =>
    choosePlan(page, 'Parcelado', name);
const option: Step = ({ page }) => choose(page, 'opcoes-parcelamento', '3x');
const pix: Step = ({ page }) => choosePlan(page, 'À vista', 'PIX com');

export const samples: Samples = {
  AlertMessageComponent: { params: { title: 'Atenção', message: 'Selecione um <b>plano</b> de pagamento' } },
  EcommerceCupomPage: {},
  EcommerceProdutoBonificadoPage: {
    params: {
      produtosBonificados: [
        {
          quantidade: 2,
          nomeComercial: 'CAMISETA OFICIAL DA VIAGEM DE FORMATURA',
          dataFimVigencia: '2027-03-01T02:59:00Z',
        },
      ],
    },
  },
  EcommerceProdutoPage: { ...after(cart), params: { idProdutoFatura: Products.KIT } },
  MetodosPagamentoPage: after(cart),
  OpcoesParcelamentoPage: after(cart, methods, plan('Entrada + parcelas')),
  PagamentoBoletoPage: { params: { dadosBoleto: { idPagamento: 1 } } },
  PagamentoCartaoFinalizadoPage: {},
  PagamentoCartaoPage: after(cart, methods, plan('Cartão sem juros'), option, ({ page }) => toSummary(page)),
  PagamentoPixPage: { params: { dadosBoleto: { idPagamento: 1, pixCopiaECola: '00020126360014br.gov.bcb.pix' } } },
  PlanosPagamentoPage: after(cart, methods, ({ page }) => tapIn(page, 'metodos-pagamento', 'Parcelado')),
  PreviewPagamentosPage: after(cart, methods, pix),
  ResumoCompraPage: after(cart, methods, pix),
  SelecaoMeioPagamentoPage: after(cart, methods, plan('Entrada + parcelas'), option),
};
