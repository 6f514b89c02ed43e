/*
 * Pins down the pure rules of the older questionnaire: reading and sending a record, merging a
 * draft with what the server holds, finding the page to resume at, and choosing the purchase page.
 * Each test calls the rule functions with plain objects, so neither Angular nor a server is
 * needed. The merging tests share a set of records built once, and the functions under test must
 * not change them.
 */
import { Buyer, buyTarget, proposalViewOf } from './buy-rules';
import { REVIEW, STEP_1, STEP_3, STEP_4, STEP_5 } from './medical-questions-old';
import {
  MedicalRecordOld,
  draftOf,
  formarpayload,
  layOver,
  missingIn,
  stands,
  validValues,
} from './medical-record-old';
import { pagesBefore, resumeAt, reviewOf } from './step-rules';

describe('the older record', () => {
  it('is read without retired questions and blank texts', () => {
    const read = validValues({ id: 4, status: 0, enurese: 1, alergia: ' ', diabetes: 0, febre: null });
    // enurese is a retired question and the blank alergia counts as no text, so both go. Status
    // becomes 1 because the record came from the server, and observacaoPax is derived as false
    // since there is no observacao. The null of febre stays.
    expect(read).toEqual({ id: 4, status: 1, diabetes: 0, febre: null, observacaoPax: false });
  });

  it('is sent without bookkeeping and blanks, and with three answers as numbers', () => {
    const draft = { status: 0, viewNumber: 6, view: REVIEW, observacaoPax: true, observacao: '  ', febre: null };
    const answers = { tratamentoPax: true, tratamento: 'Asma', acompPsicologico: 0, medicacaoPax: false };
    // Only tratamentoPax, medicacaoPax and alergiaPax are turned into numbers, the last one to 0
    // although it was never answered. acompPsicologico passes unchanged, and observacaoPax, the
    // blank text and the null are left out.
    expect(formarpayload({ ...draft, ...answers })).toEqual({
      ...answers,
      tratamentoPax: 1,
      medicacaoPax: 0,
      alergiaPax: 0,
    });
  });

  it('shows a note on file as a yes, and sends none under a no', () => {
    expect(validValues({ medicacaoPax: null, medicacao: 'Insulina' })).toMatchObject({ medicacaoPax: true });
    // The note alone makes observacaoPax a yes, which is why the review shows it. Once the answer
    // is set to no, the text must not travel along.
    const read = validValues({ observacao: 'Leva adrenalina na mochila' });
    expect(reviewOf(STEP_3, read).lines[0]).toMatchObject({ note: 'Leva adrenalina na mochila' });
    expect(formarpayload({ ...read, observacaoPax: false })).not.toHaveProperty('observacao');
  });

  // An unknown page name such as LoginPage falls back to the first step. A record on file goes to
  // the review, whatever page the draft names.
  it.each([
    [0, { status: 0, view: STEP_5.page }, STEP_5.page],
    [0, { status: 0, view: 'LoginPage' }, STEP_1.page],
    [1, { status: 0, view: STEP_5.page }, REVIEW],
  ])('with status %i and the draft %j goes on at %s', (status, stored, page) => {
    expect(resumeAt({ status }, stored)).toBe(page);
  });

  // The order comes from STEPS and not from the numbers in the names: STEP_3 is the last one
  // before the review, and STEP_2 has no place in it. A draft still at view 1 or a record on file
  // gets no way back.
  it.each([
    [REVIEW, { viewNumber: 6 }, [STEP_1, STEP_4, STEP_5, STEP_3]],
    [STEP_3.page, { viewNumber: 6 }, [STEP_1, STEP_4, STEP_5]],
    [REVIEW, { viewNumber: 1 }, []],
    [REVIEW, { viewNumber: 6, status: 1 }, []],
  ])('resumed at %s with %j has its way back', (page, draft, steps) => {
    expect(pagesBefore(page, draft)).toEqual(steps.map((step) => step.page));
  });

  // A note counts only under a yes: '12' does no harm beside 0, but fails the text check beside
  // true. A yes without a note is incomplete as well.
  it.each([
    [{}, false],
    [{ observacaoPax: 0, observacao: '12' }, true],
    [{ observacaoPax: 1 }, false],
    [{ observacaoPax: true, observacao: '12' }, false],
    [{ observacaoPax: true, observacao: 'Usa óculos' }, true],
  ])('%j is complete: %s', (draft, complete) => expect(reviewOf(STEP_3, draft).complete).toBe(complete));
});

