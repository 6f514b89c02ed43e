import type { Browser, CDPSession, Locator, Page } from '@playwright/test';
import * as slips from '../backend/features/bank-slips/accounts.ts';
import * as shop from '../backend/features/shop/accounts.ts';
import * as trip from '../backend/features/trip-checkout/accounts.ts';
import { signedInPhone, slowDown } from './phone.ts';

interface Road {
  parent: { celular: string };
  child: { nome: string };
  /** An entry of the home, and the entry of its list where it has one. */
  taps: string[];
  /** What is there once the page shows the server's answer. */
  content: string;
}

/** `nodes` holds the fields of one object after the other. */
interface HeapSnapshot {
  snapshot: { meta: { node_fields: string[]; node_types: [string[]] } };
  nodes: number[];
}

const OFFER: Road = { parent: trip.claudia, child: trip.alice, taps: ['Proposta'], content: 'page-trip-offer .cover' };

export const ROADS: Record<string, Road> = {
  'trip offer': OFFER,
  "shop's product page": {
    parent: shop.roberto,
    child: shop.manuela,
    taps: ['Proposta', 'Proposta'],
    content: 'page-ecommerce-produto h1',
  },
  'bank slips': {
    parent: slips.claudia,
    child: slips.alice,
    taps: ['Meu pedido', 'Boletos'],
    content: 'page-my-ticket-list status-badge',
  },
};

/** Milliseconds from the last tap to the page's content, without its server calls. The files lie in the cache. */
export async function firstOpening(browser: Browser, app: string, road: Road): Promise<number> {
  const context = await signedInPhone(browser, app, road.parent.celular);
  let milliseconds = 0;
  for (const cached of [false, true]) {
    const page = await context.newPage();
    await openHome(page, app, road);
    for (const name of road.taps.slice(0, -1)) await tap(page, name);
    if (cached) await slowDown(page);
    await page.evaluate(timeNextTap(road.content));
    // Not `tap`: the runner's own waiting would work on the slowed processor too.
    await entry(page, road.taps.at(-1)!).click();
    milliseconds = await page.evaluate<number>('window.opening');
    await page.close();
  }
  await context.close();
  return milliseconds;
}

/** Heap and nodes after so many times from the home to the ways of paying and back. */
export async function memoryAfter(browser: Browser, app: string, visits: number[]): Promise<string[]> {
  const context = await signedInPhone(browser, app, OFFER.parent.celular, { reducedMotion: 'reduce' });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await openHome(page, app, OFFER);
  const lines = [];
  for (let visit = 1; visit <= Math.max(...visits); visit++) {
    await intoPurchaseAndBack(page);
    if (!visits.includes(visit)) continue;
    await session.send('HeapProfiler.collectGarbage');
    const { usedSize } = await session.send('Runtime.getHeapUsage');
    const { nodes, jsEventListeners } = await session.send('Memory.getDOMCounters');
    const heap = `${mebibytes(usedSize)} of heap, ${mebibytes(await dataOnHeap(session))} of it data`;
    lines.push(`${visit} times: ${heap}, ${nodes} nodes, ${jsEventListeners} listeners`);
  }
  await context.close();
  return lines;
}

const mebibytes = (bytes: number): string => `${(bytes / 2 ** 20).toFixed(2)} MiB`;

/** Without compiled code, which grows with use as the engine optimises, and without the browser's own objects. */
async function dataOnHeap(session: CDPSession): Promise<number> {
  let text = '';
  const add = ({ chunk }: { chunk: string }): void => void (text += chunk);
  session.on('HeapProfiler.addHeapSnapshotChunk', add);
  await session.send('HeapProfiler.takeHeapSnapshot');
  session.off('HeapProfiler.addHeapSnapshotChunk', add);
  const { snapshot, nodes } = JSON.parse(text) as HeapSnapshot;
  const fields = snapshot.meta.node_fields;
  const [types] = snapshot.meta.node_types;
  let bytes = 0;
  for (let at = 0; at < nodes.length; at += fields.length) {
    const type = types[nodes[at + fields.indexOf('type')]!];
    if (type !== 'code' && type !== 'native') bytes += nodes[at + fields.indexOf('self_size')]!;
  }
  return bytes;
}

/** No handles here: the runner would keep alive what they point to. */
async function intoPurchaseAndBack(page: Page): Promise<void> {
  await tap(page, 'Proposta');
  await page.waitForFunction(`!!document.querySelector('${OFFER.content}')`);
  await page.evaluate("openPage('PaymentMethodPage')");
  await atRest(page);
  for (const left of ['page-payment-method', 'page-trip-offer']) {
    await page.evaluate("document.dispatchEvent(new Event('backbutton'))");
    await page.waitForFunction(`!document.querySelector('${left}')`);
    await atRest(page);
  }
}

async function openHome(page: Page, app: string, { child }: Road): Promise<void> {
  await page.goto(app);
  await page.locator('page-my-pax').getByRole('button', { name: child.nome }).click();
  await page.locator('page-new-menu .entry:not(.skeleton)').first().waitFor();
}

function entry(page: Page, name: string): Locator {
  const front = page.locator('ion-nav > .ion-page:visible').last();
  return front.getByRole('listitem').getByRole('button', { name }).first();
}

async function tap(page: Page, name: string): Promise<void> {
  await entry(page, name).click();
  await atRest(page);
}

/** No overlay, and one page on screen. */
async function atRest(page: Page): Promise<void> {
  await page.waitForFunction(
    `!document.querySelector('loading-component') &&
      document.querySelectorAll('tab-stack:not([hidden]) > ion-nav > .ion-page:not(.ion-page-hidden)').length === 1`,
  );
}

/** As text: the runner's compiler puts helpers into functions that the page does not know. */
function timeNextTap(content: string): string {
  return `void (window.opening = new Promise((resolve) => addEventListener('click', async () => {
    performance.clearResourceTimings();
    const begin = performance.now();
    while (!document.querySelector(${JSON.stringify(content)}) || document.querySelector('loading-component')) {
      await new Promise(requestAnimationFrame);
    }
    let waited = 0;
    let until = begin;
    for (const { name, initiatorType, startTime, responseEnd } of performance.getEntriesByType('resource')) {
      if (initiatorType !== 'fetch' || !name.includes('/services/') || responseEnd <= until) continue;
      waited += responseEnd - Math.max(startTime, until);
      until = responseEnd;
    }
    resolve(performance.now() - begin - waited);
  }, { capture: true, once: true })))`;
}
