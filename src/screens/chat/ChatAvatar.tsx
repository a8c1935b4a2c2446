/*
 * Draws a chat participant's avatar, with the given styles passed through useReadableAvatarStyles
 * first.
 */
import { Avatar, type AvatarProps } from '@/components/avatar/Avatar';
import { useReadableAvatarStyles } from '@/components/avatar/useReadableAvatarStyles';
import type { ConversationAttendee } from '@/navigation/routeParams';

export type AvatarPerson = Pick<ConversationAttendee, 'firstName' | 'lastName' | 'profileImageUrl'>;

type Props = Pick<AvatarProps, 'size' | 'showBorder' | 'testID'> & {
  person: AvatarPerson;
  avatarStyles: AvatarProps['contactItemStyle'];
};

/**
 * Names and image may be null in a conversation, so null becomes undefined before it reaches
 * Avatar. Size, border and test ID pass through unchanged.
 */
export function ChatAvatar({ person, avatarStyles, ...others }: Props) {
  const styles = useReadableAvatarStyles(avatarStyles);
  return (
    <Avatar
      firstName={person.firstName ?? undefined}
      lastName={person.lastName ?? undefined}
      profileImage={person.profileImageUrl ?? undefined}
      contactItemStyle={styles}
      {...others}
    />
  );
}
