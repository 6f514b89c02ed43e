/*
 * Checks that former page names lead to the present pages and that other names come back
 * unchanged.
 */
import { TestBed } from '@angular/core/testing';
import { NotificationService } from './notification-service';

describe('NotificationService', () => {
  // `constructor` is inherited by ordinary objects, so a plain property lookup would find a
  // function there instead of leaving the name as it is.
  it.each([
    ['PropostaPage', 'ProposalPage'],
    ['PgcPage', 'ProposalPage'],
    ['ComissaoPage', 'MyGroupPage'],
    ['MinhaViagemPage', 'NewMenuPage'],
    ['MyGroupPage', 'MyGroupPage'],
    ['TripOfferPage', 'TripOfferPage'],
    ['constructor', 'constructor'],
  ])('opens for %s the page %s', (name, page) => {
    expect(TestBed.inject(NotificationService).filterNotification(name)).toBe(page);
  });
});
