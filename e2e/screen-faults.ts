import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Locator } from '@playwright/test';
import type Axe from 'axe-core';

const AXE = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');
const RAW = /\b(TEXT|VALIDATORS|PLACEHOLDERS|ERRORS)\.\S*|undefined|\bnull\b|\[object|NaN|Invalid Date|{{/g;

/** Text keys and a program's words for nothing, where a person reads them. */
export async function rawTexts(screen: Locator): Promise<string[]> {
  return (await screen.innerText()).match(RAW) ?? [];
}

/** What axe calls serious or critical. */
export async function accessibilityFaults(screen: Locator): Promise<string[]> {
  if (!(await screen.page().evaluate(() => 'axe' in window))) await screen.page().evaluate(AXE);
  return screen.evaluate(async (root) => {
    const { axe } = window as unknown as { axe: typeof Axe };
    const { violations } = await axe.run(root, { resultTypes: ['violations'], iframes: false, preload: false });
    return violations
      .filter(({ impact }) => impact === 'serious' || impact === 'critical')
      .map(({ id, nodes }) => `${id}: ${nodes.map(({ html }) => html.slice(0, 160)).join(' | ')}`);
  });
}

/**
 * Boxes and words that reach past the side of the screen. What lies in a box styled `overflow-x: auto` or `scroll` is
 * meant to; so is a picture that its box trims, and a text that ends in an ellipsis.
 */
export function tooWide(screen: Locator): Promise<string[]> {
  return screen.evaluate((root) => {
    const width = document.documentElement.clientWidth;
    const scrolls = (value: string): boolean => value === 'auto' || value === 'scroll';
    // Read from the rules: the computed style says "auto" of every box that scrolls downwards, too.
    const scrollers = [...document.styleSheets]
      .flatMap((sheet) => [...sheet.cssRules])
      .filter((rule) => rule instanceof CSSStyleRule)
      .filter(({ style }) => scrolls(style.overflowX) && !scrolls(style.overflowY))
      .map(({ selectorText }) => selectorText);
    const past = ({ left, right }: DOMRect): boolean => left < -1 || right > width + 1;
    const inSight = ({ left, right }: DOMRect): boolean => right > 0 && left < width;
    const found: string[] = [];

    const visit = (element: Element, trimmed: boolean): void => {
      const style = getComputedStyle(element);
      const box = element.getBoundingClientRect();
      const trims = style.overflowX === 'hidden' || style.overflowX === 'clip';
      if (style.display === 'none' || style.visibility === 'hidden' || (trims && box.width <= 1)) return;
      if (!trimmed && box.width > 0 && past(box)) return void found.push(element.outerHTML.slice(0, 160));
      if (scrollers.some((selector) => element.matches(selector))) return;
      if (trims && style.textOverflow === 'ellipsis') return;
      const frame = element === root || element.matches('.ion-page, ion-content, ion-nav');
      for (const child of element.childNodes) {
        if (child instanceof Element) visit(child, trimmed || (trims && !frame));
        else if (child instanceof Text && child.data.trim()) {
          const words = new Range();
          words.selectNode(child);
          const line = words.getBoundingClientRect();
          if (past(line) && inSight(line)) found.push(child.data.trim().slice(0, 160));
        }
      }
    };
    visit(root, false);
    return found;
  });
}
