import { Fragment } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ItemSeparator } from '@/components/contacts/separators';
import { FooterMenu } from '@/components/menus/FooterMenu';
import { MenuListItem } from '@/components/menus/MenuListItem';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { settingsTestIds } from './testIds';

interface Props {
  isLoggedIn: boolean;
  displayNotificationsSettings: boolean;
  isMultiLingual: boolean;
  /** The name of the selected language. */
  selectedLocale?: string;
  onClickPrivacy: () => void;
  onClickNotifications: () => void;
  onClickLanguage: () => void;
  onClickTimezone: () => void;
  onPressLogOut: () => void;
  onRequestAccountDeletion: () => void;
}

export function SettingsScreenView(props: Props) {
  const { translate, canAdjustTimezone } = useLocale();
  const styles = useStylesContext().styles.screens.settings;
  const pages = [
    {
      isShown: true,
      text: translate('PrivacyScreen-Title'),
      onPress: props.onClickPrivacy,
      testID: settingsTestIds.PRIVACY,
    },
    {
      isShown: props.displayNotificationsSettings,
      text: translate('NotificationsSettingsScreen-Title'),
      onPress: props.onClickNotifications,
      testID: settingsTestIds.NOTIFICATIONS,
    },
    {
      isShown: props.isMultiLingual,
      text: translate('Profile-Language-Settings'),
      value: props.selectedLocale,
      onPress: props.onClickLanguage,
      testID: settingsTestIds.LANGUAGE,
    },
    {
      isShown: canAdjustTimezone,
      text: translate('Time-Zone'),
      onPress: props.onClickTimezone,
      testID: settingsTestIds.TIMEZONE,
    },
  ];
  return (
    <>
      <ScrollView style={styles.content} contentContainerStyle={layout.pages}>
        {pages
          .filter(({ isShown }) => isShown)
          .map(({ isShown: _, ...row }, position) => (
            <Fragment key={row.testID}>
              {position > 0 && (
                <ItemSeparator style={{ marginLeft: styles.itemSeparatorWrapper.paddingLeft }} />
              )}
              <MenuListItem {...row} textStyle={[layout.text, styles.item]} />
            </Fragment>
          ))}
      </ScrollView>
      {props.isLoggedIn && (
        <FooterMenu
          rows={[
            {
              text: translate('Profile-Menu-Settings-LogOut'),
              onPress: props.onPressLogOut,
              testID: settingsTestIds.LOGOUT,
            },
            {
              text: translate('Profile-Menu-Settings-DeleteAccount'),
              onPress: props.onRequestAccountDeletion,
              testID: settingsTestIds.DELETE_ACCOUNT,
            },
          ]}
        />
      )}
    </>
  );
}

const layout = StyleSheet.create({
  pages: { paddingVertical: 8 },
  // Aligns the text with the separators.
  text: { marginLeft: 20 },
});
