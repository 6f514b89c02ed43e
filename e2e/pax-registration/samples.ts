import { LONG, Samples } from '../sample.ts';
import { accounts } from '../support.ts';

const unregistered = { as: accounts.step1 };
const registered = { as: accounts.step2 };

export const samples: Samples = {
  AppReviewPage: {},
  ContactPersonPage: registered,
  JustWaitPage: {},
  KinshipPage: registered,
  ModalConfirmResponsibleCellphonePage: { params: { params: '(11) 9 8765-4321' } },
  ModalFillFullNameDoubtsPage: {},
  NewPaxPage: {},
  PaxAddressPage: unregistered,
  PaxContactInformationsPage: unregistered,
  PaxDocumentsPage: registered,
  PaxGenderPage: unregistered,
  PaxNamePage: unregistered,
  PaxScanDocumentPage: { as: accounts.teacher, params: { docs: true } },
  PaxSpecificAddressPage: unregistered,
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
