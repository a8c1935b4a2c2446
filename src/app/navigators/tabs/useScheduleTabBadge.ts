import { usePendingAppointments } from '@/shared/appointments/usePendingAppointments';

/** The dot shows while an invitation to an appointment waits for the attendee's answer. */
export const useScheduleTabBadge = (): { showBadge: boolean } => ({
  showBadge: usePendingAppointments().hasPending,
});
