import { STYLE_OVERRIDE_CONTEXT_TYPE } from '@/theme';
import { navigate } from '../navigationRef';
import type { RouteParams } from '../routeParams';
import {
  getNestedScreenParams,
  type OpenMode,
  openInMode,
  pushEventScreenByRoute,
  replaceEventScreenByRoute,
} from './openEventScreen';

function openAppointmentWebView(
  eventId: string,
  params: RouteParams['AppointmentWebView'],
  mode?: OpenMode,
  backToHome?: boolean,
): void {
  const styleOverrideKey = STYLE_OVERRIDE_CONTEXT_TYPE.ALL_SESSIONS;
  openInMode(eventId, 'AppointmentWebView', { ...params, styleOverrideKey }, mode, backToHome);
}

/** Opens screens about sessions, appointments, live questions and polls. */
export const scheduleActions = {
  openAppointmentWebView,

  openViewAppointmentWebView(
    eventId: string,
    name: string,
    id: string,
    appointmentType?: string,
    errorResx?: string | null,
    mode?: OpenMode,
    backToHome?: boolean,
  ): void {
    const [appointmentId] = id.split('/');
    const params = { name, operation: 'view', appointmentId, appointmentType, errorResx } as const;
    openAppointmentWebView(eventId, params, mode, backToHome);
  },

  openAppointments(eventId: string): void {
    pushEventScreenByRoute(eventId, 'Appointments');
  },

  openAddToCalendarWebView(eventId: string, params: RouteParams['AddToCalendarWebView']): void {
    pushEventScreenByRoute(eventId, 'AddToCalendarWebView', params);
  },

  openSessionDetail(
    environment: string,
    eventId: string,
    sessionId: string,
    mode?: OpenMode,
    backToHome?: boolean,
  ): void {
    openInMode(eventId, 'SessionDetail', { sessionId, environment }, mode, backToHome);
  },

  openScheduleSearch(eventId: string): void {
    navigate('ScheduleSearchScreen', { eventId });
  },

  openConflictingSessions(
    eventId: string,
    title: string,
    subtitle: string,
    conflicts: RouteParams['ScheduleConflicts']['conflicts'],
  ): void {
    pushEventScreenByRoute(eventId, 'ScheduleConflicts', { title, subtitle, conflicts });
  },

  openAvailableSessions(eventId: string, startTime: string, endTime: string): void {
    pushEventScreenByRoute(eventId, 'AvailableSessions', { startTime, endTime });
  },

  openSessionConflict(
    eventId: string,
    selectedSessionId: string,
    conflictingSessionIds: readonly string[],
  ): void {
    navigate('SessionConflict', { eventId, selectedSessionId, conflictingSessionIds });
  },

  openSessionGroupSelectSession(
    eventId: string,
    selectedSessionId: string,
    sessionsInGroupIds: readonly string[],
  ): void {
    navigate('SessionGroupSelectSession', { eventId, selectedSessionId, sessionsInGroupIds });
  },

  openOnDemand(eventId: string, params?: RouteParams['OnDemand']): void {
    pushEventScreenByRoute(eventId, 'OnDemand', params);
  },

  openLiveQAAttendee(params: RouteParams['LiveQAAttendee']): void {
    navigate('LiveQAAttendee', params);
  },

  openLiveQAWriteAnswer(params: RouteParams['WriteAnswer']): void {
    navigate('QAWriteAnswerStackNavigator', getNestedScreenParams('WriteAnswer', params));
  },

  openLiveQATimeSettings(params: RouteParams['TimeSettings']): void {
    navigate('TimeSettingsStackNavigator', getNestedScreenParams('TimeSettings', params));
  },

  openLivePolling(eventId: string, params: RouteParams['LivePolling']): void {
    pushEventScreenByRoute(eventId, 'LivePolling', params);
  },

  openLivePollingDetail(eventId: string, params: RouteParams['LivePollingDetail'], mode?: OpenMode): void {
    if (mode === 'REPLACE') {
      replaceEventScreenByRoute(eventId, 'LivePollingDetail', { ...params, stackAnimation: 'none' });
    } else pushEventScreenByRoute(eventId, 'LivePollingDetail', params);
  },
};
