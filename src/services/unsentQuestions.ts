import { keyValueStorage } from '@/platform/storage/keyValueStorage';

const PREFIX = 'UnsentQuestion';

/** Where the phone keeps what an attendee wants to ask in a session until the service has taken it. */
export const getUnsentQuestionKey = (sessionId: string, attendeeId: string) =>
  `${PREFIX}-${sessionId}-${attendeeId}`;

export async function removeUnsentQuestions(attendeeId: string): Promise<void> {
  const keys = await keyValueStorage.getAllKeys();
  const isTheirs = (key: string) => key.startsWith(PREFIX) && key.endsWith(`-${attendeeId}`);
  await Promise.all(keys.filter(isTheirs).map((key) => keyValueStorage.removeItem(key)));
}
