import { StyleSheet } from 'react-native';
import { useStylesContext } from '@/theme';

/** The list paints the rows' ground, so that a day in their margin shows through. */
export const TRANSPARENT_BACKGROUND = { backgroundColor: 'transparent' };

/** What the rows of sessions look like. */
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
  // A long pill goes below the time rather than out of the row.
  timeRangeAndBadge: { columnGap: 8, flexWrap: 'wrap' },
  timeRange: { minWidth: '40%' },
  pill: { maxWidth: '100%' },
});
