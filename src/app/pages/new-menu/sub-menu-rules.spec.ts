/*
 * Checks `subMenuStep` as a table in which each row gives a title, the tapped entry, the state and
 * the step that must come out. Rows share the fixtures above the table, and two small builders
 * fill in the usual shape of an entry and of a page step. The function under test depends on its
 * arguments alone, so no injector or mock is set up. A last test covers object identity, which the
 * table's comparison by value cannot see.
 */
import { MenuItem } from '../../core/menu/menu-records';
import { SubMenuState, subMenuStep } from './sub-menu-rules';

const param: MenuItem = { id: 34, controller: 'MyOrder' };
/**
 * An entry's `link` is looked up among these keys: `contrato` gives a web address, `script` gives
 * something that must be turned down, and `guia` is absent. `viagemId` and `propostaId` differ so
 * that a row can tell which of them was used.
 */
const pageParams = {
  viagemId: 7,
  propostaId: 3,
  contrato: 'https://tavrin.example/contrato.pdf',
  script: 'javascript:alert(1)',
};
const own = { checkinId: 5 };
/**
 * Holds neither `localizador` nor `statusProposta`. Rows about the shop or the waiting list add
 * their own, and the other rows pass those cases by.
 */
const filled: SubMenuState = { param, pageParams, fichaPreenchida: true, platform: 'Android' };
/**
 * Differs from `filled` in the record alone, so a row that uses it and still expects a page shows
 * that the record does not count there.
 */
const empty: SubMenuState = { ...filled, fichaPreenchida: false };

/**
 * `more` is spread last, so a row can add `params` or `icone` and could even replace the id.
 */
function entry(controller: string, more: Partial<MenuItem> = {}): MenuItem {
  return { id: 1, controller, ...more };
}

/**
 * The default parameters are those of an ordinary page. Passing `undefined` selects them, which
 * lets a row give `write` without repeating them. When `write` is missing, the spread adds no key.
 */
function page(name: string, params: object = { params: pageParams, param, pageParams }, write?: object) {
  return { kind: 'page', page: name, params, ...(write && { write }) };
}

/**
 * `link` holds a key of `pageParams`, not an address. `share` changes the outcome only for
 * `ContractLink` on iOS; elsewhere the same entry opens the browser.
 */
const contract = { params: { link: 'contrato', share: true } };
const browser = { kind: 'browser', address: pageParams.contrato };
/**
 * The texts are repeated here in full, so a change of wording in the rules has to be made in this
 * file as well.
 */
const kit = {
  kind: 'medicalRecord',
  message: 'Para solicitar o kit é necessário que o seu responsável preencha a ficha médica.',
};
const parties = {
  kind: 'medicalRecord',
  message: 'Para a compra de festas e/ou opcionais é necessário que o seu responsável preencha a ficha médica.',
};
/**
 * The value comes from `pageParams.viagemId`, which is 7, and replaces the old `propostaId` of 3.
 */
const trip = { propostaId: 7 };
/**
 * The content pages and the kit without a record get only this, without the top entry and the
 * second reference to the menu parameters.
 */
const shared = { params: pageParams };

describe('the way of a sub-entry', () => {
  // Several rows guard the order of the cases. In the first, `GiftIntroPage` with an empty record
  // would give the kit message, but the link is looked at before that and wins. Content 4 likewise
  // opens without a record.
  it.each<[string, MenuItem, SubMenuState, object]>([
    ['a link, whatever page it names', entry('GiftIntroPage', contract), empty, browser],
    [
      'a contract to share',
      entry('ContractLink', contract),
      { ...filled, platform: 'iOS' },
      { ...browser, kind: 'shareSheet' },
    ],
    ['a contract to share on Android', entry('ContractLink', contract), filled, browser],
    [
      'a contract to read',
      entry('ContractLink', { params: { link: 'contrato' } }),
      { ...filled, platform: 'iOS' },
      browser,
    ],
    [
      'a link that is no web address',
      entry('ContractLink', { params: { link: 'script' } }),
      filled,
      { kind: 'brokenLink' },
    ],
    [
      'a link that the trip does not have',
      entry('ContractLink', { params: { link: 'guia' } }),
      filled,
      { kind: 'brokenLink' },
    ],
    [
      'the party pack',
      entry('PartyPackPurchasePage', { params: own }),
      filled,
      page('PartyPackDescriptionPage', { params: own }),
    ],
    ['the party pack without the record', entry('PartyPackPurchasePage', { params: own }), empty, parties],
    [
      'content 1',
      entry('ConteudoPage', { icone: 'conteudoUm' }),
      filled,
      page('ConteudoPage', shared, { conteudoId: 1 }),
    ],
    [
      'content 2',
      entry('ConteudoPage', { icone: 'conteudoCinco' }),
      filled,
      page('ConteudoPage', shared, { conteudoId: 2 }),
    ],
    [
      'content 3',
      entry('ConteudoPage', { icone: 'conteudoQuatro' }),
      filled,
      page('ConteudoPage', shared, { conteudoId: 3 }),
    ],
    [
      'content 4',
      entry('ConteudoPage', { icone: 'conteudoTres' }),
      empty,
      page('ConteudoPage', shared, { conteudoId: 4 }),
    ],
    [
      'content of another icon',
      entry('ConteudoPage', { icone: 'conteudoDois' }),
      filled,
      page('ConteudoPage', undefined, trip),
    ],
    ['the kit without the record', entry('GiftIntroPage'), empty, kit],
    ['the kit', entry('GiftIntroPage'), filled, page('GiftIntroPage', undefined, trip)],
    ['the kit that needs no record', entry('GiftIntroPageIgnoreFicha'), empty, page('GiftIntroPage', shared, trip)],
    ['own parties without the record', entry('MyPartiesPage'), empty, parties],
    ['extras without the record', entry('IngressosListPage'), empty, parties],
    ['extras', entry('IngressosListPage'), filled, { kind: 'parties' }],
    ['own parties', entry('MyPartiesPage'), filled, page('MyPartiesPage', undefined, trip)],
    [
      'the offer of a trip sold in the shop',
      entry('TripOfferPage'),
      { ...filled, localizador: 'TVR1' },
      { kind: 'shopProposal', localizador: 'TVR1' },
    ],
    ['the offer of any other trip', entry('TripOfferPage'), filled, page('TripOfferPage', undefined, trip)],
    [
      'no proposal, critical',
      entry('NoProposalPage'),
      { ...filled, statusProposta: 'CRÍTICA' },
      { kind: 'waitingList' },
    ],
    [
      'no proposal, waiting list',
      entry('NoProposalPage'),
      { ...filled, statusProposta: 'LISTA' },
      { kind: 'waitingList' },
    ],
    [
      'no proposal, otherwise',
      entry('NoProposalPage'),
      { ...filled, statusProposta: 'ABERTA' },
      page('NoProposalPage', undefined, trip),
    ],
    ['any other page', entry('MyTicketListPage'), empty, page('MyTicketListPage', undefined, trip)],
  ])('%s', (_, tapped, state, step) => {
    expect(subMenuStep(tapped, state)).toEqual(step);
  });

  // A copy of the parameters would pass every row of the table. It would break the page, though,
  // since `SubMenuNavigation` writes into the shared object after the step was made.
  it('hands on the shared parameters themselves', () => {
    const step = subMenuStep(entry('MyTicketListPage'), filled);
    // The check of `kind` narrows the union so that `params` can be read. For a step of another
    // kind the expression is false, and the test fails.
    expect(step.kind === 'page' && step.params['params']).toBe(pageParams);
  });
});
