/*
 * Checks how the phone's address for messages is obtained when the plugin answers, fails or
 * answers late, and how a notification becomes a payload. The plugin is replaced through its
 * injection token, so no phone is needed.
 */
import { TestBed } from '@angular/core/testing';
import { DeviceInformation } from './device-information';
import { MESSAGING_PLUGIN, PushMessaging, pushPayload } from './push-messaging';

describe('the address for messages', () => {
  // Only a failure on iOS without the code UNAVAILABLE makes token() wait for the event; the other
  // failures reject.
  it.each([
    { when: 'it is known', platform: 'iOS', failure: null, token: 'known' },
    { when: 'Apple answers late', platform: 'iOS', failure: {}, token: 'late' },
    { when: 'the operator’s file is missing', platform: 'iOS', failure: { code: 'UNAVAILABLE' }, token: null },
    { when: 'the operator’s file is missing', platform: 'Android', failure: {}, token: null },
  ])('on $platform, when $when, is $token', async ({ platform, failure, token }) => {
    const plugin = {
      getToken: () => (failure ? Promise.reject(failure) : Promise.resolve({ token: 'known' })),
      addListener: async (event: string, listener: (told: object) => void) => {
        // The listener must run after addListener has returned, because it calls the function that
        // ends the listening, which is assigned only then.
        if (event === 'tokenReceived') queueMicrotask(() => listener({ token: 'late' }));
        return { remove: vi.fn() };
      },
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: DeviceInformation, useValue: { isPhone: true, platform } },
        { provide: MESSAGING_PLUGIN, useValue: { plugin } },
      ],
    });
    // A rejection becomes null, so one expectation serves all rows.
    expect(
      await TestBed.inject(PushMessaging)
        .token()
        .catch(() => null),
    ).toBe(token);
  });
});

describe('pushPayload', () => {
  it('reads the server’s fields, which all travel as texts', () => {
    // The text 'false' is truthy in JavaScript, so the flag has to be compared as text to come out
    // false.
    const data = { id: '12', acao: 'NewMenuPage', acaoParametros: '{"a":1}', acaoRequerida: 'false' };
    expect(pushPayload({ id: 'sent-1', title: 'Oi', body: 'Pague hoje', data })).toEqual({
      id: '12',
      titulo: 'Oi',
      mensagem: 'Pague hoje',
      body: 'Pague hoje',
      acao: 'NewMenuPage',
      acaoParametros: '{"a":1}',
      acaoRequerida: false,
    });
    expect(pushPayload({ id: 'sent-2', data: { acaoRequerida: 'true' } }).acaoRequerida).toBe(true);
  });
});
