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

export const samples: Samples = {
  GiftImagesSlideItensPage: { before: ({ page }) => setSession(page, { products: { data: { produtos: [SHIRT] } } }) },
  GiftOrderPage: {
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
