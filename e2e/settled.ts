import { Page, Request, expect } from '@playwright/test';

interface Traffic {
  open: Set<Request>;
  /** Counts each beginning and each end. */
  events: number;
}

const traffic = new WeakMap<Page, Traffic>();

export function watchRequests(page: Page): void {
  const seen: Traffic = { open: new Set(), events: 0 };
  traffic.set(page, seen);
  const ended = (request: Request): void => {
    seen.open.delete(request);
    seen.events++;
  };
  page.on('request', (request) => {
    seen.open.add(request);
    seen.events++;
  });
  page.on('requestfinished', ended);
  page.on('requestfailed', ended);
  // The browser tells no end of what the document before had under way.
  page.on('domcontentloaded', () => {
    const requests = [...seen.open];
    const begun = requests.findLastIndex((request) => request.isNavigationRequest());
    for (const request of requests.slice(0, Math.max(begun, 0))) seen.open.delete(request);
  });
}

/**
 * Waits until nothing is under way: no request, no overlay, no page or modal on its way in, and frames in which none of
 * that began. Frames and not milliseconds, so that a busy machine waits longer and an idle one hardly at all.
 */
export async function settled(page: Page): Promise<void> {
  const seen = traffic.get(page)!;
  const underWay = async (): Promise<string[]> => {
    const { events } = seen;
    const onScreen = await page.evaluate(busyOnScreen);
    return [...onScreen, ...[...seen.open].map((request) => request.url()), ...(seen.events > events ? ['more'] : [])];
  };
  await expect.poll(underWay, { message: 'The app comes to rest', intervals: [10], timeout: 20_000 }).toEqual([]);
}

/** Runs in the browser. */
async function busyOnScreen(): Promise<string[]> {
  const BUSY =
    'app > loading-component, .ion-page-invisible, :is(ion-modal, ion-alert, ion-action-sheet).overlay-hidden';
  for (let frame = 0; frame < 4; frame++) {
    await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
    const busy = document.querySelector(BUSY);
    if (busy) return [busy.localName];
  }
  return [];
}
