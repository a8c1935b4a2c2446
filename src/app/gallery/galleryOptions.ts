import { getThemeNames } from '@/theme';
import type { SampleLanguage } from './sampleTexts';

export interface GalleryOptions {
  component?: string;
  theme: string;
  /** Colors in hex that replace those of the theme. */
  primary?: string;
  secondary?: string;
  /** Kind of block that the examples are shown in, which sets their background. */
  block: 'mood' | 'primary' | 'secondary' | 'background';
  language: SampleLanguage;
  areTextsLong: boolean;
}

const pick = <Choice extends string>(
  value: string | null,
  choices: readonly Choice[],
  fallback: Choice,
): Choice => choices.find((choice) => choice === value) ?? fallback;

/**
 * Parses the query of the gallery's URL, for example
 * `?component=buttons&theme=clean&primary=%23ffe000&block=primary&language=de&texts=long`.
 */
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
