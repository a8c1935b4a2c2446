import { colord } from 'colord';
import { useContext } from 'react';
import { ThemeContext } from '@/theme';

/** The tables of a dark event have a light accent, which would be lost on the white card. */
export function useCardAccent(tableColor: string): string {
  const { action } = useContext(ThemeContext).theme.colors;
  return colord(tableColor).isLight() ? action : tableColor;
}
