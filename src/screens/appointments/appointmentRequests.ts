/*
 * Derives the list of open requests from all appointments of an attendee. Conflicts are marked
 * first and the list is filtered afterwards, so an appointment that the filter drops, such as one
 * that the attendee requested, still counts as a conflict for the remaining ones.
 */
import { PENDING_ATTENDEE_APPOINTMENT_STATUS_LIST } from '@/components/constants';
import type { ATTENDEE_APPOINTMENT_FRAGMENT } from '@/graphql/operations/appointments';
import type { ResultOf } from '@/services/gql';

interface Span {
  id: string;
  startTime: string;
  endTime: string;
}

type Appointment = Partial<ResultOf<typeof ATTENDEE_APPOINTMENT_FRAGMENT>> & Span;

export type AppointmentRow = Appointment & { isConflict: boolean };

/**
 * Both comparisons are strict, so 9:00–10:00 and 10:00–11:00 don't overlap. A time that can't be
 * parsed becomes NaN, which makes the result false.
 */
const overlap = (one: Span, other: Span) =>
  Date.parse(one.startTime) < Date.parse(other.endTime) &&
  Date.parse(other.startTime) < Date.parse(one.endTime);

/** Marks the appointments that overlap with a session of the attendee's schedule, or with another appointment. */
function formatAppointments(
  appointments: readonly Appointment[],
  scheduleItems: readonly Span[],
): AppointmentRow[] {
  const plans = [...scheduleItems, ...appointments];
  // Comparing ids keeps an appointment from conflicting with itself, since it is among the plans
  // too.
  return appointments.map((appointment) => ({
    ...appointment,
    isConflict: plans.some((plan) => plan.id !== appointment.id && overlap(appointment, plan)),
  }));
}

/**
 * An appointment that ends exactly at `now` is dropped.
 */
const filterAppointments = (appointments: AppointmentRow[], now: number): AppointmentRow[] =>
  appointments.filter(
    ({ attendeeAppointmentStatus: status, endTime, isRequester }) =>
      PENDING_ATTENDEE_APPOINTMENT_STATUS_LIST.includes(status?.toLowerCase() ?? '') &&
      Date.parse(endTime) > now &&
      !isRequester,
  );

/** Returns the requests that the attendee hasn't answered yet. */
export const formatAndFilterAppointments = ({
  appointments,
  scheduleItems,
  now,
}: {
  appointments: readonly Appointment[];
  scheduleItems: readonly Span[];
  now: number;
}): AppointmentRow[] => filterAppointments(formatAppointments(appointments, scheduleItems), now);
