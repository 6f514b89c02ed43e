/*
 * Holds sample input for dialogs, sheets and small components, keyed by page or component name. An
 * entry is an empty object where nothing is passed in, an object with params, or what visitor
 * makes of its argument. LONG is put into titles, messages and info texts, so these screens are
 * also seen with text far longer than usual.
 */
import { LONG, Samples, visitor } from '../sample.ts';

export const samples: Samples = {
  ActionSheetPage: { params: { title: 'Alterar foto', options: [{ text: 'Tirar foto', icon: 'camera', value: 1 }] } },
  LoadingComponent: {},
  DialogPage: {
    params: {
      icon: 'warning',
      title: 'TEXT.atention',
      paragraphs: [{ heading: 'Festas' }, 'Sem desconto.', { strong: 'Continuar?' }],
    },
  },
  ConfirmImagePage: { params: { url: 'assets/images/welcome-1.svg' } },
  ConfirmPage: { params: { title: 'Atenção', message: `Deseja enviar as respostas de ${LONG}?` } },
  GenericMessagePage: { params: { title: LONG, message: 'Voltamos já.', cupom: 'PORTO10', changeButton: true } },
  GenericRequestErrorPage: { params: { message: `${LONG} não pode mudar de grupo.` } },
  InfoModalPage: {
    params: { title: 'Atenção!', info: `Olá ${LONG}`, buttonTitle: 'Ok', infoEmail: 'ou <br> escreva' },
  },
  InformationPage: visitor({ params: 'responsible' }),
  QuitPage: { params: { desativarConta: true } },
  ReceiveNotificationsSwitchPage: {},
  RequestErroPage: visitor(),
  TipoEnvioModalPage: visitor({ texto: 'De qual maneira deseja receber o código de autenticação?' }),
  UserNotfound: visitor(),
};
