import { StyleSheet } from 'react-native';
import type { AppTheme } from '@/theme';
import { Avatar } from '../avatar/Avatar';
import { getCardAvatarStyles } from '../cards/cardStyles';
import { useThemedStyles } from '../useThemedStyles';
import { type ContactAction, ContactButton } from './ContactButton';
import { ConnectedMark, type ConnectionCardItem, PersonCard } from './PersonCard';

interface Props<Item> {
  item: Item;
  onItemPress: (attendeeId: string) => void;
  buttonActions: { onPressAppointment: (attendeeId: string) => void; onPressMessage: (item: Item) => void };
  appointmentEnabled?: boolean;
  messageEnabled?: boolean;
  testID?: string;
}

function borderedAvatar(theme: AppTheme) {
  const styles = getCardAvatarStyles(theme);
  return { ...styles, avatar: { ...styles.avatar, borderWidth: 4, marginBottom: 24 } };
}

/** Returns the most personal way of contact that is available. */
function getContactAction<Item extends ConnectionCardItem>(props: Props<Item>): ContactAction {
  const { item, buttonActions } = props;
  if (item.attendee?.canMeet && props.appointmentEnabled) {
    return { kind: 'schedule-appointment', onPress: () => buttonActions.onPressAppointment(item.id) };
  }
  if (props.messageEnabled) return { kind: 'message', onPress: () => buttonActions.onPressMessage(item) };
  return { kind: 'profile', onPress: () => props.onItemPress(item.id) };
}

/** The card of an attendee with whom the user is connected. */
export function ConnectionCard<Item extends ConnectionCardItem>(props: Props<Item>) {
  const { item, onItemPress, testID = 'connection-card' } = props;
  const avatarStyles = useThemedStyles(borderedAvatar);
  return (
    <PersonCard
      item={item}
      testKey={item.contactId}
      corner={<ConnectedMark testID={`${testID}-connection-${item.contactId}`} />}
      onItemPress={onItemPress}
      style={styles.card}
      testID={testID}
      avatar={
        <Avatar
          size={144}
          firstName={item.firstName}
          lastName={item.lastName}
          profileImage={item.profileImage}
          contactItemStyle={avatarStyles}
          testID={`${testID}-avatar-${item.contactId}`}
        />
      }
    >
      <ContactButton {...getContactAction(props)} person={item} testID={testID} />
    </PersonCard>
  );
}

const styles = StyleSheet.create({ card: { width: 247 } });
