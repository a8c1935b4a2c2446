import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Badge1 } from '@/components/badges/badgePresets';
import { IconButton } from '@/components/buttons/IconButton';
import { TextButton } from '@/components/buttons/TextButton';
import { Icon } from '@/components/icons/Icon';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import { ACTION } from '@/shared/appointments/appointmentConstants';
import type { AppTheme } from '@/theme';
import type { AppointmentRow } from './appointmentRequests';
import { appointmentTestIds } from './testIds';

export interface AppointmentPress {
  appointment: AppointmentRow;
  action: (typeof ACTION)[keyof typeof ACTION];
}

interface Props {
  appointment: AppointmentRow;
  onPress: (press: AppointmentPress) => void;
  testID?: string;
}

const DATE = { month: 'numeric', day: 'numeric' } as const;
const TIME = { hour: 'numeric', minute: '2-digit' } as const;

const rowStyles = ({ colors, text }: AppTheme) => ({
  icon: { width: 16, height: 16, marginRight: 6, tintColor: colors.fontBase },
  name: { ...text.h5, flex: 1, color: colors.fontBase },
  time: { ...text.body2, marginLeft: 22, color: colors.fontSoft },
});

export function AppointmentListItem({ appointment, onPress, testID = 'appointment-list-item' }: Props) {
  const { name, startTime, endTime, isConflict } = appointment;
  const themed = useThemedStyles(rowStyles);
  const { translate, formatDate, formatDateOrTimeRange } = useLocale();
  const open = () => onPress({ appointment, action: ACTION.TO_WEB_VIEW });
  return (
    <View {...injectTestId(appointmentTestIds.ROW)} style={styles.row}>
      <View style={styles.line}>
        {/* Screen readers and keyboards skip this area, since the arrow button does the same. */}
        <Pressable accessible={false} tabIndex={-1} onPress={open} style={styles.texts}>
          <View style={styles.line}>
            <Icon name="schedule_medium" style={themed.icon} testID={`${testID}-schedule-icon`} />
            <Text {...injectTestId(`${testID}-name`)} numberOfLines={1} style={themed.name}>
              {name}
            </Text>
          </View>
          <Text {...injectTestId(`${testID}-timeRange`)} style={themed.time}>
            {translate('Appointment-List-TimeRange', {
              day: formatDate(startTime, { weekday: 'short' }),
              date: formatDate(startTime, DATE),
              timeRange: formatDateOrTimeRange(startTime, endTime, { ...DATE, ...TIME }, TIME, {
                ignoreTimeZoneHandling: true,
              }),
            })}
          </Text>
        </Pressable>
        <IconButton
          iconName="forward_medium"
          accessibilityLabel={name ?? undefined}
          onPress={open}
          testID={`${testID}-forward-button`}
        />
      </View>
      {isConflict && (
        <View {...injectTestId(`${testID}-conflict-container`)} style={[styles.line, styles.conflict]}>
          <Badge1 variant="secondary" testID={`${testID}-conflict-badge`}>
            {translate('Appointments-List-Schedule-conflict')}
          </Badge1>
          <TextButton
            size="medium"
            label={translate('Appointment-List-View-Schedule')}
            onPress={() => onPress({ appointment, action: ACTION.TO_VIEW_SCHEDULE })}
            testID={`${testID}-view-schedule-button`}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 16, paddingLeft: 16, paddingRight: 8 },
  line: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, gap: 2 },
  conflict: { flexWrap: 'wrap', columnGap: 12, marginTop: 4, marginLeft: 22 },
});
