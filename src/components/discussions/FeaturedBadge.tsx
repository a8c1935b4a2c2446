/*
 * Renders a label in a small badge whose background is one of two theme colors, chosen by `on`.
 * The text color is derived from that background, so the two change together when the theme does.
 */
import { getTextColor } from '@/theme';
import { Badge } from '../badges/Badge';
import { useDiscussionStyles } from './useDiscussionStyles';

const BOX = { alignSelf: 'flex-start', borderRadius: 4, paddingVertical: 6, paddingHorizontal: 8 } as const;

/** A small tag on one of the event's colors. */
export function FeaturedBadge({
  label,
  on,
  testID,
}: {
  label: string;
  on: 'accent' | 'primary';
  testID: string;
}) {
  const { theme } = useDiscussionStyles();
  const backgroundColor = theme.colors[on];
  const text = { ...theme.text.caption2Active, color: getTextColor(theme, backgroundColor) };
  return (
    <Badge
      styles={{ default: { container: { ...BOX, backgroundColor }, text }, secondary: {} }}
      testID={testID}
    >
      {label}
    </Badge>
  );
}
