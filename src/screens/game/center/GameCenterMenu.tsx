import { StackActions } from '@react-navigation/native';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { DropDownMenu } from '@/components/menus/DropDownMenu';
import { ConfirmationModal } from '@/components/modals/ConfirmationModal';
import { useNavigation } from '@/components/navigationHooks';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useIsOffline } from '@/services/network';
import { useEventId } from '@/shared/event/useEventId';
import { STYLE_OVERRIDE_CONTEXT_TYPE } from '@/theme';
import { useCloseModal } from '../useCloseModal';

const styleOverrideKey = STYLE_OVERRIDE_CONTEXT_TYPE.ACHIEVEMENTS;

const RULES = '1';
const OPT_OUT = '2';

interface Props {
  canOptOut: boolean;
  onOptOut: () => void;
}

/** The menu's props, and whether the phone was offline when the menu opened. */
type Opened = Props & { isOffline: boolean };

function OptOutConfirmation({ onOptOut, isOffline }: Opened) {
  const { translate } = useLocale();
  const close = useCloseModal();
  return (
    <ConfirmationModal
      headerText={translate('GamificationOptOutConfirmationHeader')}
      bodyText={translate('GamificationOptOutConfirmationBody')}
      options={[
        {
          label: translate('GamificationOptOutConfirmationCancel'),
          onPress: () => close(),
          testID: 'gamecenter-optout-cancel-button',
        },
        {
          label: translate('GamificationOptOutConfirmationConfirm'),
          disabled: isOffline,
          onPress: () => close(onOptOut),
          testID: 'gamecenter-optout-confirm-button',
        },
      ]}
    />
  );
}

function Menu(props: Opened) {
  const eventId = useEventId();
  const { translate } = useLocale();
  const navigation = useNavigation();
  const close = useCloseModal();
  const rules = { key: RULES, label: translate('GameCenterOverflowOptionRules') };
  const optOut = {
    key: OPT_OUT,
    label: translate('GameCenterOverflowOptionOptOut'),
    disabled: props.isOffline,
  };
  return (
    <DropDownMenu
      menuItems={props.canOptOut ? [rules, optOut] : [rules]}
      onSelectOption={({ key }) =>
        key === RULES
          ? NavigationActions.replaceEventScreenByRoute(eventId, 'AboutGame')
          : navigation.dispatch(
              StackActions.replace('ModalContent', { modalContent: <OptOutConfirmation {...props} /> }),
            )
      }
      onCloseMenu={() => close()}
      styleOverrideKey={styleOverrideKey}
      testID="game_center_header_overflow_menu"
    />
  );
}

/** The header button for a menu with the game's rules and, for players, opting out. */
export function GameCenterMenu(props: Props) {
  const { translate } = useLocale();
  const navigation = useNavigation();
  const isOffline = useIsOffline();
  return (
    <HeaderButton
      iconName="overflow_medium"
      accessibilityLabel={translate('GameCenter-Header-More-Accessibility-Label')}
      onPress={() =>
        navigation.navigate('FromTopModalContent', {
          modalContent: <Menu {...props} isOffline={isOffline} />,
        })
      }
      styleOverrideKey={styleOverrideKey}
      testID="game_center_header_about"
    />
  );
}
