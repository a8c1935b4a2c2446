/*
 * Loads a session's feedback survey and turns it into an entry for the page, with a status, a
 * subtitle and a press handler. The query waits for a login, and its result passes the audience
 * check before the status is worked out. The survey is fetched again when the user's enrollment
 * changes, and the status is worked out again when the survey opens.
 */
import { useEffect, useRef } from 'react';
import { track } from '@/account/analytics';
import { useNowAt } from '@/components/useNowAt';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { remoteGql } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { useUserInfo } from '@/shared/people/useUserInfo';
import { tryFetch } from '@/shared/refetch/tryFetch';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { useRetryAfterFailure } from '@/shared/refetch/useRetryAfterFailure';
import { useLogError } from '@/shared/tracking/useLogError';
import {
  type Attendance,
  getOpeningTime,
  getSurveyStatus,
  isEligible,
  SURVEY_STATUS,
  type SurveyEntry,
} from './surveyStatus';

const GET_SESSION_SURVEYS = remoteGql(`
  query getSessionSurveys($sessionId: ID!, $locale: String) {
    sessionDetail(id: $sessionId, qaLimit: 1, locale: $locale) {
      id end
      feedbackSurvey {
        surveyAvailability startOffset startTimeUnit closeDate audience surveyUrl
      }
    }
  }
`);

/**
 * An open survey has no subtitle, so it has no entry here.
 */
const SUBTITLES = {
  [SURVEY_STATUS.NOT_STARTED]: 'SessionDetail-Survey-Status-NotOpenYet',
  [SURVEY_STATUS.CLOSED]: 'SessionDetail-Survey-Status-Closed',
} as const;

const logger = new Logger('useSurveyStatus');

/** Returns the session's survey. Undefined if it hasn't loaded yet, or if there is none for this attendee. */
export function useSurveyStatus(sessionId: string, attendance: Attendance): SurveyEntry | undefined {
  const { eventId } = useEventContext();
  const { locale, translate } = useLocale();
  const { attendeeId = null } = useUserInfo();
  const { isLoggedIn, enrolled } = attendance;
  // The first request shows a cached survey at once and still asks the server. After that the
  // cache is enough, so later renders send no further requests.
  const { data, error, refetch } = useQuery(GET_SESSION_SURVEYS, {
    variables: { sessionId, locale },
    skip: !isLoggedIn,
    fetchPolicy: 'cache-and-network',
    nextFetchPolicy: 'cache-first',
  });
  useRefetch(refetch, !isLoggedIn);
  useRetryAfterFailure(error, refetch);
  // Starts with the current value, so that mounting doesn't refetch what the query has just
  // requested.
  const wasEnrolled = useRef(enrolled);
  useEffect(() => {
    // The effect also runs when the login or refetch changes, so the comparison makes sure that it
    // was the enrollment.
    if (isLoggedIn && enrolled !== wasEnrolled.current) tryFetch(refetch);
    // Updated even while logged out, so that an old change doesn't cause a refetch after the
    // login.
    wasEnrolled.current = enrolled;
  }, [isLoggedIn, enrolled, refetch]);
  // A failed refresh isn't logged while there is still data to show.
  useLogError(logger, 'Error in getSessionSurveys!', !data && error);

  const { feedbackSurvey: survey, end = null } = data?.sessionDetail ?? {};
  // Renders the page again when the survey opens, since speakers ask for it just then, while attendees have the page
  // open.
  const now = useNowAt(survey ? [getOpeningTime(survey, end)] : []);
  // Must stay below the hooks, which have to run in every render. A survey without an address has
  // nothing to open and counts as none.
  if (!survey?.surveyUrl || !isEligible(survey.audience, attendance)) return undefined;

  // The check above narrows this constant inside onPress too, which it wouldn't do for a property
  // of the survey.
  const { surveyUrl } = survey;
  const status = getSurveyStatus(survey, end, now);
  return {
    status,
    isDisabled: status !== SURVEY_STATUS.OPEN,
    subtitle: status === SURVEY_STATUS.OPEN ? undefined : translate(SUBTITLES[status]),
    onPress(origin) {
      NavigationActions.openUrlInWebView(surveyUrl, translate('SessionDetail-Survey-ScreenHeader'));
      track({ id: 'open_survey', session_id: sessionId, attendee_id: attendeeId, origin }, eventId);
    },
  };
}
