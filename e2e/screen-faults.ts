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

/** Sentences that call a list empty. */
export async function emptyLists(screen: Locator): Promise<string[]> {
  const sentences = await screen.locator('empty-state, nao-encontrado-component').allInnerTexts();
  return sentences.filter((sentence) => /nenhum|ninguém|ainda não|não há/i.test(sentence));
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

/**
 * Enlarges the type as an iPhone and a browser do it, which tell the chosen size at the root alone. Gives the texts that
 * keep theirs.
 */
export function enlargeType(screen: Locator, factor: number): Promise<string[]> {
  return screen.evaluate((root, factor) => {
    const sizeOf = (element: Element): number => parseFloat(getComputedStyle(element).fontSize);
    const isText = (node: Node): boolean => node instanceof Text && Boolean(node.data.trim());
    // A picture's texts grow with the picture, which only repeats what stands beside it.
    const texts = [...root.querySelectorAll(':not([aria-hidden=true] *)')].filter(({ childNodes }) =>
      [...childNodes].some(isText),
    );
    const before = texts.map(sizeOf);
    // Each level would follow the one above it a frame later.
    const atOnce = new CSSStyleSheet();
    atOnce.replaceSync('* { transition: none !important }');
    document.adoptedStyleSheets.push(atOnce);
    document.documentElement.style.fontSize = `${100 * factor}%`;
    const fixed = texts.filter((text, index) => sizeOf(text) < before[index]! * factor - 0.5);
    return fixed.map(({ textContent }) => textContent.trim().slice(0, 160));
  }, factor);
}

/** As a phone's largest font setting does it: every font size doubled, and no box. */
export function doubleText(screen: Locator): Promise<void> {
  return screen.evaluate((root) => {
    const elements = [root, ...root.querySelectorAll('*')].filter((element) => element instanceof HTMLElement);
    const sizes = elements.map((element) => parseFloat(getComputedStyle(element).fontSize));
    elements.forEach((element, index) => element.style.setProperty('font-size', `${2 * sizes[index]!}px`));
  });
}

/** Words that the box around them cuts off, and a footer that leaves the page less than half of its height. */
export function cutOff(screen: Locator): Promise<string[]> {
  return screen.evaluate((root) => {
    const found: string[] = [];
    const hides = (value: string): boolean => value === 'hidden' || value === 'clip';
    const texts = document.createTreeWalker(root, NodeFilter.SHOW_TEXT);
    while (texts.nextNode()) {
      const text = texts.currentNode as Text;
      const words = new Range();
      words.selectNode(text);
      const line = words.getBoundingClientRect();
      if (!text.data.trim() || !line.width || line.right <= 0 || line.left >= innerWidth) continue;
      for (let box = text.parentElement; box && !box.matches('ion-content'); box = box.parentElement) {
        const style = getComputedStyle(box);
        const { top, right, bottom, left, width } = box.getBoundingClientRect();
        const shortens = style.textOverflow === 'ellipsis' || style.webkitLineClamp !== 'none';
        if (style.visibility === 'hidden' || shortens || /auto|scroll/.test(style.overflow)) break;
        if (!hides(style.overflowX) && !hides(style.overflowY)) continue;
        // A line's box is higher than its letters.
        const slack = parseFloat(getComputedStyle(text.parentElement!).fontSize) / 4;
        const past =
          Math.max(top - line.top, line.bottom - bottom) > slack || Math.max(left - line.left, line.right - right) > 1;
        if (past && width > 1) found.push(text.data.trim().slice(0, 160));
        if (past) break;
      }
    }
    for (const footer of root.querySelectorAll<HTMLElement>('.page-footer')) {
      const room = footer.closest('ion-content')?.clientHeight ?? innerHeight;
      if (getComputedStyle(footer).bottom === '0px' && footer.offsetHeight > room / 2) found.push('the footer');
    }
    return found;
  });
}

/** Amounts whose number runs over two lines, or ends in its box's ellipsis: either reads as another amount. */
export function brokenAmounts(screen: Locator): Promise<string[]> {
  return screen.evaluate((root) => {
    const found: string[] = [];
    const texts = document.createTreeWalker(root, NodeFilter.SHOW_TEXT);
    while (texts.nextNode()) {
      const text = texts.currentNode as Text;
      for (const { 0: amount, index } of text.data.matchAll(/\d[\d.]*,\d\d/g)) {
        const digits = new Range();
        digits.setStart(text, index);
        digits.setEnd(text, index + amount.length);
        const lines = [...digits.getClientRects()];
        const box = text.parentElement!;
        const shortened = getComputedStyle(box).textOverflow === 'ellipsis';
        const hidden = shortened && lines.some(({ right }) => right > box.getBoundingClientRect().right + 1);
        if (hidden || new Set(lines.map(({ top }) => top)).size > 1) found.push(amount);
      }
    }
    return found;
  });
}
