/*
 * Joins the medical record to the rest of the program: its table, example trip and families, menu
 * entry, home parameters and routes. The seeds write to the same medicalRecords table that the
 * routes use, and isFilled reads it to tell the home whether something is still missing. The
 * trip's olderMedicalRecord flag decides which intro page opens and switches off the home's
 * shortcut.
 */
import type { Feature, Home } from '../../feature.ts';
import { page } from '../../menu-entries.ts';
import { day } from '../../world/days.ts';
import { family } from '../../world/families.ts';
import { add } from '../../world/table.ts';
import { GRAMADO, PORTO_SOON, trip } from '../../world/trips.ts';
import { OLDER_RECORD_TRIP, davi, helena, iris, murilo, renata, sergio } from './accounts.ts';
import { currentRoutes } from './current.ts';
import { olderRoutes } from './older.ts';
import { demoAnswers } from './questionnaire.ts';

const PAID = { step: 5, documents: true, responsible: renata } as const;

/** The passenger's health, in the server's own questionnaire and in the older, fixed one. */
export const medicalRecord: Feature = {
  // The table starts empty; seedPlace and the routes add records by place id.
  records: () => ({ medicalRecords: {} }),
  trips: () => [trip(OLDER_RECORD_TRIP, { turma: '3º E', olderProposal: true, olderMedicalRecord: true })],
  families: [
    family(helena, PAID, { step: 5, viagemId: GRAMADO }),
    family(davi, { ...PAID, medicalRecord: true }),
    family(iris, { ...PAID, medicalRecord: true, viagemId: PORTO_SOON }),
    family(murilo, { step: 3, viagemId: OLDER_RECORD_TRIP, responsible: sergio, responsibleStep: 6 }),
  ],
  seedPlace(state, place, booking) {
    // Bookings without the flag, such as Helena's and Murilo's, start with no record, so their
    // first sending can be tried.
    if (booking.medicalRecord) state.medicalRecords[place.id] = { sentOn: day(-20), answers: demoAnswers() };
  },
  seed(state) {
    // No step leads to this page.
    const mensagem = 'Já começou a ficha médica? Conte também quais remédios o Murilo costuma tomar.';
    add(state.notifications, {
      id: 11_001,
      usuarioId: sergio.id,
      mensagem,
      data: day(-1),
      acao: 'MedicalRecordStep_2PageOld',
    });
  },
  entries: (home) => [page(20, introOf(home), 'Ficha médica', 'medicalRecord', { group: 'Information' })],
  menu: (home) => ({ fichaPreenchida: isFilled(home) }),
  params(home) {
    // The home's shortcut knows the current questionnaire only. The app shows it when both are set.
    const fillsIn = home.forResponsible || home.viewer.tipo === 3;
    // The shortcut is for a paid trip, a viewer who may fill in the record, and a place with no
    // record of either kind. One value feeds both fields below, so they cannot differ.
    const missing = home.paid && fillsIn && !isFilled(home) && !home.trip?.olderMedicalRecord;
    return (
      home.place && {
        uploadDocs: { ficha: { uploadRealizado: missing, apareceBloco: missing } },
        ...(home.trip?.olderProposal && { controllerMedical: introOf(home) }),
      }
    );
  },
  hints: [
    'Taking back an allergy to medicines in a sent medical record is refused, with the ways to customer service.',
  ],
  routes(services) {
    // Both sets of routes use the same PATH; the older ones carry a condition that admits calls
    // with service auth.
    currentRoutes(services);
    olderRoutes(services);
  },
};

function introOf({ trip }: Home): string {
  return trip?.olderMedicalRecord ? 'MedicalRecordIntroPageOld' : 'MedicalRecordIntroPage';
}

/**
 * A record of either questionnaire counts, because the key alone is looked at. Without a place the
 * answer is false.
 */
function isFilled({ state, place }: Home): boolean {
  return place !== undefined && place.id in state.medicalRecords;
}
