import { useApolloClient } from '@apollo/client/react';
import { useCallback, useEffect, useRef, useState } from 'react';
import type { FormInput } from '@/components/modals/FormInputTaskModal';
import { useIsMounted } from '@/components/useIsMounted';
import { useLocale } from '@/localization/LocaleContext';
import { Logger } from '@/services/logging/logger';
import { getUnsentQuestionKey, questionsKeptInMemory } from '@/services/unsentQuestions';
import { withTimeout } from '@/services/wait';
import { useShowAlert } from '@/shared/alerts/useShowAlert';
import { useAsyncStorage } from '@/shared/deviceStorage';
import type { SessionIds, useLiveQAOperations } from '@/shared/liveQA/liveQAHooks';
import {
  getAllQuestionCacheData,
  getAllQuestionsRequest,
  receiveOwnQuestion,
} from '@/shared/liveQA/questionCache';

const DEFAULT_PREFERENCES = { shouldShowInstructional: true, anonymousDefaultValue: false };

export type AskPreferences = typeof DEFAULT_PREFERENCES;

type Submit = ReturnType<typeof useLiveQAOperations>['Mutation']['question']['submit'];
type NewQuestion = Parameters<Submit>[0];

/** The last question that was sent. If its response was lost, the service may have saved the question all the same. */
interface Attempt extends NewQuestion {
  /** IDs of questions with the same text that existed before this one was sent. */
  earlierIds: string[];
}

interface UnsentQuestion extends FormInput {
  attempt?: Attempt;
}

/** Short, since the user is waiting for the result. */
const LOOKUP_TIMEOUT_MS = 3_000;

const logger = new Logger('LiveQASessionQuery');

/** Sends the user's questions. Remembers for each session whether the user asks anonymously. */
export function useAskQuestion(
  { eventId, sessionId, attendeeId }: SessionIds & { attendeeId?: string | null },
  submit: Submit,
) {
  const client = useApolloClient();
  const storage = useAsyncStorage(`${eventId}-${sessionId}-${attendeeId}`, DEFAULT_PREFERENCES);
  const unsentKey = getUnsentQuestionKey(sessionId, attendeeId ?? '');
  const unsentStorage = useAsyncStorage<UnsentQuestion | undefined>(unsentKey, undefined);
  const [preferences, setPreferences] = useState(DEFAULT_PREFERENCES);
  const [failedInput, setFailedInput] = useState<UnsentQuestion>();
  /** Whether a question is being sent. The next one has to wait, since only one unsent question is stored. */
  const [isSending, setIsSending] = useState(false);
  /** Whether to show if the question was sent, until the user dismisses the message. */
  const [isOutcomeShown, setIsOutcomeShown] = useState(false);
  const isStillThere = useIsMounted();
  const { showErrorAlert } = useShowAlert();
  const { translate } = useLocale();
  const unsent = useRef<UnsentQuestion>(undefined);

  const setUnsent = useCallback((input?: UnsentQuestion) => {
    unsent.current = input;
    setFailedInput(input);
  }, []);

  useEffect(() => {
    storage.getDataFromStorage(setPreferences);
    unsentStorage.getDataFromStorage((stored) => {
      const removed = questionsKeptInMemory.get(unsentKey);
      setUnsent(stored ?? (removed && JSON.parse(removed)));
    });
  }, [storage, unsentStorage, unsentKey, setUnsent]);

  function deleteUnsent(input: UnsentQuestion) {
    questionsKeptInMemory.delete(unsentKey);
    unsentStorage.removeDataFromStorage(input);
  }

  function begin(asked: NewQuestion): Attempt {
    const last = unsent.current?.attempt;
    if (last?.text === asked.text && last.isAnonymous === asked.isAnonymous) return last;
    const known = getAllQuestionCacheData(client, getAllQuestionsRequest(eventId, sessionId));
    const alike = known?.qaQuestions?.questions.filter(({ text }) => text === asked.text) ?? [];
    return { ...asked, earlierIds: alike.map(({ id }) => id) };
  }

  async function findOnService({ text, isAnonymous, earlierIds }: Attempt) {
    const request = getAllQuestionsRequest(eventId, sessionId);
    const { data } = await client.query({ ...request, fetchPolicy: 'no-cache' });
    return data?.qaQuestions?.questions.find(
      (one) =>
        one.text === text &&
        one.isAnonymous === isAnonymous &&
        one.attendeeId === attendeeId &&
        !earlierIds.includes(one.id),
    );
  }

  async function send(asked: NewQuestion, attempt: Attempt) {
    try {
      return await submit(asked);
    } catch (error) {
      const lookUp = findOnService(attempt).catch(() => undefined);
      const taken = await withTimeout(LOOKUP_TIMEOUT_MS, lookUp, undefined);
      if (taken) return taken;
      throw error;
    }
  }

  /** Sends the question. Returns whether the service has accepted it. */
  async function ask(input: FormInput): Promise<boolean> {
    const { textInputValue, checkBoxValue: isAnonymous } = input;
    const asked = { text: textInputValue.replace(/\s+/g, ' ').trim(), isAnonymous };
    const attempt = begin(asked);
    const isRepeated = attempt === unsent.current?.attempt;
    const sent = { ...input, attempt };
    setIsSending(true);
    setIsOutcomeShown(false);
    setUnsent(undefined);
    unsentStorage.saveDataToStorage(sent);
    try {
      const question = (isRepeated && (await findOnService(attempt))) || (await send(asked, attempt));
      deleteUnsent(sent);
      const chosen = {
        shouldShowInstructional: preferences.shouldShowInstructional && isAnonymous,
        anonymousDefaultValue: isAnonymous,
      };
      storage.saveDataToStorage(chosen, () => setPreferences(chosen));
      receiveOwnQuestion(client, { ...question, attendeeId: attendeeId ?? question.attendeeId });
      return true;
    } catch (error) {
      logger.warn('Submitting the question failed', error);
      setUnsent(sent);
      if (!isStillThere()) {
        showErrorAlert({
          headerText: translate('SessionQAScreen-Title'),
          bodyText: translate('SessionQAScreen-Question-Failed-Message'),
        });
      }
      return false;
    } finally {
      setIsSending(false);
      setIsOutcomeShown(true);
    }
  }

  /** Stores a failed question as the user has edited it when they cancel the modal. Deletes it if the text is empty. */
  function saveCancelled(input: FormInput) {
    if (!failedInput) return;
    const isCleared = input.textInputValue.trim() === '';
    const left = { ...input, attempt: failedInput.attempt };
    setIsOutcomeShown(false);
    setUnsent(isCleared ? undefined : left);
    if (isCleared) deleteUnsent(left);
    else unsentStorage.saveDataToStorage(left);
  }

  return {
    preferences,
    failedInput,
    isSending,
    isOutcomeShown,
    dismissOutcome: () => setIsOutcomeShown(false),
    ask,
    saveCancelled,
    /** Sends the failed question again. Does nothing while that is in progress. */
    retry: async () => (unsent.current ? ask(unsent.current) : false),
  };
}
