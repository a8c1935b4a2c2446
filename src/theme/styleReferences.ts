import type { BlockColors, PaletteColors, PlatformColors, TextStyleKey } from './appTheme';
import type { StyleEntry } from './styleProperties';
import type { ColorManipulations } from './tokens/manipulations';

/**
 * A reference in a style table: to a color, a text style, a value for each operating system or another table. The
 * runtime configuration replaces references by their values, so components never see them.
 */
export type StyleReference = ColorReference | TextStyleReference | PlatformReference | OverrideReference;

export type ContrastColorType = 'text' | 'icon' | 'error';

interface BackgroundContext {
  ref?: string;
  value?: string;
  colorType: ContrastColorType;
}

export interface ColorReference extends ColorManipulations {
  type: 'color';
  value?: string;
  ref?: string;
  context?: BackgroundContext;
}

export type TextStyleReference<Overrides = unknown> = { type: 'textStyle'; key: TextStyleKey } & Overrides;

export interface PlatformReference<Value = unknown> {
  type: 'platform';
  ios: { value: Value };
  android: { value: Value };
  web: { value: Value };
}

/** Copies the table at `ref`, with `overrides` merged into it. Only stored configurations contain this type. */
interface OverrideReference {
  type: 'override';
  ref?: string;
  value?: unknown;
  overrides?: Record<string, unknown>;
}

type ThemeColorName = keyof PaletteColors | keyof BlockColors | `platform.${keyof PlatformColors}`;

/** A color of the theme ("platform.onLight"), or the slot of a style table that holds one. */
export type ColorSource = ThemeColorName | `defaultStyles.${string}`;

const pathOf = (source: ColorSource): string =>
  source.startsWith('defaultStyles.') ? source : `theme.colors.${source}`;

const contrast =
  (colorType: ContrastColorType) =>
  (
    background: ColorSource,
    manipulations?: Pick<ColorManipulations, 'opacity' | 'lightness'>,
  ): ColorReference => ({
    type: 'color',
    context: { ref: pathOf(background), colorType },
    ...manipulations,
  });

/** Creates a reference to a color. A slot in `defaultStyles` must come before the slot that references it. */
export const color = (source: ColorSource, manipulations?: ColorManipulations): ColorReference => ({
  type: 'color',
  ref: pathOf(source),
  ...manipulations,
});

export const literalColor = (value: string, manipulations: ColorManipulations): ColorReference => ({
  type: 'color',
  value,
  ...manipulations,
});

export const textOn = contrast('text');
export const iconOn = contrast('icon');

export function textStyle<const Overrides extends StyleEntry = object>(
  key: TextStyleKey,
  overrides?: Overrides & Record<Exclude<keyof Overrides, keyof StyleEntry>, never>,
): TextStyleReference<Overrides> {
  return { type: 'textStyle', key, ...overrides } as TextStyleReference<Overrides>;
}

export function byPlatform<Value extends string | number>(values: {
  ios: Value;
  android: Value;
  web: Value;
}): PlatformReference<Value> {
  const { ios, android, web } = values;
  return { type: 'platform', ios: { value: ios }, android: { value: android }, web: { value: web } };
}
