import { keyValueStorage } from '@/platform/storage/keyValueStorage';

const PREFIX = 'UnsentQuestion';

/** Where the phone keeps what an attendee wants to ask in a session until the service has taken it. */
export const getUnsentQuestionKey = (sessionId: string, attendeeId: string) =>
  `${PREFIX}-${sessionId}-${attendeeId}`;

/** By their keys, for attendees who log in again after the login has ended. They stay in memory. */
export const removedQuestions = new Map<string, string>();

export async function removeUnsentQuestions(attendeeId: string): Promise<void> {
  const keys = await keyValueStorage.getAllKeys();
  const isTheirs = (key: string) => key.startsWith(PREFIX) && key.endsWith(`-${attendeeId}`);
  await Promise.all(
    keys.filter(isTheirs).map(async (key) => {
      const question = await keyValueStorage.getItem(key);
      await keyValueStorage.removeItem(key);
      if (question) removedQuestions.set(key, question);
    }),
  );
}
