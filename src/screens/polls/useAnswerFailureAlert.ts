import { useApolloClient } from '@apollo/client/react';
import { useCallback } from 'react';
import { GET_ALL_MY_CHOICES } from '@/graphql/operations/polls';
import { useLocale } from '@/localization/LocaleContext';
import { Logger } from '@/services/logging/logger';
import { useShowAlert } from '@/shared/alerts/useShowAlert';

const logger = new Logger('LivePollingDetailsScreen');

/**
 * Returns a function that tells attendees who have left a poll that their answer has failed. It tells them nothing if
 * the answer was saved and only its response was lost.
 */
export function useAnswerFailureAlert(eventId: string, sessionId: string, pollName: string) {
  const client = useApolloClient();
  const { locale, translate } = useLocale();
  const { showErrorAlert } = useShowAlert();

  return useCallback(
    async (choices: string[], hasClosed: boolean): Promise<void> => {
      const request = { query: GET_ALL_MY_CHOICES, variables: { eventId, sessionId, locale } };
      const isTaken = await client.query({ ...request, fetchPolicy: 'network-only' }).then(
        ({ data }) => {
          const taken = data?.pollUserChoices?.flatMap(({ myChoices }) => myChoices ?? []);
          return choices.every((choice) => taken?.includes(choice));
        },
        (error) => {
          logger.warn('Could not check whether an answer has arrived', error);
          return false;
        },
      );
      if (isTaken) return;
      const reason = hasClosed ? 'PollingCard-Status-Closed-Badge' : 'Generic-ErrorAlert-Header';
      showErrorAlert({ headerText: pollName, bodyText: translate(reason) });
    },
    [client, eventId, sessionId, pollName, locale, translate, showErrorAlert],
  );
}
