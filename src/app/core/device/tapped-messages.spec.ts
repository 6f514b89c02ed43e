import { TestBed } from '@angular/core/testing';
import { Sends } from '../feedback/page-requests';
import { PageStack } from '../navigation/page-stack';
import { AppRestart } from '../navigation/restart';
import { SessionStore } from '../session/session-store';
import { TappedMessages } from './tapped-messages';

describe('a tapped message with a page', () => {
  it.each([
    { when: 'the home stands', required: false, does: 'opens over the present page' },
    { when: 'the home stands', required: true, does: 'starts the app anew' },
    { when: 'the home is yet to come', required: false, does: 'waits' },
    { when: 'the home is yet to come', required: true, does: 'waits' },
    { when: 'an order is on its way', required: false, does: 'waits' },
    { when: 'an order is on its way', required: true, does: 'waits' },
  ])('$does when $when (required: $required)', ({ when, required, does }) => {
    const push = vi.fn(async () => true);
    const hasTabs = when !== 'the home is yet to come';
    TestBed.configureTestingModule({ providers: [{ provide: PageStack, useValue: { hasTabs, push } }] });
    if (when === 'an order is on its way') TestBed.inject(Sends).underWay++;

    TestBed.inject(TappedMessages).open({
      id: 7,
      acao: 'ComissaoPage',
      acaoParametros: '{"id":1}',
      acaoRequerida: required,
    });

    const opens = does === 'opens over the present page';
    expect(push.mock.calls).toEqual(opens ? [['MyGroupPage', { params: { id: 1 } }]] : []);
    expect(TestBed.inject(AppRestart).current()).toBe(does === 'starts the app anew' ? 1 : 0);
    expect(Boolean(TestBed.inject(SessionStore).getCustom('pushPendente'))).toBe(!opens);
  });

  it('leaves one that waits for the home', () => {
    const push = vi.fn(async () => true);
    TestBed.configureTestingModule({ providers: [{ provide: PageStack, useValue: { hasTabs: true, push } }] });
    const waiting = { id: 6, acao: 'PgcPage' };
    TestBed.inject(SessionStore).setCustom('pushPendente', waiting);
    TestBed.inject(TappedMessages).open({ id: 7, acao: 'ComissaoPage' });
    expect(push).toHaveBeenCalledWith('MyGroupPage', { params: undefined });
    expect(TestBed.inject(SessionStore).getCustom('pushPendente')).toBe(waiting);
  });
});
