import { HeaderButton } from '@/components/headers/HeaderButton';
import { DropDownMenu } from '@/components/menus/DropDownMenu';
import { useNavigation } from '@/components/navigationHooks';
import { useLocale } from '@/localization/LocaleContext';

interface Props {
  /** Must replace the menu's route, since the menu doesn't close by itself. */
  onDisplayInfo: () => void;
}

function ModeratorTools({ onDisplayInfo }: Props) {
  const { translate } = useLocale();
  const navigation = useNavigation();
  return (
    <DropDownMenu
      title={translate('PollDetailScreen-Moderator-Menu-Title')}
      menuItems={[{ key: 'info', label: translate('PollDetailScreen-Moderator-Menu-Display-Link') }]}
      onSelectOption={onDisplayInfo}
      onCloseMenu={() => navigation.goBack()}
    />
  );
}

export function PollingMoreMenu(props: Props) {
  const { translate } = useLocale();
  const navigation = useNavigation();
  return (
    <HeaderButton
      iconName="overflow_medium"
      accessibilityLabel={translate('DropDownMenu-Accessibility')}
      onPress={() =>
        navigation.navigate('FromTopModalContent', { modalContent: <ModeratorTools {...props} /> })
      }
      testID="Header-More-Button"
    />
  );
}
