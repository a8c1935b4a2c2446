import type { Page } from 'playwright-core';

/** Lists the given texts that are cut off, or broken within a word, on the screen. Runs in the page. */
function findCutAmong(texts: string[]): string[] {
  const known = new Set(texts);

  const measure = (node: Node, start = 0, end = node.textContent?.length ?? 0) => {
    const range = document.createRange();
    range.setStart(node, start);
    range.setEnd(node, end);
    return range;
  };

  const findWords = (node: Node, letters: RegExp) =>
    Array.from(node.textContent?.matchAll(letters) ?? [], ({ 0: word, index }) =>
      measure(node, index, index + word.length),
    );

  const isOutside = (node: Node, text: DOMRect) => {
    for (let box = node.parentElement; box; box = box.parentElement) {
      const { overflowX, overflowY } = getComputedStyle(box);
      if ([overflowX, overflowY].some((overflow) => ['auto', 'scroll'].includes(overflow))) return false;
      if (overflowX === 'visible') continue;
      const { left, right, bottom } = box.getBoundingClientRect();
      // Letters may be a little higher than their line.
      if (text.left < left - 1 || text.right > right + 1 || text.bottom > bottom + 6) return true;
    }
    return false;
  };

  // Checks each word by itself, since the space at the end of a line may be outside of the box.
  const isCutOff = (node: Node) =>
    findWords(node, /\S+/g).some((word) => isOutside(node, word.getBoundingClientRect()));

  // Skips Thai and Japanese letters: without spaces, their lines also break within words.
  const isBroken = (node: Node) =>
    findWords(node, /[A-Za-zÀ-ώ]+/g).some((word) => word.getClientRects().length > 1);

  const faults: string[] = [];
  const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  for (let node = walker.nextNode(); node; node = walker.nextNode()) {
    if (!known.has(node.textContent ?? '')) continue;
    const { top, right, bottom, left } = measure(node).getBoundingClientRect();
    const isInSight = bottom > 0 && right > 0 && top < innerHeight && left < innerWidth;
    if (!isInSight || !node.parentElement?.checkVisibility({ opacityProperty: true })) continue;
    if (isCutOff(node)) faults.push(`cut off: ${node.textContent}`);
    else if (isBroken(node)) faults.push(`broken word: ${node.textContent}`);
  }
  return faults;
}

/**
 * Lists the texts on the screen that are cut off or broken. Checks only the app's own texts without arguments: those of
 * organisers and attendees may be truncated.
 */
export function findTruncatedTexts(page: Page, language: string): Promise<string[]> {
  const catalogue: Record<string, string> = require(`../../src/localization/catalogues/${language}.json`);
  return page.evaluate(findCutAmong, Object.values(catalogue));
}
