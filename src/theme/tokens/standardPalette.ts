/*
 * Holds the seed color, label and optional fixed shades for each standard color stack. Each
 * definition is a tuple in the argument order of `createColorStack`, so it can be spread into a
 * call. Fixed shades are listed per theme and per step, and a theme or step may be left out.
 */
import type { FixedShades } from './colorStack';

const standardLabels = {
  neutral: 'neutral',
  brand: 'brand',
  interactive: 'interactive',
  accent: 'accent',
  tertiary: 'tertiary',
  danger: 'danger',
  warning: 'warning',
  success: 'success',
  accessoryOne: 'accessoryOne',
  accessoryTwo: 'accessoryTwo',
  accessoryThree: 'accessoryThree',
  accessoryFour: 'accessoryFour',
  accessoryFive: 'accessoryFive',
} as const;

export type StandardLabel = keyof typeof standardLabels;

/** The arguments of `createColorStack`. */
export type StackDefinition = [
  seedColor: string,
  label: StandardLabel,
  keepExact?: boolean,
  fixedShades?: FixedShades,
];

/**
 * The order matters, because `accessoryShades` assigns the colors to steps by position. Steps 13,
 * 150, zero and max have no place here.
 */
type AccessoryShades = [
  s10: string,
  s15: string,
  s20: string,
  s30: string,
  s45: string,
  s70: string,
  s100: string,
];

/** Returns the shades for both themes. The dark theme uses them in reverse order. */
const accessoryShades = ([s10, s15, s20, s30, s45, s70, s100]: AccessoryShades): FixedShades => ({
  default: { 10: s10, 15: s15, 20: s20, 30: s30, 45: s45, 70: s70, 100: s100 },
  dark: { 10: s100, 15: s70, 20: s45, 30: s30, 45: s20, 70: s15, 100: s10 },
});

/**
 * Only the default theme has fixed shades here; the dark theme and the steps 13 and 20 have none.
 */
const neutralShades: FixedShades = {
  default: {
    10: 'rgb(247,248,249)',
    15: 'rgb(217,220,222)',
    30: 'rgb(154, 159, 166)',
    45: 'rgb(105,113,122)',
    70: 'rgb(74,80,89)',
    100: 'rgb(52,56,63)',
    150: 'rgb(26,32,38)',
  },
};

const brandShades: FixedShades = {
  default: { 15: '#CFE4FC', 30: '#4494EF', 45: '#006DE9', 70: '#004CD6', 100: '#0025BD', 150: '#010D8E' },
  dark: {
    10: '#000646',
    13: '#000F5E',
    15: '#00156D',
    20: '#0A359F',
    30: '#1357D4',
    45: '#308DF6',
    70: '#81B9F9',
    100: '#CFE4FC',
    150: '#F2F8FE',
  },
};

/**
 * The label in each tuple repeats its key, and the type doesn't check that the two agree. `brand`
 * and `interactive` share a seed, but only `interactive` keeps it exactly, while `brand` lists
 * fixed shades instead. The accessory seeds also occur among their own shades: the seed of
 * `accessoryOne` is step 30 in both themes, whereas that of `accessoryTwo` is step 45 in the
 * default theme and step 20 in the dark one, because the order is reversed.
 */
export const standardDefinitions: Record<StandardLabel, StackDefinition> = {
  neutral: ['#9A9FA6', 'neutral', false, neutralShades],
  brand: ['#006ae1', 'brand', false, brandShades],
  interactive: ['#006ae1', 'interactive', true],
  accent: ['#00ca9d', 'accent', false, { default: { 30: '#00ca9d' }, dark: { 30: '#007F63' } }],
  tertiary: ['#8457D9', 'tertiary', true],
  danger: ['#E02D00', 'danger'],
  warning: ['#FFCC00', 'warning', true],
  success: ['#008A00', 'success'],
  accessoryOne: [
    '#B473E9',
    'accessoryOne',
    false,
    accessoryShades(['#FDD1F6', '#F1AEF3', '#D490F1', '#B473E9', '#8457D9', '#4D31BA', '#1C1386']),
  ],
  accessoryTwo: [
    '#0781DA',
    'accessoryTwo',
    false,
    accessoryShades(['#A6F6E0', '#64E4E8', '#2FC7F0', '#17A6F8', '#0781DA', '#1C4EB4', '#192887']),
  ],
  accessoryThree: [
    '#05BAA5',
    'accessoryThree',
    false,
    accessoryShades(['#B7F4AC', '#77E9A1', '#07D7A8', '#05BAA5', '#059A9A', '#047885', '#02516C']),
  ],
  accessoryFour: [
    '#DF4E0F',
    'accessoryFour',
    false,
    accessoryShades(['#FFE982', '#FFCC66', '#FFAB00', '#FF7830', '#DF4E0F', '#B22205', '#790C03']),
  ],
  accessoryFive: [
    '#C2386C',
    'accessoryFive',
    false,
    accessoryShades(['#FFCCA1', '#FFB2A3', '#FF8888', '#F05887', '#C2386C', '#891150', '#5D074A']),
  ],
};
