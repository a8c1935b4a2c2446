export type EnvironmentName = 'production' | 'production-eu';

/**
 * A document as the sync gateway hands it out. Its document id is
 * `<environment>::tarnel-data-service::<type>::<id>`.
 */
export interface SeedDocument {
  type: string;
  id: string;
  /** Gateway channels. Without any, the document belongs to the event's public channel. */
  channels?: string[];
  [field: string]: unknown;
}

/** What the event search answers about an event. */
export interface EventSummary {
  title: string;
  description: string;
  /** UTC, ISO 8601 with milliseconds and a trailing Z. */
  startDate: string;
  endDate: string;
  localeId: number;
  location?: string;
  eventImageUrl?: string;
}

/** Somebody who can log in. The sandbox "mails" the login code to its control page. */
export interface DemoAttendee {
  id: string;
  firstName: string;
  lastName: string;
  email: string;
  company?: string;
  title?: string;
  registrationTypeId?: string;
  admissionItemId?: string;
  isGuest?: boolean;
  roles?: string[];
  /** Documents that only this attendee receives. */
  documents?: SeedDocument[];
  [field: string]: unknown;
}

export interface DemoEvent {
  /** A GUID. */
  id: string;
  environment: EnvironmentName;
  summary: EventSummary;
  access: {
    isLoginRequired: boolean;
    accessCode?: string;
    /** The sync service answers 404: the event can no longer be downloaded. */
    isOver?: boolean;
  };
  documents: SeedDocument[];
  /** Types that a preview download brings; the rest comes with the full download. */
  previewTypes?: string[];
  attendees: DemoAttendee[];
}
