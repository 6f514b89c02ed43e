/*
 * Keeps the requests of teachers who want to travel with a class. A POST checks the trip and files
 * a pending request, and the GET returns a user's own requests page by page, newest first. Both
 * work on the teacherRequests table, which starts with one approved example. Neither route changes
 * the status of a stored request.
 */
import { accounts } from '../../accounts.ts';
import type { Feature } from '../../feature.ts';
import { Refusal, type Services } from '../../http/service.ts';
import { CPF, DIGITS, TEXT } from '../../http/shapes.ts';
import { page } from '../../menu-entries.ts';
import { day, timeOfDay } from '../../world/days.ts';
import { TEACHER } from '../../world/state.ts';
import { type Table, add, lookUp, nextId } from '../../world/table.ts';
import { PORTO } from '../../world/trips.ts';

declare module '../../world/state.ts' {
  interface State {
    teacherRequests: Table<TeacherRequest>;
  }
}

/**
 * One request as stored and as sent to the client. idProposta holds a trip's id, and
 * dataAtualizacao and observacao are absent from a new request.
 */
interface TeacherRequest {
  id: number;
  idUsuarioApp: number;
  idProposta: number;
  nome: string;
  documento: string;
  dataCriacao: string;
  /** Pending, approved, refused or failed. */
  status: 'P' | 'A' | 'R' | 'E';
  dataAtualizacao?: string;
  observacao?: string;
}

/** A teacher's requests to travel with a class. */
export const teacher: Feature = {
  records: () => ({ teacherRequests: {} }),
  seed(state) {
    // Dates are relative to the current day, so the example stays 40 days old, with its approval
    // two days later.
    add(state.teacherRequests, {
      id: 1,
      idUsuarioApp: accounts.teacher.id,
      idProposta: PORTO,
      nome: 'Renata Lopes',
      documento: accounts.teacher.cpf,
      dataCriacao: `${day(-40)}T14:05:00.000Z`,
      status: 'A',
      dataAtualizacao: `${day(-38)}T09:30:00.000Z`,
    });
  },
  entries: ({ viewer }) => [viewer.tipo === TEACHER && page(42, 'SouProfessorPage', 'Sou professor', 'toga')],
  routes,
};

function routes({ Vasku }: Services): void {
  Vasku.get(
    '/professor/solicitacao',
    { auth: 'bearer', query: { pagina: DIGITS, idUsuarioApp: DIGITS } },
    ({ state, request }) => {
      const { pagina, idUsuarioApp } = request.query as Record<string, string>;
      // The query brings the id as text and the table holds a number, hence the conversion;
      // without it nothing would match.
      const own = Object.values(state.teacherRequests).filter((each) => each.idUsuarioApp === Number(idUsuarioApp));
      // filter has made a new array, so reversing it leaves the table alone. Numeric keys are
      // listed in ascending order, which puts the highest id first after reversal. Page 2 is
      // slice(20, 40), and a page past the end is empty.
      return own.reverse().slice(20 * (Number(pagina) - 1), 20 * Number(pagina));
    },
  );

  Vasku.post(
    '/professor/solicitacao',
    {
      auth: 'bearer',
      body: { nome: TEXT, idViagem: TEXT, documento: CPF, idUsuarioApp: DIGITS, tipoDocumento: /^C$/ },
    },
    (call) => {
      // Blanks around a typed id are dropped before the lookup.
      const trip = lookUp(call.state.trips, call.text('idViagem').trim());
      if (!trip) throw new Refusal(404, { message: 'Não encontramos esta viagem. Confira o ID.' });
      // The id is taken only once the trip is known to exist, and serves as both key and field.
      const id = nextId(call.state.teacherRequests);
      call.state.teacherRequests[id] = {
        id,
        idUsuarioApp: call.number('idUsuarioApp'),
        idProposta: trip.id,
        nome: call.text('nome'),
        documento: call.text('documento'),
        dataCriacao: `${day()}T${timeOfDay()}:00.000Z`,
        status: 'P',
      };
      return { message: 'Solicitação enviada. A nossa equipe responde em até dois dias úteis.' };
    },
  );
}
