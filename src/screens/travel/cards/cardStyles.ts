import type { AppTheme } from '@/theme';

/** Returns the styles of travel cards, which are light in every theme. */
export function cardStyles({ colors: { platform }, text }: AppTheme) {
  const color = platform.onLight;
  return {
    card: {
      marginTop: 8,
      borderRadius: 8,
      backgroundColor: platform.surface1,
      boxShadow: '0 1px 3px rgba(0, 0, 0, 0.12)',
    },
    content: { padding: 16, gap: 16 },
    // Lets large text wrap below its neighbour.
    row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
    title: { ...text.h4, color },
    header: { ...text.caption2, color, letterSpacing: 0.5, textTransform: 'uppercase' },
    caption: { ...text.caption2, color },
    value: { ...text.body2, color },
    icon: { tintColor: color },
  } as const;
}
