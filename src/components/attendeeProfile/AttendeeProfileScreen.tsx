/*
 * Puts the profile body into a scrolling screen and chooses the button at the right of the header.
 * That place holds either a menu for ending the current connection or invitation, or the edit
 * button on the user's own profile. The menu picks its single row by the connection's status and
 * calls the matching handler in `connections`, the same object that the body receives. Nothing is
 * stored here, so a new status has to arrive through the properties.
 */
import { type ReactElement, useContext } from 'react';
import { StyleSheet } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { ThemeContext } from '@/theme';
import { MoodThemeProvider } from '../blocks/BlockThemeProvider';
import { CollapsibleScrollView } from '../collapsible/CollapsibleScrollView';
import { HeaderButton } from '../headers/HeaderButton';
import { useHeaderTint } from '../headers/headerColors';
import { Icon } from '../icons/Icon';
import { BottomSheetModal } from '../menus/BottomSheetModal';
import { AnimatedScreen } from '../screen/AnimatedScreen';
import { isInvitable } from './ActionContainer';
import { AttendeeProfileBody, type AttendeeProfileBodyProps } from './AttendeeProfileBody';

interface Props extends Omit<AttendeeProfileBodyProps, 'testID'> {
  /**
   * Only disables the edit button; the rest of the screen does not look at it.
   */
  isOffline?: boolean;
  onEditProfile?: () => void;
  screenSettings: { headerTitle: string; headerTop?: ReactElement; onRefresh?: () => Promise<unknown> };
  testID?: string;
}

/**
 * `action` names a handler in `connections`. `as const` keeps these names as literal types, so
 * that the lookup in `ConnectionMenu` is type-checked.
 */
const MENU_ROWS = [
  { status: 'PENDING', id: 'decline-button', key: 'Connections-Decline-Overflow', action: 'onPressDecline' },
  {
    status: 'AWAITING_RESPONSE',
    id: 'cancel-button',
    key: 'Connections-Cancel-Overflow',
    action: 'onPressCancel',
  },
  { status: 'CONNECTED', id: 'remove-button', key: 'Connections-Remove-Overflow', action: 'onPressRemove' },
] as const;

/** The menu that declines or cancels an invitation, or removes a connection. */
function ConnectionMenu({ connections }: Pick<Props, 'connections'>) {
  const { translate } = useLocale();
  // Read outside the `MoodThemeProvider` below, because the icon sits in the header and has to
  // match its colors.
  const color = useHeaderTint();
  // A status without a row, or a missing one, gives an empty menu, and `onSelect` then does
  // nothing. For `PENDING`, the menu has one row, which calls `onPressDecline`.
  const row = MENU_ROWS.find(({ status }) => status === connections.connectionStatus);
  return (
    <MoodThemeProvider>
      <BottomSheetModal
        sourceItem={<Icon name="overflow_medium" color={color} style={styles.overflow} />}
        menuItems={row ? [{ id: row.id, text: translate(row.key), icon: 'decline_medium' as const }] : []}
        onSelect={() => row && connections[row.action]?.()}
      />
    </MoodThemeProvider>
  );
}

export function AttendeeProfileScreen({
  isOffline,
  onEditProfile,
  screenSettings: { headerTitle, headerTop, onRefresh },
  testID = 'contact-detail-screen',
  ...body
}: Props) {
  // `body` holds the remaining properties and is spread into `AttendeeProfileBody`, so a new
  // property of that component passes through without a change here.
  const { translate } = useLocale();
  const { colors } = useContext(ThemeContext).theme;
  const { attendee, attendeeIsVisible, connections } = body;
  // `NOT_CONNECTED` and `DECLINED` are the invitable states, in which there is nothing to decline,
  // cancel or remove.
  const hasMenu =
    attendeeIsVisible &&
    connections.isAttendeeConnectionsEnabled &&
    !isInvitable(connections.connectionStatus);
  // This is `false` on someone else's profile, which leaves the place in the header empty when
  // there is no menu.
  const editButton = attendee.attendeeIsUser && (
    <HeaderButton
      iconName="edit_medium"
      accessibilityLabel={translate('Profile-ProfileSubheader-ViewAndEditProfile')}
      disabled={isOffline}
      onPress={onEditProfile}
      testID="navigation-header-profile-edit-button"
    />
  );
  // `AnimatedScreen` hands its `bindings` to the function below, and they have to reach the scroll
  // view. They are spread first, so the properties after them win.
  return (
    <AnimatedScreen
      title={headerTitle}
      headerTop={headerTop}
      headerRight={hasMenu ? <ConnectionMenu connections={connections} /> : editButton}
    >
      {(bindings) => (
        <CollapsibleScrollView
          {...bindings}
          onRefresh={onRefresh}
          style={{ backgroundColor: colors.base }}
          testID={`${testID}-scroll-view`}
        >
          <AttendeeProfileBody {...body} testID={testID} />
        </CollapsibleScrollView>
      )}
    </AnimatedScreen>
  );
}

const styles = StyleSheet.create({ overflow: { width: 24, height: 24 } });
