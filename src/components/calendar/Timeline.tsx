/*
 * Draws the column of hours at the side of a day and, if it is given a current time, a mark over
 * it. The rows and the position of the mark are calculated from the same style tables, which keeps
 * them aligned. The hours are memoized apart from the mark, so a moving clock doesn't redraw them.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { type AppTheme, useStylesContext } from '@/theme';
import { Icon } from '../icons/Icon';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import { getHourHeight, getScheduleHours, getTimeOffset, toWallClock } from './dayGeometry';
import { ScheduleHeaderTime } from './ScheduleHeaderTime';

/**
 * Also the size of the icon. Half of it, 8, is the upward shift that centers the hour labels and
 * the mark on their instants.
 */
const ARROW_HEIGHT = 16;

/**
 * The hour labels are formatted with the same option, so the mark and the labels agree.
 */
const UNNAMED_ZONE = { ignoreTimeZoneHandling: true };

const indicatorStyles = ({ colors, text }: AppTheme) => ({
  icon: { width: ARROW_HEIGHT, height: ARROW_HEIGHT, tintColor: colors.platform.onLight },
  text: { ...text.caption2, marginLeft: 4, color: colors.platform.onLight },
});

function TimelineIndicator({ now, timezone }: { now: string; timezone: string }) {
  const themed = useThemedStyles(indicatorStyles);
  const { formatTime } = useLocale();
  // The pattern below keeps everything from the first digit to the last: "1:26 PM" becomes "1:26",
  // and "13.26" stays as it is. A text without two digits gives an empty time.
  const written = formatTime(now, { hour: 'numeric', minute: 'numeric', timeZone: timezone }, UNNAMED_ZONE);
  // Removes "AM" and "PM", which don't fit.
  const [time = ''] = written.match(/\d.*\d/) ?? [];
  // The minute is taken in the event's timezone, because offsets aren't always full hours: 13:26
  // in UTC is 18:56 in India, where the time is hidden.
  const minute = toWallClock(now, timezone).getUTCMinutes();
  // Close to a full hour, the time would overlap the label of that hour.
  const showTime = minute >= 10 && minute <= 50;
  // Near a full hour, the arrow stays and just the text is empty. The test ID contains the time in
  // both cases.
  return (
    <View {...injectTestId(`timeline-indicator-Z${time}`)} role="none" style={styles.indicator}>
      <View style={styles.arrow}>
        <Icon name="current_time_medium" style={themed.icon} testID="timeline-indicator-icon" />
      </View>
      <Text {...injectTestId('timeline-indicator-text')} maxFontSizeMultiplier={1.5} style={themed.text}>
        {showTime ? time : ''}
      </Text>
    </View>
  );
}

interface Day {
  startTime: string;
  endTime: string;
  timezone: string;
}

/**
 * The properties are strings, so equal values are enough for `memo` to skip the rows when just the
 * current time changes.
 */
const Hours = memo(function Hours({ startTime, endTime, timezone }: Day) {
  const height = getHourHeight(useStylesContext().styles);
  return getScheduleHours(startTime, endTime, timezone).map((hour) => (
    <View key={hour} style={{ height }}>
      <ScheduleHeaderTime time={hour} style={styles.hour} testID="schedule-time-header" />
    </View>
  ));
});

/** The hours of a day, with a mark at the current time. */
export function Timeline({ indicatorTime, ...day }: Day & { indicatorTime?: string }) {
  // Named `tables` because `styles` is the local style sheet here. The mark is positioned
  // absolutely, so it doesn't push the hours down.
  const tables = useStylesContext().styles;
  return (
    <View style={styles.column}>
      <Hours {...day} />
      {indicatorTime && (
        <View style={{ position: 'absolute', top: getTimeOffset(tables, day.startTime, indicatorTime) }}>
          <TimelineIndicator now={indicatorTime} timezone={day.timezone} />
        </View>
      )}
    </View>
  );
}

/**
 * The icon is 16 wide but its box is 10, so centering and hidden overflow cut 3 off each side.
 */
const styles = StyleSheet.create({
  column: { paddingBottom: 48 },
  // Aligns the middle of the label's first line, instead of its top, with the start of the hour.
  hour: { marginLeft: 13, marginTop: -ARROW_HEIGHT / 2 },
  indicator: { flexDirection: 'row', alignItems: 'center', marginTop: -ARROW_HEIGHT / 2 },
  arrow: { width: 10, height: ARROW_HEIGHT, marginLeft: -1, overflow: 'hidden', alignItems: 'center' },
});
