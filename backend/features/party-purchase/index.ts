import type { Feature } from '../../feature.ts';
import type { Services } from '../../http/service.ts';
import { DIGITS } from '../../http/shapes.ts';
import { page } from '../../menu-entries.ts';
import { paxIdOf, stepOf, tripOf } from '../../world/places.ts';
import { lookUp } from '../../world/table.ts';

/** Buying party packs and single tickets. */
export const partyPurchase: Feature = {
  entries: ({ place, paid }) => [
    paid &&
      page(80, 'PartyPackPurchasePage', 'Pacote de festas', 'mirrorBall', {
        group: 'Party',
        params: { checkinId: place?.id },
      }),
    paid && page(40, 'IngressosListPage', 'Opcionais', 'coconut'),
  ],
  params: ({ trip }) => trip && { etapaBalada: 'B', isNonoAno: trip.turma.startsWith('9') },
  routes,
};

function routes({ Tormi }: Services): void {
  Tormi.get(
    '/usuarios/passeiosBaladas/pacotes',
    { auth: 'service', query: { paxId: DIGITS, checkinId: DIGITS } },
    (call) => {
      const { state } = call;
      const place = lookUp(state.places, call.text('checkinId'));
      if (!place || paxIdOf(state, place) !== call.number('paxId') || stepOf(state, place) !== 5) {
        return { error: { message: 'As festas abrem depois da compra da viagem.' } };
      }
      return partyPacks(place.id, tripOf(state, place).embarque);
    },
  );
}

function partyPacks(checkinId: number, firstDay: string) {
  const party = (id: number, name: string, grupo: string, valorIndividual: number) => ({
    id,
    passeioBaladaId: 300 + id,
    passeioBaladaComercial: name,
    passeioBaladaData: firstDay,
    grupo,
    urlCard: null,
    flyerUrl: null,
    comprada: false,
    cortesiaInidividual: false,
    cortesiaFreepass: false,
    ordemCortesia: id,
    valorIndividual,
    valorFreepass: valorIndividual * 0.8,
  });
  return {
    toggleCupomBaladasLiberado: true,
    toggleVendaIngressos: true,
    toggleExibicaoDataFestas: true,
    ingressoOnlyFreepass: [],
    porcentagemDesconto: 5,
    viagensPacotes: [
      {
        checkinId,
        isFreepassAtivo: true,
        toggleExibicaoDataFestas: true,
        pacoteDisponivel: {
          id: 1,
          destinoId: 1,
          passeiosBaladas: [party(1, 'Luau na praia', 'B', 120), party(2, 'Festa das cores', 'B', 150)],
          passeiosBaladasAdicionais: [party(3, 'Passeio de escuna', 'P', 90), party(4, 'Parque aquático', 'P', 110)],
          passeiosBaladasCortesias: [],
          passeiosBaladasCortesiasFreepass: [],
          cortesiaTotal: false,
          opcoesPagameto: {
            cartao: true,
            boleto: true,
            pix: true,
            parcelas: { cartao: 6, cartaoIndividual: 3, boleto: 3, pix: 1 },
          },
          valorFreepass: 216,
          valorFreepassFormatado: '216,00',
          valorFreepassParcelado: 36,
        },
      },
    ],
  };
}
