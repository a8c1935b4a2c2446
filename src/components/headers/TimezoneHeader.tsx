import { useContext } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTimezoneName } from '@/localization/dates/getTimezoneName';
import type { TimezoneLabels } from '@/localization/dates/zonedFormats';
import { useLocale } from '@/localization/LocaleContext';
import { ThemeContext, useStylesContext } from '@/theme';
import { ButtonSize } from '../buttons/buttonStyles';
import { TextButton } from '../buttons/TextButton';
import { Icon } from '../icons/Icon';
import { injectTestId } from '../testIds';

interface Props {
  onAdjustPress: () => void;
  canAdjustTimezone?: boolean;
  eventTimezone?: string;
  /** "device", "event" or "UNSET". */
  timezonePreference?: string;
  timezoneLabels?: TimezoneLabels;
}

/** Shows the time zone of the times on the screen. */
export function TimezoneHeader({
  onAdjustPress,
  canAdjustTimezone = false,
  eventTimezone,
  timezonePreference,
  timezoneLabels,
}: Props) {
  const { locale, translate, eventStartDate } = useLocale();
  const { container, containerChild, timeIcon, headerText } = useStylesContext().styles.headers.timezone;
  // Lists of sessions are light in dark themes too.
  const color = useContext(ThemeContext).theme.colors.fontBase;
  const label =
    timezonePreference === 'device'
      ? translate('Time-Zone-Label-Device')
      : translate('Time-Zone-Label-Event', {
          timezone: getTimezoneName(locale, eventTimezone, 'long', timezoneLabels, eventStartDate),
        });

  return (
    <View style={container} {...injectTestId('TimezoneHeader')}>
      <View style={[containerChild, styles.shrinking]}>
        <Icon
          name="time_small"
          style={[{ tintColor: color }, timeIcon]}
          {...injectTestId('SmallClockIcon')}
        />
        <Text
          style={[{ color }, headerText, styles.shrinking]}
          {...injectTestId('timezone-banner-label-text')}
        >
          {label}
        </Text>
      </View>
      {canAdjustTimezone ? (
        <TextButton
          size={ButtonSize.SMALL}
          label={translate('Time-Zone-Button-Adjust')}
          hitSlop={20}
          testID="timezone-banner-adjust-button"
          onPress={onAdjustPress}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ shrinking: { flexShrink: 1 } });
