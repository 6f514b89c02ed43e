/*
 * Puts the commission feature together: its demo trip and travellers, the routes of groups and
 * meetings, the menu pages and the values that the home receives. seedPlace turns a booking's
 * flags into membership, leadership and a meeting on the place, and the routes and params read
 * them from there.
 */
import type { Feature } from '../../feature.ts';
import { page } from '../../menu-entries.ts';
import { day } from '../../world/days.ts';
import { addAccount, family } from '../../world/families.ts';
import { student } from '../../world/people.ts';
import { add } from '../../world/table.ts';
import { trip } from '../../world/trips.ts';
import { CLASS_TRIP, classmate, joiner, leader, outsider } from './accounts.ts';
import { groupRoutes, membershipOf } from './group.ts';
import { invite, meetingInfo, meetingRoutes } from './meetings.ts';

/**
 * They have no booking: seed adds them straight to the group, to fill its list.
 */
const OTHERS = [
  student(9011, 'F', 'Ana Clara', 'Figueiredo', ''),
  student(9012, 'M', 'Bruno', 'Tanaka', ''),
  student(9013, 'F', 'Maria Eduarda', 'Nascimento de Albuquerque', ''),
  student(9015, 'M', 'Vinícius', 'Prado', ''),
];

/** The class's commission, and its meetings. */
export const commission: Feature = {
  records: () => ({ presences: {} }),
  // Who joins a commission by id is led on to the older page of the proposal.
  trips: () => [trip(CLASS_TRIP, { turma: '3º D', embarque: day(205), olderProposal: true })],
  families: [
    family(leader, { step: 3, viagemId: CLASS_TRIP, leader: true, meeting: true }),
    family(classmate, { step: 2, viagemId: CLASS_TRIP, meeting: true }),
    family(outsider, { step: 1, viagemId: CLASS_TRIP }),
  ],
  accounts: [joiner],
  seedPlace(state, place, booking) {
    // Left out are those on the waiting list, the demo student without a group, and users who are
    // already in a commission through another place.
    const outside = place.listaEspera || place.usuarioId === outsider.id || membershipOf(state, place.usuarioId);
    if (!outside) place.comissao = {};
    if (booking.leader) place.lider = true;
    if (booking.meeting) invite(place);
  },
  seed(state) {
    for (const other of OTHERS) {
      addAccount(state, other);
      // The place's id is derived from the user's: 9011 gets 90110.
      add(state.places, { id: other.id * 10, usuarioId: other.id, viagemId: CLASS_TRIP, comissao: {} });
    }
  },
  routes(services) {
    groupRoutes(services);
    meetingRoutes(services);
  },
  // The group page needs a place off the waiting list and a step other than 4. The page for
  // joining is offered to a passenger without a place, not to a responsible.
  entries: ({ place, step, forResponsible }) => [
    page(21, 'MyQrCodePage', 'Meu QR Code', 'qrCode', { group: 'Information' }),
    place && !place.listaEspera && step !== 4 && page(43, 'MyGroupPage', 'Quem vai \\o/', 'group'),
    !place &&
      !forResponsible &&
      page(9001, 'AddUserComissionIdPage', 'Entrar no grupo da turma', 'group', { group: 'MyProposal' }),
  ],
  params: ({ call, place }) =>
    place && {
      lider: Boolean(place.lider),
      reuniao: Boolean(place.reuniao),
      informacoesReuniao: meetingInfo(call, place),
    },
  hints: [`The commission of proposal ${CLASS_TRIP} can be joined by that id.`],
};
