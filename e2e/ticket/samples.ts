/*
 * Says how screens about slips, renegotiation and transfer are to be opened as samples, keyed by
 * page name. An entry may name the account that looks, the child it looks at and the parameters
 * that the page gets. The outer params are what the page is handed, and an inner params is one
 * value among them.
 */
import { alice, claudia, diego } from '../../backend/features/bank-slips/accounts.ts';
import { placeIdOf } from '../../backend/world/families.ts';
import { PORTO_SOON } from '../../backend/world/trips.ts';
import { MENU_PARAMS, Samples } from '../sample.ts';
import { accounts } from '../support.ts';

/**
 * Amounts that belong together are written out by hand in several places. The line of digits of
 * the overdue slip ends in 0001229478, which is the R$ 12.294,78 of valor in centavos.
 */
export const samples: Samples = {
  DownPaymentSentPage: { as: claudia, child: alice },
  EVoucher: { as: diego, params: { params: { checkinId: placeIdOf(diego) } } },
  FinancialAdditivePage: {},
  FinancialAdditiveSentPage: {},
  FinancialAdditiveUploadPage: {},
  ModalConfirmacaoReemissaoPage: {},
  ModalInformacoeSac: {
    params: {
      params: {
        telefone: '(11) 4000-1234',
        email: 'atendimento@tavrin.example',
        zap: '(11) 9 4000-1234',
        horarioAtendimento: 'Segunda a sexta das <b>9h às 19h</b>',
      },
    },
  },
  ModalInformacoesBoletoPage: {
    params: {
      isVencido: true,
      params: {
        linhaDigitavel: '00090.00000 00000.000000 00051.010003 1 16720001229478',
        vencimento: '2027-03-10',
        vencimentoOriginal: '2027-02-10',
        valor: 'R$ 12.294,78',
        valorOriginal: 'R$ 12.000,00',
      },
    },
  },
  ModalInformacoesWhatsPage: { params: { params: { mensagem: 'O banco não aceitou o CEP do cadastro.' } } },
  ModalReemissaoBoletoPage: {
    params: {
      params: { mensagem: 'Inclui multa de 2%.', valorAnterior: 'R$ 12.000,00', valorAtualizado: 'R$ 12.294,78' },
    },
  },
  MyTicketListPage: { as: accounts.frozen, params: { params: MENU_PARAMS } },
  SubscriptionCompletedPage: { as: accounts.step5 },
  TransfTripPage: { as: diego, params: { params: { paxId: diego.paxId, viagemId: PORTO_SOON } } },
  TransfTripTermnsPage: {
    params: { contract: '<h3>Termo de transferência</h3><p>Autorizo a <b>transferência</b>.</p>' },
  },
};
