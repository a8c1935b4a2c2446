import { useApolloClient } from '@apollo/client/react';
import { useEffect } from 'react';
import { Analytics } from '@/account/analytics/analytics';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_USER } from '@/graphql/operations/users';
import { Logger } from '@/services/logging/logger';
import { appendToLogContext, removeFromLogContext } from '@/services/logging/logging';
import { setDatadogAttributes, setDatadogUser } from '@/services/reporting/datadog';
import { getConfig } from '@/services/settings/configuration';

const logger = new Logger('EventLaunch:EventContainer');

/** Adds the open event and its attendee to analytics facts, log entries and Datadog data. */
export function useEventReporting(isPreviewDownloaded: boolean): void {
  const client = useApolloClient();
  const { environment, eventId } = useEventContext();
  const { data } = useQuery(GET_USER, {
    variables: { eventId },
    skip: !isPreviewDownloaded,
  });
  const attendeeId = data?.event?.user.attendeeId;

  useEffect(() => {
    const analytics = Analytics.getInstance();
    analytics.setClient(client, eventId);
    analytics.switchEnvironments(getConfig(environment)).catch((error) => {
      logger.warn('Could not switch the analytics service', error);
    });
    appendToLogContext({ eventId });
    setDatadogAttributes(environment, { eventId });
  }, [client, environment, eventId]);

  // Runs after every login and logout, so that nothing more is reported with the id of the previous attendee.
  useEffect(() => {
    if (attendeeId === undefined) return;
    Analytics.getInstance().clearBaseProperties();
    if (attendeeId) appendToLogContext({ attendeeId });
    else removeFromLogContext('attendeeId');
    setDatadogUser(environment, attendeeId ? { id: attendeeId } : {});
  }, [environment, attendeeId]);
}
