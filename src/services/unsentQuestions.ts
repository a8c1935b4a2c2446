import { keyValueStorage } from '@/platform/storage/keyValueStorage';

const PREFIX = 'UnsentQuestion';

/** Returns the storage key for an attendee's question in a session, until the service has accepted it. */
export const getUnsentQuestionKey = (sessionId: string, attendeeId: string) =>
  `${PREFIX}-${sessionId}-${attendeeId}`;

/**
 * Unsent questions that were deleted from storage at logout, by their storage key. They stay in memory, so that
 * attendees whose login has expired find them again after the next login.
 */
export const questionsKeptInMemory = new Map<string, string>();

export async function removeUnsentQuestions(attendeeId: string): Promise<void> {
  const keys = await keyValueStorage.getAllKeys();
  const isTheirs = (key: string) => key.startsWith(PREFIX) && key.endsWith(`-${attendeeId}`);
  await Promise.all(
    keys.filter(isTheirs).map(async (key) => {
      const question = await keyValueStorage.getItem(key);
      await keyValueStorage.removeItem(key);
      if (question) questionsKeptInMemory.set(key, question);
    }),
  );
}
