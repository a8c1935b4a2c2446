/*
 * Turns the attendee's schedule into cards for what is running now and what comes next. The
 * running items arrive already chosen, while the next ones are worked out here from the current
 * time with findUpNext. Sessions and appointments from both sections go through ScheduleCard,
 * which picks a layout by their number; a free slot gets a prompt to schedule something instead.
 * Neither section renders for someone who is not logged in.
 */
import { View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import type { CardAction } from '../../cards/Card2';
import { ScheduleSomething } from './freeTimeCards';
import {
  type MultipleProps,
  MultipleSessionsAndAppointments,
  type ScheduleItem,
  SingleSessionOrAppointment,
} from './scheduleCards';
import { findUpNext, type Timed } from './scheduleTiming';

interface Shared
  extends Pick<MultipleProps, 'onViewAllSessionsPressed' | 'isAllSessionsVisible' | 'hideEnrollment'> {
  isLoggedIn?: boolean;
}

export interface HappeningNowProps extends Shared, Pick<MultipleProps, 'isSessionStreaming'> {
  /** The sessions and appointments in progress. */
  registeredSessionsAndAppointments: readonly ScheduleItem[];
  singleSessionActions?: readonly CardAction[];
}

export interface UpNextProps extends Shared {
  currentTime: Date;
  /**
   * Needs no more than start and end times, because these items serve to find free time and are
   * not drawn.
   */
  allSessionsAndAppointmentsToday: readonly Timed[];
  registeredSessionsAndAppointmentsToday: readonly ScheduleItem[];
  onScheduleSomethingPress?: () => void;
}

/** Shows a single item as a card of its own, and several items as a conflict in one card. */
function ScheduleCard({
  singleSessionActions,
  isCurrentSession,
  ...list
}: MultipleProps & { singleSessionActions?: readonly CardAction[]; isCurrentSession?: boolean }) {
  const [item, ...others] = list.registeredSessionsAndAppointments;
  if (!item) return null;
  // A conflict card gets neither the single-session actions nor the current-session flag, since
  // both were taken out of the list props above.
  if (others.length > 0) return <MultipleSessionsAndAppointments {...list} />;
  return (
    <SingleSessionOrAppointment
      title={list.title}
      registeredSessionOrAppointment={item}
      singleSessionActions={singleSessionActions}
      isCurrentSession={isCurrentSession}
      isSessionStreaming={list.isSessionStreaming}
    />
  );
}

export function HappeningNowSection({ isLoggedIn, ...card }: HappeningNowProps) {
  const { translate } = useLocale();
  const { containerStyle } = useStylesContext().styles.screens.eventGuide;
  if (!isLoggedIn || card.registeredSessionsAndAppointments.length === 0) return null;
  return (
    <View style={containerStyle}>
      <ScheduleCard {...card} title={translate('Home-HappeningNow')} isCurrentSession />
    </View>
  );
}

export function UpNextSection({
  isLoggedIn,
  currentTime,
  allSessionsAndAppointmentsToday: all,
  registeredSessionsAndAppointmentsToday: mine,
  onScheduleSomethingPress,
  ...card
}: UpNextProps) {
  const title = useLocale().translate('Home-UpNext');
  // At 10:00, an own session at 11:30 is within 120 minutes and is returned. If the next own
  // session is at 13:00 but another one starts at 10:30, the result is "freeTime" when the running
  // sessions end by 10:15, which leaves the required 15 minutes, and undefined when one ends at
  // 10:20.
  const next = isLoggedIn && findUpNext(all, mine, currentTime);
  if (!next) return null;
  if (next !== 'freeTime')
    return <ScheduleCard {...card} title={title} registeredSessionsAndAppointments={next} />;
  return (
    <ScheduleSomething
      title={title}
      onScheduleSomethingPress={onScheduleSomethingPress}
      isAllSessionsVisible={card.isAllSessionsVisible}
    />
  );
}
