import type { Feature, Home } from '../../feature.ts';
import { page } from '../../menu-entries.ts';
import { type Day, day } from '../../world/days.ts';
import type { Table } from '../../world/table.ts';

declare module '../../world/state.ts' {
  interface State {
    /** By the id of the place. */
    medicalRecords: Table<MedicalRecord>;
  }
}

interface MedicalRecord {
  sentOn: Day;
}

export const medicalRecord: Feature = {
  records: () => ({ medicalRecords: {} }),
  seedPlace(state, place, booking) {
    if (booking.medicalRecord) state.medicalRecords[place.id] = { sentOn: day(-20) };
  },
  entries: () => [page(20, 'MedicalRecordIntroPage', 'Ficha médica', 'medicalRecord', { group: 'Information' })],
  menu: (home) => ({ fichaPreenchida: isFilled(home) }),
  params(home) {
    const missing = home.paid && !isFilled(home);
    // The app asks for the record when both are set.
    return home.place && { uploadDocs: { ficha: { uploadRealizado: missing, apareceBloco: missing } } };
  },
};

function isFilled({ state, place }: Home): boolean {
  return place !== undefined && place.id in state.medicalRecords;
}
