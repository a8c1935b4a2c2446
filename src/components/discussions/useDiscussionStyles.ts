/*
 * Reads the current theme and derives from it the colors that discussion components use.
 */
import { useContext } from 'react';
import { ThemeContext } from '@/theme';
import { getCardColor } from '../cards/cardStyles';

export function useDiscussionStyles() {
  const { theme } = useContext(ThemeContext);
  return { theme, cardColor: getCardColor(theme), textColor: theme.colors.fontBase };
}
