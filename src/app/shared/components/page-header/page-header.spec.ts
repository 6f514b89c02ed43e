/*
 * Checks which name the header shows for each form of its `whose` input, with Marcos signed in and
 * Sofia as the chosen passenger.
 */
import { TestBed } from '@angular/core/testing';
import { PageStack } from '../../../core/navigation/page-stack';
import { SessionStore } from '../../../core/session/session-store';
import { PageHeader } from './page-header';

describe('page-header', () => {
  // The home's own `paxId` is not what tells the traveller.
  const home = { checkinId: 130, idTransf: 131, paxId: 0, propostaId: 901, viagemId: 902 };
  // The header compares ids as strings, so these match the numbers in the session. The 13 matches
  // the passenger's `paxId`, which overrides the menu's 0.
  const own = { checkinId: '130', idTransf: '131', paxId: '13', propostaId: '901', viagemId: '902' };

  // The spread adds one row per id, each with that id alone changed to 7: a single mismatch is
  // enough to leave the name out.
  it.each<[string, unknown, string]>([
    ['nothing', undefined, 'Sofia'],
    ['parameters that a message has left out', null, 'Sofia'],
    ['his own ids, as text', own, 'Sofia'],
    ['no id of anybody', { checkinId: null, hotelId: 7 }, 'Sofia'],
    ...Object.keys(own).map((id): [string, object, string] => [`another ${id}`, { ...own, [id]: 7 }, '']),
    ['a name', 'Theo', 'Theo'],
    ['no name', '', ''],
  ])('given %s, names whom the page is about', async (_, whose, named) => {
    TestBed.configureTestingModule({ providers: [{ provide: PageStack, useValue: {} }] });
    const session = TestBed.inject(SessionStore);
    session.setSessionUser({ id: 9, tipo: 1, nome: 'Marcos' });
    session.setCustom('passenger', { id: 13, paxId: 13, nome: 'Sofia' });
    session.setCustom('sessionMenu', { params: home });
    const fixture = TestBed.createComponent(PageHeader);
    fixture.componentRef.setInput('whose', whose);
    await fixture.whenStable();
    const line = (fixture.nativeElement as HTMLElement).querySelector('.whose');
    // The name is what follows the colon; a line that is not drawn counts as an empty name.
    expect(line?.textContent.split(': ')[1] ?? '').toBe(named);
  });
});
