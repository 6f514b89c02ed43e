/*
 * Checks the rule and its exceptions on sample names, then that no two known pages share a
 * segment.
 */
import { PAGE_NAMES } from './page-names';
import { segmentOf } from './page-segments';

describe('segmentOf', () => {
  // "MedicalRecordStep_7PageOld" loses "Page", turns "_" into "-" and is split between "7" and
  // "Old".
  it.each([
    ['VerifyUserPage', 'verify-user'],
    ['MedicalRecordStep_1Page', 'medical-record-step-1'],
    ['MedicalRecordStep_7PageOld', 'medical-record-step-7-old'],
    ['MedicalRecordIntroPageOld', 'medical-record-intro-old'],
    ['EVoucher', 'e-voucher'],
    ['AlertMessageComponent', 'alert-message-component'],
    ['UserNotfound', 'user-notfound'],
    ['TheTavrinPage', 'the-tavrin'],
    ['LoginPage', 'login.page'],
    ['PartySchedulePage', 'party-schedule-list'],
  ])('%s is %s', (name, segment) => expect(segmentOf(name)).toBe(segment));

  it('gives every page an address of its own', () => {
    // A Set drops duplicates, so one shared segment makes it smaller than the list.
    expect(new Set(PAGE_NAMES.map(segmentOf)).size).toBe(PAGE_NAMES.length);
  });
});
