import { StyleSheet } from 'react-native';
import { useLocale } from '@/localization/localeContext';
import type { AppTheme } from '@/theme';
import { Avatar } from '../avatar/Avatar';
import { OutlinedButton } from '../buttons/OutlinedButton';
import { getCardAvatarStyles } from '../cards/cardStyles';
import { useThemedStyles } from '../useThemedStyles';
import { type ConnectionCardItem, PersonCard } from './cardParts';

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

/** The closest way to get in touch that is open. */
function chooseButton<Item extends ConnectionCardItem>(props: Props<Item>) {
  const { item, buttonActions } = props;
  if (item.attendee?.canMeet && props.appointmentEnabled) {
    return {
      kind: 'schedule-appointment',
      label: 'Universal-Schedule-Appointment',
      spokenLabel: 'CarouselProfileCard-AppointmentButton-AccessibilityLabel',
      icon: 'schedule_medium',
      onPress: () => buttonActions.onPressAppointment(item.id),
    } as const;
  }
  if (props.messageEnabled) {
    return {
      kind: 'message',
      label: 'Connect-Message-Button',
      spokenLabel: 'CarouselProfileCard-MessageButton-AccessibilityLabel',
      icon: 'message',
      onPress: () => buttonActions.onPressMessage(item),
    } as const;
  }
  return {
    kind: 'profile',
    label: 'Connect-Profile-Button',
    spokenLabel: 'CarouselProfileCard-ViewProfileButton-AccessibilityLabel',
    icon: 'profile_medium',
    onPress: () => props.onItemPress(item.id),
  } as const;
}

/** Somebody whom the user is connected with. */
export function ConnectionCard<Item extends ConnectionCardItem>(props: Props<Item>) {
  const { item, onItemPress, testID = 'connection-card' } = props;
  const { translate } = useLocale();
  const avatarStyles = useThemedStyles(borderedAvatar);
  const button = chooseButton(props);
  return (
    <PersonCard
      item={item}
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
      <OutlinedButton
        multiline
        label={translate(button.label)}
        accessibilityLabel={translate(button.spokenLabel, { name: item.fullName })}
        iconName={button.icon}
        onPress={button.onPress}
        testID={`${testID}-${button.kind}-${item.id}`}
      />
    </PersonCard>
  );
}

const styles = StyleSheet.create({ card: { width: 247 } });
