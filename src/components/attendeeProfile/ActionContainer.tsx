import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { ATTENDEE_CONNECTION_STATUS } from '@/services/connectionStatus';
import { ThemeContext } from '@/theme';
import { OutlinedButton } from '../buttons/OutlinedButton';
import { Icon } from '../icons/Icon';
import { BottomSheetModal } from '../menus/BottomSheetModal';
import { isAccidentalRepeatPress } from '../touches/repeatPress';

const { NOT_CONNECTED, DECLINED } = ATTENDEE_CONNECTION_STATUS;

/** Whether the user can invite the attendee: no invitation is open, and none was accepted. */
export const isInvitable = (status?: string | null): boolean =>
  status === NOT_CONNECTED || status === DECLINED;

interface Props {
  connectionStatus?: string | null;
  includeConnections?: boolean;
  loading?: boolean;
  onPressConnect?: () => void;
  includeScheduleAppointment?: boolean;
  onPressScheduleAppointment?: () => void;
  testID: string;
}

/**
 * The main button of a profile card. It schedules an appointment if that is possible, and connects otherwise. If both
 * are possible, connecting moves into a menu.
 */
export function ActionContainer(props: Props) {
  const { includeScheduleAppointment, onPressConnect, testID } = props;
  const { translate } = useLocale();
  const { colors } = useContext(ThemeContext).theme;
  const offersConnect = Boolean(props.includeConnections) && isInvitable(props.connectionStatus);
  const hasMenu = includeScheduleAppointment && offersConnect;
  if (!includeScheduleAppointment && !offersConnect) return null;

  const button = includeScheduleAppointment
    ? {
        label: translate('Universal-Schedule-Appointment'),
        onPress: props.onPressScheduleAppointment,
        testID: `${testID}-schedule-appointment`,
      }
    : {
        label: translate('Connection-Button'),
        // This button is where lists have names. The second tap of a double tap on a name must not press it.
        onPress: () => {
          if (!isAccidentalRepeatPress()) onPressConnect?.();
        },
        loading: props.loading,
        testID: `${testID}-connect`,
      };
  return (
    <View style={styles.area}>
      {hasMenu && (
        <View style={styles.menu}>
          <BottomSheetModal
            sourceItem={<Icon name="overflow_medium" color={colors.action} style={styles.overflow} />}
            menuItems={[{ id: 'CONNECT', text: translate('Connection-Button') }]}
            onSelect={() => onPressConnect?.()}
          />
        </View>
      )}
      <View style={[styles.button, hasMenu && styles.besideMenu]}>
        <OutlinedButton {...button} multiline contentStyle={styles.label} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  // On the left, because the screen's floating message button would cover the menu on the right. The menu is 48 points
  // wide, with the icon in its center.
  menu: { position: 'absolute', left: -12 },
  button: { flex: 1, minWidth: 50, maxWidth: 280 },
  besideMenu: { marginHorizontal: 32 },
  label: { marginHorizontal: 8 },
  overflow: { width: 24, height: 24 },
});
