/*
 * Decides whether a session shows an entry to its Q&A, what the entry says and what pressing it
 * does. `useLiveQAStatusSync` combines the session, its settings and their live updates into a
 * time window. `useLiveQAStatus` compares that window with the clock and builds the entry from the
 * result. When the entry's owner closes, the cached questions and live display of the session are
 * evicted.
 */
import { useApolloClient } from '@apollo/client/react';
import { useEffect, useRef } from 'react';
import { track } from '@/account/analytics';
import { useNowAt } from '@/components/useNowAt';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { toTime } from '@/services/dates';
import { useNetInfo, useNetworkState } from '@/services/network';
import { useAuthorizedRoles } from '../people/roles';
import { tryFetch } from '../refetch/tryFetch';
import { useRetryAfterFailure } from '../refetch/useRetryAfterFailure';
import { ACCESS_POINTS, type AccessPoint, LIVE_QA_STATUS, LIVEQA_TIME_TYPE, OPERATIONS } from './constants';
import { useLiveQAOperations } from './liveQAHooks';
import { checkCustomTimeFrameInLiveQASession, getTimeStatus, makeCaptions, type QAWindow } from './qaWindow';
import { clearCurrentQuestionsCache, clearLiveQaQuestionsCache } from './questionCache';
import { useLiveQASubscriptions } from './subscriptions';

const TIME_FACTS = {
  [LIVE_QA_STATUS.NOTSTARTED]: 'open_liveQA_screen_before_start',
  [LIVE_QA_STATUS.NOW]: 'open_liveQA_screen_during_session',
  [LIVE_QA_STATUS.ENDED]: 'open_liveQA_screen_after_end',
} as const;

const ACCESS_FACTS = {
  [ACCESS_POINTS.SESSION_DETAILS]: 'open_liveQA_screen_from_session_details',
  [ACCESS_POINTS.EVENT_GUIDE]: 'open_liveQA_screen_from_event_guide',
} as const;

export interface LiveQAEntry {
  /** Whether the entry can be pressed. */
  isActive: boolean;
  /** Says whether the Q&A is upcoming, open or closed, in the selected language. */
  status: string;
  description?: string;
  onPress: () => void;
}

/**
 * Returns the time in which the session accepts questions, and keeps it current when moderators change it. While the
 * settings reload, the last one is returned.
 */
function useLiveQAStatusSync(eventId: string, sessionId: string, skip: boolean) {
  const { eventTimezone, selectedTimezone } = useLocale();
  // The `true` also evicts the session's settings from the cache on closing.
  const { event, settings } = useLiveQAOperations({ eventId, sessionId }, true, skip).Query;
  const { isLoggedIn, canModerate } = useAuthorizedRoles();
  const isOnline = useNetInfo().isInternetReachable;
  const catchUp = () => tryFetch(settings.refetch);
  // Subscribes to settings alone, and not before the user is logged in and settings have loaded.
  // While the list is empty, a reopened socket doesn't call `catchUp` either.
  const operations = isLoggedIn && settings.data ? [OPERATIONS.settings] : [];
  useLiveQASubscriptions({ eventId, sessionId, isOnline }, operations, undefined, catchUp);
  useNetworkState({ didComeBackOnline: catchUp });
  useRetryAfterFailure(settings.error, settings.refetch);

  // A ref keeps the last window across renders in which the settings are missing, so the entry
  // doesn't vanish during a reload.
  const last = useRef<QAWindow>(undefined);
  const session = event.data?.session;
  if (session && settings.data) {
    last.current = checkCustomTimeFrameInLiveQASession(
      session,
      settings.data,
      eventTimezone,
      selectedTimezone,
    );
  }
  // The ref can still hold the previous session's window after `sessionId` has changed, so the ids
  // are compared.
  return {
    qaWindow: !skip && last.current?.id === sessionId ? last.current : undefined,
    isModerator: canModerate(sessionId),
    attendeeId: event.data?.user.attendeeId,
  };
}

/** Returns the entry to a session's Q&A, or undefined while the Q&A is disabled. */
export function useLiveQAStatus(
  eventId: string,
  sessionId: string,
  accessPoint: AccessPoint,
  skip = false,
): LiveQAEntry | undefined {
  const client = useApolloClient();
  const { translate } = useLocale();
  const { qaWindow, isModerator, attendeeId } = useLiveQAStatusSync(eventId, sessionId, skip);
  // `getTimeStatus` compares strictly: at exactly the start, the status is still `NOTSTARTED`.
  // Adding 1 asks for a moment just past each bound, when the new status applies.
  const now = useNowAt([qaWindow?.startTime, qaWindow?.endTime].map((time) => toTime(time) + 1));
  // The effect consists of a cleanup alone. It also runs when the session changes, and then with
  // the old ids.
  useEffect(
    () => () => {
      clearLiveQaQuestionsCache(client, eventId, sessionId);
      clearCurrentQuestionsCache(client, eventId, sessionId);
    },
    [client, eventId, sessionId],
  );
  // `qaEnabled` is already false here if the event has the feature disabled, since
  // `useLiveQAOperations` combines both flags.
  if (!qaWindow?.settings?.qaEnabled) return undefined;

  const timeStatus = getTimeStatus(qaWindow, now);
  const qaTimeType = qaWindow.settings.qaCustomTimeFrameEnabled
    ? LIVEQA_TIME_TYPE.QA_CUSTOM_TIME
    : LIVEQA_TIME_TYPE.SESSION_TIME;
  // Moderators can enter before the start. Others can enter from then on, including after the end.
  return {
    ...makeCaptions(timeStatus, isModerator, translate),
    isActive: isModerator || timeStatus !== LIVE_QA_STATUS.NOTSTARTED,
    // Reports the status of the last render, which is the one that the user saw when pressing.
    onPress() {
      track({ id: TIME_FACTS[timeStatus], session_id: sessionId }, eventId);
      NavigationActions.openLiveQAAttendee({ eventId, sessionId, attendeeId });
      track({ id: ACCESS_FACTS[accessPoint], session_id: sessionId, qaTimeType }, eventId);
    },
  };
}
