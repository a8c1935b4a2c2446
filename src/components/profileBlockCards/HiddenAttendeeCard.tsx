import { StyleSheet, View } from 'react-native';
import type { AppTheme } from '@/theme';
import { Avatar } from '../avatar/Avatar';
import { getCardAvatarStyles, getCardContainerStyles, getCardTextColor } from '../cards/cardStyles';
import { Icon } from '../icons/Icon';
import { MAX_COLUMN_WIDTH } from '../tabletLayout';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';

export interface HiddenAttendee {
  firstName?: string | null;
  lastName?: string | null;
  profileImageUrl?: string | null;
}

const PICTURE_SIZE = 88;

const getThemedStyles = (theme: AppTheme) => ({
  color: getCardTextColor(theme),
  avatar: getCardAvatarStyles(theme, PICTURE_SIZE),
});

interface PicturesProps {
  attendee: HiddenAttendee;
  testID: string;
}

/** Illustrates what it means to become visible: an arrow leads from a silhouette to the user's photo. */
export function GoVisibleIllustration({ attendee, testID }: PicturesProps) {
  const { color, avatar } = useThemedStyles(getThemedStyles);
  return (
    <View style={styles.row}>
      <Icon
        {...injectTestId(`${testID}-profile-image-placeholder`)}
        name="hidden_attendee"
        color={color}
        style={styles.silhouette}
      />
      <Icon {...injectTestId(`${testID}-arrow-icon`)} name="submit_medium" color={color} />
      <Avatar
        size={PICTURE_SIZE}
        firstName={attendee.firstName ?? undefined}
        lastName={attendee.lastName ?? undefined}
        profileImage={attendee.profileImageUrl ?? undefined}
        contactItemStyle={avatar}
        testID={`${testID}-avatar`}
      />
    </View>
  );
}

export function HiddenAttendeeCard({
  attendee,
  testID = 'hidden-profile-card',
}: {
  attendee: HiddenAttendee;
  testID?: string;
}) {
  const cardContainerStyles = useThemedStyles(getCardContainerStyles);
  return (
    <View {...injectTestId(testID)} style={[cardContainerStyles, styles.card]}>
      <GoVisibleIllustration attendee={attendee} testID={`${testID}-go-visible`} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    maxWidth: MAX_COLUMN_WIDTH,
    marginHorizontal: 16,
    marginBottom: 24,
    paddingVertical: 40,
    paddingHorizontal: 36,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  silhouette: { width: PICTURE_SIZE, height: PICTURE_SIZE },
});
