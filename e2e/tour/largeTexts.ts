import type { BrowserContext } from 'playwright-core';

// Phones enlarge texts by the user's font scale, each up to its `maxFontSizeMultiplier`. react-native-web supports
// neither, so this module enlarges the texts in the page.

interface Fiber {
  type: { displayName?: string } | string | null;
  memoizedProps: { maxFontSizeMultiplier?: number; allowFontScaling?: boolean } | null;
  stateNode: unknown;
  child: Fiber | null;
  sibling: Fiber | null;
}

/** The font scale of the simulated phone. */
const SCALE = 2;

/** Enlarges the app's texts. Runs in the page, before the app starts. */
function enlargeTextsInPage(scale: number): void {
  const isWebView = window !== top;
  if (isWebView) return;

  const sheet = document.createElement('style');
  sheet.textContent =
    '[data-enlarged] { font-size: var(--text-size) !important; line-height: var(--text-leading) !important }';

  function findTexts(): { element: HTMLElement; factor: number }[] {
    const root = Object.entries(document.getElementById('root') ?? {});
    const container = root.find((entry) => entry[0].startsWith('__reactContainer'))?.[1];
    const texts: { element: HTMLElement; factor: number }[] = [];
    const rest: { fiber: Fiber | null; factor: number }[] = [
      { fiber: container?.stateNode.current, factor: scale },
    ];
    for (let next = rest.pop(); next; next = rest.pop()) {
      const { fiber } = next;
      if (!fiber) continue;
      let { factor } = next;
      rest.push({ fiber: fiber.sibling, factor });
      const name = typeof fiber.type === 'object' && fiber.type?.displayName;
      if (name === 'Text' || name === 'TextInput') {
        const { maxFontSizeMultiplier, allowFontScaling = true } = fiber.memoizedProps ?? {};
        if (maxFontSizeMultiplier) factor = Math.min(scale, maxFontSizeMultiplier);
        if (!allowFontScaling) factor = 1;
        let host = fiber.child;
        while (host && typeof host.type !== 'string') host = host.child;
        if (host) texts.push({ element: host.stateNode as HTMLElement, factor });
      }
      rest.push({ fiber: fiber.child, factor });
    }
    return texts;
  }

  function enlarge(): void {
    if (!sheet.isConnected) document.head.append(sheet);
    sheet.disabled = true;
    const sizes = findTexts().map(({ element, factor }) => {
      const { fontSize, lineHeight } = getComputedStyle(element);
      const grow = (length: string) =>
        length === 'normal' ? length : `${Number.parseFloat(length) * factor}px`;
      return { element, size: grow(fontSize), leading: grow(lineHeight) };
    });
    sheet.disabled = false;
    for (const { element, size, leading } of sizes) {
      if (element.style.getPropertyValue('--text-size') === size) continue;
      element.dataset.enlarged = '';
      element.style.setProperty('--text-size', size);
      element.style.setProperty('--text-leading', leading);
    }
  }

  let isScheduled = false;
  const scheduleEnlarging = () => {
    if (isScheduled) return;
    isScheduled = true;
    requestAnimationFrame(() => {
      isScheduled = false;
      enlarge();
    });
  };
  new MutationObserver(scheduleEnlarging).observe(document, {
    subtree: true,
    childList: true,
    attributeFilter: ['class', 'style'],
  });
  // A text's `maxFontSizeMultiplier` can depend on the window's size alone, and its change then changes nothing in
  // the document.
  addEventListener('resize', scheduleEnlarging);
}

/** Makes the app start as on a phone with large texts. */
export async function enlargeTexts(phone: BrowserContext): Promise<void> {
  await phone.addInitScript(enlargeTextsInPage, SCALE);
  // Replaces the font scale that react-native-web reports: the app adapts its heights to it.
  await phone.route('**/web/index-*.js', async (route) => {
    const response = await route.fetch();
    const script = await response.text();
    await route.fulfill({ response, body: script.replaceAll('fontScale:1,', `fontScale:${SCALE},`) });
  });
}
