/*
 * Renders an appointment in the schedule as a pressable card with a status bar, name, optional
 * place and time range. The pressable reports its layout to the hook for the status bar, and the
 * hook's result is spread into the bar, so the two must stay connected. Styles shared with other
 * rows come from the default list, and those of the appointment list are added to them.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { AppointmentStatusBar } from '../appointmentCards/AppointmentStatusBar';
import { useAppointmentStatusBar } from '../appointmentCards/useAppointmentStatusBar';
import { OptionalText } from '../OptionalText';
import { injectTestId, resolveTestId } from '../testIds';
import { LeftHeader } from './listHeaders';
import type { ScheduleRowProps } from './SessionListItem';
import { scheduleListTestIds } from './testIds';
import { formatRowTimeRange } from './timeRanges';
import { TRANSPARENT_BACKGROUND } from './useSessionRowStyles';

/**
 * How much higher the status bar is than the card at its first layout, in points. The card may later show a longer name
 * or place.
 */
const MAX_GROWTH = 100;

interface Props extends ScheduleRowProps {
  status: string;
  /**
   * Passed to the status bar and used as the base for the test IDs of the card's parts.
   */
  testID?: string;
}

export function AppointmentListCard({
  id,
  name,
  startTime,
  endTime,
  status,
  location,
  onPress,
  header,
  isBucketDay,
  testID,
}: Props) {
  const { lists } = useStylesContext().styles;
  // `row` holds the texts, container and pressed state of list rows in general, and `styles` what
  // is specific to appointments. Where both are used, `styles` comes later in the array and wins.
  const row = lists.default.item;
  const styles = lists.appointments.item;
  const locale = useLocale();
  const { bar, onContentLayout } = useAppointmentStatusBar(status, MAX_GROWTH);
  const partId = (suffix: string) => resolveTestId({ testID }, suffix);
  // The day in the left margin is a sibling of the pressable. It therefore doesn't take on the
  // pressed style, and it doesn't count toward the height that `onContentLayout` receives.
  return (
    <View {...injectTestId('appointmentListCard')}>
      <Pressable
        {...partId('-outer-container')}
        role="button"
        onLayout={onContentLayout}
        onPress={() => onPress?.(id)}
        style={({ pressed }) => [styles.headerAndContentcontainer, pressed && row.containerActive]}
      >
        <AppointmentStatusBar {...bar} style={[styles.barSection, layout.bar]} testID={testID} />
        <View style={[row.container, styles.container, TRANSPARENT_BACKGROUND]}>
          <View {...partId('-inner-container')} style={styles.content}>
            <Text {...partId('-name-text')} numberOfLines={2} style={row.primaryText}>
              {name}
            </Text>
            <OptionalText {...partId('-location-text')} numberOfLines={1} style={row.secondaryText}>
              {location}
            </OptionalText>
            <View style={styles.timeRangeAndBadgeContainer}>
              <Text
                {...injectTestId(scheduleListTestIds.TIME_RANGE)}
                style={[row.tertiaryText, styles.tertiaryText, styles.timeRange]}
              >
                {formatRowTimeRange(locale, startTime, endTime)}
              </Text>
            </View>
          </View>
        </View>
      </Pressable>
      {header && <LeftHeader time={header} isBucketDay={isBucketDay} />}
    </View>
  );
}

// The style table's height is a percentage, which browsers ignore in a row whose height depends on its texts.
const layout = StyleSheet.create({ bar: { height: 'auto' } });
