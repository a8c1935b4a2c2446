import type { ApolloClient } from '@apollo/client';
import { useEffect, useEffectEvent, useRef } from 'react';
import {
  ON_UPDATE_CURRENT_QUESTION,
  ON_UPDATE_QUESTION,
  ON_UPDATE_QUESTION_WITH_FILTER,
  ON_UPDATE_SESSION_SETTINGS,
  type QuestionMessage,
} from '@/graphql/operations/liveQA';
import { useOnSocketReconnect } from '../subscriptions/useOnSocketReconnect';
import { useWebsocketSubscriptionsHandler } from '../subscriptions/useWebsocketSubscriptionsHandler';
import { GET_QUESTION_CACHE_KEY, LIVEQA_OPERATIONS, OPERATIONS } from './constants';
import type { SessionIds } from './liveQAHooks';
import { writeCurrentQuestion, writeSessionSettings } from './questionCache';

type Operation = (typeof LIVEQA_OPERATIONS.Subscription)[number];
type SessionConnection = SessionIds & { isOnline: boolean | null };
type OnQuestion = (client: ApolloClient, message: QuestionMessage) => void;

function useReopening(error: string | undefined, onReopened?: () => void): void {
  const wasInterrupted = useRef(false);
  const report = useEffectEvent(() => onReopened?.());
  useOnSocketReconnect(() => onReopened?.());
  useEffect(() => {
    if (wasInterrupted.current && !error) report();
    wasInterrupted.current = Boolean(error);
  }, [error]);
}

/**
 * Keeps the cached question of the session's live display current. Updates during an interruption are lost, so the
 * caller has to refetch in `onReopened`.
 */
export function useCurrentQuestionSubscription(
  eventId: string,
  sessionId: string,
  onUpdate?: () => void,
  onReopened?: () => void,
): void {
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

/**
 * Subscribes to a session's questions with one status, or to all. Returns the error that interrupts the subscription.
 */
function useQuestions(
  key: Exclude<Operation, 'settings'>,
  { isOnline, ...ids }: SessionConnection,
  operations: readonly Operation[],
  onQuestion?: OnQuestion,
) {
  const request =
    key === OPERATIONS.questions.all
      ? { query: ON_UPDATE_QUESTION, variables: ids }
      : { query: ON_UPDATE_QUESTION_WITH_FILTER, variables: { ...ids, status: key } };
  const skip = !operations.includes(key);
  const [error] = useWebsocketSubscriptionsHandler(
    request,
    GET_QUESTION_CACHE_KEY,
    skip,
    isOnline,
    false,
    onQuestion,
  );
  return error;
}

/**
 * Subscribes to a session's Q&A. Settings are written to the cache, and questions passed to `onQuestion`. Updates
 * during an interruption are lost, so the caller has to refetch in `onReopened`.
 */
export function useLiveQASubscriptions(
  { eventId, sessionId, isOnline }: SessionConnection,
  operations: readonly Operation[] = LIVEQA_OPERATIONS.Subscription,
  onQuestion?: OnQuestion,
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

  const connection = { ...ids, isOnline };
  const declinedError = useQuestions(OPERATIONS.questions.declined, connection, operations, onQuestion);
  const allError = useQuestions(OPERATIONS.questions.all, connection, operations, onQuestion);
  const pendingError = useQuestions(OPERATIONS.questions.pending, connection, operations, onQuestion);

  const error = settingError ?? declinedError ?? allError ?? pendingError;
  useReopening(error, operations.length > 0 ? onReopened : undefined);
}
