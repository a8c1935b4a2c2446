/*
 * Draws the notification settings in one of two forms: a banner that leads to the system's
 * settings, or a switch with its description. It keeps no state, so the switch shows what the
 * parent passes and reports presses back to it.
 */
import { StyleSheet } from 'react-native';
import { ItemSeparator } from '@/components/contacts/separators';
import { ToggleListItem } from '@/components/lists/settingRows';
import { PushNotificationsBanner } from '@/components/states/PushNotificationsBanner';
import { useLocale } from '@/localization/LocaleContext';

interface Props {
  /** Whether the system blocks notifications, whatever the attendee chooses here. */
  blockedNotification: boolean;
  /**
   * A press doesn't change the switch by itself; it moves when the parent passes a new value.
   */
  allowNotifications: boolean;
  onToggleAllowNotifications: (isAllowed: boolean) => void;
  onOpenSettings: () => Promise<void>;
}

export function NotificationsScreenView({
  blockedNotification,
  allowNotifications,
  onToggleAllowNotifications,
  onOpenSettings,
}: Props) {
  const { translate } = useLocale();
  // While the system blocks notifications the switch would have no effect, so the banner replaces
  // it entirely.
  if (blockedNotification) {
    return (
      <PushNotificationsBanner
        headerText={translate('NotificationsSettingsScreen-Banner-HeaderText')}
        bodyText={translate('NotificationsSettingsScreen-Banner-BodyText')}
        okButtonText={translate('NotificationsSettingsScreen-Banner-OpenSettings-Button')}
        onOkClickAction={onOpenSettings}
        style={{ container: styles.flat }}
      />
    );
  }
  return (
    <>
      <ToggleListItem
        text={translate('NotificationsSettingsScreen-AllowNotifications-Title')}
        description={translate('NotificationsSettingsScreen-AllowNotifications-Description')}
        value={allowNotifications}
        onToggle={onToggleAllowNotifications}
        testID="notification-list-item"
      />
      <ItemSeparator style={styles.separator} />
    </>
  );
}

/**
 * The empty list takes away the banner's shadow, so that it lies flat on the page.
 */
const styles = StyleSheet.create({
  flat: { boxShadow: [] },
  separator: { marginLeft: 24 },
});
