import { TestBed } from '@angular/core/testing';
import { PageStack } from '../navigation/page-stack';
import { AppRestart } from '../navigation/restart';
import { PushPayload } from '../session/session-records';
import { SessionStore } from '../session/session-store';
import { InappBrowserPlugin } from './inapp-browser-plugin';
import { LocalNotificationPlugin, notificationId } from './local-notification-plugin';

describe('LocalNotificationPlugin', () => {
  const url = 'https://tavrin.example/';

  it.each<{ name: string; payload: Partial<PushPayload>; opens?: string; restarts?: boolean }>([
    { name: 'a link', payload: { acaoParametros: JSON.stringify({ url }) }, opens: url },
    {
      name: 'a link, also when an action is required',
      payload: { acaoParametros: JSON.stringify({ url }), acaoRequerida: true },
      opens: url,
    },
    { name: 'a required action', payload: { acaoParametros: '{"id":1}', acaoRequerida: true }, restarts: true },
    { name: 'a required action without parameters', payload: { acaoRequerida: true }, restarts: true },
    { name: 'unreadable parameters', payload: { acaoParametros: '{', acaoRequerida: true }, restarts: true },
    { name: 'a mere notice', payload: { acao: 'MyOrder', acaoParametros: 'null' } },
  ])('acts on the tap on $name', ({ payload, opens, restarts }) => {
    const open = vi.fn();
    TestBed.configureTestingModule({
      providers: [
        { provide: InappBrowserPlugin, useValue: { open } },
        { provide: PageStack, useValue: { hasTabs: true } },
      ],
    });
    const message = { id: 7, ...payload };

    TestBed.inject(LocalNotificationPlugin).openMessage(message);

    expect(open.mock.calls).toEqual(opens ? [[opens]] : []);
    expect(TestBed.inject(AppRestart).current()).toBe(restarts ? 1 : 0);
    expect(TestBed.inject(SessionStore).getCustom('pushPendente')).toBe(restarts ? message : undefined);
  });

  it('numbers every message within 32 bits, the same one always alike', () => {
    expect([notificationId(42), notificationId('42'), notificationId(-(2 ** 31))]).toEqual([42, 42, -(2 ** 31)]);
    const odd = [2 ** 31, 1.5, '20251231235959001', '20251231235959002', 'a1b2', ''];
    const ids = odd.map(notificationId);
    expect(ids.every((id) => id === (id | 0))).toBe(true);
    expect(new Set(ids).size).toBe(odd.length);
    expect(odd.map(notificationId)).toEqual(ids);
  });
});
