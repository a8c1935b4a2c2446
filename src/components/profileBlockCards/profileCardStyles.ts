import { StyleSheet } from 'react-native';
import type { AppTheme } from '@/theme';
import { getCardContainerStyles, getCardTextColor } from '../cards/cardStyles';

export function profileCardStyles(theme: AppTheme) {
  const text = { color: getCardTextColor(theme), textAlign: 'center' } as const;
  return StyleSheet.create({
    card: { ...getCardContainerStyles(theme), paddingTop: 0, minHeight: 329, alignItems: 'center' },
    figure: { ...theme.text.h2, ...text },
    heading: { ...theme.text.h4, ...text },
    caption: { ...theme.text.caption1, ...text },
    body: { ...theme.text.body2, ...text },
  });
}
