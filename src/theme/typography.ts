/*
 * Defines the text styles of the theme, which differ only in size, line height and weight. The
 * active captions keep the metrics of the plain ones and change just the weight, so switching
 * between them doesn't alter the line height.
 */
import type { ThemeDefinition, TypographyStyle } from './appTheme';
import { byPlatform } from './styleReferences';

/**
 * `byPlatform` is called once per style, when the module loads.
 */
const style = (fontSize: number, lineHeight: number, fontWeight: TypographyStyle['fontWeight']) => ({
  fontSize,
  lineHeight,
  fontWeight,
  fontStyle: 'normal' as const,
  textAlign: 'auto' as const,
  textDecorationLine: 'none' as const,
  textShadowColor: 'white',
  fontFamily: byPlatform({ ios: 'System', android: 'Roboto', web: 'Roboto' }),
  textTransform: 'none' as const,
});

export const typography: ThemeDefinition['text'] = {
  h1: style(34, 41, '500'),
  h2: style(28, 34, '400'),
  h3: style(22, 34, '600'),
  h4: style(17, 22, '700'),
  h5: style(17, 22, '500'),
  h6: style(15, 20, '700'),
  input: style(20, 25, '400'),
  body1: style(17, 22, '400'),
  body2: style(15, 20, '400'),
  caption1: style(13, 15, '600'),
  caption1Active: style(13, 15, '900'),
  caption2: style(11, 13, '600'),
  caption2Active: style(11, 13, '900'),
};
