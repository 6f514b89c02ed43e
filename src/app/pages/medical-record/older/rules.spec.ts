import { Buyer, buyTarget, proposalViewOf } from './buy-rules';
import { REVIEW, STEP_1, STEP_3, STEP_4, STEP_5 } from './medical-questions-old';
import { formarpayload, resumes, validValues } from './medical-record-old';
import { pagesBefore, resumeAt, reviewOf } from './step-rules';

describe('the older record', () => {
  it('is read without retired questions and blank texts', () => {
    const read = validValues({ id: 4, status: 0, enurese: 1, alergia: ' ', diabetes: 0, febre: null });
    expect(read).toEqual({ id: 4, status: 1, diabetes: 0, febre: null });
  });

  it('is sent without bookkeeping and blanks, and with three answers as numbers', () => {
    const draft = { status: 0, viewNumber: 6, view: REVIEW, observacaoPax: true, observacao: '  ', febre: null };
    const answers = { tratamentoPax: true, tratamento: 'Asma', acompPsicologico: 0, medicacaoPax: false };
    expect(formarpayload({ ...draft, ...answers })).toEqual({
      ...answers,
      tratamentoPax: 1,
      medicacaoPax: 0,
      alergiaPax: 0,
    });
  });

  it.each([
    [0, { status: 0, view: STEP_5.page }, true, STEP_5.page],
    [0, { status: 0, view: 'LoginPage' }, true, STEP_1.page],
    [1, { status: 0, view: STEP_5.page }, false, REVIEW],
    [1, { status: 1, view: STEP_5.page }, true, REVIEW],
  ])('with status %i and the draft %j', (status, stored, resumed, page) => {
    expect([resumes({ status }, stored), resumeAt({ status }, stored)]).toEqual([resumed, page]);
  });

  it.each([
    [REVIEW, 6, [STEP_1, STEP_4, STEP_5, STEP_3]],
    [STEP_3.page, 6, [STEP_1, STEP_4, STEP_5]],
    [REVIEW, 1, []],
  ])('resumed at %s with number %i has its way back', (page, viewNumber, steps) => {
    expect(pagesBefore(page, { viewNumber })).toEqual(steps.map((step) => step.page));
  });

  it.each([
    [{}, false],
    [{ observacaoPax: 0, observacao: '12' }, true],
    [{ observacaoPax: 1 }, false],
    [{ observacaoPax: true, observacao: '12' }, false],
    [{ observacaoPax: true, observacao: 'Usa óculos' }, true],
  ])('%j is complete: %s', (draft, complete) => expect(reviewOf(STEP_3, draft).complete).toBe(complete));
});

describe('the buy button', () => {
  const medical = { medical: true };

  it.each<[Buyer, string?, object?]>([
    [{ statusId: 860, etapaId: 9 }, 'PaymentResponsiblePage', medical],
    [{ etapaId: 7, initProposal: true }, 'PaymentIntroPage', medical],
    [
      { etapaId: 7, proposalView: 'ProposalPage', viagemId: 3 },
      'ProposalPage',
      { ...medical, params: { viagemId: 3 } },
    ],
    [{ etapaId: 7 }],
    [{ etapaId: 8 }, 'PaymentResponsiblePage', {}],
    [{ etapaId: 9 }, 'PaymentSentPage', {}],
    [{ etapaId: 6 }],
  ])('%j', (buyer, ...[page, params]) => expect(buyTarget(buyer)).toEqual(page && { page, params }));

  it('takes the last proposal page of the lists that hold one', () => {
    const list = (controller: string, page: string) => ({ id: 1, controller, subMenu: [{ id: 2, controller: page }] });
    const menuSuperior = [
      list('MyOrder', 'ProposalPage'),
      list('MyProposal', 'TripOfferPage'),
      list('Party', 'ProposalPage'),
      { id: 3, controller: 'ProposalPage' },
    ];
    expect(proposalViewOf({ menuSuperior })).toBe('TripOfferPage');
  });
});
