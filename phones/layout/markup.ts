/** Converts a color to CSS. React Native passes colors to native code as numbers, in the order ARGB. */
export function toColor(color: unknown): string | undefined {
  if (typeof color !== 'number') return undefined;
  const [alpha = 0, ...rest] = [24, 16, 8, 0].map((bits) => (color >>> bits) & 255);
  return `rgba(${rest.join()},${(alpha / 255).toFixed(3)})`;
}

export const toLength = (value: unknown): string =>
  typeof value === 'number' ? `${value}px` : String(value);

export const toStyle = (styles: Record<string, unknown>): string =>
  Object.entries(styles)
    .map(([name, value]) => (value === undefined || value === '' ? '' : `${name}:${value};`))
    .join('');
