import { getThemeNames } from '@/theme';
import type { SampleLanguage } from './sampleTexts';

export interface GalleryOptions {
  component?: string;
  theme: string;
  /** The brand's colors instead of the theme's, as hex. */
  primary?: string;
  secondary?: string;
  /** The kind of block that the examples stand in. */
  block: 'mood' | 'primary' | 'secondary' | 'background';
  language: SampleLanguage;
  areTextsLong: boolean;
}

const pick = <Choice extends string>(
  value: string | null,
  choices: readonly Choice[],
  fallback: Choice,
): Choice => choices.find((choice) => choice === value) ?? fallback;

/** For example `?component=buttons&theme=clean&primary=%23ffe000&block=primary&language=de&texts=long`. */
export function parseGalleryOptions(query: string): GalleryOptions {
  const values = new URLSearchParams(query);
  return {
    component: values.get('component') ?? undefined,
    theme: pick(values.get('theme'), getThemeNames(), 'clean'),
    primary: values.get('primary') ?? undefined,
    secondary: values.get('secondary') ?? undefined,
    block: pick(values.get('block'), ['mood', 'primary', 'secondary', 'background'], 'mood'),
    language: pick(values.get('language'), ['en', 'de', 'ja'], 'en'),
    areTextsLong: values.get('texts') === 'long',
  };
}
