/*
 * Checks that former page names lead to present ones and other names pass through unchanged.
 */
import { presentPageName } from './former-page-names';

describe('presentPageName', () => {
  // "constructor" would find an inherited member in a plain object; a Map has none.
  it.each([
    ['PropostaPage', 'ProposalPage'],
    ['PgcPage', 'ProposalPage'],
    ['ComissaoPage', 'MyGroupPage'],
    ['MinhaViagemPage', 'NewMenuPage'],
    ['MyGroupPage', 'MyGroupPage'],
    ['TripOfferPage', 'TripOfferPage'],
    ['constructor', 'constructor'],
  ])('opens for %s the page %s', (name, page) => {
    expect(presentPageName(name)).toBe(page);
  });
});
