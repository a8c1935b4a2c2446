import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import { Avatar, type AvatarProps } from '@/components/avatar/Avatar';
import type { ConversationAttendee } from '@/navigation/routeParams';
import { getTextColor, ThemeContext } from '@/theme';

export type Pictured = Pick<ConversationAttendee, 'firstName' | 'lastName' | 'profileImageUrl'>;

type Props = Pick<AvatarProps, 'size' | 'showBorder' | 'testID'> & {
  person: Pictured;
  look: AvatarProps['contactItemStyle'];
};

/** The style tables color the initials for another ground than they give them. */
export function ChatAvatar({ person, look, ...others }: Props) {
  const { theme } = useContext(ThemeContext);
  const ground = StyleSheet.flatten(look.avatarBackground)?.backgroundColor ?? theme.colors.secondary;
  return (
    <Avatar
      firstName={person.firstName ?? undefined}
      lastName={person.lastName ?? undefined}
      profileImage={person.profileImageUrl ?? undefined}
      contactItemStyle={{
        ...look,
        monogram: [look.monogram, { color: getTextColor(theme, String(ground)) }],
      }}
      {...others}
    />
  );
}
