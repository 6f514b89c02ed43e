/*
 * Pairs each page of this folder with the account and parameters it opens with. Three pages share
 * one sample, in which the leader passes the class trip's commission id.
 */
import { CLASS_TRIP, commissionIdOf, joiner, leader, outsider } from '../../backend/features/commission/accounts.ts';
import { LONG, Samples } from '../sample.ts';

const adding = { as: leader, params: { comissionId: commissionIdOf(CLASS_TRIP) } };

export const samples: Samples = {
  AddPaxPage: adding,
  AddUserComissionIdPage: { as: joiner },
  ModalDeletePaxConfirmationPage: { as: leader, params: { name: 'Maria Eduarda' } },
  MyGroupPage: { as: leader },
  PaxAddSuccessPage: { as: leader, params: { name: LONG } },
  PhoneAddPage: adding,
  QrScannerPage: adding,
  QrcodeAddPage: { as: outsider },
};
