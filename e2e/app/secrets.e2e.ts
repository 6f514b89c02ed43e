/*
 * Carries out selected decisions in the app, such as orders by card and a change of password, and
 * searches for what they leave behind. Each case records what is written on the way, signs out,
 * signs the next person in, and searches the device and the app's memory after both. Every place
 * searched is turned into lines of text that begin with the place, so one list of patterns serves
 * for all. The last test plants a password on purpose, to prove that the search would find it.
 * `watchWriting` must be called early, as its listeners miss whatever came before.
 */
import type { Page } from '@playwright/test';
import { environment } from '../../src/environments/environment.ts';
import { CARD } from '../payment/road.ts';
import { Decision, NEW_PASSWORD, buttonOf } from '../decision.ts';
import { MEDICAL_NOTE } from '../medical-record/decisions.ts';
import { PASSWORD, accounts, callSession, expect, homeOf, openLogin, openPage, settled, test } from '../support.ts';
import { DECISIONS } from './decisions.ts';

/**
 * The number is matched in groups of four with any non-word characters between them, so the spaces
 * of an input mask do not hide it. The third pattern fits 12/31, 12/39 and 12/2031; the last one
 * wants the quotes, or 123 would be found inside longer numbers.
 */
const cardOf = (holder: string): RegExp[] => [
  new RegExp(CARD.match(/.{4}/g)!.join('\\W*')),
  new RegExp(holder),
  /\b12\W+(20)?3[19]\b/,
  /"123"/,
];
const PICTURE = /data:image\/jpeg|blob:http/;

/** `secret` is never written anywhere. `personal` may be, but leaves with the person. */
const CASES: Partial<Record<keyof typeof DECISIONS, { secret?: RegExp[]; personal?: RegExp[] }>> = {
  'trip: order by card': { secret: cardOf('CLAUDIA MENEZES') },
  'shop: order by card': { secret: cardOf('ROBERTO VIEIRA'), personal: [/\b600001\b/] },
  'parties: order by card': { secret: cardOf('MAURO FIGUEIREDO') },
  'trip: signature': { secret: [PICTURE] },
  "upload: responsible's document": { secret: [PICTURE] },
  'record: medical': { personal: [new RegExp(MEDICAL_NOTE)] },
  'record: medical, changed': { personal: [new RegExp(MEDICAL_NOTE)] },
  'record: medical, older': { personal: [new RegExp(MEDICAL_NOTE)] },
  'record: password': { secret: [new RegExp(NEW_PASSWORD)] },
};
/**
 * Applied to what is written down, not to the memory after signing out; there only the password
 * joins, at the next home.
 */
const ALWAYS_SECRET = [PASSWORD, environment.Token, environment.Storage].map(literally);
const next = accounts.step3;

