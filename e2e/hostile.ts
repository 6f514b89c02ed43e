import type { Page } from '@playwright/test';

/** What `poison` hangs on the window. */
interface Poisoned {
  /** Whatever ran, or was handed to the system to run. */
  ran: string[];
  /** The records that the app has made of the services' answers so far, wherever it keeps them. */
  answers?: unknown[];
  session?: { fields: object; custom: object };
}

/** To be called before the app starts: lets `poison` reach what a service keeps of an earlier answer. */
export async function traceAnswers(page: Page): Promise<void> {
  await page.addInitScript(() => {
    const answers: unknown[] = ((window as unknown as Poisoned).answers = []);
    const sent = new Set<string>();
    const { text } = Response.prototype;
    Response.prototype.text = async function () {
      const body = await text.call(this);
      if (this.url.includes('/services/')) sent.add(body);
      return body;
    };
    const { parse } = JSON;
    JSON.parse = (body, reviver) => {
      const value: unknown = parse(body, reviver);
      if (sent.has(body)) answers.push(value);
      return value;
    };
  });
}

/**
 * From now on every text of the services' answers carries a script, a picture with a handler and a link, and every
 * address is a `javascript:` one. So do the session, what is read from the device, and the earlier answers
 * (`traceAnswers`). Gives `params` in the same state.
 * Numbers, dates, one-letter codes and a `type` stay: without them a page would show its error and none of its texts.
 */
export function poison(page: Page, params: object = {}): Promise<object> {
  return page.evaluate((params) => {
    const app = window as unknown as Poisoned;
    const ADDRESS = "javascript:top.ran.push('address')//";
    const MARKUP =
      `"'><script>top.ran.push('script')</script><img src="data:," onerror="top.ran.push('onerror')">` +
      `<a href="${ADDRESS}">link</a><iframe src="${ADDRESS}"></iframe>`;

    app.ran = [];
    const seen = new WeakSet<object>();
    const poisoned = <T>(value: T, key = ''): T => {
      if (typeof value === 'string') {
        if (['token', 'type'].includes(key) || /^(.?|[\d\W]*|\d{4}-\d\d-\d\d\S*)$/.test(value)) return value;
        return (/^(https?:|\/)/.test(value) || /url|link/i.test(key) ? ADDRESS : value + MARKUP) as T;
      }
      if (value === null || typeof value !== 'object' || seen.has(value)) return value;
      seen.add(value);
      for (const [name, inner] of Object.entries(value)) Reflect.set(value, name, poisoned(inner, name));
      return value;
    };

    const ask = window.fetch;
    window.fetch = async (address, options) => {
      const answer = await ask(address, options);
      if (!answer.url.includes('/services/') || !answer.headers.get('Content-Type')?.includes('json')) return answer;
      return new Response(JSON.stringify(poisoned(await answer.json())), answer);
    };
    // The stored record and the drafts are parsed anew at each reading. A bare text is a cipher, or a flag.
    const { parse } = JSON;
    JSON.parse = (text, reviver) => {
      const value: unknown = parse(text, reviver);
      return typeof value === 'object' ? poisoned(value) : value;
    };
    window.open = (address) => {
      if (!/^(https?|tel|mailto|blob):/.test(String(address))) app.ran.push(`opened ${String(address)}`);
      return null;
    };
    // Pages that show these records already lie below. A development build complains that they change by themselves.
    const { error } = console;
    console.error = (...words) => words.join().includes('NG0100') || error(...words);
    poisoned([app.answers, app.session?.fields, app.session?.custom]);
    return poisoned(params);
  }, params);
}

/**
 * What ran since `poison`, or stands ready to. Taps every button and link on screen for the addresses that they open,
 * all at once and with the line dead: the app is of no use afterwards, and its complaints are not heard.
 */
export function whatRan(page: Page): Promise<string[]> {
  return page.evaluate(async () => {
    const armed = (): string[] =>
      [...document.body.querySelectorAll('*')]
        .filter(
          (element) =>
            (element.localName === 'script' && element.textContent.includes('top.ran')) ||
            element.hasAttribute('onerror') ||
            // A picture's address never runs.
            (element.localName !== 'img' &&
              ['href', 'src', 'data', 'action'].some((name) =>
                /^\s*javascript:/i.test(element.getAttribute(name) ?? ''),
              )),
        )
        .map((element) => `armed ${element.localName}`);
    const before = armed();

    window.fetch = () => new Promise(() => undefined);
    console.error = () => undefined;
    for (const type of ['error', 'unhandledrejection']) addEventListener(type, (event) => event.preventDefault());
    const onScreen = [...document.querySelectorAll<HTMLElement>('a, button, [role=button]')].filter((element) =>
      element.checkVisibility(),
    );
    for (const element of onScreen) element.click();
    for (let frame = 0; frame < 3; frame++) await new Promise((next) => requestAnimationFrame(() => setTimeout(next)));
    return [...new Set([...before, ...armed(), ...(window as unknown as Poisoned).ran])].sort();
  });
}
