import { existsSync, readFileSync, readdirSync } from 'node:fs';
import { createRequire } from 'node:module';
import { Page } from '@playwright/test';
import { PAGES } from '../src/app/pages.ts';
import { Samples } from './sample.ts';
import { accounts, expect, openApp, openPage, openSignedIn, test } from './support.ts';

const SAMPLES: Samples = {};
for (const family of readdirSync(import.meta.dirname)) {
  const file = new URL(`${family}/samples.ts`, import.meta.url);
  if (existsSync(file)) Object.assign(SAMPLES, (await import(file.href)).samples);
}

const AXE = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

test('every page of the table has a sample', () => {
  expect(Object.keys(SAMPLES).sort()).toEqual(Object.keys(PAGES).sort());
});

for (const [name, { params, as = accounts.step4 }] of Object.entries(SAMPLES)) {
  test(`${name} stands, with and without the server`, async ({ page, world }) => {
    if (as) await openSignedIn(page, as);
    else await openApp(page);
    await expect(page.locator(as ? 'page-tab-menu' : 'page-verify-user')).toBeVisible();
    await settled(page);

    const modal = Boolean(PAGES[name as keyof typeof PAGES]?.modal);
    expect(await openPage(page, name, params)).toBe(true);
    if (modal) await expect(page.locator('ion-modal').last()).toBeVisible();
    await settled(page);
    await check(page);

    await world.script({ path: '*', status: 500, body: null, times: 0 });
    await openPage(page, name, params);
    await settled(page);
    await check(page);
  });
}

test('the shared pieces stand side by side', async ({ page }) => {
  await openApp(page);
  await expect(page.locator('page-verify-user')).toBeVisible();
  await page.evaluate('openSpecimens()');
  const specimens = page.locator('specimens-page');
  await expect(specimens).toContainText('R$ 1.234.567,89');
  await settled(page);
  await check(page);

  await specimens.getByRole('button', { name: 'Escola' }).click();
  await page.getByPlaceholder('Pesquisar').fill('sao joao 42');
  await page.getByRole('button', { name: 'Escola São João 42' }).click();
  await expect(specimens).toContainText('Escola São João 42');
  await expect(specimens.getByRole('button', { name: 'Escola' })).toBeFocused();
});

/** No overlay, and nothing under way. */
async function settled(page: Page): Promise<void> {
  await page.waitForLoadState('networkidle');
  await expect(page.locator('loading-component')).toHaveCount(0);
}

async function check(page: Page): Promise<void> {
  const text = await page.evaluate(() => document.body.innerText);
  expect(text).not.toMatch(/\b(TEXT|VALIDATORS|PLACEHOLDERS|ERRORS)\.|undefined|\[object|NaN|{{/);
  await page.evaluate(AXE);
  const faults = await page.evaluate(async () => {
    const { axe } = window as unknown as { axe: { run: (options: object) => Promise<{ violations: Violation[] }> } };
    interface Violation {
      id: string;
      impact: string;
      nodes: { html: string; failureSummary: string }[];
    }
    const { violations } = await axe.run({ resultTypes: ['violations'] });
    return violations
      .filter(({ impact }) => impact === 'serious' || impact === 'critical')
      .map(({ id, nodes }) => `${id}: ${nodes.map(({ html }) => html.slice(0, 160)).join(' | ')}`);
  });
  expect(faults).toEqual([]);
}