describe('a draft of the older record', () => {
  // onFile is the record as first read, opened is the draft laid over it, and changed has one
  // answer altered by the person. read is what the server holds later, after the other parent has
  // added an allergy and replaced the text of febre.
  const onFile = validValues({ id: 4, alergiaPax: 0, diabetes: 0, convulsao: 0, febre: 'Dipirona' });
  const opened = layOver(onFile, { view: REVIEW, viewNumber: 6 });
  const changed = { ...opened, diabetes: 1 };
  const read = validValues({ id: 4, alergiaPax: 1, alergia: 'Penicilina', diabetes: 0, convulsao: 0, febre: 'AAS' });
  // Takes a draft through the shape in which it is kept, including the trip through JSON.
  const asStored = (draft: MedicalRecordOld): MedicalRecordOld => JSON.parse(JSON.stringify(draftOf(draft)));

  it('holds the changes of a record on file, and where the person stopped', () => {
    const place = { status: 1, view: REVIEW, viewNumber: 6 };
    expect(asStored(opened)).toEqual({ ...place, before: {} });
    // Only differences are kept, each with its old value under `before`: diabetes went from 0 to
    // 1. Untouched answers are absent, so they can't overwrite newer ones later.
    expect(asStored(changed)).toEqual({ ...place, diabetes: 1, before: { diabetes: 0 } });
  });

  // A stored draft holds just its changes, so it stands after the merge. The one on screen still
  // shows the old allergy answer and does not. Two different notes are joined, giving 'Penicilina;
  // Iodo'. A draft without `before` can't prove what was changed, so its diabetes answer is not
  // taken but reported as missing. In a first record a yes wins over a no, from either side.
  it.each<[string, MedicalRecordOld, MedicalRecordOld, boolean, string[]]>([
    ['of a mere look', asStored(opened), {}, true, []],
    ['of a change', asStored(changed), { diabetes: 1 }, true, []],
    ['on screen', changed, { diabetes: 1 }, false, []],
    ['with another note', { ...opened, alergiaPax: true, alergia: 'Iodo' }, { alergia: 'Penicilina; Iodo' }, false, []],
    ['of an earlier version', { ...onFile, diabetes: 1 }, {}, false, ['diabetes']],
    ['of a first record', { status: 0, alergiaPax: false, diabetes: 1 }, { diabetes: 1 }, false, []],
  ])('%s undoes no answer of the other parent', (_, draft, added, standing, missing) => {
    const record = layOver(read, draft);
    expect(formarpayload(record)).toEqual(formarpayload({ ...read, ...added }));
    expect(stands(draft, record)).toBe(standing);
    expect(missingIn(record, draft).map(({ nameRadio }) => nameRadio)).toEqual(missing);
  });

  it('is kept whole where the server holds nothing', () => {
    const draft = { status: 1, view: STEP_5.page, alergiaPax: true, alergia: 'Penicilina' };
    // All answers stay, but the draft's status 1 gives way to the 0 that was just read.
    expect(draftOf(layOver({ status: 0 }, draft))).toEqual({ ...draft, status: 0 });
  });
});

describe('the buy button', () => {
  const medical = { medical: true };

  // A row without a page expects undefined, as `page && …` then yields undefined. Stage 9 needs a
  // status or a proposal view to have a target, stage 7 needs initProposal or a proposal view, and
  // stage 8 has one by itself, without the medical mark.
  it.each<[Buyer, string?, object?]>([
    [{ statusId: 860, etapaId: 9 }, 'PaymentResponsiblePage', medical],
    [{ etapaId: 7, initProposal: true }, 'PaymentIntroPage', medical],
    ...[7, 9].map((etapaId): [Buyer, string, object] => [
      { etapaId, proposalView: 'ProposalPage', viagemId: 3 },
      'ProposalPage',
      { ...medical, params: { viagemId: 3 } },
    ]),
    [{ etapaId: 7 }],
    [{ etapaId: 8 }, 'PaymentResponsiblePage', {}],
    [{ etapaId: 9 }],
    [{ etapaId: 6 }],
  ])('%j', (buyer, ...[page, params]) => expect(buyTarget(buyer)).toEqual(page && { page, params }));

  // The Party list and the entry without a submenu are passed over although both name
  // ProposalPage. Of the two lists that count, the later one wins.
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
