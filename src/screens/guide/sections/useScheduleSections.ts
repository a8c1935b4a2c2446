import { getServerTime } from '@/services/serverTime';
import { DEFAULT_CONTENT_TYPES } from '@/shared/contentVisibility/visibilityRules';
import { usePlexaConfig } from '@/shared/event/usePlexaConfig';
import { countPendingRequests, findHappeningNow, findItemsStartingToday } from '../todaysItems';
import { type Guide, hasFeature, maySee } from './guide';
import { useHappeningNowSessionActions } from './useHappeningNowSessionActions';

/**
 * Returns the sections for the attendee's current and next sessions and appointments, and for pending appointment
 * requests.
 */
export function useScheduleSections(guide: Guide, now: Date) {
  const { isPlexaWebEnabled } = usePlexaConfig(guide.eventId);
  const { event, user, isLoggedIn, open } = guide;
  const hasAppointments =
    isPlexaWebEnabled && hasFeature(guide, 'APPOINTMENTS') && event.appointmentEvent?.id;
  const appointments = (hasAppointments ? user.attendeeAppointments : []).map((appointment) => ({
    ...appointment,
    name: appointment.name ?? '',
    onPress: () => open.appointment(appointment.startTime),
  }));
  const sessions = user.schedule.map((session) => ({
    ...session,
    name: session.name ?? '',
    onPress: () => open.session(session.id),
    onRemove: () => guide.addOrRemoveSessionForCurrentUser({ ...session, isInSchedule: true }),
  }));
  const all = findItemsStartingToday([...event.eventGuideSessions, ...appointments], now);
  const mine = findItemsStartingToday([...sessions, ...appointments], now);
  const happeningNow = findHappeningNow(all, mine, now);
  const sessionsNow = user.schedule.filter(
    ({ id }) => isLoggedIn && happeningNow.some((item) => item.id === id),
  );
  const singleSessionActions = useHappeningNowSessionActions(sessionsNow, guide.eventId);
  if (!isLoggedIn) return {};

  // Uses the server time instead of `now`, which developers can override: the service decides whether a request can
  // still be answered.
  const pendingAppointmentsCount = countPendingRequests(appointments, new Date(getServerTime()));
  const shared = {
    isLoggedIn,
    onViewAllSessionsPressed: open.allSessions,
    isAllSessionsVisible: maySee(guide, DEFAULT_CONTENT_TYPES.ALL_SESSIONS),
    hideEnrollment: Boolean(event.areAllSessionsIncluded),
  };
  return {
    happeningNow: {
      ...shared,
      registeredSessionsAndAppointments: happeningNow,
      singleSessionActions,
      isSessionStreaming: guide.isSessionStreaming,
    },
    upNext: {
      ...shared,
      currentTime: now,
      allSessionsAndAppointmentsToday: all,
      registeredSessionsAndAppointmentsToday: mine,
      onScheduleSomethingPress: open.allSessions,
    },
    appointments:
      pendingAppointmentsCount > 0
        ? { pendingAppointmentsCount, onPress: open.appointmentRequests }
        : undefined,
  };
}
