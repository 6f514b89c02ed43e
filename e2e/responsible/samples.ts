/*
 * Says with which responsible and child the every-page test opens each page of this family.
 */
import { enzo, manuela, patricia, ricardo } from '../../backend/features/responsible-data/accounts.ts';
import { LONG, Samples } from '../sample.ts';

const beginning = { as: patricia, child: manuela };
const recorded = { as: ricardo, child: enzo };

/**
 * One object serves many pages, so the page that needs a model spreads it into a new one. Its long
 * name tries the layout.
 */
export const samples: Samples = {
  AddSndRespPage: beginning,
  FinancialRespDocsPage: recorded,
  FinancialResponsibleInfoPage: {
    ...beginning,
    params: { model: { name: LONG, rg: '112233445', cpf: '529.982.247-25' } },
  },
  PaymentExplanationPage: beginning,
  PaymentIntroPage: beginning,
  PaymentResponsiblePage: beginning,
  RespContactInformationPage: beginning,
  RespDocsPage: beginning,
  RespKinshipPage: beginning,
  RespScanDocumentPage: beginning,
  ResponsiblePersonalDataPage: beginning,
  SndRespAddedPage: beginning,
  SndRespNameContactPage: recorded,
};
