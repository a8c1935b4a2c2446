import { useContext, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { ATTENDEE_CONNECTION_STATUS } from '@/services/connectionStatus';
import { ThemeContext } from '@/theme';
import { Avatar } from '../avatar/Avatar';
import { IconButton } from '../buttons/IconButton';
import { getCardAvatarStyles, getCardTextColor } from '../cards/cardStyles';
import { type ContactAction, ContactButton } from '../connectionCards/ContactButton';
import { PersonCard, type PersonCardItem } from '../connectionCards/PersonCard';
import { useThemedStyles } from '../useThemedStyles';

export interface RecommendationCardItem extends PersonCardItem {
  contactId: string | null;
  firstName: string | null;
  lastName: string | null;
  profilePicture?: string | null;
  canMeet?: boolean | null;
  guest?: boolean;
  connectionStatus?: string | null;
}

export interface RecommendationCardProps<Item> {
  item: Item;
  onItemPress: (attendeeId: string) => void;
  onDismiss: (attendeeId: string) => void;
  buttonActions: {
    onPressAppointment: (attendeeId: string) => void;
    onPressConnect: (contactId: string | null, item: Item) => Promise<unknown>;
    onPressMessage: (item: Item) => void;
  };
  appointmentEnabled?: boolean;
  connectionsEnabled?: boolean;
  messageEnabled?: boolean;
  testID?: string;
}

const { CONNECTED, DECLINED, NOT_CONNECTED } = ATTENDEE_CONNECTION_STATUS;

function useWayToContact<Item extends RecommendationCardItem>(
  props: RecommendationCardProps<Item>,
): ContactAction {
  const { item, buttonActions } = props;
  const [isConnecting, setIsConnecting] = useState(false);
  const canBeInvited = !item.guest && [NOT_CONNECTED, DECLINED].some((is) => is === item.connectionStatus);

  async function connect(): Promise<void> {
    setIsConnecting(true);
    try {
      await buttonActions.onPressConnect(item.contactId, item);
    } finally {
      setIsConnecting(false);
    }
  }

  if (item.canMeet && props.appointmentEnabled) {
    return { kind: 'schedule-appointment', onPress: () => buttonActions.onPressAppointment(item.id) };
  }
  if (props.connectionsEnabled && canBeInvited) {
    return { kind: 'connect', onPress: connect, loading: isConnecting };
  }
  if (props.messageEnabled) return { kind: 'message', onPress: () => buttonActions.onPressMessage(item) };
  return { kind: 'profile', onPress: () => props.onItemPress(item.id) };
}

/** A card that recommends an attendee whom the user might want to meet. */
export function RecommendationCard<Item extends RecommendationCardItem>(
  props: RecommendationCardProps<Item>,
) {
  const { item, onItemPress, onDismiss, testID = 'recommendation-card' } = props;
  const { translate } = useLocale();
  const { theme } = useContext(ThemeContext);
  const { avatar, ...avatarParts } = useThemedStyles(getCardAvatarStyles);
  const borderWidth = item.connectionStatus === CONNECTED ? 4 : 0;
  const way = useWayToContact(props);
  return (
    <PersonCard
      item={item}
      testKey={item.id}
      onItemPress={onItemPress}
      style={styles.card}
      testID={testID}
      corner={
        <IconButton
          size="medium"
          iconName="close_medium"
          textColor={getCardTextColor(theme)}
          aria-label={translate('RecommendationCard-DismissButton-AccessibilityLabel', {
            name: item.fullName,
          })}
          onPress={() => onDismiss(item.id)}
          style={styles.dismiss}
          testID={`${testID}-dismiss-${item.id}`}
        />
      }
      avatar={
        <Avatar
          size={144}
          firstName={item.firstName ?? undefined}
          lastName={item.lastName ?? undefined}
          profileImage={item.profilePicture ?? undefined}
          contactItemStyle={{ ...avatarParts, avatar: { ...avatar, borderWidth, marginBottom: 24 } }}
          testID={`${testID}-avatar-${item.id}`}
        />
      }
    >
      <ContactButton {...way} person={item} testID={testID} />
    </PersonCard>
  );
}

const styles = StyleSheet.create({
  card: { width: 247 },
  // Places the button's icon 16 points from the card's edges. The button itself is larger.
  dismiss: { position: 'absolute', top: 4, right: 4, zIndex: 1 },
});
