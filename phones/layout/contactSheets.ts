import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Page } from 'playwright-core';
import { launchBrowser } from '../../e2e/support/browser';
import { escapeHtml } from '../../sandbox/markup';
import type { PhoneSystem } from '../support/generatedProjects';
import { getFontFile, listFontVariants } from './fonts';
import { HtmlRenderer } from './htmlRenderer';
import { getScrollContent, isHidden, listVisibleChildren, type PlacedView, type Screen } from './view';

interface Figure {
  title: string;
  height: number;
  drawing: string;
}

const COLUMNS = 4;
const MAX_SCREENS_PER_SHEET = 2 * COLUMNS;
/** Maximum number of parts, each two screens high, in which the content of a scroll view is drawn. */
const MAX_PARTS = COLUMNS;
const GAP = 8;

const fontFaces = listFontVariants().map((face) => {
  const style = face.isItalic ? 'italic' : 'normal';
  const file = pathToFileURL(getFontFile(face));
  return `@font-face{font-family:R;font-weight:${face.weight};font-style:${style};src:url(${file})}`;
});

const getSheetWidth = (width: number) => (width + GAP) * COLUMNS + GAP;

const getStyle = (width: number): string => `${fontFaces.join('')}
body{margin:0;background:#556;font:14px R;display:flex;flex-wrap:wrap;gap:${GAP}px;padding:${GAP}px;box-sizing:border-box;width:${getSheetWidth(width)}px;align-items:flex-start}
figure{margin:0;width:${width}px} figcaption{color:#fff;height:20px;overflow:hidden}
section{position:relative;overflow:hidden;background:#f4f4f4;isolation:isolate}
div,i,p{position:absolute;margin:0} p{display:flex;white-space:pre} svg{display:block;overflow:hidden} b{font:10px R;color:#346}`;

/** Returns the bottom edge of the last text, image or web view inside the view. */
function getBottom(view: PlacedView, y = 0): number {
  if (isHidden(view)) return 0;
  const bottom = y + view.frame.y + view.frame.height;
  const content = listVisibleChildren(view).map((child) => getBottom(child, y + view.frame.y));
  return Math.max(view.text || /Image|WebView/.test(view.view) ? bottom : 0, ...content);
}

interface LongArea {
  view: PlacedView;
  bottom: number;
}

/** Lists the scroll views whose content goes on below their frame. Skips narrow ones. */
const listLongAreas = (views: PlacedView[], width: number): LongArea[] =>
  views
    .filter((view) => !isHidden(view))
    .flatMap((view) => {
      const content = getScrollContent(view);
      const bottom = content ? getBottom(content) + GAP : 0;
      const isLong = view.frame.width > width / 2 && bottom > view.frame.height + 2 * GAP;
      return [...(isLong ? [{ view, bottom }] : []), ...listLongAreas(listVisibleChildren(view), width)];
    });

async function takePicture(page: Page, file: string, width: number, figures: Figure[]): Promise<void> {
  const drawn = figures.map(
    ({ title, height, drawing }) =>
      `<figure><figcaption>${escapeHtml(title)}</figcaption><section style="height:${height}px">${drawing}</section></figure>`,
  );
  // The page has to be a file: Chromium loads fonts from the disk only for `file:` pages.
  writeFileSync(
    `${file}.html`,
    `<!doctype html><meta charset="utf-8"><style>${getStyle(width)}</style>${drawn.join('')}`,
  );
  await page.goto(`${pathToFileURL(file)}.html`);
  await page.evaluate(() => document.fonts.ready);
  await page.locator('body').screenshot({ path: `${file}.png` });
  rmSync(`${file}.html`);
}

/**
 * Draws contact sheets of screens, and further sheets with the whole content of each screen's longest scroll view.
 */
export class ContactSheets {
  private readonly screens: Figure[] = [];
  private readonly contents: Figure[] = [];
  private width = 0;
  private readonly drawing: HtmlRenderer;

  constructor(
    system: PhoneSystem,
    private readonly folder: string,
  ) {
    this.drawing = new HtmlRenderer(system);
  }

  add(title: string, screen: Screen): void {
    const { width, height, roots } = screen;
    this.width = width;
    this.screens.push({ title, height, drawing: this.drawing.drawScreen(screen) });
    const [longest] = listLongAreas(roots, width).sort((one, other) => other.bottom - one.bottom);
    if (longest) this.addParts(title, longest, 2 * height);
  }

  private addParts(title: string, { view, bottom }: LongArea, maxHeight: number): void {
    const props = { ...view.props, contentOffset: undefined };
    for (let y = 0; y < Math.min(bottom, MAX_PARTS * maxHeight); y += maxHeight) {
      const whole = { ...view, props, frame: { ...view.frame, x: 0, y: -y, height: bottom } };
      const height = Math.min(maxHeight, bottom - y);
      this.contents.push({ title, height, drawing: this.drawing.drawAll([whole]) });
    }
  }

  async finish(): Promise<void> {
    rmSync(this.folder, { recursive: true, force: true });
    mkdirSync(this.folder, { recursive: true });
    const browser = await launchBrowser();
    try {
      const page = await browser.newPage({ viewport: { width: getSheetWidth(this.width), height: 800 } });
      for (const [kind, figures, figuresPerSheet] of [
        ['screens', this.screens, MAX_SCREENS_PER_SHEET],
        ['scrolled', this.contents, MAX_PARTS],
      ] as const) {
        for (let i = 0; i < figures.length; i += figuresPerSheet) {
          const number = String(i / figuresPerSheet + 1).padStart(2, '0');
          const file = join(this.folder, `${kind}-${number}`);
          await takePicture(page, file, this.width, figures.slice(i, i + figuresPerSheet));
        }
      }
    } finally {
      await browser.close();
    }
  }
}
