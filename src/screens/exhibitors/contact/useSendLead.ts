import { useApolloClient } from '@apollo/client/react';
import { track } from '@/account/analytics';
import { useEventContext } from '@/database/eventContext';
import { ExhibitorInboundLeadApplication } from '@/graphql/enums/exhibitors';
import { randomUUID } from '@/platform/cryptography/randomUUID';
import { remoteGql } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { withTimeout } from '@/services/wait';
import { useUserInfo } from '@/shared/people/useUserInfo';

const CREATE_INBOUND_LEAD = remoteGql(`
  mutation createInboundLeadMutation($input: ExhibitorInboundLeadInput!) {
    createInboundLead(input: $input) {
      localId localCreatedAt source application sourceEventId exhibitorId referenceId notes
    }
  }
`);

const REQUEST_TIMEOUT_MS = 5000;

const logger = new Logger('ContactUsScreen');

type Outcome = 'submitted' | 'timeout' | 'error';

/**
 * Returns the function that sends a message to an exhibitor. It rejects if the service doesn't respond in time, and
 * ignores a later response.
 */
export function useSendLead(exhibitorId: string, referenceId?: string | null) {
  const client = useApolloClient();
  const { eventId } = useEventContext();
  const { attendeeId = null } = useUserInfo();

  async function deliver(notes: string): Promise<Outcome> {
    try {
      if (!referenceId) throw new Error('The badge has no confirmation number.');
      const input = {
        localId: randomUUID(),
        localCreatedAt: Math.round(Date.now() / 1000),
        application: ExhibitorInboundLeadApplication.DravixMobile,
        exhibitorId,
        referenceId,
        notes,
      };
      const { error } = await client.mutate({ mutation: CREATE_INBOUND_LEAD, variables: { input } });
      if (error) throw error;
      return 'submitted';
    } catch (error) {
      logger.error('Could not send the message', error);
      return 'error';
    }
  }

  return async (notes: string): Promise<true> => {
    const start = Date.now();
    const outcome = await withTimeout(REQUEST_TIMEOUT_MS, deliver(notes), 'timeout');
    const attempt = { exhibitorId, time: Date.now() - start };
    track(
      outcome === 'submitted' ? { id: outcome, ...attempt } : { id: outcome, ...attempt, attendeeId },
      eventId,
    );
    if (outcome !== 'submitted') throw new Error(`The message could not be sent: ${outcome}`);
    return true;
  };
}
