import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AvatarHeaderTitle } from '@/components/headerParts/AvatarHeaderTitle';
import { ClickableHeaderTitle } from '@/components/headerParts/ClickableHeaderTitle';
import { NavigationBackButton } from '@/components/headers/HeaderButton';
import { getBlackOrWhite } from '@/components/headers/headerColors';
import { ThemedStatusBar } from '@/components/headers/ThemedStatusBar';
import { useGoBack } from '@/components/headers/useGoBack';
import { Icon } from '@/components/icons/Icon';
import { BottomSheetModal } from '@/components/menus/BottomSheetModal';
import { useLocale } from '@/localization/LocaleContext';
import { ScrollToTopGuard } from '@/platform/views/ScrollToTopGuard';
import { useStylesContext } from '@/theme';
import type { AvatarPerson } from '../ChatAvatar';

const DIRECT_MENU = [
  { id: 'viewProfile', icon: 'profile_medium', text: 'Messages-Menu-ViewAndEditProfile' },
] as const;

const GROUP_MENU = [
  { id: 'EditGroupName', icon: 'edit_medium', text: 'GroupMessaging-Menu-EditGroupName' },
  { id: 'LeaveGroup', icon: 'logout_medium', text: 'GroupMessaging-Menu-LeaveGroup' },
] as const;

export type ConversationMenuId = (typeof DIRECT_MENU | typeof GROUP_MENU)[number]['id'];

interface Props {
  person: AvatarPerson;
  /** The names of a group's members. Undefined for a conversation with one attendee. */
  groupMemberNames?: readonly string[];
  onPressGroup: () => void;
  onSelect: (id: ConversationMenuId) => void;
}

export function ConversationHeader({ person, groupMemberNames: group, onPressGroup, onSelect }: Props) {
  const { translate } = useLocale();
  const { messaging, headers } = useStylesContext().styles;
  const { header } = messaging.messageScreen;
  const { top } = useSafeAreaInsets();
  const goBack = useGoBack();
  const menu = (group ? GROUP_MENU : DIRECT_MENU).map((item) => ({ ...item, text: translate(item.text) }));

  return (
    <View style={{ paddingTop: top, backgroundColor: header.backgroundColor }}>
      <ThemedStatusBar backgroundColor={header.backgroundColor} />
      <ScrollToTopGuard style={header}>
        <NavigationBackButton tintColor={getBlackOrWhite(header.backgroundColor)} onPress={goBack} />
        {group ? (
          <ClickableHeaderTitle
            title={group.join(', ')}
            subtitle={translate('GroupMessaging-MessageScreenHeader-Subtitle', { number: group.length })}
            onPress={onPressGroup}
          />
        ) : (
          <AvatarHeaderTitle
            firstName={person.firstName ?? ''}
            lastName={person.lastName ?? ''}
            profileImage={person.profileImageUrl}
            testID="conversation-header"
          />
        )}
        <BottomSheetModal
          sourceItem={<Icon name="overflow_medium" style={headers.avatarHeader.headerRight} />}
          menuItems={menu}
          onSelect={({ id }) => onSelect(id)}
        />
      </ScrollToTopGuard>
    </View>
  );
}
