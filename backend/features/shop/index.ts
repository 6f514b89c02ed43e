import type { Feature } from '../../feature.ts';
import type { Services } from '../../http/service.ts';
import { DIGITS, TEXT } from '../../http/shapes.ts';
import { placesOf, tripOf } from '../../world/places.ts';

/** Proposals that are sold with a cart, named by their locator. */
export const shop: Feature = {
  menu: ({ place }) => ({ localizador: place?.localizador ?? null }),
  routes,
};

function routes({ Tormi }: Services): void {
  Tormi.get(
    '/compra/proposta-localizador-novo',
    { auth: 'user', query: { idViagem: TEXT, idUsuario: DIGITS } },
    (call) => {
      const user = call.find(call.state.users, 'idUsuario');
      const place = placesOf(call.state, user.id).find(({ localizador }) => localizador === call.text('idViagem'));
      if (!place || !call.mayActFor(user)) return { error: true, mensagem: 'Proposta não encontrada.' };
      const trip = tripOf(call.state, place);
      const plan = [{ id: 1, parcelas: 10, valorParcela: 289, valorTotal: 2890 }];
      return {
        id: trip.id,
        nome: `${trip.destino} · ${trip.turma}`,
        planoPagamentoRegiaoA: plan,
        planoPagamentoRegiaoB: plan,
        propostaWM: { id: place.viagemId, textoAutorizacao: '<p>Aceito receber mensagens sobre a viagem.</p>' },
      };
    },
  );
}
