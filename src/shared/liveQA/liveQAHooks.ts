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
import { useRefetchWhenMoved } from '../sessions/useRefetchWhenMoved';
import { LiveQAConfig } from './LiveQAConfig';
import { evictField } from './questionCache';

export interface SessionIds {
  eventId: string;
  sessionId: string;
}

/** So that the next screen starts from the service. */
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
    // What the session's page has read stands when the service fails.
    fetchPolicy: 'cache-and-network',
    skip,
  });
  useClearOnClose('getSessionSettingsForAttendee', variables, clearOnClose && !skip);
  return {
    settingsQueryData: data?.getSessionSettingsForAttendee ?? undefined,
    settingsQueryError: error,
    // Apollo doesn't tell the end of a read that resumes after a pause and answers the same.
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

/** What the phone knows of a session's Q&A, its settings where the event has the feature, and the way to ask. */
export function useLiveQAOperations(
  { eventId, sessionId }: SessionIds,
  clearSettingsOnClose = false,
  skip = false,
) {
  const { locale } = useLocale();
  const { client, data, previousData, error, loading, refetch } = useQuery(GET_LIVEQA_DATA, {
    variables: { eventId, sessionId, locale },
    fetchPolicy: 'no-cache',
    // A profile that the phone lacks is asked of the service, and the Q&A can do without it.
    errorPolicy: 'all',
    context: { acceptsPartialData: true },
    skip,
  });
  useRefetchWhenMoved(sessionId, refetch, skip);
  // While it is read in another language the session stays, and with it its settings.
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
    if (!question) throw new Error('The service has answered without the question');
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
        // What was read before organisers switched the event's Q&A off stays.
        data: settingsData && { ...settingsData, qaEnabled: hasFeature && settingsData.qaEnabled },
        error: settings.settingsQueryError,
        loading: settings.settingsQueryLoading,
        refetch: settings.settingsQueryRefetch,
      },
    },
    Mutation: { question: { submit } },
  };
}
