import { useApolloClient } from '@apollo/client/react';
import { useCallback, useEffect, useRef, useState } from 'react';
import type { FormInput } from '@/components/modals/FormInputTaskModal';
import { Logger } from '@/services/logging/logger';
import { getUnsentQuestionKey } from '@/services/unsentQuestions';
import { useAsyncStorage } from '@/shared/deviceStorage';
import type { SessionIds, useLiveQAOperations } from '@/shared/liveQA/accessors';
import { allQuestionsRequest, receiveOwnQuestion } from '@/shared/liveQA/questionCache';

const DEFAULT_PREFERENCES = { shouldShowInstructional: true, anonymousDefaultValue: false };

export type AskPreferences = typeof DEFAULT_PREFERENCES;

type Submit = ReturnType<typeof useLiveQAOperations>['Mutation']['question']['submit'];
type NewQuestion = Parameters<Submit>[0];

const logger = new Logger('LiveQASessionQuery');

/** Sends the user's questions, and remembers for the session how they like to ask. */
export function useAskQuestion(
  { eventId, sessionId, attendeeId }: SessionIds & { attendeeId?: string | null },
  submit: Submit,
) {
  const client = useApolloClient();
  const storage = useAsyncStorage(`${eventId}-${sessionId}-${attendeeId}`, DEFAULT_PREFERENCES);
  const unsentKey = getUnsentQuestionKey(sessionId, attendeeId ?? '');
  const unsentStorage = useAsyncStorage<FormInput | undefined>(unsentKey, undefined);
  const [preferences, setPreferences] = useState(DEFAULT_PREFERENCES);
  const [failedInput, setFailedInput] = useState<FormInput>();
  /** Until it is dismissed. */
  const [isOutcomeShown, setIsOutcomeShown] = useState(false);
  const unsent = useRef<FormInput>(undefined);

  const keepUnsent = useCallback((input?: FormInput) => {
    unsent.current = input;
    setFailedInput(input);
  }, []);

  useEffect(() => {
    storage.getDataFromStorage(setPreferences);
    unsentStorage.getDataFromStorage(keepUnsent);
  }, [storage, unsentStorage, keepUnsent]);

  async function findOnService({ text, isAnonymous }: NewQuestion) {
    const request = allQuestionsRequest(eventId, sessionId);
    const { data } = await client.query({ ...request, fetchPolicy: 'no-cache' });
    return data?.qaQuestions?.questions.find(
      (one) => one.text === text && one.isAnonymous === isAnonymous && one.attendeeId === attendeeId,
    );
  }

  /** Answers whether the service has taken the question. */
  async function ask(input: FormInput): Promise<boolean> {
    const { textInputValue, checkBoxValue: isAnonymous } = input;
    const asked = { text: textInputValue.replace(/\s+/g, ' ').trim(), isAnonymous };
    const hasFailed = unsent.current !== undefined;
    setIsOutcomeShown(false);
    keepUnsent(undefined);
    unsentStorage.saveDataToStorage(input);
    try {
      // The service may have taken it the last time, and only its confirmation been lost.
      const question = (hasFailed && (await findOnService(asked))) || (await submit(asked));
      unsentStorage.removeDataFromStorage(input);
      const chosen = {
        shouldShowInstructional: preferences.shouldShowInstructional && isAnonymous,
        anonymousDefaultValue: isAnonymous,
      };
      storage.saveDataToStorage(chosen, () => setPreferences(chosen));
      receiveOwnQuestion(client, { ...question, attendeeId: attendeeId ?? question.attendeeId });
      return true;
    } catch (error) {
      logger.warn('Submitting the question failed', error);
      keepUnsent(input);
      return false;
    } finally {
      setIsOutcomeShown(true);
    }
  }

  /** A failed question that was taken up again waits as people leave it, and no longer if they have cleared it. */
  function putOff(input: FormInput) {
    if (!failedInput) return;
    const isCleared = input.textInputValue.trim() === '';
    setIsOutcomeShown(false);
    keepUnsent(isCleared ? undefined : input);
    if (isCleared) unsentStorage.removeDataFromStorage(input);
    else unsentStorage.saveDataToStorage(input);
  }

  return {
    preferences,
    failedInput,
    isOutcomeShown,
    dismissOutcome: () => setIsOutcomeShown(false),
    ask,
    putOff,
    /** Sends the failed question once, however often it is called. */
    retry: async () => (unsent.current ? ask(unsent.current) : false),
  };
}
