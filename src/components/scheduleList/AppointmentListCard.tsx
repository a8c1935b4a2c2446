import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/localeContext';
import { AppointmentStatusBar } from '../appointmentCards/AppointmentStatusBar';
import { useStatusBar } from '../appointmentCards/useStatusBar';
import { OptionalText } from '../OptionalText';
import { injectTestId, resolveTestId } from '../testIds';
import { LeftHeader } from './listHeaders';
import type { RowProps } from './SessionListItem';
import { scheduleListTestIds } from './testIds';
import { formatRowTimeRange } from './timeRanges';
import { useRowLook } from './useRowLook';

interface Props extends RowProps {
  status: string;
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
  const look = useRowLook();
  const locale = useLocale();
  const { bar, onContentLayout } = useStatusBar(status, 0);
  const partId = (suffix: string) => resolveTestId({ testID }, suffix);
  return (
    <View {...injectTestId('appointmentListCard')}>
      <Pressable
        {...partId('-outer-container')}
        role="button"
        onLayout={onContentLayout}
        onPress={() => onPress?.(id)}
        style={look.container}
      >
        <AppointmentStatusBar {...bar} style={styles.bar} testID={testID} />
        <View {...partId('-inner-container')} style={look.content}>
          <Text {...partId('-name-text')} numberOfLines={2} style={look.name}>
            {name}
          </Text>
          <OptionalText {...partId('-location-text')} numberOfLines={1} style={look.location}>
            {location}
          </OptionalText>
          <View style={look.timeRangeAndBadgeContainer}>
            <Text {...injectTestId(scheduleListTestIds.TIME_RANGE)} style={look.timeRange}>
              {formatRowTimeRange(locale, startTime, endTime)}
            </Text>
          </View>
        </View>
      </Pressable>
      {header && <LeftHeader time={header} isBucketDay={isBucketDay} />}
    </View>
  );
}

const styles = StyleSheet.create({ bar: { marginBottom: 16 } });
