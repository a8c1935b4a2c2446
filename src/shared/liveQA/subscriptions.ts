import type { ApolloClient } from '@apollo/client';
import { useEffect, useEffectEvent, useRef } from 'react';
import {
  ON_UPDATE_CURRENT_QUESTION,
  ON_UPDATE_QUESTION,
  ON_UPDATE_QUESTION_WITH_FILTER,
  ON_UPDATE_SESSION_SETTINGS,
  type QuestionMessage,
} from '@/graphql/operations/liveQA';
import { useWebsocketSubscriptionsHandler } from '../subscriptions/useWebsocketSubscriptionsHandler';
import type { SessionIds } from './accessors';
import { GET_QUESTION_CACHE_KEY, LIVEQA_OPERATIONS, OPERATIONS } from './constants';
import { writeCurrentQuestion, writeSessionSettings } from './questionCache';

type Operation = (typeof LIVEQA_OPERATIONS.Subscription)[number];

function useReopening(error: string | undefined, onReopened?: () => void): void {
  const wasInterrupted = useRef(false);
  const report = useEffectEvent(() => onReopened?.());
  useEffect(() => {
    if (wasInterrupted.current && !error) report();
    wasInterrupted.current = Boolean(error);
  }, [error]);
}

/** Keeps the cache up to date with the room's screen. After an interruption the caller has to catch up. */
export function useCurrentQuestionSubscription(eventId: string, sessionId: string, onUpdate?: () => void, onReopened?: () => void): void {
  const [error] = useWebsocketSubscriptionsHandler(
    { query: ON_UPDATE_CURRENT_QUESTION, variables: { eventId, sessionId } },
    'getLiveDisplayQuestion',
    false,
    true,
    false,
    (client, { onUpdateLiveDisplayQuestion: liveDisplay }) => {
      if (liveDisplay) writeCurrentQuestion(client, eventId, sessionId, liveDisplay);
      onUpdate?.();
    },
  );
  useReopening(error, onReopened);
}

/** Settings go into the cache, questions to the caller. After an interruption the caller has to catch up. */
export function useLiveQASubscriptions(
  { eventId, sessionId, isOnline }: SessionIds & { isOnline: boolean | null },
  operations: readonly Operation[] = LIVEQA_OPERATIONS.Subscription,
  onQuestion?: (client: ApolloClient, message: QuestionMessage) => void,
  onReopened?: () => void,
): void {
  const ids = { eventId, sessionId };
  const [settingError] = useWebsocketSubscriptionsHandler(
    { query: ON_UPDATE_SESSION_SETTINGS, variables: ids },
    OPERATIONS.settings,
    !operations.includes(OPERATIONS.settings),
    isOnline,
    false,
    (client, { onUpdateSessionSettings: settings }) => settings && writeSessionSettings(client, settings),
  );

  const useQuestions = (key: Exclude<Operation, 'settings'>) =>
    useWebsocketSubscriptionsHandler(
      key === OPERATIONS.questions.all
        ? { query: ON_UPDATE_QUESTION, variables: ids }
        : { query: ON_UPDATE_QUESTION_WITH_FILTER, variables: { ...ids, status: key } },
      GET_QUESTION_CACHE_KEY,
      !operations.includes(key),
      isOnline,
      false,
      onQuestion,
    )[0];
  const declinedError = useQuestions(OPERATIONS.questions.declined);
  const allError = useQuestions(OPERATIONS.questions.all);
  const pendingError = useQuestions(OPERATIONS.questions.pending);

  useReopening(settingError ?? declinedError ?? allError ?? pendingError, onReopened);
}
