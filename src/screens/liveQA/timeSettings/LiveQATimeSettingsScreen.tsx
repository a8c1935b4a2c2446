import { useApolloClient } from '@apollo/client/react';
import { useState } from 'react';
import { track } from '@/account/analytics';
import { useGoBack } from '@/components/headers/useGoBack';
import { LoadingScreen } from '@/components/spinners/LoadingScreen';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { formatStartOfMinute, getDeviceTimezone } from '@/services/dates';
import { remoteGql } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { useNetInfo } from '@/services/network';
import { writeSessionSettings } from '@/shared/liveQA/questionCache';
import { TimezoneBanner } from '@/shared/timezone/TimezoneBanner';
import { useSaveAndLeave } from '@/shared/useSaveAndLeave';
import { moderatorTestIds } from '../moderator/testIds';
import { withModeratorAccess } from '../moderator/withModeratorAccess';
import { LiveQATimeSettingsView } from './LiveQATimeSettingsView';
import { toServiceTime } from './timeWindow';

const logger = new Logger('LiveQATimeSettingsScreen');

const UPDATE_SESSION_SETTINGS = remoteGql(`
  mutation updateSessionSettings($eventId: ID!, $sessionId: ID!, $input: SessionSettingsInput!) {
    updateSessionSettings(eventId: $eventId, sessionId: $sessionId, input: $input) {
      eventId sessionId qaEnabled qaCustomTimeFrameEnabled qaStartDateTime qaEndDateTime
    }
  }
`);

function TimeSettings() {
  const { eventId } = useEventContext();
  const { sessionId, startTime, endTime } = useNavigationParams('TimeSettings');
  const { eventTimezone = 'UTC', selectedTimezone = getDeviceTimezone() } = useLocale();
  const isOnline = Boolean(useNetInfo().isInternetReachable);
  const client = useApolloClient();
  const form = useSaveAndLeave({
    onFailure: (error) => logger.error('Saving the time settings failed', error),
  });
  const leave = useGoBack();
  // The default for a missing start or end time of the session.
  const [now] = useState(() => formatStartOfMinute(Date.now()));

  async function send(start: string, end: string) {
    const input = {
      qaCustomTimeFrameEnabled: true,
      qaStartDateTime: toServiceTime(start, eventTimezone),
      qaEndDateTime: toServiceTime(end, eventTimezone),
    };
    const { data } = await client.mutate({
      mutation: UPDATE_SESSION_SETTINGS,
      variables: { eventId, sessionId, input },
    });
    if (!data) throw new Error('The service returned no settings');
    const settings = data.updateSessionSettings;
    const { qaStartDateTime, qaEndDateTime } = settings;
    writeSessionSettings(client, settings);
    track({ id: 'save_time_setting', session_id: sessionId, qaStartDateTime, qaEndDateTime }, eventId);
  }

  function cancel() {
    track({ id: 'cancel_time_setting', session_id: sessionId }, eventId);
    leave();
  }

  return (
    <>
      <LiveQATimeSettingsView
        startTime={startTime || now}
        endTime={endTime || now}
        timezone={selectedTimezone}
        isOnline={isOnline}
        timezoneBanner={<TimezoneBanner />}
        onSave={(start, end) => form.save(() => send(start, end))}
        onCancel={cancel}
        testID={moderatorTestIds.TIME_SETTINGS}
      />
      {form.state === 'saving' && <LoadingScreen testID={`${moderatorTestIds.TIME_SETTINGS}-loader`} />}
    </>
  );
}

export const LiveQATimeSettingsScreen = withModeratorAccess(TimeSettings);
