/*
 * Runs `HttpInterceptor` against a stubbed `fetch` and checks what it rejects with, when it gives
 * up, what it accepts and how it writes a query. Most tests set the stub first, then take the
 * service from `TestBed` and look at how its promise ends. The part for phones sends the same body
 * twice, once as a browser gets it and once as a native layer hands it on, and expects the same
 * outcome.
 */
import { TestBed } from '@angular/core/testing';
import { DeviceInformation, PlatformName } from '../device/device-information';
import { HttpFailure, HttpInterceptor, RequestOptions, failureBody } from './http-interceptor';

describe('HttpInterceptor', () => {
  // Takes a function, so that a case can also throw: inside the async stub that becomes a rejected
  // `fetch`.
  const answer = (response: () => Response): Promise<unknown> => {
    vi.spyOn(globalThis, 'fetch').mockImplementation(async () => response());
    return TestBed.inject(HttpInterceptor).get('/services/x');
  };
  // The spies sit on globals and prototypes that the tests share, so one left behind would reach
  // into the next test.
  afterEach(() => vi.restoreAllMocks());
  const html = '<html>Bad gateway</html>';

  it.each([
    { name: 'a refusal', text: '{"code":409}', status: 409, body: { code: 409 } },
    { name: 'a refusal without a record', text: 'null', status: 500, body: null },
    { name: 'an error page', text: html, status: 502, body: html },
    { name: 'an error without a body', text: '', status: 500, body: '' },
    { name: 'a page where JSON was due', text: html, status: 200, body: html },
    { name: 'nothing where JSON was due', text: '', status: 200, body: '' },
  ])('rejects $name with its status and body only', async ({ text, status, body }) => {
    // The `catch` turns the rejection into a value to inspect. An answer that wrongly passed would
    // land here as well and fail the comparison below.
    const failure = await answer(() => new Response(text, { status })).catch((reason: unknown) => reason);
    // No field more: a message would end up on a screen.
    expect({ ...(failure as object) }).toEqual({ status, body });
    // The spread above copies enumerable fields only, and the `message` of an `Error` is not
    // enumerable, so it needs a check of its own.
    expect(failure).not.toHaveProperty('message');
    // A body that is null or text reads as an empty record, so `code` is undefined there instead
    // of a thrown error.
    expect(failureBody<{ code: number }>(failure).code).toBe((body as { code?: number } | null)?.code);
  });

  it('tells nothing of a connection that failed', async () => {
    const failure = await answer(() => {
      throw new TypeError('Failed to fetch https://secret.example');
    }).catch((reason: unknown) => reason);
    expect({ ...(failure as object) }).toEqual({ status: 0, body: null });
    expect(failure).not.toHaveProperty('message');
  });

  type Ask = (http: HttpInterceptor, options?: RequestOptions) => Promise<unknown>;
  // `upload` is absent because it waits without end by default; it has its own test below.
  const asks: Record<string, Ask> = {
    question: (http, options) => http.get('/x', options),
    addition: (http, options) => http.post('/x', {}, options),
    change: (http, options) => http.put('/x', {}, options),
    'partial change': (http, options) => http.patch('/x', {}, options),
    removal: (http, options) => http.delete('/x', options),
    'call for a status': (http, options) => http.status('PUT', '/x', {}, options),
  };

  it.each(Object.entries(asks))('gives up a %s that is never answered, unless told not to', async (_, ask) => {
    const limit = new AbortController();
    // The test holds the signal itself, so nobody has to wait for the real limit to run out.
    const timeout = vi.spyOn(AbortSignal, 'timeout').mockReturnValue(limit.signal);
    // As on a phone, where fetch ignores its signal.
    vi.spyOn(globalThis, 'fetch').mockImplementation(() => new Promise(() => undefined));
    const http = TestBed.inject(HttpInterceptor);
    // This promise stays pending for good and must not be awaited.
    void ask(http, { timeout: false });
    expect(timeout).not.toHaveBeenCalled();
    const asked = ask(http);
    // No await is needed before this: the call runs at once as far as the pending `fetch`, so
    // `untilAborted` is already listening. An abort that came before the listener would go
    // unheard.
    limit.abort();
    expect({ ...((await asked.catch((reason: unknown) => reason)) as object) }).toEqual({ status: 0, body: null });
  });

  it('waits for an upload as long as it takes', () => {
    const timeout = vi.spyOn(AbortSignal, 'timeout');
    vi.spyOn(globalThis, 'fetch').mockImplementation(() => new Promise(() => undefined));
    // Options that name no `timeout` must not bring the usual limit back, hence the headers here.
    void TestBed.inject(HttpInterceptor).upload('/x', { file: new Blob() }, { headers: {} });
    expect(timeout).not.toHaveBeenCalled();
  });

  it.each<[string, Ask]>([
    ['an upload', (http) => http.upload('/x', { file: new Blob() })],
    ['a change', (http) => http.status('PUT', '/x', {})],
  ])('takes no page of markup for %s that arrived', async (_, ask) => {
    // Neither call insists on JSON, so with status 200 only the check for a leading `<` stops this
    // page.
    vi.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(html));
    await expect(ask(TestBed.inject(HttpInterceptor))).rejects.toBeDefined();
  });

  it('takes null for an answer', async () => {
    // The text `null` is valid JSON and thus an answer, unlike the empty body above.
    await expect(answer(() => new Response('null'))).resolves.toBeNull();
  });

  describe.each<PlatformName>(['Android', 'iOS'])('on %s', (platform) => {
    const json = { 'Content-Type': 'application/json' };
    const read = (body: string, otherwise: string): unknown => {
      try {
        return JSON.parse(body);
      } catch {
        return otherwise;
      }
    };
    /** What the phone's own layer hands on for a body that is labelled as JSON. */
    const handedOn = (body: string): string =>
      JSON.stringify(read(body, platform === 'Android' ? body : 'Os dados não estão no formato correto.'));
    // Failures are reduced to their status, because the body may differ: on iOS the parser's
    // complaint can stand in its place.
    const outcome = async (response: Response, options?: RequestOptions): Promise<unknown> => {
      vi.spyOn(globalThis, 'fetch').mockResolvedValue(response);
      // It has to be something other than GET, whose answers skip `bodyBehind`.
      const answer = TestBed.inject(HttpInterceptor).post('/services/x', {}, options);
      return answer.then(
        (value) => ({ value }),
        ({ status }: HttpFailure) => ({ status }),
      );
    };

    it.each([
      { body: '' },
      { body: '', mayBeEmpty: true },
      { body: '{"id":7' },
      { body: '{"id":7', mayBeEmpty: true, length: true },
      { body: '<html>Bad gateway</html>' },
      { body: 'OK', length: true },
      { body: '""', length: true },
      { body: '"OK"' },
      { body: '"Solicitação recebida."', length: true },
      { body: 'true' },
      { body: '7' },
      { body: 'null' },
      { body: '{"id":7}', length: true },
    ])('an answer fares as in a browser: %o', async ({ body, mayBeEmpty, length }) => {
      // The size is that of the server's body in bytes, not of the text handed on. `OK` has 2,
      // less than the 4 that a quoted "OK" takes, which shows that the quotes were added on the
      // way. For the broken `{"id":7` on iOS, the 7 keeps the complaint from being read as an
      // empty body, which `mayBeEmpty` would let pass.
      const size = length ? { 'Content-Length': String(new Blob([body]).size) } : undefined;
      // The browser's turn comes first, since the platform set on the next line stays until the
      // test ends.
      const inBrowser = await outcome(new Response(body, { headers: json }), { mayBeEmpty });
      vi.spyOn(DeviceInformation.prototype, 'platform', 'get').mockReturnValue(platform);
      const onPhone = await outcome(new Response(handedOn(body), { headers: { ...json, ...size } }), { mayBeEmpty });
      expect(onPhone).toEqual(inBrowser);
    });
  });

  it('sends query values so that none can become another, also where a query knows no size', async () => {
    // Without `size`, the query must still be recognised by its text, or it would be missing from
    // the address.
    vi.spyOn(URLSearchParams.prototype, 'size', 'get').mockReturnValue(undefined as never);
    const fetched = vi.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('1'));
    const params = { nome: 'a&b=1 #ç', vazio: null, ausente: undefined, zero: 0 };
    await TestBed.inject(HttpInterceptor).get('/services/x', { params });
    // The address is relative, and `URL` needs a base to parse it.
    const address = new URL(String(fetched.mock.lastCall?.[0]), 'http://localhost');
    // Reading the query back shows that `&` and `=` inside a value started no second parameter.
    // Zero is kept, as only null and undefined are left out.
    expect([...address.searchParams]).toEqual([
      ['nome', 'a&b=1 #ç'],
      ['zero', '0'],
    ]);
  });
});
