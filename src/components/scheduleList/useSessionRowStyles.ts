import { StyleSheet } from 'react-native';
import { useStylesContext } from '@/theme';

/**
 * Rows are transparent, since they are drawn over the date of their day, which is in the list's left margin. The list
 * has the background color instead.
 */
export const TRANSPARENT_BACKGROUND = { backgroundColor: 'transparent' };

/** Returns the styles for the rows of sessions. */
export function useSessionRowStyles() {
  const { lists } = useStylesContext().styles;
  const row = lists.default.item;
  const session = lists.session.item;
  return {
    ...session,
    container: ({ pressed }: { pressed: boolean }) => [
      row.container,
      session.container,
      pressed ? row.containerActive : TRANSPARENT_BACKGROUND,
    ],
    name: row.primaryText,
    location: [row.secondaryText, session.secondaryText],
    timeRange: [row.tertiaryText, session.tertiaryText, session.timeRange, layout.timeRange],
    timeRangeAndBadgeContainer: [session.timeRangeAndBadgeContainer, layout.timeRangeAndBadge],
    pillContainer: [session.pillContainer, layout.pill],
  };
}

const layout = StyleSheet.create({
  // A long pill wraps below the time instead of leaving the row.
  timeRangeAndBadge: { columnGap: 8, flexWrap: 'wrap' },
  timeRange: { minWidth: '40%' },
  pill: { maxWidth: '100%' },
});