for (const [name, { secret = [], personal = [] }] of Object.entries(CASES)) {
  test(`${name}: no secret is written down, and the next person meets nothing`, async ({ page, world }) => {
    test.slow();
    const decision: Decision = DECISIONS[name as keyof typeof DECISIONS];
    // Before `buttonOf`, so that what is written on the way to the button counts too.
    const written = watchWriting(page);
    const button = await buttonOf({ page, world }, decision);
    // Token and people have to be read while the session lasts; after signing out it could no
    // longer be asked for them.
    const token = literally((await callSession(page, 'getApiToken')) as string);
    const people = [await callSession(page, 'getSessionUser'), await callSession(page, 'getTraveller')];
    // A bare id such as 7 would match almost anywhere, so it counts only behind a key: `"id":7` or
    // `"usuarioId":7`, but not `"id":71`.
    const person = (people as { id: number; celular?: string }[]).flatMap(({ id, celular }) => [
      new RegExp(`(\\bid|Id|id[A-Z]\\w*)\\W+${id}\\b`),
      ...(celular ? [literally(celular)] : []),
    ]);

    await button.click();
    if (decision.confirm) await (await decision.confirm(page)).click();
    await expect(page.locator(decision.success)).toBeVisible();
    await settled(page);
    expect(matching(await written(), [...secret, ...ALWAYS_SECRET, token])).toEqual([]);
    // A signed-in app holds its token, so finding none would mean that the search is blind and the
    // empty results below prove nothing.
    expect(matching(await remembered(page), [token]), 'The search finds what is there').not.toEqual([]);

    if (await page.locator('ion-modal').count()) await page.keyboard.press('Escape');
    await expect(page.locator('ion-modal')).toHaveCount(0);
    await openPage(page, 'QuitPage');
    await page.getByRole('button', { name: 'Sim, certeza' }).click();
    await page.locator('page-verify-user').getByLabel('Número de celular').waitFor();
    await settled(page);
    const traces = [...secret, ...personal, ...person, token];
    // A function, because it has to read afresh each time: once after signing out, once with the
    // next person signed in.
    const left = async (): Promise<string[]> => [...(await stored(page)), ...(await remembered(page))];
    expect(matching(await left(), traces), 'After signing out').toEqual([]);

    await page.getByLabel('Número de celular').fill(next.celular);
    await page.getByRole('button', { name: 'Buscar usuário' }).click();
    await signIn(page);
    // The password joins only here, just after it was typed again: neither a field nor a service
    // may keep it.
    expect(matching(await left(), [...traces, literally(PASSWORD)]), 'At the next home').toEqual([]);
  });
}

test('signing in writes down no password and no token; the search would find them', async ({ page }) => {
  const written = watchWriting(page);
  await openLogin(page, next.celular);
  await signIn(page);
  const token = literally((await callSession(page, 'getApiToken')) as string);
  expect(matching(await written(), [...ALWAYS_SECRET, token])).toEqual([]);

  // The entry in `localStorage` is removed at once, so only the record of writes can show it; the
  // other five places still hold theirs.
  await page.evaluate(async (password) => {
    localStorage.setItem('careless', password);
    localStorage.removeItem('careless');
    sessionStorage.setItem('careless', password);
    history.replaceState({ password }, '', `?${password}`);
    console.info({ login: { password } });
    const opening = indexedDB.open('careless');
    opening.onupgradeneeded = () => opening.result.createObjectStore('all').put({ password }, 1);
    // The opening succeeds only after the upgrade has been completed, so by then the record is in
    // the database.
    await new Promise((done) => (opening.onsuccess = done));
  }, PASSWORD);
  const places = matching(await written(), [literally(PASSWORD)]).map((line) => line.split(' ')[0]);
  expect([...new Set(places)].sort()).toEqual(['address', 'console', 'database', 'history', 'storage', 'write']);
});

async function signIn(page: Page): Promise<void> {
  await page.locator('page-login input[type=password]').fill(PASSWORD);
  await page.keyboard.press('Enter');
  await expect(homeOf(page)).toContainText(next.nome);
  await settled(page);
}

/**
 * Escapes all but word characters, so that `a.b` does not also match `axb`.
 */
function literally(text: string): RegExp {
  return new RegExp(text.replace(/\W/g, '\\$&'));
}

/**
 * Lines are cut after the search, so a match far along may not be visible in the report. Patterns
 * must not carry the `g` flag, with which `test` would go on from its last position.
 */
function matching(lines: string[], patterns: RegExp[]): string[] {
  return lines.filter((line) => patterns.some((pattern) => pattern.test(line))).map((line) => line.slice(0, 240));
}

