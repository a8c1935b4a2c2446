import type { ApolloClient } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useCallback, useEffect, useMemo } from 'react';
import { track } from '@/account/analytics';
import { useQuery } from '@/graphql/client';
import {
  GET_ALL_MY_CHOICES,
  GET_POLL,
  ON_UPDATE_CURRENT_QUESTION,
  ON_UPDATE_POLL_QUESTION_STATUS,
  PREPARE_RESPONDENTS,
  SET_POLL_CURRENT_QUESTION,
  UPDATE_POLL_QUESTION_STATUS,
} from '@/graphql/operations/polls';
import { useLocale } from '@/localization/LocaleContext';
import type { VariablesOf } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { toSafeJson } from '@/services/logging/safeJson';
import { tryFetch } from '@/shared/refetch/tryFetch';
import { useRetryAfterFailure } from '@/shared/refetch/useRetryAfterFailure';
import { openSubscription } from '@/shared/subscriptions/openSubscription';
import { useRecoverableSubscription } from '@/shared/subscriptions/useRecoverableSubscription';
import { POLLING_ERRORS } from './constants';
import { getQuestion, writeCurrentQuestion, writeQuestionStatus } from './pollCache';

const logger = new Logger('LivePollingOperations');

/** Returns the IDs of the attendee's choices in all polls of the session. The list is empty if they can't be loaded. */
export function useMyPollChoices(
  eventId: string,
  sessionId: string,
  fetchPolicy: 'network-only' | 'cache-first',
) {
  const { locale } = useLocale();
  const { data, loading, error, refetch } = useQuery(GET_ALL_MY_CHOICES, {
    variables: { eventId, sessionId, locale },
    fetchPolicy,
    nextFetchPolicy: 'cache-only',
  });
  useRetryAfterFailure(error, refetch);
  const choices = useMemo(
    () => [...new Set(data?.pollUserChoices?.flatMap(({ myChoices }) => myChoices ?? []))],
    [data],
  );
  return { choices, loading, refetch };
}

/** Fetches a poll, which also updates the cards on the screen. Returns whether the question is now closed. */
export async function fetchHasClosed(
  client: ApolloClient,
  variables: VariablesOf<typeof GET_POLL>,
  questionId: string,
): Promise<boolean> {
  await tryFetch(() => client.query({ query: GET_POLL, variables, fetchPolicy: 'network-only' }));
  return getQuestion(client.cache, questionId)?.status.status === 'closed';
}

export function usePrepareRespondents() {
  const client = useApolloClient();
  return (eventId: string, sessionId: string, pollIds: string[]) =>
    client
      .mutate({ mutation: PREPARE_RESPONDENTS, variables: { input: { pollIds, eventId, sessionId } } })
      .catch((error) => logger.error(POLLING_ERRORS.PREPARE_RESPONDENT, error));
}

/** Returns a function that puts a question on the live display, or takes it off. */
export function useSetCurrentQuestion(eventId: string, sessionId: string, attendeeId: string | null) {
  const client = useApolloClient();
  const { locale } = useLocale();
  return useCallback(
    async (questionId: string, show: boolean) => {
      const question = getQuestion(client.cache, questionId);
      if (!question) return;
      const currentQuestionType = show ? 'livePolling' : 'unset';
      try {
        const { data } = await client.mutate({
          mutation: SET_POLL_CURRENT_QUESTION,
          variables: { eventId, sessionId, pollId: question.pollId, questionId, currentQuestionType, locale },
          optimisticResponse: {
            setLiveDisplayQuestion: {
              eventId,
              sessionId,
              currentQuestionType,
              livePollQuestion: show ? question : null,
              sessionQaQuestion: null,
              __typename: 'CurrentQuestion',
            },
          },
          update(cache, result) {
            const display = result.data?.setLiveDisplayQuestion;
            if (display) writeCurrentQuestion(cache, { eventId, sessionId, locale }, display);
          },
        });
        const display = data?.setLiveDisplayQuestion;
        if (!display || display.currentQuestionType === 'sessionQA') return;
        const isShown = display.currentQuestionType === 'livePolling';
        const shown = isShown ? display.livePollQuestion : null;
        track(
          {
            id: isShown ? 'display_poll_question' : 'undisplay_poll_question',
            session_id: sessionId,
            attendee_id: attendeeId,
            poll_id: shown?.pollId ?? null,
            question_id: shown?.questionId ?? null,
            question_type: shown?.type ?? null,
          },
          eventId,
        );
      } catch (error) {
        logger.error(POLLING_ERRORS.DISPLAY_CURRENT_QUESTION, toSafeJson(error));
      }
    },
    [client, eventId, sessionId, locale, attendeeId],
  );
}

/**
 * Returns a function that opens or closes a question. The change is optimistic, and reverted if the service refuses it.
 */
export function useUpdateQuestionStatus(eventId: string, sessionId: string) {
  const client = useApolloClient();
  return useCallback(
    (questionId: string, isOpen: boolean) => {
      const pollId = getQuestion(client.cache, questionId)?.pollId;
      if (!pollId) return;
      const variables = {
        eventId,
        sessionId,
        pollId,
        questionId,
        status: isOpen ? 'open' : 'closed',
      } as const;
      const now = new Date().toISOString();
      client
        .mutate({
          mutation: UPDATE_POLL_QUESTION_STATUS,
          variables,
          optimisticResponse: {
            subscribablePollQuestionStatus: {
              ...variables,
              openedDateTime: now,
              closedDateTime: now,
              __typename: 'SubscribablePollQuestionStatus',
            },
          },
          update(cache, { data }) {
            if (data?.subscribablePollQuestionStatus)
              writeQuestionStatus(cache, data.subscribablePollQuestionStatus);
          },
        })
        .catch((error) => logger.error(POLLING_ERRORS.UPDATE_QUESTION_STATUS, error));
    },
    [client, eventId, sessionId],
  );
}

export function useCurrentQuestionSubscription(eventId: string, sessionId: string): void {
  const client = useApolloClient();
  useEffect(() => {
    const variables = { eventId, sessionId };
    return openSubscription(client, { query: ON_UPDATE_CURRENT_QUESTION, variables }, 'none', {
      onData: (push) => writeCurrentQuestion(client.cache, variables, push.onUpdateLiveDisplayQuestion),
      // Nothing to do, since an open poll requests the live display every few seconds anyway.
      onEnd: () => undefined,
    });
  }, [client, eventId, sessionId]);
}

export function useOnUpdatePollQuestionStatus(eventId: string, sessionId: string): void {
  useRecoverableSubscription(
    { query: ON_UPDATE_POLL_QUESTION_STATUS, variables: { eventId, sessionId } },
    false,
    true,
    ({ subscribablePollQuestionStatus: change }, { cache }) => {
      if (change) writeQuestionStatus(cache, change);
    },
    (failure) => {
      logger.warn(POLLING_ERRORS.SUBSCRIBE_TO_QUESTION_STATUS_UPDATES, failure);
      return false;
    },
  );
}
