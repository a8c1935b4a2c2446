import { useApolloClient } from '@apollo/client/react';
import { useEffect, useRef } from 'react';
import type { Event } from 'stream-chat';
import {
  PARTICIPATE_TEXT_DISCUSSION,
  VERIFY_TEXT_DISCUSSION_ACCESS,
  VISIT_DISCUSSION,
} from '@/graphql/operations/discussions';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import { useAsyncStorage } from '@/shared/deviceStorage';
import { DISCUSSIONS_SERVICE as context } from '../discussionsService';

const logger = new Logger('DiscussionsDetailsScreen');

/** Reports the visit to the discussions service. Returns the chat's other requests to that service. */
export function useDiscussionRequests(id: string, attendeeId: string | null | undefined) {
  const client = useApolloClient();
  const storage = useAsyncStorage(`${attendeeId}-${id}-participated`, false);
  const hasParticipated = useRef(false);

  useEffect(() => {
    client
      .mutate({ mutation: VISIT_DISCUSSION, variables: { id }, context })
      .catch((error) => logger.error('[Discussions] error marking visited', toError(error).message));
  }, [client, id]);

  useEffect(() => {
    void storage.getDataFromStorage((stored) => {
      hasParticipated.current ||= stored;
    });
  }, [storage]);

  return {
    async verifyChatAccess({ entityId: discussionId }: { entityId: string }) {
      try {
        const variables = { discussionId };
        const { data } = await client.mutate({ mutation: VERIFY_TEXT_DISCUSSION_ACCESS, variables, context });
        return data?.verifyTextDiscussionAccess;
      } catch (error) {
        logger.error('VerifyChat error: ', error);
        return undefined;
      }
    },

    async onChatAction({ type }: Event): Promise<void> {
      if (hasParticipated.current || (type !== 'message.new' && type !== 'reaction.new')) return;
      try {
        await client.mutate({ mutation: PARTICIPATE_TEXT_DISCUSSION, variables: { id }, context });
        hasParticipated.current = true;
        await storage.saveDataToStorage(true);
      } catch (error) {
        logger.error('[Discussions] error participating', toError(error).message);
      }
    },
  };
}
