import { useApolloClient } from '@apollo/client/react';
import { useEffect } from 'react';
import { track } from '@/account/analytics';
import { useQuery } from '@/graphql/client';
import {
  CREATE_QUESTION,
  GET_EVENT_SETTINGS,
  GET_LIVEQA_DATA,
  GET_SESSION_CODES,
  GET_SESSION_SETTINGS_FOR_ATTENDEE,
  type Question,
} from '@/graphql/operations/liveQA';
import { useLocale } from '@/localization/LocaleContext';
import type { VariablesOf } from '@/services/gql';
import { useRefetchWhenSessionMoves } from '../sessions/useRefetchWhenSessionMoves';
import { LiveQAConfig } from './LiveQAConfig';
import { evictField } from './questionCache';

export interface SessionIds {
  eventId: string;
  sessionId: string;
}

/** Evicts a field from the cache when the calling screen closes, so that the next screen loads it from the service. */
function useClearOnClose(fieldName: string, args: Partial<SessionIds>, isCleared: boolean): void {
  const { cache } = useApolloClient();
  const argsKey = JSON.stringify(args);
  useEffect(
    () => (isCleared ? () => evictField(cache, fieldName, JSON.parse(argsKey)) : undefined),
    [cache, fieldName, argsKey, isCleared],
  );
}

function useSessionSettings(sessionId: string, clearOnClose = false, skip = false) {
  const variables = { sessionId };
  const { data, error, loading, refetch } = useQuery(GET_SESSION_SETTINGS_FOR_ATTENDEE, {
    variables,
    // If the service fails, the settings that the session's page has cached still apply.
    fetchPolicy: 'cache-and-network',
    skip,
  });
  useClearOnClose('getSessionSettingsForAttendee', variables, clearOnClose && !skip);
  return {
    settingsQueryData: data?.getSessionSettingsForAttendee ?? undefined,
    settingsQueryError: error,
    // When `skip` turns false again and the service returns unchanged data, Apollo Client 4 doesn't report the end of
    // the request. `loading` alone would stay true.
    settingsQueryLoading: loading && !data,
    settingsQueryRefetch: async () => (skip ? undefined : refetch()),
  };
}

export function useEventSettings(eventId: string, clearOnClose = true) {
  const variables = { eventId };
  const { data } = useQuery(GET_EVENT_SETTINGS, { variables });
  useClearOnClose('getEventSettings', variables, clearOnClose);
  return { eventSettingsData: data?.getEventSettings ?? undefined };
}

export function useSessionCodes(eventId: string, sessionId: string, clearOnClose = true) {
  const variables = { eventId, sessionId };
  const { data, loading } = useQuery(GET_SESSION_CODES, { variables });
  useClearOnClose('getSessionCodes', variables, clearOnClose);
  return { codesQueryData: data?.getSessionCodes ?? undefined, codesQueryLoading: loading };
}

/**
 * Returns the data of a session's Q&A, its settings if the event has the feature, and the function that submits a
 * question.
 */
export function useLiveQAOperations(
  { eventId, sessionId }: SessionIds,
  clearSettingsOnClose = false,
  skip = false,
) {
  const { locale } = useLocale();
  const { client, data, previousData, error, loading, refetch } = useQuery(GET_LIVEQA_DATA, {
    variables: { eventId, sessionId, locale },
    fetchPolicy: 'no-cache',
    // A profile that isn't on the phone is requested from the service. The Q&A works without it if that fails.
    errorPolicy: 'all',
    context: { acceptsPartialData: true },
    skip,
  });
  useRefetchWhenSessionMoves(sessionId, refetch, skip);
  // Keeps the session, and so its settings, while the query runs again in another language.
  const isRereading = loading && previousData?.event?.session?.id === sessionId;
  const result = isRereading ? previousData : data;
  const event = result?.event?.user ? result.event : undefined;
  const hasFeature = Boolean(event?.eventFeatures?.mobileApp?.sessionQa);
  const settings = useSessionSettings(sessionId, clearSettingsOnClose, skip || !hasFeature);
  const settingsData = settings.settingsQueryData;

  async function submit(input: VariablesOf<typeof CREATE_QUESTION>['input']): Promise<Question> {
    const created = await client.mutate({
      mutation: CREATE_QUESTION,
      variables: { eventId, sessionId, input },
      fetchPolicy: 'no-cache',
    });
    const question = created.data?.createQuestion;
    if (!question) throw new Error('The service returned no question');
    track(
      {
        id: 'add_question_submit',
        session_id: sessionId,
        question_id: question.id,
        question_text: question.text,
        submission_time: question.createDateTime,
        isAnonymous: question.isAnonymous,
        autoModeration: LiveQAConfig.getInstance().getAutoModerationStatus(),
      },
      eventId,
    );
    return question;
  }

  return {
    Query: {
      event: { data: event, error, loading: loading && !isRereading, refetch },
      settings: {
        // Keeps the loaded settings after organisers have disabled the event's Q&A, but with the session's Q&A
        // disabled.
        data: settingsData && { ...settingsData, qaEnabled: hasFeature && settingsData.qaEnabled },
        error: settings.settingsQueryError,
        loading: settings.settingsQueryLoading,
        refetch: settings.settingsQueryRefetch,
      },
    },
    Mutation: { question: { submit } },
  };
}
