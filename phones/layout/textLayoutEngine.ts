import type { PhoneSystem } from '../support/generatedProjects';
import { type FontVariant, getTextWidth } from './fonts';
import type { View } from './view';

/** What React Native's text styles come down to on a phone. */
export interface TextStyle extends FontVariant {
  size: number;
  /** The line's own height, if the style has one. */
  lineHeight: number;
  letterSpacing: number;
  color: unknown;
  /** Behind a span, not behind the whole text. */
  backgroundColor: unknown;
  decoration: unknown;
}

export interface Run {
  text: string;
  style: TextStyle;
}

interface Line {
  runs: Run[];
  width: number;
  height: number;
}

export interface TextLayout {
  width: number;
  height: number;
  /** Above the first line. */
  top: number;
  lines: Line[];
  /** Shrunk to fit into its room, until it can't be read. */
  isIllegible: boolean;
}

export interface TextProps {
  text?: string;
  fontSize?: number;
  fontWeight?: string;
  fontStyle?: string;
  lineHeight?: number;
  letterSpacing?: number;
  color?: unknown;
  backgroundColor?: unknown;
  textDecorationLine?: string;
  textTransform?: string;
  allowFontScaling?: boolean;
  maxFontSizeMultiplier?: number;
  numberOfLines?: number;
  ellipsizeMode?: string;
  includeFontPadding?: boolean;
  adjustsFontSizeToFit?: boolean;
}

/**
 * In parts of the font's size. The font of iOS is a little wider than Roboto, which stands in for it. Android leaves
 * room above the first line and below the last, where the text has no line height.
 */
export const FONTS: Record<PhoneSystem, { stretch: number; line: number; above: number; below: number }> = {
  ios: { stretch: 1.03, line: 1.193, above: 0, below: 0 },
  android: { stretch: 1, line: 1.172, above: 0.128, below: 0.027 },
};

const DEFAULT_SIZE = 14;
const MIN_FONT_SIZE = 4;

/** Lines break after spaces and hyphens. */
const WORDS = /\n|[^ \t\n]*?(?:-(?=[^\d\s])|[–—](?=\S)|[ \t]+)|[^ \t\n]+/g;

const join = (runs: Run[]): string => runs.map(({ text }) => text).join('');

/** Spaces where a line breaks hang out of it. */
const trimEnd = (text: string, start: number, end: number): number =>
  start + text.slice(start, end).trimEnd().length;

/** The same runs, from one letter to another. */
function cut(runs: Run[], start: number, end: number): Run[] {
  let at = 0;
  return runs.flatMap(({ text, style }) => {
    const part = text.slice(Math.max(0, start - at), Math.max(0, end - at));
    at += text.length;
    return part ? [{ text: part, style }] : [];
  });
}

function transform(text: string, how: string | undefined): string {
  if (how === 'uppercase') return text.toUpperCase();
  return how === 'lowercase' ? text.toLowerCase() : text;
}

const toWeight = (weight = '400'): number => ({ normal: 400, bold: 700 })[weight] ?? Number(weight);

/** Breaks texts into lines as a phone does. */
export class TextLayoutEngine {
  private readonly font;

  constructor(
    system: PhoneSystem,
    private readonly fontScale: number,
  ) {
    this.font = FONTS[system];
  }

  /** The pieces of a text that look alike. Spans take over what they don't say themselves. */
  listRuns({ props, children }: Pick<View, 'props' | 'children'>, around?: TextProps): Run[] {
    const { text, ...own } = props as TextProps;
    const whole: TextProps = { ...around, ...own };
    const maxScale = whole.maxFontSizeMultiplier || Infinity;
    const scale = whole.allowFontScaling === false ? 1 : Math.min(this.fontScale, maxScale);
    const style: TextStyle = {
      size: (whole.fontSize ?? DEFAULT_SIZE) * scale,
      lineHeight: Math.ceil((whole.lineHeight ?? 0) * scale * 3) / 3,
      letterSpacing: (whole.letterSpacing ?? 0) * scale,
      weight: toWeight(whole.fontWeight),
      isItalic: whole.fontStyle === 'italic',
      color: whole.color,
      backgroundColor: around && own.backgroundColor,
      decoration: whole.textDecorationLine,
    };
    const runs = text ? [{ text: transform(text, whole.textTransform), style }] : [];
    return [...runs, ...children.flatMap((child) => this.listRuns(child, whole))];
  }

  layOutText(runs: Run[], props: TextProps, width: number, height: number): TextLayout {
    if (runs.length === 0) return { width: 0, height: 0, top: 0, lines: [], isIllegible: false };
    const isFitted = props.adjustsFontSizeToFit && width < Infinity;
    return isFitted ? this.shrinkToFit(runs, props, width, height) : this.setInSize(runs, props, width);
  }

