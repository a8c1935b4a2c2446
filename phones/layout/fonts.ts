import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import type { Font } from 'fontkit';
import { fontkit } from './esmPackages';

export interface FontVariant {
  weight: number;
  isItalic: boolean;
}

const WEIGHTS: Record<number, string> = {
  100: 'Thin',
  200: 'ExtraLight',
  300: 'Light',
  400: 'Regular',
  500: 'Medium',
  600: 'SemiBold',
  700: 'Bold',
  800: 'ExtraBold',
  900: 'Black',
};

const FOLDER = resolve('node_modules/@expo-google-fonts/roboto');

/** Width of characters that Roboto lacks, mostly emoji, as a factor of the font size. */
const UNKNOWN_WIDTH = 1.2;

export const listFontVariants = (): FontVariant[] =>
  Object.keys(WEIGHTS).flatMap((weight) =>
    [false, true].map((isItalic) => ({ weight: Number(weight), isItalic })),
  );

export function getFontFile({ weight, isItalic }: FontVariant): string {
  const name = `${weight}${WEIGHTS[weight]}${isItalic ? '_Italic' : ''}`;
  return `${FOLDER}/${name}/Roboto_${name}.ttf`;
}

const fonts = new Map<string, Font>();
const widths = new Map<string, number>();

function getFont(face: FontVariant): Font {
  const file = getFontFile(face);
  const font = fonts.get(file) ?? (fontkit.create(readFileSync(file)) as Font);
  fonts.set(file, font);
  return font;
}

function measureWord(word: string, face: FontVariant): number {
  const font = getFont(face);
  const has = (char: string) => font.hasGlyphForCodePoint(char.codePointAt(0) ?? 0);
  const isPicture = (char: string) => !has(char) && !/\s|\u200D|\uFE0F/.test(char);
  const known = Array.from(word.replace(/\s/g, ' ')).filter(has).join('');
  const pictures = Array.from(word).filter(isPicture).length;
  return font.layout(known).advanceWidth / font.unitsPerEm + pictures * UNKNOWN_WIDTH;
}

/**
 * Returns the width as a factor of the font size. Measures word by word, since most words repeat and are then cached.
 */
export function getTextWidth(text: string, face: FontVariant): number {
  let width = 0;
  for (const [word] of text.matchAll(/\s+|\S+/g)) {
    const key = `${face.weight} ${face.isItalic} ${word}`;
    const known = widths.get(key) ?? measureWord(word, face);
    widths.set(key, known);
    width += known;
  }
  return width;
}
