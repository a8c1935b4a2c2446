/*
 * Shows in one line when a discussion's chat closes or opens. A plain function picks the date that
 * matters for the status and puts it into a translated sentence, and the component draws that
 * sentence next to a dot or a clock icon. An empty text is the signal between the two that there
 * is nothing to show.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { Icon } from '../icons/Icon';
import { injectTestId } from '../testIds';
import { useDiscussionStyles } from './useDiscussionStyles';

export interface ChatHours {
  textStatus?: 'ACTIVE' | 'UPCOMING' | 'OVER' | null;
  startDate?: string | null;
  endDate?: string | null;
}

/** Returns until when a discussion's chat is open, or when it opens. */
export function getDiscussionStatusText(
  { textStatus, startDate, endDate }: ChatHours,
  { translate, formatDate, formatTime }: ReturnType<typeof useLocale>,
): string {
  const isActive = textStatus === 'ACTIVE';
  // `ACTIVE` picks the end date and `UPCOMING` the start date. For `OVER`, null or a missing
  // status the result is `false`, which the next line handles like a missing date.
  const date = isActive ? endDate : textStatus === 'UPCOMING' && startDate;
  if (!date) return '';
  return translate(
    isActive ? 'Discussions-Card-Status-Date-Active' : 'Discussions-Card-Status-Date-Upcoming',
    {
      dayShort: formatDate(date, { weekday: 'short' }),
      dayLong: formatDate(date, { weekday: 'long' }),
      date: formatDate(date, { month: 'numeric', day: 'numeric' }),
      time: formatTime(date, { hour: 'numeric', minute: '2-digit' }),
    },
  );
}

export function DiscussionsStatus({
  testID = 'discussion-status',
  ...hours
}: ChatHours & { testID?: string }) {
  const { theme, textColor } = useDiscussionStyles();
  const text = getDiscussionStatusText(hours, useLocale());
  // Has to stay below the hook calls, because React needs the same hooks in the same order on each
  // render.
  if (!text) return null;
  const { baseIsCloseToWhite, platform } = theme.colors;
  // Only `ACTIVE` and `UPCOMING` produce a text, so `false` means upcoming from here on.
  const isActive = hours.textStatus === 'ACTIVE';
  return (
    <View {...injectTestId(testID)} style={styles.line}>
      {isActive ? (
        <View
          style={[styles.dot, { backgroundColor: baseIsCloseToWhite ? platform.notification : textColor }]}
        />
      ) : (
        <Icon
          {...injectTestId(`${testID}-small-clock-icon`)}
          name="time_small"
          color={textColor}
          style={styles.clock}
        />
      )}
      <Text
        {...injectTestId(`${testID}-status`)}
        role="heading"
        maxFontSizeMultiplier={1.5}
        style={[theme.text.caption1, styles.text, { color: textColor, fontWeight: isActive ? '600' : '700' }]}
      >
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, maxWidth: '100%' },
  dot: { width: 8, height: 8, borderRadius: 4, borderWidth: 0.5, borderColor: 'white' },
  clock: { width: 13, height: 13 },
  text: { flexShrink: 1 },
});
