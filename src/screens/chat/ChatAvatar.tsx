import { Avatar, type AvatarProps } from '@/components/avatar/Avatar';
import { useReadableInitials } from '@/components/avatar/useReadableInitials';
import type { ConversationAttendee } from '@/navigation/routeParams';

export type Pictured = Pick<ConversationAttendee, 'firstName' | 'lastName' | 'profileImageUrl'>;

type Props = Pick<AvatarProps, 'size' | 'showBorder' | 'testID'> & {
  person: Pictured;
  look: AvatarProps['contactItemStyle'];
};

export function ChatAvatar({ person, look, ...others }: Props) {
  return (
    <Avatar
      firstName={person.firstName ?? undefined}
      lastName={person.lastName ?? undefined}
      profileImage={person.profileImageUrl ?? undefined}
      contactItemStyle={useReadableInitials(look)}
      {...others}
    />
  );
}
