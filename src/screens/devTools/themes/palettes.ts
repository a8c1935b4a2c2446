import type { PaletteOverride } from '@/components/blocks/BlockThemeProvider';

export type Palette = Required<PaletteOverride>;

export const PALETTE_COLORS = [
  ['primary', 'Primary'],
  ['secondary', 'Secondary'],
  ['background', 'Background'],
  ['mood', 'Mood'],
] as const;

export const PRESET_THEME_PALETTES: Omit<Palette, 'safeMode'>[] = [
  { primary: '#325289', secondary: '#519B90', background: '#F7F8F9', mood: '#FFFFFF' },
  { primary: '#325289', secondary: '#519B90', background: '#000000', mood: '#262626' },
  { primary: '#325289', secondary: '#519B90', background: '#5973A0', mood: '#22375D' },
  { primary: '#272727', secondary: '#FF652F', background: '#000000', mood: '#262626' },
  { primary: '#E85A4F', secondary: '#E98074', background: '#EAE7DC', mood: '#D8C3A5' },
  { primary: '#E3AFBC', secondary: '#EE4C7C', background: '#E3E2DF', mood: '#FFFFFF' },
  { primary: '#554455', secondary: '#D100AB', background: '#7C6E7C', mood: '#403440' },
  { primary: '#00FF1A', secondary: '#117500', background: '#B4FFBC', mood: '#00C614' },
  { primary: '#B40000', secondary: '#002DAA', background: '#C84545', mood: '#770000' },
  { primary: '#FFEC82', secondary: '#871788', background: '#FFF8D1', mood: '#F7E47E' },
];
