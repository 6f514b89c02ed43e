import { ElementRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TappedMessages } from '../../core/device/tapped-messages';
import { LoadingEvent } from '../../core/feedback/loading-event';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { MenuResponse } from '../../core/menu/menu-records';
import { SecureStorageProvider } from '../../core/session/secure-storage-provider';
import { SessionStore } from '../../core/session/session-store';
import { TripOnFocus } from '../../core/session/trip-on-focus';
import { RoutesProvider } from '../../core/users/routes-provider';
import { UsersRoutes } from '../../core/users/users-routes';
import { HomeLoading } from './home-loading';
import { HomeMeeting } from './home-meeting';
import { HomePerson } from './home-person';
import { SessionRoute } from '../../core/menu/session-route';

const lucas = { id: 101, tipo: 0, nome: 'LUCAS' };
const menuOf = (viagemId: number): MenuResponse => ({ menuSuperior: [], params: { viagemId } });

describe('HomeLoading', () => {
  // In the order of the requests, so an index tells which load is being answered.
  const answers: { resolve: (menu: MenuResponse) => void; reject: (failure: unknown) => void }[] = [];
  const modals = {
    isShown: () => false,
    openModalErro: vi.fn(),
    openModalGenericError: vi.fn(),
    present: vi.fn(async () => undefined),
  };
  // Its calls show when waiting messages are let through.
  const homeStands = vi.fn();
  const storage = {
    storageDecrypt: async () => ({ usuario: lucas, token: 'token' }),
    storageUpdate: vi.fn(async () => undefined),
    sessionEncrypt: vi.fn(),
    sessionForget: vi.fn(),
  };
  // Gives a fresh copy each time, so a change to the renewed person does not reach `lucas` and the
  // other tests.
  const getUser = vi.fn(async () => ({ ...lucas }));
  let home: HomeLoading;
  let session: SessionStore;

  /** Begins a load, up to the request for the menu. */
  async function begin(): Promise<{ ended: Promise<void>; answer: (typeof answers)[number] }> {
    // Taken before the load starts: it is the index that the new request will get.
    const count = answers.length;
    // Not awaited here, since the load cannot end before the test has answered it.
    const ended = home.doRefresh();
    // The request goes out after asynchronous steps, so begin waits for it to appear; the exact
    // count also catches a load that asks twice.
    await vi.waitFor(() => expect(answers.length).toBe(count + 1));
    return { ended, answer: answers[count]! };
  }

  beforeEach(() => {
    localStorage.clear();
    // Empties the same array that the menu provider pushes to.
    answers.length = 0;
    // Forgets the recorded calls but leaves the mocks' implementations in place.
    vi.clearAllMocks();
    // The host element is the document's body, which lets a test send the page's leave event to
    // it.
    TestBed.configureTestingModule({
      providers: [
        HomeLoading,
        HomeMeeting,
        HomePerson,
        { provide: ElementRef, useValue: new ElementRef(document.body) },
        { provide: TappedMessages, useValue: { homeStands } },
        { provide: SecureStorageProvider, useValue: storage },
        { provide: ModalInjectable, useValue: modals },
        { provide: RoutesProvider, useValue: { getUser } },
        { provide: UsersRoutes, useValue: { getEspera: async () => ({ ativo: true }) } },
        {
          provide: SessionRoute,
          useValue: {
            // Stays pending until a test settles it, which is how two loads can overlap.
            menu: () => new Promise<MenuResponse>((resolve, reject) => answers.push({ resolve, reject })),
          },
        },
      ],
    });
    session = TestBed.inject(SessionStore);
    // The token is in the session before HomeLoading is created, so the loads start as signed in.
    session.setApiToken('token');
    home = TestBed.inject(HomeLoading);
  });

  it('keeps the latest of two loads, in whatever order they are answered', async () => {
    const porto = await begin();
    // Starts while the first load is still unanswered.
    const gramado = await begin();
    gramado.answer.resolve(menuOf(903));
    await gramado.ended;
    // The older answer comes last and must change nothing: the menu stays that of trip 903.
    porto.answer.resolve(menuOf(901));
    await porto.ended;
    expect(home.menu()?.params?.viagemId).toBe(903);
    // Compared by identity: the session shares the very object that the home shows.
    expect(session.getCustom('sessionMenu')).toBe(home.menu());
    expect(home.reloading()).toBe(false);
  });

  it('takes no upgrade that was only looked at for the trip, even when it cannot load', async () => {
    const { ended, answer } = await begin();
    answer.resolve({ menuSuperior: [], params: { viagemId: 901, propostaId: 8001 } });
    await ended;
    // Writes into the menu's params in place, as a look at an upgrade may do.
    Object.assign(home.menu()!.params!, { viagemId: 55, propostaId: 55 });
    const entered = home.enter();
    await vi.waitFor(() => expect(answers.length).toBe(2));
    // The reload fails, so the values expected below cannot come from a new answer; the home must
    // have kept the first ones apart from the object changed above.
    answers[1]!.reject(new Error());
    await entered;
    expect(home.menu()?.params).toEqual({ viagemId: 901, propostaId: 8001 });
  });

  it.each<[string, () => void]>([
    ['signed out', () => session.clearSession()],
    ['left the home', () => void document.body.dispatchEvent(new Event('ionViewWillLeave'))],
  ])('writes nothing for somebody who has %s', async (_, go) => {
    const { ended, answer } = await begin();
    // Happens between request and answer, so the load has to notice on its return that its person
    // or page has gone.
    go();
    answer.resolve(menuOf(901));
    await ended;
    expect(storage.storageUpdate).not.toHaveBeenCalled();
    expect(session.getCustom('sessionMenu')).toBeFalsy();
    expect(home.menu()).toBeUndefined();
  });

  it('lets waiting messages open once it has loaded, and not before', async () => {
    const failed = await begin();
    failed.answer.reject(new Error());
    await failed.ended;
    expect(home.error()).toBe('failed');
    // A failed load must not release the messages; the single call counted at the end therefore
    // belongs to the second load.
    expect(homeStands).not.toHaveBeenCalled();

    const { ended, answer } = await begin();
    answer.resolve(menuOf(901));
    await ended;
    expect(homeStands).toHaveBeenCalledTimes(1);
  });

  it('shares a refused menu only when it says which trip it is about', async () => {
    const keys = async (menu: MenuResponse): Promise<unknown> => {
      const { ended, answer } = await begin();
      // The menu is spread after the error, so each call is a refusal that differs in its params
      // alone.
      answer.resolve({ error: { message: 'Em revisão' }, ...menu });
      await ended;
      expect(home.error()).toBe('refused');
      return session.getCustom('listaEspera');
    };
    // Without params the refusal leaves the session's waiting list entry unset; a status of 7 sets
    // it to true.
    expect(await keys({})).toBeUndefined();
    expect(await keys({ params: { status: 7 } })).toBe(true);
  });

  it('forgets that the payments were overdue once they are not', async () => {
    // The order matters: the first load sets the mark, and the second, without the status, has to
    // clear it to null.
    for (const congeladoStatus of [1, undefined]) {
      const { ended, answer } = await begin();
      answer.resolve({ menuSuperior: [], params: { viagemId: 901, congeladoStatus } });
      await ended;
      expect(session.getCustom('freeze')).toBe(congeladoStatus ?? null);
    }
  });

  it('keeps a good menu beside the error when the person cannot be renewed', async () => {
    // Applies to the next call alone; the menu itself is answered well.
    getUser.mockRejectedValueOnce(new Error());
    const { ended, answer } = await begin();
    answer.resolve(menuOf(901));
    await ended;
    // Error and menu stand side by side, and the session has the trip's params as well.
    expect(home.error()).toBe('failed');
    expect(home.menu()?.params?.viagemId).toBe(901);
    expect(session.getMenuParams()?.viagemId).toBe(901);
  });

  describe('on a slow line', () => {
    // Only timeouts are faked, so waiting time passes when a test advances it, while the clock's
    // date stays real.
    beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] }));
    afterEach(() => void vi.useRealTimers());

    it('waits neither with the menu nor with messages for the person, who is renewed all the same', async () => {
      let renew!: (user: typeof lucas) => void;
      // Holds back the renewed person and keeps its resolve for later in the test.
      getUser.mockReturnValueOnce(new Promise((resolve) => (renew = resolve)));
      const { ended, answer } = await begin();
      answer.resolve(menuOf(901));
      await vi.advanceTimersByTimeAsync(5000);
      // After five seconds without the person, the menu is there, no error is shown and the
      // messages have been released once.
      expect([home.menu()?.params?.viagemId, home.error(), homeStands.mock.calls.length]).toEqual([901, undefined, 1]);
      renew({ ...lucas, nome: 'Luca' });
      await ended;
      // The late person still arrives: "Luca" shows up as "luca", because the context gives the
      // name in lower case.
      expect([home.context().user?.nome, home.error()]).toEqual(['luca', undefined]);
    });

    it('locks nobody up who has chosen another trip', async () => {
      const { ended, answer } = await begin();
      answer.resolve(menuOf(901));
      await ended;
      await TestBed.inject(TripOnFocus).choose(903);
      const changed = home.changeTrip();
      // The request for the new trip is left unanswered; changeTrip must end all the same and take
      // the loading sign away.
      await vi.advanceTimersByTimeAsync(5000);
      await changed;
      expect(TestBed.inject(LoadingEvent).loading()).toBe(false);
    });
  });

  it('stays as it is for its day when the app comes back to a refusal, and tells it on another', async () => {
    // Only the date is faked. Months count from 0, so this is 3 March, at 22:00.
    vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 2, 3, 22) });
    try {
      const { ended, answer } = await begin();
      answer.resolve({ menuSuperior: [], params: { viagemId: 901, reuniao: true, informacoesReuniao: { dias: 3 } } });
      await ended;
      // Moves the clock to 23:00 of the given day, lets a renewal be refused, and returns the
      // error, the days to the meeting and the number of dialogs so far.
      const refusedAt = async (day: number): Promise<unknown> => {
        vi.setSystemTime(new Date(2026, 2, day, 23));
        const count = answers.length;
        const renewed = home.renew();
        await vi.waitFor(() => expect(answers.length).toBe(count + 1));
        answers[count]!.resolve({ error: true, mensagem: 'Conta em análise' } as unknown as MenuResponse);
        await renewed;
        return [home.error(), home.meeting()?.dias, modals.openModalGenericError.mock.calls.length];
      };
      // On the day of the load the refusal stays silent and the meeting keeps its 3 days.
      expect(await refusedAt(3)).toEqual([undefined, 3, 0]);
      // A day later the refusal is told with one dialog, and the meeting has 3 - 1 = 2 days left.
      expect(await refusedAt(4)).toEqual(['refused', 2, 1]);
      // A second refusal on that day opens no further dialog, so the count stays at 1.
      expect(await refusedAt(4)).toEqual(['refused', 2, 1]);
    } finally {
      // Runs even when an expectation fails, so the faked date does not leak into later tests.
      vi.useRealTimers();
    }
  });

  it('keeps nothing of a trip when the next does not load, not even by a late answer', async () => {
    // Fills everything that is checked at the end, so that finding it empty there proves it was
    // cleared.
    const params = { viagemId: 901, congeladoStatus: 1, reuniao: true, informacoesReuniao: { dias: 3 } };
    const porto = { menuSuperior: [], localizador: 'TVR1', fichaPreenchida: true, params };
    const first = await begin();
    first.answer.resolve(porto);
    await first.ended;
    const late = await begin();
    // The trip changes while a load for the former one is still unanswered.
    await TestBed.inject(TripOnFocus).choose(903);
    late.answer.resolve(porto);
    // The answer for the former trip is not taken; the home asks a third time, now for the chosen
    // one.
    await vi.waitFor(() => expect(answers.length).toBe(3));
    answers[2]!.reject(new Error());
    // The load that was overtaken ends only after the request that replaced it has failed.
    await late.ended;

    expect([home.meeting(), home.menu()?.params, home.trip]).toEqual([undefined, undefined, 903]);
    for (const key of ['sessionMenu', 'localizador', 'fichaPreenchida', 'freeze'] as const) {
      expect(session.getCustom(key), key).toBeFalsy();
    }
    // The meeting kept on the device has to go as well, or it would show beside the next trip.
    expect(localStorage.getItem('NewMenuPage-MeetingButton')).toBeNull();
  });

  it('advertises once', async () => {
    const params = { viagemId: 901, modalPromocao: { hobilitado: true, diasPromocao: 3 } };
    for (let load = 0; load < 2; load++) {
      const { ended, answer } = await begin();
      answer.resolve({ menuSuperior: [], params });
      await ended;
    }
    // Two loads with the same promotion, yet exactly one dialog, which gets the menu's params.
    expect(modals.present.mock.calls).toEqual([['ModalProgramacaoPortoPage', { params }]]);
  });
});
