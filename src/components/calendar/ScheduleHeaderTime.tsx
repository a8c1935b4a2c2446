import { Text, View, type ViewProps } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import type { Instant } from '@/services/dates';
import type { AppTheme } from '@/theme';
import { resolveTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import { SCHEDULE_TIMELINE_WIDTH } from './dayGeometry';

interface Props extends ViewProps {
  time: Instant;
  /** Shows the day instead of the time. */
  isDate?: boolean;
}

const timeStyles = ({ colors, text }: AppTheme) =>
  ({
    container: { width: SCHEDULE_TIMELINE_WIDTH, alignItems: 'flex-start', overflow: 'visible' },
    first: { ...text.caption1, color: colors.platform.onLight },
    second: { ...text.caption2, color: colors.platform.onLight },
  }) as const;

/**
 * Puts the day period, such as "PM", on a line of its own: below the time, or above it in languages that write it
 * first.
 */
function writeOnTwoLines(parts: Intl.DateTimeFormatPart[]): string {
  const isPeriodFirst = parts[0]?.type === 'dayPeriod';
  const text = parts
    .map(({ type, value }) => (type === 'dayPeriod' && !isPeriodFirst ? `\n${value}` : value))
    .join('');
  return isPeriodFirst ? text.replace(/(?=\d)/, '\n') : text;
}

/** A time or a day in the narrow column at the left of a schedule. */
export function ScheduleHeaderTime({ time, isDate = false, style, testID, ...others }: Props) {
  const styles = useThemedStyles(timeStyles);
  const { formatDate, formatTimeToParts } = useLocale();
  const first = isDate
    ? formatDate(time, { weekday: 'short' })
    : writeOnTwoLines(
        formatTimeToParts(time, { hour: 'numeric', minute: 'numeric' }, { ignoreTimeZoneHandling: true }),
      );
  const second = isDate ? formatDate(time, { month: 'numeric', day: 'numeric' }) : '';
  return (
    <View
      accessible
      role="heading"
      aria-label={`${first.replace('\n', '')} ${second}`}
      {...others}
      {...resolveTestId({ testID })}
      style={[styles.container, style]}
    >
      <Text allowFontScaling={false} style={styles.first}>
        {first}
      </Text>
      {second ? (
        <Text allowFontScaling={false} style={styles.second}>
          {second}
        </Text>
      ) : null}
    </View>
  );
}
