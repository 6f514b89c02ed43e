/*
 * Checks when a tapped message opens its page, with fakes for the page stack, modals, browser,
 * page loader and secure storage, while restarts, sends and the session store are the injector's
 * own. Each test calls open, lets the queue and its effect run through settled, then looks at what
 * reached the mocks. The mocks and the modalOpen signal outlive a test, so they are reset before
 * each one.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ModalInjectable } from '../feedback/modal-injectable';
import { Sends } from '../feedback/page-requests';
import { PageLoader } from '../navigation/page-loader';
import { PageStack } from '../navigation/page-stack';
import { AppRestart } from '../navigation/restart';
import { SecureStorageProvider } from '../session/secure-storage-provider';
import { PushPayload } from '../session/session-records';
import { SessionStore } from '../session/session-store';
import { InappBrowserPlugin } from './inapp-browser-plugin';
import { TappedMessages } from './tapped-messages';

describe('a tapped message', () => {
  const push = vi.fn(async () => true);
  const openLink = vi.fn();
  const openModalErro = vi.fn();
  const modalOpen = signal(false);
  let signedIn: boolean;
  let messages: TappedMessages;
  const group: PushPayload = { id: 7, acao: 'ComissaoPage', acaoParametros: '{"id":1}' };

  const run = (): number => TestBed.inject(AppRestart).current();
  // The first timer lets open get past its storage check and queue the message, tick then runs the
  // effect that watches the queue, and the second timer lets the page open.
  async function settled(): Promise<void> {
    await new Promise((resolve) => setTimeout(resolve));
    TestBed.tick();
    await new Promise((resolve) => setTimeout(resolve));
  }

  beforeEach(() => {
    vi.clearAllMocks();
    modalOpen.set(false);
    signedIn = true;
    const modals = {
      openModalErro,
      // A getter that reads the signal, so that the computed condition in TappedMessages notices
      // when the sheet closes.
      get isOpen() {
        return modalOpen();
      },
    };
    const storageDecrypt = async (): Promise<object> => {
      if (!signedIn) throw new Error();
      return {};
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: PageStack, useValue: { pushFromMessage: push } },
        { provide: ModalInjectable, useValue: modals },
        { provide: InappBrowserPlugin, useValue: { open: openLink } },
        { provide: PageLoader, useValue: { find: (name: string) => ({ answered: name.includes('Boleto') }) } },
        { provide: SecureStorageProvider, useValue: { storageDecrypt, sessionForget: vi.fn() } },
      ],
    });
    messages = TestBed.inject(TappedMessages);
  });

  it.each<[string, () => void, () => void]>([
    ['the home has loaded', () => undefined, () => messages.homeStands()],
    [
      'an order was answered',
      () => {
        messages.homeStands();
        TestBed.inject(Sends).underWay.set(1);
      },
      () => TestBed.inject(Sends).underWay.set(0),
    ],
    [
      'the sheet over the pages has closed',
      () => {
        messages.homeStands();
        modalOpen.set(true);
      },
      () => modalOpen.set(false),
    ],
    [
      'the home of the passenger who was just chosen has loaded',
      () => {
        // Clearing the session unsets the loaded home and the restart raises the run, so only a
        // new homeStands frees the queue.
        messages.homeStands();
        TestBed.inject(SessionStore).clearSession();
        TestBed.inject(AppRestart).restart();
      },
      () => messages.homeStands(),
    ],
  ])('opens its page once %s, and only then', async (_, before, after) => {
    before();
    const opened = messages.open(group);
    await settled();
    expect(push).not.toHaveBeenCalled();
    after();
    await settled();
    expect(push.mock.calls).toEqual([['MyGroupPage', { params: { id: 1 } }]]);
    expect(await opened).toBe(true);
    // The message left the queue before its page opened, so another loaded home finds nothing to
    // open.
    messages.homeStands();
    await settled();
    expect(push).toHaveBeenCalledTimes(1);
  });

  it('starts the app anew where it requires that, but not a start that is under way', async () => {
    messages.homeStands();
    void messages.open({ ...group, acaoRequerida: true });
    await settled();
    expect([run(), push.mock.calls.length]).toEqual([1, 0]);
    // The home on record belongs to run 0 while the run is now 1, so this message just waits
    // behind the first, and both open after one restart.
    void messages.open({ ...group, acaoRequerida: true });
    await settled();
    expect(run()).toBe(1);
    messages.homeStands();
    await settled();
    expect([run(), push.mock.calls.length]).toEqual([1, 2]);
  });

  // When signed out, open answers false and queues nothing. The timer makes forget run after the
  // message is queued; that promise then never settles, so the test must not await it.
  it.each([
    ['nobody is signed in', () => (signedIn = false)],
    ['its person has signed out', () => setTimeout(() => messages.forget())],
  ])('opens nothing for whoever signs in next: %s', async (_, leave) => {
    leave();
    void messages.open(group);
    await settled();
    messages.homeStands();
    await settled();
    expect(push).not.toHaveBeenCalled();
  });

  // The link opens without entering the queue. The other two are queued and then turned down: one
  // fails to parse, the other has a name the fake loader marks as answered.
  it.each<[string, Partial<PushPayload>, unknown[][], boolean]>([
    ['a link', { acaoParametros: '{"url":"https://a.example"}' }, [['https://a.example']], true],
    ['unreadable parameters', { acaoParametros: '{' }, [], false],
    ['a bar code of its own', { acao: 'ModalInformacoesBoletoPage' }, [], false],
  ])('with %s opens no page', async (_, message, links, opened) => {
    messages.homeStands();
    const answer = messages.open({ ...group, ...message });
    await settled();
    expect(await answer).toBe(opened);
    expect(openLink.mock.calls).toEqual(links);
    expect(push).not.toHaveBeenCalled();
  });
});