/** Gives the way to read all that was ever logged, stored or put into an address, also if it is gone again. */
function watchWriting(page: Page): () => Promise<string[]> {
  const lines: Promise<string>[] = [];
  const note = (line: string): unknown => lines.push(Promise.resolve(line));
  page.on('request', (request) => request.url().startsWith('http') && note(`address ${decodeURI(request.url())}`));
  page.on('framenavigated', (frame) => note(`address ${decodeURI(frame.url())}`));
  page.on('console', (message) => {
    // The text of a message shortens objects, so the arguments are read in full. One that can no
    // longer be read becomes null instead of failing the test.
    const values = Promise.all(message.args().map((value) => value.jsonValue().catch(() => null)));
    lines.push(values.then((all) => `console ${message.text()} ${JSON.stringify(all)}`));
  });
  // Put among the lines so that reading them waits for this set-up, and fails if it fails. The
  // events also catch a value that is removed again before anyone looks.
  lines.push(
    page
      .context()
      .newCDPSession(page)
      .then(async (browser) => {
        browser.on('DOMStorage.domStorageItemAdded', ({ key, newValue }) => note(`write ${key} ${readable(newValue)}`));
        browser.on('DOMStorage.domStorageItemUpdated', ({ key, newValue }) =>
          note(`write ${key} ${readable(newValue)}`),
        );
        await browser.send('DOMStorage.enable');
        return '';
      }),
  );
  return async () => [...(await stored(page)), ...(await Promise.all(lines))];
}

/** Without sealed records, whose random letters could spell anything. */
function readable(text: string): string {
  return text.replace(/U2FsdGVkX1[\w+/=]+/g, '');
}

/** What lies on the device now. */
async function stored(page: Page): Promise<string[]> {
  // This state knows neither `sessionStorage` nor the history, so both are read in the page.
  const { cookies, origins } = await page.context().storageState({ indexedDB: true });
  const inPage = await page.evaluate(() => [
    ...[localStorage, sessionStorage].flatMap((store) =>
      Object.entries(store).map((pair) => `storage ${pair.join(' ')}`),
    ),
    `history ${JSON.stringify(history.state)}`,
    `address ${location.href}`,
  ]);
  // `localStorage` is taken out of the origins because `inPage` has it already, without the sealed
  // records that would come back here.
  return [
    ...inPage.map(readable),
    ...cookies.filter(({ name }) => name !== 'world').map(({ name, value }) => `cookie ${name} ${value}`),
    ...origins.map((origin) => `database ${JSON.stringify({ ...origin, localStorage: undefined })}`),
  ];
}

/** The document, and every value that the app's services can still reach: session, drafts, caches, cart. */
function remembered(page: Page): Promise<string[]> {
  return page.evaluate(() => {
    const lines = [...document.querySelectorAll<HTMLInputElement>('input, textarea, img')].map(
      ({ value, src }) => `screen ${value} ${src}`,
    );
    lines.push(...document.body.textContent.split('\n').map((text) => `screen ${text}`));
    // Guards against circles; with `window` in it from the start, the walk does not wander off
    // into the browser's own objects.
    const seen = new Set<unknown>([window]);
    const queue: [unknown, string][] = [[(window as unknown as { services: object }).services, 'services']];
    // The queue grows while it is walked, and the loop also reaches what is added on the way.
    for (const [value, path] of queue) {
      if (typeof value === 'string' || typeof value === 'number') lines.push(`${path} ${JSON.stringify(value)}`);
      if (Object(value) !== value || value instanceof Node || seen.has(value)) continue;
      seen.add(value);
      // Maps and sets do not show their content as properties, so their keys and values are laid
      // out in a list.
      const inner = value instanceof Map || value instanceof Set ? [...value.entries()].flat() : (value as object);
      // A signal is a function that keeps its value under a symbol; a class keeps only its template.
      const keys = typeof inner === 'function' ? Object.getOwnPropertySymbols(inner) : Reflect.ownKeys(inner);
      // The framework's compiled templates hold many numbers and nobody's data.
      for (const key of keys.filter((key) => key !== 'tView')) {
        // Places in a list and symbols are left out of the path, and only its end is kept:
        // `services.people.id 7` still has the key right before the value, as the pattern for ids
        // needs it.
        const step = typeof key === 'string' && /^\D/.test(key) ? `.${key}` : '';
        // Taken from the descriptor, so no getter runs; a property that has one gives undefined
        // and is passed over.
        queue.push([Object.getOwnPropertyDescriptor(inner, key)?.value, (path + step).slice(-120)]);
      }
    }
    return lines;
  });
}
