/*
 * Combines three sources: the user's confirmation number, the event's appointment code and the
 * remote staff query that takes both. The staff query doesn't wait for the other two; it runs
 * again when its variables change.
 */
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_APPOINTMENT_EVENT_AND_USER_APPOINTMENTS } from '@/graphql/operations/appointments';
import { useConfirmationNumber } from '../useConfirmationNumber';
import { type BoothStaff, GET_EXHIBITOR_STAFF } from './detailQueries';

/**
 * One shared array keeps the identity of an empty `staff` stable between renders.
 */
const NOBODY: BoothStaff = [];

/**
 * Loads an exhibitor's staff, which only the service has. The page is shown without staff until they have loaded, and
 * keeps them if a refetch fails.
 */
export function useExhibitorStaff(exhibitorId: string, isLoggedIn: boolean) {
  const { eventId } = useEventContext();
  const { query: badge, confirmationNumber } = useConfirmationNumber();
  const appointments = useQuery(GET_APPOINTMENT_EVENT_AND_USER_APPOINTMENTS, {
    variables: { eventId },
    skip: !isLoggedIn,
    fetchPolicy: 'cache-and-network',
  });
  const appointmentCode = appointments.data?.event?.appointmentEvent?.apptEventCode;
  // The selector needs both values; with only one of them the query runs without it.
  const appt = appointmentCode && confirmationNumber ? { appointmentCode, confirmationNumber } : undefined;
  const query = useQuery(GET_EXHIBITOR_STAFF, {
    variables: { exhibitorId, appt },
    skip: !isLoggedIn,
    fetchPolicy: 'cache-and-network',
  });
  // When `appt` arrives, the variables change and `data` can be empty for a while. The previous
  // result fills that gap, so staff don't vanish.
  const booth = (query.data ?? query.previousData)?.fetchExhibitor;

  return {
    staff: booth?.boothStaff ?? NOBODY,
    canRequestAppointment: Boolean(booth?.canRequestAppointment),
    // `allSettled` doesn't reject, so one failed refetch neither hides the others nor throws in
    // the caller. Logged out, it resolves at once without requests.
    refetch: () =>
      Promise.allSettled(isLoggedIn ? [badge.refetch(), appointments.refetch(), query.refetch()] : []),
  };
}
