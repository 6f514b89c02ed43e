/*
 * Runs a small flow against a stubbed page stack, with the session and the device's storage behind
 * it. `start` makes a new injector, so the session is empty while `localStorage` keeps what was
 * written before; calling it within a test stands for closing and reopening the app. What the flow
 * then knows can only come from the device.
 */
import { Injectable } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { PageStack, PageView } from '../navigation/page-stack';
import { FlowModel } from './flow-model';
import { SessionStore } from './session-store';

@Injectable({ providedIn: 'root' })
class TestFlow extends FlowModel<{ nome: string; email: string }> {
  protected getStorageName(): string {
    return 'testTemp';
  }

  protected getInitialPage(): string {
    return 'PaymentIntroPage';
  }
}

describe('FlowModel', () => {
  const home: PageView = { page: 'NewMenuPage', params: {} };
  let views: PageView[];
  let stack: { push: ReturnType<typeof vi.fn>; keepFirst: ReturnType<typeof vi.fn>; views: () => Promise<PageView[]> };
  let flow: TestFlow;

  /** As after a new start of the app: the session is empty, the device is not. */
  function start(): void {
    TestBed.resetTestingModule();
    TestBed.configureTestingModule({ providers: [{ provide: PageStack, useValue: stack }] });
    flow = TestBed.inject(TestFlow);
  }

  beforeEach(() => {
    localStorage.clear();
    // Each view meets another rule of `getPages`: the home loses its params, the one without a
    // name is dropped, and the last stays as it is.
    views = [
      { page: 'NewMenuPage', params: { menu: { large: true } } },
      { page: '', params: {} },
      { page: 'PaymentIntroPage', params: { medical: true } },
    ];
    // `views` is read at each call, so a test can assign other pages later. `push` has to resolve
    // to true, or `keepFirst` would not be called.
    stack = { push: vi.fn(async () => true), keepFirst: vi.fn(async () => undefined), views: async () => views };
    start();
  });

  it('brings a person back to the same page with the same data', async () => {
    await flow.pushPage({ nome: 'Ana' }, 'RespDocsPage', { step: 2 });
    expect(stack.push).toHaveBeenCalledWith('RespDocsPage', { step: 2 });
    // The next page is remembered with empty params, although the stack was given `step`.
    const reached = [home, views[2], { page: 'RespDocsPage', params: {} }];
    expect(await flow.setPages()).toEqual(reached);

    start();
    expect(flow.getSession()).toEqual({});
    expect(await flow.setPages()).toEqual(reached);
    expect(flow.getSession()).toMatchObject({ nome: 'Ana' });

    // No next page is named, so the open pages alone are remembered and 'RespDocsPage' drops out.
    // 'Ana' stays because `setPages` brought her back into the session.
    await flow.setSessionStorage({ email: 'ana@x' });
    start();
    expect(await flow.getStorage()).toEqual({ nome: 'Ana', email: 'ana@x', viewStack: [home, views[2]] });
  });

  it('begins with the first page', async () => {
    views = [home];
    expect(await flow.setPages()).toEqual([home, { page: 'PaymentIntroPage', params: {} }]);
  });

  it('leaves only the first page of the tab below one that ends the flow', async () => {
    await flow.pushPage({}, 'SndRespAddedPage', {}, true);
    expect(stack.push).toHaveBeenCalledWith('SndRespAddedPage', {});
    expect(stack.keepFirst).toHaveBeenCalled();
  });

  it.each([
    ['ended', () => flow.clearSessionStorage()],
    ['left by signing out', async () => TestBed.inject(SessionStore).clearSession()],
  ])('does not come back by what is still under way when it was %s', async (_name, end) => {
    // Not awaited on purpose: the record is in the session and the open pages are being asked for
    // when `end` clears it. `holds` then fails, and nothing is written.
    const writing = flow.setSessionStorage({ nome: 'Ana' }, 'RespDocsPage');
    await Promise.all([end(), writing]);
    expect(localStorage.getItem('testTemp')).toBeNull();

    localStorage.setItem('testTemp', '{"nome":"Ana"}');
    // The session is empty, so this waits for the device, and the flow ends before the answer
    // arrives.
    const reading = flow.setPages();
    await Promise.all([end(), reading]);
    expect(flow.getSession()).toEqual({});
  });
});
