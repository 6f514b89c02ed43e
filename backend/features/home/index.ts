/*
 * Serves the home screen: the menu, a user's trips and notices, and the passengers a responsible
 * looks after. The menu route settles who asks for whom, then passes the passenger and the viewer
 * to the menu module, which collects the parts of the features. The feature list arrives as an
 * argument of the route setup, so this module need not import the others. The remaining routes
 * work on the shared state directly.
 */
import type { Feature } from '../../feature.ts';
import { Refusal, type Services } from '../../http/service.ts';
import { DIGITS, TEXT } from '../../http/shapes.ts';
import { page } from '../../menu-entries.ts';
import { placesOf } from '../../world/places.ts';
import { lookUp, where } from '../../world/table.ts';
import { homeOf, menu } from './menu.ts';

/** The home and what it opens by itself. */
export const home: Feature = {
  entries: ({ forResponsible }) => [forResponsible && page(32, 'MyPaxPage', 'Meus passageiros', 'groupPassengers')],
  routes,
};

function routes({ Tormi }: Services, features: readonly Feature[]): void {
  // The older home asks with the service's token and knows no trip.
  Tormi.get(
    '/usuarios/:id/menu',
    { auth: ['user', 'service'], query: { versao: TEXT, 'usuarioIdResponsavel?': DIGITS, 'viagemId?': DIGITS } },
    (call) => {
      const { world, state } = call;
      const user = call.find(state.users);
      const caller = world.tokens.userOf(call.token);
      // A passenger whose record names a responsible asks with his own id in this place.
      const responsible = lookUp(state.users, call.text('usuarioIdResponsavel'));
      // These checks apply when the token belongs to a user. That user must be allowed to act for
      // the person in the path, and a responsible found through the query must be the caller. If
      // none was found, the caller is compared with itself and the second test passes.
      if (caller && (!call.mayActFor(user) || (responsible ?? caller) !== caller)) {
        throw new Refusal(403, { mensagem: 'Acesso negado.' });
      }
      // Without a responsible the passenger is also the viewer, which decides forResponsible and
      // the entries that depend on it.
      return menu(features, homeOf(call, user, responsible ?? user));
    },
  );

  Tormi.get('/usuarios/:id/viagens', { auth: 'service' }, (call) => {
    const user = call.find(call.state.users);
    // A missing localizador is answered as null, and a place whose trip is not in the state gets
    // an undefined destino.
    return placesOf(call.state, user.id).map(({ viagemId, localizador }) => ({
      viagemId,
      localizador: localizador ?? null,
      destino: call.state.trips[viagemId]?.destino,
    }));
  });

  Tormi.get('/usuarios/:id/notificacoes', { auth: 'service' }, (call) => {
    const user = call.find(call.state.users);
    return where(call.state.notifications, ({ usuarioId }) => usuarioId === user.id).map((notification) => {
      // The demo's links lead to files of the stand-in, whose address only a request tells.
      const url = notification.acaoParametros?.['url'];
      const own = typeof url === 'string' && url.startsWith('/files/');
      // The stored record keeps its short path; the completed link goes into a new object, where
      // url is the sole parameter.
      return own ? { ...notification, acaoParametros: { url: call.url(url) } } : notification;
    });
  });

  Tormi.put('/usuarios/notificacoes/:id', { auth: 'service', body: { acaoExecutada: /^true$/ } }, (call) => {
    // Changes the stored record in place, so later lists of notices show it. Sending the request
    // twice has the same result as once.
    call.find(call.state.notifications).acaoExecutada = true;
    return { status: 1 };
  });

  Tormi.get('/usuarios/:id/passageiros', { auth: 'user' }, (call) => {
    const { world, state, user } = call;
    if (user.id !== call.number('id')) throw new Refusal(403, { mensagem: 'Acesso negado.' });
    // A user without respId falls to key 0. If no record stands there, the answer is an empty list
    // and not an error.
    return (state.responsibles[user.respId ?? 0]?.paxIds ?? []).map((paxId) => ({
      paxId,
      nome: state.passengers[paxId]?.nome,
      sobrenome: state.passengers[paxId]?.sobrenome,
      foto: world.userOfPassenger(paxId)?.foto ?? null,
    }));
  });
}
