import { colord } from 'colord';
import { isColor } from './color';
import { type ColorStack, createColorStack } from './colorStack';

const MAGENTA = 'magenta';
const ROYAL_BLUE = 'royalblue';
const TEAL = 'teal';

type HueFamily =
  | 'blue'
  | 'orange'
  | 'green'
  | 'pink'
  | 'purple'
  | 'red'
  | typeof TEAL
  | typeof ROYAL_BLUE
  | typeof MAGENTA;

/** Saturation and lightness in percent, for the family's colors up to `highestHue`. */
type Recipe = [highestHue: number, saturation: number, lightness: number];

interface HueRange {
  lowerLimit: number;
  totalHues: number;
  /** The possible next families. The first unused one follows, or else the last one. */
  next: HueFamily[];
  recipes: Recipe[];
}

const hueRanges: Record<HueFamily, HueRange> = {
  blue: {
    lowerLimit: 193,
    totalHues: 22,
    next: ['orange', 'green'],
    recipes: [
      [203, 69, 45],
      [214, 69, 54],
    ],
  },
  orange: {
    lowerLimit: 6,
    totalHues: 30,
    next: ['blue', 'green', 'purple'],
    recipes: [
      [14, 65, 50],
      [20, 79, 57],
      [25, 73, 53],
      [30, 80, 48],
      [35, 90, 44],
    ],
  },
  green: {
    lowerLimit: 100,
    totalHues: 75,
    next: ['pink', 'blue'],
    recipes: [
      [110, 47, 43],
      [120, 47, 40],
      [150, 45, 38],
      [165, 46, 37],
      [174, 55, 34],
    ],
  },
  pink: { lowerLimit: 331, totalHues: 10, next: ['green', 'blue', 'purple'], recipes: [[340, 74, 45]] },
  purple: {
    lowerLimit: 245,
    totalHues: 55,
    next: ['green', TEAL],
    recipes: [
      [270, 55, 58],
      [280, 53, 56],
      [285, 39, 51],
      [299, 38, 42],
    ],
  },
  [TEAL]: {
    lowerLimit: 175,
    totalHues: 18,
    next: [ROYAL_BLUE, MAGENTA],
    recipes: [
      [185, 65, 38],
      [192, 65, 40],
    ],
  },
  [ROYAL_BLUE]: {
    lowerLimit: 215,
    totalHues: 30,
    next: [TEAL, MAGENTA, 'orange'],
    recipes: [
      [230, 68, 45],
      [244, 64, 45],
    ],
  },
  [MAGENTA]: { lowerLimit: 300, totalHues: 31, next: [TEAL, 'blue'], recipes: [[330, 74, 36]] },
  // Continues after 360 degrees, up to 5. Red follows no other family, so it needs no recipes.
  red: { lowerLimit: 341, totalHues: 26, next: ['green'], recipes: [] },
};

const DEFAULT_POSITION = 0.1;

/** Returns the family that contains the hue. Yellow hues are in none. */
const familyOf = (hue: number): HueFamily | undefined =>
  (Object.keys(hueRanges) as HueFamily[]).find((family) => {
    const { lowerLimit, totalHues } = hueRanges[family];
    return (hue - lowerLimit + 360) % 360 < totalHues;
  });

/** Returns the position of a hue in its family, as a fraction of the family's width. */
function positionOf(hue: number): number {
  const family = familyOf(hue);
  if (!family) return DEFAULT_POSITION;
  const { lowerLimit, totalHues } = hueRanges[family];
  const distance = hue < lowerLimit ? hue : hue - lowerLimit;
  return (distance + 1) / totalHues;
}

function nextFamily(hue: number, used: (HueFamily | undefined)[]): HueFamily {
  const family = familyOf(hue);
  const candidates: HueFamily[] = family ? hueRanges[family].next : ['blue'];
  return candidates.find((candidate) => !used.includes(candidate)) ?? (candidates.at(-1) as HueFamily);
}

function colorInFamily(family: HueFamily, position: number): string {
  const { lowerLimit, totalHues, recipes } = hueRanges[family];
  const h = Math.round(lowerLimit + Math.abs(position * totalHues - 1));
  const [, s, l] = recipes.find(([highestHue]) => h <= highestHue) ?? (recipes.at(-1) as Recipe);
  return colord({ h, s, l }).toHex();
}

const accessoryLabels = [
  'accessoryOne',
  'accessoryTwo',
  'accessoryThree',
  'accessoryFour',
  'accessoryFive',
] as const;

export interface AccessoryPalette {
  colorStacks: ColorStack<(typeof accessoryLabels)[number]>[];
  seedColor: string;
}

/**
 * Creates five color stacks from a seed color. Returns null for a grey color, since it has no hue to start from. Only
 * tests use this function.
 */
export function createAccessoryPaletteFromSeed(seedColor: string): AccessoryPalette | null | undefined {
  if (!isColor(seedColor)) return undefined;
  const { r, g, b } = colord(seedColor).toRgb();
  if (r === g && g === b) {
    console.error(
      `The seed color ${seedColor} you provided cannot be used to generate a color palette. \n` +
        ' Selvo will use the default accessory color palette instead. \n' +
        " If you would prefer another color, provide one that's not either black, white or grey (having equal levels of rgb).",
    );
    return null;
  }
  const seedHue = colord(seedColor).hue();
  const position = positionOf(seedHue);
  const families = [familyOf(seedHue)];
  const colors = [seedColor];
  let color = seedColor;
  while (colors.length < accessoryLabels.length) {
    const family = nextFamily(colord(color).hue(), families);
    color = colorInFamily(family, position);
    families.push(family);
    colors.push(color);
  }
  return {
    colorStacks: accessoryLabels.map((label, index) => createColorStack(colors[index] as string, label)),
    seedColor,
  };
}
