import { colord } from 'colord';
import { useContext } from 'react';
import { ThemeContext } from '@/theme';

/**
 * Returns an accent color that is visible on white cards. In dark events, the accent color from the style table is
 * light, so the action color replaces it.
 */
export function useCardAccent(tableColor: string): string {
  const { action } = useContext(ThemeContext).theme.colors;
  return colord(tableColor).isLight() ? action : tableColor;
}
