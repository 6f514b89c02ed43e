/*
 * Runs the start of the app on an invented phone and follows the operator's messages from the push
 * listeners to their effects. `phone` mocks the device services and the route calls, while the
 * event bus and the session store stay real. A test has to call `begin` before it sends anything,
 * since that registers the listeners.
 */
import { TestBed } from '@angular/core/testing';
import { EVENTS } from '../app-constants';
import { EventBus } from '../feedback/event-bus';
import { PushPayload } from '../session/session-records';
import { SessionStore } from '../session/session-store';
import { RoutesProvider } from '../users/routes-provider';
import { DeviceInformation } from './device-information';
import { DeviceModel } from './device-model';
import { DeviceStart } from './device-start';
import { LocalNotificationPlugin } from './local-notification-plugin';
import { PushMessaging } from './push-messaging';
import { TappedMessages } from './tapped-messages';

/** A phone whose messages the test sends. */
function phone() {
  const opened = new Set<(message: PushPayload) => void>();
  const received = new Set<(message: PushPayload) => void>();
  // As with the real registration, what comes back ends it, so a start that was ended leaves
  // nothing in its set.
  const listen = (to: typeof opened) => (listener: (message: PushPayload) => void) => {
    to.add(listener);
    return () => to.delete(listener);
  };
  const calls = {
    execAction: vi.fn(() => Promise.resolve(200)),
    open: vi.fn(async () => true),
    scheduleNotification: vi.fn(() => Promise.resolve()),
    refreshTokenPut: vi.fn(() => Promise.resolve(200)),
    setColorStatusBar: vi.fn(() => Promise.resolve()),
    setInformationDevice: vi.fn(),
  };
  TestBed.configureTestingModule({
    providers: [
      { provide: DeviceInformation, useValue: { isPhone: true, platform: 'Android' } },
      {
        provide: DeviceModel,
        useValue: { ...calls, setPlatform: vi.fn(), getItensDevice: async () => ({}) },
      },
      { provide: TappedMessages, useValue: { open: calls.open } },
      {
        provide: LocalNotificationPlugin,
        useValue: { ...calls, onNotification: vi.fn() },
      },
      {
        provide: PushMessaging,
        useValue: {
          requestPermission: vi.fn(),
          token: async () => 'token-1',
          onOpened: listen(opened),
          onMessage: listen(received),
        },
      },
      { provide: RoutesProvider, useValue: calls },
    ],
  });
  // A message has id 7 unless the test names another. The set is copied first, so a listener that
  // leaves meanwhile doesn't disturb the round.
  const send = (to: typeof opened) => async (message: Partial<PushPayload>) => {
    for (const listener of [...to]) listener({ id: 7, ...message });
    // Opening and reporting go on after the listener has returned. The timer fires once those
    // settled promises have run, so a test can check right away.
    await new Promise((resolve) => setTimeout(resolve));
  };
  return { ...calls, start: TestBed.inject(DeviceStart), tap: send(opened), receive: send(received) };
}

describe('messages of the operator', () => {
  // `opens` is what the mocked opening answers. In the last row `acao` is empty, so the action
  // ends before opening and that `true` has no effect.
  it.each<[string, Partial<PushPayload>, { opens: boolean; told: boolean }]>([
    ['that opens something', { acao: 'MyOrder' }, { opens: true, told: true }],
    ['that could not be opened', { acao: 'MyOrder' }, { opens: false, told: false }],
    ['with nothing to do', { acao: '' }, { opens: true, told: false }],
  ])('the server learns of one %s: %j', async (_, message, { opens, told }) => {
    const { start, tap, execAction, open } = phone();
    open.mockResolvedValue(opens);
    const announced = vi.fn();
    TestBed.inject(EventBus).subscribe(EVENTS.notifications, announced);
    start.begin();
    await tap(message);
    expect(execAction.mock.calls).toEqual(told ? [[7, { acaoExecutada: true }]] : []);
    // The event is published without waiting for the action, so even a message that opens nothing
    // is announced.
    expect(announced).toHaveBeenCalledTimes(1);
  });

  it.each([true, false])('find a phone whose status bar takes no colour (signed in: %s)', async (signedIn) => {
    const { start, setColorStatusBar, setInformationDevice, refreshTokenPut } = phone();
    setColorStatusBar.mockRejectedValue(new Error('not implemented'));
    if (signedIn) TestBed.inject(SessionStore).setSessionUser({ id: 1, tipo: 0, nome: 'Ana' });
    start.begin();
    // `begin` doesn't hand out the promise of this work, so the token must be waited for. The
    // server call follows it without a pause, hence the plain check below.
    await vi.waitFor(() => expect(setInformationDevice).toHaveBeenCalledWith({ fcmToken: 'token-1' }));
    expect(refreshTokenPut.mock.calls).toEqual(signedIn ? [['token-1']] : []);
  });

  it('are handled once, however often the app was started again', async () => {
    const { start, tap, receive, execAction, scheduleNotification } = phone();
    // Two starts ended at once, then one that stays. With their listeners left behind, three would
    // each remember their own ids, and messages 8 and 9 would be scheduled six times, not twice.
    start.begin()();
    start.begin()();
    start.begin();
    await tap({ acao: 'MyOrder' });
    await tap({ acao: 'MyOrder' });
    expect(execAction).toHaveBeenCalledTimes(1);
    await receive({ id: 8, body: 'Embarque às 9h' });
    await receive({ id: 8, body: 'Embarque às 9h' });
    // Same text as message 8 but another id, so it counts as new.
    await receive({ id: 9, body: 'Embarque às 9h' });
    expect(scheduleNotification).toHaveBeenCalledTimes(2);
  });
});
