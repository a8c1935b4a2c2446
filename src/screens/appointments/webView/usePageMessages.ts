import { useApolloClient } from '@apollo/client/react';
import { useRef } from 'react';
import { useFocusCheck } from '@/components/navigationHooks';
import { useEventContext } from '@/database/eventContext';
import type { TextKey } from '@/localization/textKey';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import type { PageMessage } from '@/platform/content/WebViewProps';
import { Logger } from '@/services/logging/logger';
import { deleteAppointment, saveAppointment } from '@/shared/appointments/appointmentDocuments';
import { useMarkInvitationRead } from '@/shared/appointments/useMarkInvitationRead';
import { findMeeting, joinMeeting } from './meetings';
import {
  type AppointmentPageMessage,
  formatAppointmentWebViewPayload,
  formatPersonalTimeWebViewPayload,
  parsePageMessage,
} from './pageMessages';
import { getOrigin } from './pageUrls';

const logger = new Logger('AppointmentWebViewScreen');

export interface PageOptions {
  uri: string;
  attendeeId: string;
  onSuccess: (text: TextKey) => void;
  onMeetingNotFound: () => void;
}

/** Handles the messages of an appointment's page. Returns the properties that its web view needs for that. */
export function usePageMessages({ uri, attendeeId, onSuccess, onMeetingNotFound }: PageOptions) {
  const client = useApolloClient();
  const { environment, eventId } = useEventContext();
  const markInvitationRead = useMarkInvitationRead(attendeeId);
  const isInFront = useFocusCheck();
  const { name = '', appointmentId, operation } = useNavigationParams('AppointmentWebView');
  // The service redirects to its pages, so their origin is known only when the first one responds.
  const pageOrigin = useRef<string>(undefined);
  const isFirstPageLoaded = useRef(false);

  async function act(report: AppointmentPageMessage) {
    if (report.is === 'addToCalendar') {
      NavigationActions.openAddToCalendarWebView(eventId, { name, url: report.url });
    } else if (report.is === 'joinMeeting') {
      const meeting = await findMeeting(client, report.detailsLink);
      if (meeting) await joinMeeting(client, { environment, eventId }, meeting, isInFront);
      else onMeetingNotFound();
    } else {
      const format =
        report.is === 'saveTimeBlock' ? formatPersonalTimeWebViewPayload : formatAppointmentWebViewPayload;
      try {
        if (report.is === 'delete') await deleteAppointment(client, report.data.id, attendeeId);
        else await saveAppointment(client, format(report.data, attendeeId, eventId), attendeeId);
      } finally {
        // Reports success even if saving has failed here. The service has made the change, and replication will load
        // it. Without the success message, the user would make the change again.
        onSuccess(report.successText);
        await markInvitationRead(report.data.id);
      }
    }
  }

  async function onMessage({ data, url }: PageMessage) {
    try {
      if (url && getOrigin(url) !== (pageOrigin.current ?? getOrigin(uri))) {
        throw new Error(`The message has an unexpected origin: ${getOrigin(url)}`);
      }
      const report = parsePageMessage(data);
      if (report) await act(report);
    } catch (error) {
      const circumstances = {
        eventId,
        environment,
        attendeeId,
        appointmentId,
        appointmentOperation: operation,
      };
      logger.error('onMessage callback failed', { ...circumstances, error });
    }
  }

  function onResponse({ url }: { url: string }) {
    if (!isFirstPageLoaded.current) pageOrigin.current = getOrigin(url);
  }

  function onLoad(page: { url: string }) {
    onResponse(page);
    isFirstPageLoaded.current = true;
  }

  return { onMessage, onResponse, onLoad };
}
