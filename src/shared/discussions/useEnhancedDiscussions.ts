import { useMemo } from 'react';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { EVENT_QUERY } from '@/graphql/operations/events';
import { remoteGql } from '@/services/gql';
import { getTextStatus, type TextStatus, type TimeFrame } from './textStatus';

/** An attendee who has written in a discussion. The discussions service returns few of these fields. */
interface TextParticipant {
  id?: string | null;
  attendeeId?: string | null;
  firstName?: string | null;
  lastName?: string | null;
  title?: string | null;
  company?: string | null;
  profilePicture?: string | null;
}

export interface Discussion {
  type: string | null;
  textStatus?: TextStatus | null;
  textStartDate?: string | null;
  textEndDate?: string | null;
  textCustomTimeFrameEnabled?: boolean | null;
  textParticipants?: readonly TextParticipant[] | null;
}

const SEARCH_ATTENDEES = remoteGql(`
  query SEARCH_ATTENDEES($criteria: AttendeeSearchCriteria) {
    searchAttendees(criteria: $criteria) {
      pagination { limit totalCount currentToken nextToken }
      data {
        id contactId firstName lastName title company email profilePicture prefix designation visibility guest
        canMeet connectionStatus
      }
    }
  }
`);

const MAX_PARTICIPANTS = 120;

const participantsOf = ({ textParticipants }: Discussion) => textParticipants ?? [];

function useParticipants(discussions: readonly Discussion[]) {
  const attendeeIds = useMemo(() => {
    const ids = discussions.flatMap(participantsOf).flatMap(({ attendeeId }) => attendeeId || []);
    return [...new Set(ids)];
  }, [discussions]);
  const { data } = useQuery(SEARCH_ATTENDEES, {
    variables: { criteria: { attendeeIds, pageCriteria: { limit: MAX_PARTICIPANTS } } },
    skip: attendeeIds.length === 0,
  });
  const found = data?.searchAttendees?.data;
  return useMemo(() => new Map(found?.map((attendee) => [attendee.id, attendee])), [found]);
}

/**
 * Completes the participants of discussions with their data from the attendee directory, and adds the current status
 * and dates of the chats.
 */
export function useEnhancedDiscussions<Listed extends Discussion>(discussions: readonly Listed[]): Listed[] {
  const { eventId } = useEventContext();
  const { data } = useQuery(EVENT_QUERY, { variables: { eventId } });
  const event: TimeFrame = data?.event ?? {};
  const attendees = useParticipants(discussions);

  const complete = useMemo(
    () =>
      discussions.map((discussion) => ({
        ...discussion,
        textParticipants: participantsOf(discussion).map(
          (participant) => attendees.get(participant.attendeeId ?? '') ?? participant,
        ),
      })),
    [discussions, attendees],
  );

  return complete.map((discussion) => {
    const { textStatus, type, textStartDate, textEndDate, textCustomTimeFrameEnabled } = discussion;
    const ownFrame = { startDate: textStartDate, endDate: textEndDate };
    const { startDate, endDate } = textCustomTimeFrameEnabled ? ownFrame : event;
    return {
      ...discussion,
      textStatus: getTextStatus(textStatus, type, event, ownFrame),
      textStartDate: startDate,
      textEndDate: endDate,
    };
  });
}
