/*
 * Checks which taps on a local notification are passed on to `TappedMessages`, and that message
 * ids of any form become usable notification numbers.
 */
import { TestBed } from '@angular/core/testing';
import { PushPayload } from '../session/session-records';
import { LocalNotificationPlugin, notificationId } from './local-notification-plugin';
import { TappedMessages } from './tapped-messages';

describe('LocalNotificationPlugin', () => {
  // The last two rows share their `acao`; what differs is `acaoRequerida`, and parameters that
  // parse to null bring no link.
  it.each<[string, Partial<PushPayload>, boolean]>([
    ['a link', { acaoParametros: '{"url":"https://tavrin.example/"}' }, true],
    ['a required action', { acao: 'MyOrder', acaoRequerida: true }, true],
    ['a mere notice', { acao: 'MyOrder', acaoParametros: 'null' }, false],
  ])('acts on the tap on %s: %j', (_, payload, acts) => {
    const open = vi.fn();
    TestBed.configureTestingModule({ providers: [{ provide: TappedMessages, useValue: { open } }] });
    const message = { id: 7, ...payload };
    TestBed.inject(LocalNotificationPlugin).openMessage(message);
    expect(open.mock.calls).toEqual(acts ? [[message]] : []);
  });

  it('numbers every message within 32 bits, the same one always alike', () => {
    expect([notificationId(42), notificationId('42'), notificationId(-(2 ** 31))]).toEqual([42, 42, -(2 ** 31)]);
    // Ids that can't serve as they are: 2 ** 31 is one above the 32-bit maximum, and the two long
    // texts would both round to 20251231235959000 as numbers.
    const odd = [2 ** 31, 1.5, '20251231235959001', '20251231235959002', 'a1b2', ''];
    const ids = odd.map(notificationId);
    // `id | 0` cuts to a signed 32-bit integer, so only a whole number within that range equals
    // itself.
    expect(ids.every((id) => id === (id | 0))).toBe(true);
    expect(new Set(ids).size).toBe(odd.length);
    expect(odd.map(notificationId)).toEqual(ids);
  });
});
