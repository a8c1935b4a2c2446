/*
 * Renders what the attendee has in the schedule at one time: a single large card for one item, or
 * a card with rows for several. In both, `attendeeAppointmentStatus` decides between the
 * appointment and the session variant. The components keep no list of their own: a row's button
 * calls `onRemove`, and the row disappears only when the parent passes new items.
 */
import { View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { Card2Appointment } from '../../appointmentCards/Card2Appointment';
import { Card4Appointment } from '../../appointmentCards/Card4Appointment';
import { Card2, type CardAction } from '../../cards/Card2';
import { CardList } from '../../lists/CardList';
import { injectTestId } from '../../testIds';
import { GuideSectionTitle } from '../GuideSectionTitle';
import { guideLayout } from '../guideLayout';
import { guideTestIds } from '../testIds';
import { type FeaturedSession, FeaturedSessionListItem } from './FeaturedSessionListItem';
import { formatSubtitle } from './sessionTimes';

/** A session in the attendee's schedule. If it has a status, it is an appointment. */
export interface ScheduleItem extends Pick<FeaturedSession, 'id' | 'enrollmentPermissions'> {
  name: string;
  startTime: string;
  endTime: string;
  locationName?: string | null;
  /**
   * Null or undefined makes the item a session.
   */
  attendeeAppointmentStatus?: string | null;
  onPress: () => void;
  /** Removes the session from the schedule. */
  onRemove?: () => Promise<unknown>;
}

interface Shared {
  title: string;
  /**
   * Asked only for sessions; appointments are drawn without a streaming state.
   */
  isSessionStreaming?: (sessionId: string) => boolean;
}

interface SingleProps extends Shared {
  registeredSessionOrAppointment: ScheduleItem;
  /**
   * Like the badge of a current session, these actions reach only the card of a session, not that
   * of an appointment.
   */
  singleSessionActions?: readonly CardAction[];
  isCurrentSession?: boolean;
}

export interface MultipleProps extends Shared {
  registeredSessionsAndAppointments: readonly ScheduleItem[];
  onViewAllSessionsPressed?: () => void;
  /**
   * Counts only together with the number of items: with `true`, four items get the button to view
   * all and three don't.
   */
  isAllSessionsVisible?: boolean;
  hideEnrollment?: boolean;
}

/**
 * Of five items, the first three become rows, and the others are reached with the button in the
 * title.
 */
const MAX_ROWS = 3;

export function SingleSessionOrAppointment({
  title,
  registeredSessionOrAppointment: item,
  singleSessionActions,
  isCurrentSession = false,
  isSessionStreaming,
}: SingleProps) {
  const { translate, formatDateTimeRange } = useLocale();
  const { cardList } = useStylesContext().styles.screens.eventGuide;
  const status = item.attendeeAppointmentStatus;
  // The props that both kinds of card have in common. An item without a location gets neither a
  // subtitle nor its icon, and the time stays in `subtitle2` either way. In `style`, `cardList`
  // comes last, so the theme's styles win over the shared layout.
  const card = {
    title: item.name,
    subtitle: item.locationName ?? undefined,
    subtitleIcon: item.locationName ? ('location_small' as const) : undefined,
    subtitle2: formatSubtitle(formatDateTimeRange, item.startTime, item.endTime),
    onPress: item.onPress,
    style: [guideLayout.card, cardList],
  };
  return (
    <View {...injectTestId(status ? guideTestIds.SINGLE_APPOINTMENT : guideTestIds.SINGLE_SESSION)}>
      <GuideSectionTitle title={title} />
      {status ? (
        <Card2Appointment {...card} status={status} />
      ) : (
        <Card2
          {...card}
          badge={isCurrentSession ? translate('Home-CurrentSession') : undefined}
          actions={singleSessionActions}
          showStreamingNow={isSessionStreaming?.(item.id)}
          backgroundImageKey="speaker_placeholder"
        />
      )}
    </View>
  );
}

/** A card with sessions and appointments of the attendee that are at the same time. */
export function MultipleSessionsAndAppointments({
  title,
  registeredSessionsAndAppointments: items,
  onViewAllSessionsPressed,
  isAllSessionsVisible,
  hideEnrollment,
  isSessionStreaming,
}: MultipleProps) {
  const { translate, formatDateTimeRange } = useLocale();
  const { cardList } = useStylesContext().styles.screens.eventGuide;
  // Cutting the list before mapping keeps `position` between 0 and 2. The keys are ids, which
  // therefore have to be unique: with positions as keys, the row that moves up after a removal
  // would inherit the loader of the removed one. `isInSchedule` is set to true because these items
  // come from the attendee's schedule, so the button of a row removes.
  const rows = items
    .slice(0, MAX_ROWS)
    .map((item, position) =>
      item.attendeeAppointmentStatus ? (
        <Card4Appointment
          key={item.id}
          title={item.name}
          subtitle={formatSubtitle(formatDateTimeRange, item.startTime, item.endTime)}
          status={item.attendeeAppointmentStatus}
          onPress={item.onPress}
          testID={`Card4Appointment-${position}`}
        />
      ) : (
        <FeaturedSessionListItem
          key={item.id}
          session={{ ...item, isInSchedule: true }}
          onPress={item.onPress}
          onAddOrRemoveSession={item.onRemove}
          hideEnrollment={hideEnrollment}
          showStreamingNow={isSessionStreaming?.(item.id)}
        />
      ),
    );
  // The badge for a conflict doesn't depend on the number of items, so callers should use this
  // component only for items that are at the same time.
  return (
    <View {...injectTestId(guideTestIds.MULTIPLE_SESSIONS)}>
      <GuideSectionTitle
        title={title}
        showViewAllButton={items.length > MAX_ROWS && isAllSessionsVisible}
        onViewAllPressed={onViewAllSessionsPressed}
      />
      <CardList
        items={rows}
        badge={translate('Home-ScheduleConflict')}
        style={[guideLayout.card, cardList]}
      />
    </View>
  );
}
