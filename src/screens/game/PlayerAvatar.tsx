import { Avatar } from '@/components/avatar/Avatar';
import { useStylesContext } from '@/theme';

export interface PlayingAttendee {
  firstName?: string | null;
  lastName?: string | null;
  profileImageUrl?: string | null;
}

export function PlayerAvatar({
  attendee,
  size,
  testID,
}: {
  attendee: PlayingAttendee;
  size: number;
  testID: string;
}) {
  const { item } = useStylesContext().styles.lists.contact;
  const disc = { width: size, height: size, borderRadius: size / 2, marginRight: 0 };
  return (
    <Avatar
      firstName={attendee.firstName ?? undefined}
      lastName={attendee.lastName ?? undefined}
      profileImage={attendee.profileImageUrl ?? undefined}
      size={size}
      contactItemStyle={{ ...item, avatar: [item.avatar, disc], photo: [item.photo, disc] }}
      testID={testID}
    />
  );
}
