import { useDocumentChanges } from '../refetch/useDocumentChanges';

/** Calls `onChange` whenever one of the attendee's appointments changes, while the calling component is mounted. */
export const useAppointmentCacheMonitors = (onChange: () => void): void =>
  useDocumentChanges('AttendeeAppointment', onChange);
