/*
 * Tells how each page of the registration is opened as a sample: under which account, with which
 * parameters, and after which earlier pages. Pages that need nothing special have an empty entry.
 */
import type { PageName } from '../../src/app/core/navigation/page-names.ts';
import { LONG, Sample, Samples } from '../sample.ts';
import { accounts, openPage, settled } from '../support.ts';

const unregistered = { as: accounts.step1 };
const registered = { as: accounts.step2 };

/** Opened by its name alone, such a step gives way to the first. */
const after = (...steps: PageName[]): Sample => ({
  ...unregistered,
  // The steps are opened strictly one after another, each at rest before the next, because a later
  // page depends on the earlier ones. `PaxAddressPage`, for one, needs three pages before it, in
  // the order given.
  before: async ({ page }) => {
    for (const step of steps) await openPage(page, step).then(() => settled(page));
  },
});

/**
 * `LONG` beside a short name shows the proposal list with both extremes of width.
 */
export const samples: Samples = {
  AppReviewPage: {},
  ContactPersonPage: { as: accounts.family, child: accounts.daughter },
  JustWaitPage: {},
  KinshipPage: registered,
  ModalConfirmResponsibleCellphonePage: { params: { params: '(11) 9 8765-4321' } },
  ModalFillFullNameDoubtsPage: {},
  NewPaxPage: {},
  PaxAddressPage: after('PaxNamePage', 'PaxContactInformationsPage', 'PaxSpecificAddressPage'),
  PaxContactInformationsPage: after('PaxNamePage'),
  PaxDocumentsPage: registered,
  PaxGenderPage: after('PaxNamePage'),
  PaxNamePage: unregistered,
  PaxScanDocumentPage: { as: accounts.teacher, params: { docs: true } },
  PaxSpecificAddressPage: after('PaxNamePage', 'PaxContactInformationsPage'),
  ProposalFoundPage: {
    params: {
      passengers: [
        { id: 1, nome: LONG },
        { id: 2, nome: 'Tiago', sobrenomeCompleto: 'Duarte' },
      ],
    },
  },
  RespDocumentsPage: registered,
  ResponsiblesDataPage: registered,
};