  private getWidth = (runs: Run[]): number =>
    runs.reduce(
      (sum, { text, style }) =>
        sum + getTextWidth(text, style) * style.size * this.font.stretch + style.letterSpacing * text.length,
      0,
    );

  /** Where the lines start and end in the text. */
  private breakLines(runs: Run[], text: string, maxWidth: number) {
    const lines: [start: number, end: number][] = [];
    let start = 0;
    let end = 0;
    const finish = (next: number) => {
      lines.push([start, end]);
      start = next;
      end = next;
    };
    const fits = (to: number) => this.getWidth(cut(runs, start, trimEnd(text, start, to))) <= maxWidth + 0.01;
    for (const { 0: word, index } of text.matchAll(WORDS)) {
      if (word === '\n') {
        finish(index + 1);
        continue;
      }
      const wordEnd = index + word.length;
      if (!fits(wordEnd) && end > start) finish(index);
      // A word that is longer than a line goes on in the next.
      for (let at = start + 1; at < wordEnd && !fits(wordEnd); at++) {
        if (fits(at + 1)) continue;
        end = at;
        finish(at);
      }
      end = wordEnd;
    }
    finish(end);
    return lines;
  }

  private setInSize(runs: Run[], props: TextProps, maxWidth: number): TextLayout {
    const { numberOfLines, includeFontPadding = true, ellipsizeMode } = props;
    const text = join(runs);
    const all = this.breakLines(runs, text, maxWidth);
    const shown = all.slice(0, numberOfLines || Infinity);
    const pieces = shown.map(([start, end], i) =>
      cut(runs, start, i < all.length - 1 ? trimEnd(text, start, end) : end),
    );
    const [lastStart = 0] = shown.at(-1) ?? [];
    if (all.length > shown.length && ellipsizeMode !== 'clip') {
      pieces[pieces.length - 1] = this.shorten(runs, lastStart, maxWidth);
    }

    const lines = pieces.map((line) => {
      const styles = (line.length ? line : runs.slice(0, 1)).map(({ style }) => style);
      const height = Math.max(...styles.map(({ lineHeight, size }) => lineHeight || size * this.font.line));
      return { runs: line, height, width: this.getWidth(line) };
    });
    const getRoom = (run: Run | undefined) =>
      includeFontPadding && run && !run.style.lineHeight ? run.style.size : 0;
    const top = getRoom(pieces[0]?.[0] ?? runs[0]) * this.font.above;
    const bottom = getRoom(pieces.at(-1)?.[0] ?? runs[0]) * this.font.below;
    const paragraphs = Array.from(text.matchAll(/[^\n]+/g), ({ 0: { length }, index }) =>
      this.getWidth(cut(runs, index, index + length)),
    );
    return {
      // Whatever wraps takes all the width there is.
      width: Math.min(maxWidth, Math.max(0, ...paragraphs)),
      height: lines.reduce((sum, line) => sum + line.height, top + bottom),
      top,
      lines,
      isIllegible: false,
    };
  }

  /** One line with as many letters as leave room for an ellipsis. */
  private shorten(runs: Run[], start: number, maxWidth: number): Run[] {
    const text = join(runs);
    const paragraphEnd = text.indexOf('\n', start);
    const shortenTo = (end: number): Run[] => {
      const rest = cut(runs, start, end);
      const last = rest.at(-1) ?? runs[0];
      return last ? [...rest, { text: '…', style: last.style }] : [];
    };
    let end = paragraphEnd < 0 ? text.length : paragraphEnd;
    while (end > start && this.getWidth(shortenTo(end)) > maxWidth) end--;
    return shortenTo(end);
  }

  /** As both systems do: the line height stays, so that a low box leaves specks. */
  private shrinkToFit(runs: Run[], props: TextProps, width: number, height: number): TextLayout {
    const largest = Math.max(...runs.map(({ style }) => style.size));
    const maxLines = props.numberOfLines || Infinity;
    for (let size = largest; ; size = Math.max(MIN_FONT_SIZE, size - 1 / 3)) {
      const smaller = runs.map(({ text, style }) => ({
        text,
        style: { ...style, size: (style.size * size) / largest },
      }));
      const text = this.setInSize(smaller, { ...props, numberOfLines: 0 }, width);
      const fits = text.lines.length <= maxLines && text.height <= height + 0.01;
      if (fits || size === MIN_FONT_SIZE) return { ...text, isIllegible: size === MIN_FONT_SIZE };
    }
  }
}
