import { useStylesContext } from '@/theme';

/** The list paints the rows' ground, so that a day in their margin shows through. */
export const SEE_THROUGH = { backgroundColor: 'transparent' };

/** What the rows of sessions look like. */
export function useRowLook() {
  const { lists } = useStylesContext().styles;
  const row = lists.default.item;
  const session = lists.session.item;
  return {
    ...session,
    container: ({ pressed }: { pressed: boolean }) => [
      row.container,
      session.container,
      pressed ? row.containerActive : SEE_THROUGH,
    ],
    name: row.primaryText,
    location: [row.secondaryText, session.secondaryText],
    timeRange: [row.tertiaryText, session.tertiaryText, session.timeRange],
    timeRangeAndBadgeContainer: [session.timeRangeAndBadgeContainer, { columnGap: 8 }],
  };
}
