import { Samples } from '../sample.ts';
import { accounts } from '../support.ts';

export const samples: Samples = {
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
  SubscriptionCompletedPage: { as: accounts.step5 },
};
