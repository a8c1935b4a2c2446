/**
 * Reads the page of sessions out of a query result, and puts a changed list into a copy of the
 * result.
 */
interface SessionsResult<Session> {
  event: {
    sessionsPaginated: { sessions: Session[]; pageInfo: { cursor: string | null; hasNextPage: boolean } };
  } | null;
}

/** Returns the page in the result of any `sessionsPaginated` query. */
export function getValueFromObject<Session>(data: SessionsResult<Session> | undefined) {
  const page = data?.event?.sessionsPaginated;
  return { paginatedData: page?.sessions ?? [], pageInfo: page?.pageInfo };
}

/**
 * A null event stays null, and the given sessions are then dropped.
 */
export const setSessionsPageValue = <Session, Data extends SessionsResult<Session>>(
  data: Data,
  sessions: Session[],
): Data => ({
  ...data,
  event: data.event && { ...data.event, sessionsPaginated: { ...data.event.sessionsPaginated, sessions } },
});
