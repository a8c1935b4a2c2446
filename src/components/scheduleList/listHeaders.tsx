import { memo } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { ScheduleHeaderTime } from '../calendar/ScheduleHeaderTime';
import { injectTestId } from '../testIds';
import { scheduleListTestIds } from './testIds';

const BUCKET_TEXTS = {
  before: 'DatePickerAnchorList-BeforeText',
  after: 'DatePickerAnchorList-AfterText',
} as const;

/** The header of a day, in the full width of the list. */
export const TopHeader = memo(function TopHeader({ time }: { time: string }) {
  const { fullHeader, headerText } = useStylesContext().styles.lists.default;
  const { translate, formatDate } = useLocale();
  return (
    <View style={fullHeader}>
      <Text {...injectTestId(scheduleListTestIds.SECTION_HEADER)} role="heading" style={headerText}>
        {time === 'before' || time === 'after'
          ? translate(BUCKET_TEXTS[time])
          : formatDate(time, { weekday: 'long', month: 'long', day: 'numeric' })}
      </Text>
    </View>
  );
});

interface LeftHeaderProps {
  time: string;
  isBucketDay?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A time or a day in the left margin of the list's rows. */
export const LeftHeader = memo(function LeftHeader({ time, isBucketDay, style }: LeftHeaderProps) {
  const { headerTextContainer } = useStylesContext().styles.lists.session;
  const { formatDate } = useLocale();
  return (
    <View
      {...injectTestId('SessionList-SectionHeaderCollapse-Button')}
      accessible
      role="heading"
      aria-label={formatDate(time, { month: 'long', day: 'numeric' })}
      style={[styles.margin, style]}
    >
      <ScheduleHeaderTime
        time={time}
        isDate={isBucketDay}
        role="none"
        aria-hidden
        style={headerTextContainer}
        testID="SessionList-SectionHeader-TimeText"
      />
    </View>
  );
});

const styles = StyleSheet.create({
  margin: { position: 'absolute', top: 0, left: 16, pointerEvents: 'none' },
});
