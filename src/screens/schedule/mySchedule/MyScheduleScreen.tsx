import { useIsFocused } from '@react-navigation/native';
import { MyScheduleView } from '@/components/calendar/MyScheduleView';
import { ScheduleError } from '@/components/calendar/scheduleStates';
import { calendarTestIds } from '@/components/calendar/testIds';
import { useAppState } from '@/components/device/useAppState';
import { BelowHeader } from '@/components/screen/bodies';
import type { TabBindings } from '@/components/topTabs/AnimatedTopTabView';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';
import { NavigationActions } from '@/navigation/navigationActions';
import { useEventReplicationStateMachine } from '@/replication/eventStateMachine';
import { formatStartOfMinute, getDeviceTimezone } from '@/services/dates';
import { getNow } from '@/services/serverTime';
import { LockedContentMessage } from '@/shared/gates/LockedContent';
import { withScheduleAccess } from '@/shared/sessions/scheduleAccess';
import { TrackView } from '@/shared/tracking/screenTime';
import { CalendarDay } from './CalendarDay';
import { useScheduleDates } from './useScheduleDates';
import { useSelectedDay } from './useSelectedDay';

/** Returns the current time. Renders the caller again when the user returns to the app. */
function useNow(): string {
  useAppState();
  return formatStartOfMinute(getNow());
}

const LoginPrompt = ({ text }: { text: TextKey }) => (
  <LockedContentMessage
    text={text}
    link="Schedule-MySchedule-LoginPrompt-Link"
    testID={calendarTestIds.EMPTY}
  />
);

interface Props {
  isLoggedIn: boolean;
  activeRoute: boolean;
}

function MySchedule({ isLoggedIn, activeRoute }: Props) {
  const { eventId } = useEventContext();
  const { translate, selectedTimezone: timezone = getDeviceTimezone() } = useLocale();
  const { statusChecks } = useEventReplicationStateMachine(eventId, { statusChecks: ['isChangingUser'] });
  const isFocused = useIsFocused();
  const now = useNow();
  const { dates, isAllSessionsVisible, ...schedule } = useScheduleDates(timezone, isLoggedIn);
  const { day, sessionDate, requests, selectDay } = useSelectedDay(
    schedule.isCurrent ? dates : [],
    now,
    timezone,
    isFocused && activeRoute,
  );

  if (schedule.hasFailed) return <ScheduleError onRetry={schedule.retry} />;
  if (!isLoggedIn && !statusChecks.isChangingUser) {
    return <LoginPrompt text="Schedule-MySchedule-LockedLoginPrompt-Body" />;
  }
  return (
    <MyScheduleView
      timezone={timezone}
      dates={dates}
      selectedDate={day}
      onDateSelect={selectDay}
      loading={schedule.isFirstLoad || statusChecks.isChangingUser}
      isAllSessionsVisible={isAllSessionsVisible}
      canCreateAppointment={schedule.canCreateAppointment}
      onCreateAppointmentButtonPress={() =>
        NavigationActions.openAppointmentWebView(eventId, {
          name: translate('Universal-Create'),
          operation: 'create',
        })
      }
    >
      {day && (
        <CalendarDay
          // A new key mounts the day again, so that it scrolls to the requested time.
          key={`${day} ${requests}`}
          day={day}
          timezone={timezone}
          indicatorTime={now}
          selectedSessionDate={sessionDate}
          isLastDay={day === dates.at(-1)}
          activeRoute={activeRoute}
          showsAppointments={schedule.showsAppointments}
          isAllSessionsVisible={isAllSessionsVisible}
        />
      )}
    </MyScheduleView>
  );
}

const LockedSchedule = () => <LoginPrompt text="Schedule-MySchedule-LoginPrompt-Body" />;

/**
 * Tracks how long the tab is viewed. The tab stays mounted while the other one is open, but that time doesn't count.
 */
const TimedSchedule = (props: Props) => (
  <>
    {props.activeRoute && <TrackView fact={{ id: 'my_schedule_viewed' }} />}
    <MySchedule {...props} />
  </>
);

const GatedSchedule = withScheduleAccess(TimedSchedule, LockedSchedule);

/** The attendee's own sessions and appointments, one day at a time. */
export function MyScheduleScreen({
  headerHeight,
  activeRoute,
}: Pick<TabBindings, 'headerHeight' | 'activeRoute'>) {
  return (
    <BelowHeader headerHeight={headerHeight}>
      <GatedSchedule activeRoute={activeRoute} />
    </BelowHeader>
  );
}
