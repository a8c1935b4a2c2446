import { usePendingAppointments } from '@/shared/appointments/usePendingAppointments';

/** Whether the schedule tab has a badge: for invitations to appointments that the attendee hasn't answered. */
export const useScheduleTabBadge = (): { showBadge: boolean } => ({
  showBadge: usePendingAppointments().hasPending,
});
