import type { PhoneSystem } from '../support/generatedProjects';
import { type FontVariant, getTextWidth } from './fonts';
import type { View } from './view';

/** A text style after inheritance, with sizes scaled by the user's font scale. */
export interface TextStyle extends FontVariant {
  size: number;
  /** 0 if the style sets no line height. */
  lineHeight: number;
  letterSpacing: number;
  color: unknown;
  /** Set only for nested texts: the outermost text has the background of its view. */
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
  /** Font padding above the first line. */
  top: number;
  lines: Line[];
  /** Whether `adjustsFontSizeToFit` has shrunk the text to the minimum font size. */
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
 * Font metrics as factors of the font size. All texts are measured in Roboto, and stretched for the font of iOS,
 * which is a little wider. Android adds padding above the first line and below the last one, unless the text has a
 * line height.
 */
export const FONTS: Record<PhoneSystem, { stretch: number; line: number; above: number; below: number }> = {
  ios: { stretch: 1.03, line: 1.193, above: 0, below: 0 },
  android: { stretch: 1, line: 1.172, above: 0.128, below: 0.027 },
};

const DEFAULT_SIZE = 14;
const MIN_FONT_SIZE = 4;

/** Matches the pieces between which a line can break: after spaces, hyphens and dashes. */
const WORDS = /\n|[^ \t\n]*?(?:-(?=[^\d\s])|[–—](?=\S)|[ \t]+)|[^ \t\n]+/g;

const join = (runs: Run[]): string => runs.map(({ text }) => text).join('');

/** Returns the end of a line without its trailing spaces, which don't need to fit. */
const trimEnd = (text: string, start: number, end: number): number =>
  start + text.slice(start, end).trimEnd().length;

/** Returns the part of the runs between two offsets of their joined text. */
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

/** Breaks texts into lines like a phone. */
export class TextLayoutEngine {
  private readonly font;

  constructor(
    system: PhoneSystem,
    private readonly fontScale: number,
  ) {
    this.font = FONTS[system];
  }

  /** Splits a text into runs with one style each. Nested texts inherit the styles that they don't set. */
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

  /** Returns the start and end offsets of each line. */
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
      // A word that is longer than a line is broken.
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
      // A text that wraps takes the whole available width.
      width: Math.min(maxWidth, Math.max(0, ...paragraphs)),
      height: lines.reduce((sum, line) => sum + line.height, top + bottom),
      top,
      lines,
      isIllegible: false,
    };
  }

  /** Truncates a line so that it fits with an ellipsis. */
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

  /**
   * Shrinks the font until the text fits. As on both systems, the line height stays, so a low box makes the text
   * illegible.
   */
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
