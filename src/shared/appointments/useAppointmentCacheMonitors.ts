import { useDocumentChanges } from '../refetch/useDocumentChanges';

/** Calls back whenever one of the attendee's appointments changes, while the caller is shown. */
export const useAppointmentCacheMonitors = (onChange: () => void): void =>
  useDocumentChanges('AttendeeAppointment', onChange);
