import { type ReactNode, useState } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useStylesContext } from '@/theme';
import { AppointmentStatusBar } from '../../appointmentCards/AppointmentStatusBar';
import { ATTENDEE_APPOINTMENT_STATUS } from '../../constants';
import { Icon } from '../../icons/Icon';
import { injectTestId } from '../../testIds';
import type { CardBox } from '../dayGeometry';
import { calendarTestIds } from '../testIds';
import { Content } from './Content';
import { getCardContentAccessibilityLabel, getCardContents } from './cardContents';
import { useCardTimeRange } from './useCardTimeRange';

interface CardProps {
  name: string;
  location?: string | null;
  startTime: string;
  endTime: string;
  onPress?: () => void;
  containerStyles: CardBox;
  testID?: string;
}

interface ItemCardProps extends CardProps {
  testID: string;
  partIds: Record<'timeRange' | 'locationIcon', string>;
  /** An element at the card's left edge, which replaces the padding there. */
  bar?: ReactNode;
  nameRowStyle?: StyleProp<ViewStyle>;
}

function ItemCard({ name, location, containerStyles, onPress, testID, partIds, ...card }: ItemCardProps) {
  const { session, appointment } = useStylesContext().styles.cards.schedule;
  const { timeRange, timeRangeAccessible } = useCardTimeRange(card);
  const room = getCardContents(containerStyles.height, useWindowDimensions().fontScale);
  const [hasLongName, setHasLongName] = useState(false);
  const lowLayout = room.isMedium ? [session.twoLineContainer, styles.unpadded] : session.singleLineContainer;

  return (
    <View style={containerStyles}>
      <Pressable
        {...injectTestId(testID)}
        role="button"
        aria-label={getCardContentAccessibilityLabel({ name, location, timeRange: timeRangeAccessible })}
        onPress={onPress}
        style={({ pressed }) => [styles.card, pressed ? session.active : session.inactive]}
      >
        {card.bar}
        <View
          style={[
            styles.texts,
            room.isTall ? session.multiLineContainer : lowLayout,
            card.bar ? appointment.containerStyles : undefined,
          ]}
        >
          {room.showsTimeRange && (
            <Content text={timeRange} style={session.timeRange} testID={testID + partIds.timeRange} />
          )}
          <View
            style={[
              appointment.contentContainer,
              !room.showsTimeRange && styles.shrinking,
              card.nameRowStyle,
            ]}
          >
            <Content
              text={name}
              maxNumberOfLines={room.nameLines}
              onTextLayout={({ nativeEvent }) => nativeEvent.lines.length > 2 && setHasLongName(true)}
              style={[session.name, styles.shrinking]}
              testID={`${testID}-name`}
            />
          </View>
          {location && room.showsLocation && !hasLongName ? (
            <View style={styles.location}>
              <Icon
                name="location_small"
                color={session.location.color}
                style={styles.locationIcon}
                testID={testID + partIds.locationIcon}
              />
              <Content
                text={location}
                style={[session.location, styles.shrinking]}
                testID={`${testID}-location`}
              />
            </View>
          ) : null}
        </View>
      </Pressable>
    </View>
  );
}

export function SessionCard({ testID = calendarTestIds.SESSION_CARD, ...card }: CardProps) {
  const partIds = { timeRange: `-timerange-${card.name}`, locationIcon: '-location-icon' };
  return <ItemCard {...card} testID={testID} partIds={partIds} />;
}

/** The card of an appointment. Until the appointment is confirmed, the card is faded and has a striped edge. */
export function AppointmentCard({
  status,
  testID = calendarTestIds.APPOINTMENT_CARD,
  ...card
}: CardProps & { status?: string | null }) {
  const { contentContainerPending } = useStylesContext().styles.cards.schedule.appointment;
  const isConfirmed = status?.toLowerCase() === ATTENDEE_APPOINTMENT_STATUS.CONFIRMED;
  return (
    <ItemCard
      {...card}
      testID={testID}
      partIds={{ timeRange: '-timeRange', locationIcon: '-locationIcon' }}
      bar={
        <AppointmentStatusBar
          isConfirmed={isConfirmed}
          containerHeight={card.containerStyles.height}
          testID={testID}
        />
      }
      nameRowStyle={!isConfirmed && contentContainerPending}
    />
  );
}

const styles = StyleSheet.create({
  card: { height: '100%', flexDirection: 'row' },
  texts: { flex: 1 },
  // With a padding, browsers would squeeze the texts.
  unpadded: { paddingVertical: 0 },
  shrinking: { flexShrink: 1 },
  location: { flexDirection: 'row', alignItems: 'flex-start' },
  locationIcon: { width: 12, height: 12, marginTop: 2, marginRight: 2 },
});
