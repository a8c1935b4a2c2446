import { useMemo } from 'react';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_USER } from '@/graphql/operations/users';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';

/** Drafts by author, then by subject. They are only kept in memory. */
const drafts = new Map<string, Map<string, unknown>>();

const getAuthorKey = (eventId: string, attendeeId?: string | null) => `${eventId}/${attendeeId ?? ''}`;

/**
 * Deletes the drafts that were written without a login, since they could be anybody's. The drafts of attendees stay,
 * for when they log in again.
 */
export const deleteAnonymousDrafts = ({ eventId }: { eventId: string }) =>
  drafts.delete(getAuthorKey(eventId));

broadcaster.subscribe(broadcastEvents.LOGIN_CHANGED, deleteAnonymousDrafts);

/**
 * Keeps what the user has typed, however they leave the calling screen: a swipe or a press on the phone's back button is
 * often a mistake. The screen must delete the draft when the user saves or cancels.
 */
export function useDraft<Value>(subject: string) {
  const { eventId } = useEventContext();
  const { data } = useQuery(GET_USER, { variables: { eventId } });
  const authorKey = getAuthorKey(eventId, data?.event?.user.attendeeId);

  return useMemo(
    () => ({
      read: () => drafts.get(authorKey)?.get(subject) as Value | undefined,
      save(value: Value) {
        drafts.set(authorKey, (drafts.get(authorKey) ?? new Map()).set(subject, value));
      },
      delete() {
        drafts.get(authorKey)?.delete(subject);
      },
    }),
    [authorKey, subject],
  );
}
