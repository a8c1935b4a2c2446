import type { Ref } from 'react';
import type { View } from 'react-native';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { DropDownMenu } from '@/components/menus/DropDownMenu';
import { useNavigation } from '@/components/navigationHooks';
import { useLocale } from '@/localization/LocaleContext';
import { runAfterDialogCloses } from '@/shared/alerts/runAfterDialogCloses';

interface Tools {
  /** Must replace the menu's route, since the menu doesn't close for this item. */
  displayInfoItemOnPress: () => void;
  timeSettingsMenuItemOnPress: () => void;
}

function ModeratorToolsMenu({ displayInfoItemOnPress, timeSettingsMenuItemOnPress }: Tools) {
  const { translate } = useLocale();
  const navigation = useNavigation();

  function choose(key?: string) {
    if (!navigation.isFocused()) return;
    if (key === 'info') return displayInfoItemOnPress();
    navigation.goBack();
    if (key) runAfterDialogCloses(timeSettingsMenuItemOnPress);
  }

  return (
    <DropDownMenu
      title={translate('SessionQAScreen-Moderator-Menu-Title')}
      menuItems={[
        { key: 'info', label: translate('SessionQAScreen-Moderator-Menu-Display-Link') },
        { key: 'settings', label: translate('SessionQAScreen-Moderator-Menu-Time-Settings') },
      ]}
      onSelectOption={({ key }) => choose(key)}
      onCloseMenu={() => choose()}
    />
  );
}

export function MoreButton({ ref, ...tools }: Tools & { ref?: Ref<View> }) {
  const { translate } = useLocale();
  const navigation = useNavigation();
  return (
    <HeaderButton
      ref={ref}
      iconName="overflow_medium"
      accessibilityLabel={translate('DropDownMenu-Accessibility')}
      onPress={() =>
        navigation.navigate('FromTopModalContent', {
          modalContent: <ModeratorToolsMenu {...tools} />,
          disableSlideOutAnimation: true,
        })
      }
      testID="Header-More-Button"
    />
  );
}
