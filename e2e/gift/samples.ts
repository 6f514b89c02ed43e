/*
 * Supplies parameters and session contents for opening the kit pages one by one. A shirt, an
 * address and an order are built once and reused, the order containing the address and the shirt's
 * name. Pages that read the session have it filled in `before`; the others get their data as
 * parameters.
 */
import { caio, nina, otavio } from '../../backend/features/kit/accounts.ts';
import { tablePath } from '../../backend/files/paths.ts';
import { PORTO } from '../../backend/world/trips.ts';
import { LONG, Samples } from '../sample.ts';
import { setSession } from '../support.ts';

const SHIRT = {
  idModelo: 1,
  nome: `CAMISETA ${LONG}`,
  urls: [{ url: '/services/tormi/brindes/imagens/camiseta-frente' }],
  opcoes: [
    {
      opcao: 'TAMANHO',
      urls: [
        {
          funcao: 'T',
          url: tablePath('Medidas', [
            ['Tamanho', 'Largura'],
            ['M', '52'],
          ]),
        },
      ],
    },
  ],
};

const ADDRESS = {
  logradouro: `Avenida Professora ${LONG}`,
  numero: 1250,
  complemento: 'Bloco C, apartamento 1204',
  bairro: 'Jardim Nossa Senhora Auxiliadora',
  cidade: 'São José do Rio Preto',
  uf: 'SP',
  cep: '15015-100',
};
/**
 * The time is 23:30 without an offset, so a conversion that adds even one hour would show 6 July
 * instead of 5 July.
 */
const ORDER = {
  id: 48377,
  dataInclusao: '2019-07-05T23:30:00',
  statusPedido: { descricaoApp: 'Entregue à transportadora' },
  nomeTransportadora: 'Rota Sul Entregas',
  urlRastreio: 'https://entregas.example/48377',
  endereco: ADDRESS,
  produtos: [{ id: 1, sku: 'C1', nome: SHIRT.nome, TAMANHO: { descricao: 'M' }, COR: { descricao: 'Azul' } }],
};

/**
 * The nesting of `params` differs from page to page and has to be kept. The second address step
 * takes state and city as objects, so the plain strings of ADDRESS are wrapped there.
 */
export const samples: Samples = {
  GiftConfirmAddressPage: { params: { params: ADDRESS, edit: true } },
  GiftIntroPage: { as: nina },
  GiftMyOrderListPage: { before: ({ page }) => setSession(page, { products: { data: { pedidos: [ORDER] } } }) },
  GiftOrderStatusPage: {},
  GiftTheOrderPage: { params: { params: ORDER } },
  GiftUdpateAddressPage: { params: { params: 'TEXT.gift.theorder.txt8' } },
  GiftUpdateAddressToPage: {
    params: { params: { ...ADDRESS, uf: { estado: 'SP' }, cidade: { nome: ADDRESS.cidade } } },
  },
  ModalConfirmDeliveryPage: {},
  NoGiftPage: { params: { type: true } },
  TipoRetiradaPage: { as: otavio, child: caio },
  WarningAddressPage: {},
  WarningUpdateAddressPage: { params: { params: { params: { address: ADDRESS, edit: true } } } },
  GiftImagesSlideItensPage: { before: ({ page }) => setSession(page, { products: { data: { produtos: [SHIRT] } } }) },
  GiftOrderPage: {
    // Together with `isVelmor` this is the shop's road, where the kit is that of the trip named in
    // the session.
    before: ({ page }) => setSession(page, { reservaBrinde: true, viagemIdPropostaFatura: PORTO }),
    params: { isVelmor: true },
  },
  TamanhoProdutoPage: {
    params: {
      params: [SHIRT],
      tamanho: [{ nome: SHIRT.nome, opcao: 'TAMANHO', descricao: 'Baby look GG' }],
      tamanhoReal: [{ valorReembolso: '1289.90' }],
    },
  },
};
