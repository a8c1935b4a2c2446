export type EnvironmentName = 'production' | 'production-eu';

/**
 * A document as the sync gateway hands it out. Its document id is
 * `<environment>::tarnel-data-service::<type>::<id>`.
 */
export interface SeedDocument {
  type: string;
  id: string;
  /** For the few documents that are filed under another id than their own. */
  storedAs?: string;
  /** Gateway channels. Without any, the document belongs to the event's public channel. */
  channels?: string[];
  [field: string]: unknown;
}

/** What the event search answers about an event. */
interface EventSummary {
  title: string;
  description: string;
  /** UTC, ISO 8601 with milliseconds and a trailing Z. */
  startDate: string;
  endDate: string;
  localeId: number;
  location?: string;
  address1?: string;
  city?: string;
  postalCode?: string;
  countryName?: string;
  eventImageUrl?: string;
}

/** One of the event's registration types, admission items or registration paths. */
export interface RegistrationItem {
  id: string;
  name: string;
  code: string;
}

/** What somebody may moderate. */
interface AttendeeRoles {
  GLOBAL_MODERATOR?: boolean;
  /** Session ids. */
  SESSION_MODERATOR?: string[];
}

export interface DemoAddress {
  country?: string;
  countryCode?: string;
  city?: string;
  region?: string;
  regionCode?: string;
}

/** Somebody who can log in. The sandbox "mails" the login code to its control page. */
export interface DemoAttendee {
  id: string;
  firstName: string;
  lastName: string;
  email: string;
  prefix?: string;
  designation?: string;
  title?: string;
  company?: string;
  biography?: string;
  profilePicture?: string;
  facebookUrl?: string;
  linkedInUrl?: string;
  twitterUrl?: string;
  websiteUrl?: string;
  address?: DemoAddress;
  /** Nothing until the attendee has chosen. */
  visibility?: 'Public' | 'Private';
  registrationType?: RegistrationItem;
  admissionItem?: RegistrationItem;
  registrationPath?: RegistrationItem;
  confirmationNumber?: string;
  isGuest?: boolean;
  /** Takes part through the stream. */
  isVirtual?: boolean;
  isCheckedIn?: boolean;
  canMeet?: boolean;
  allowPushNotifications?: boolean;
  allowAppointmentPushNotifications?: boolean;
  segmentIds?: string[];
  /** The chosen texts by question id. */
  answers?: Record<string, string[]>;
  roles?: AttendeeRoles;
  /** The choice about the exhibitor-consent question. */
  consentChoiceId?: string;
  /** Documents that only this attendee receives. */
  documents?: SeedDocument[];
}

/** A question of the registration form by which attendees find each other. */
export interface ProfileQuestion {
  id: string;
  name: string;
  choices: string[];
}

/** An invitation between two attendees, and what has become of it. */
export interface DemoConnection {
  from: string;
  to: string;
  state: 'waiting' | 'connected' | 'declined';
  requestedDate: string;
  connectedDate?: string;
}

export interface Terms {
  id: string;
  title: string;
  /** HTML. */
  terms: string;
}

export interface ConsentQuestion {
  id: string;
  title: string;
  questionText: string;
  optInId: string;
  optInText: string;
  optOutId: string;
  optOutText: string;
}

export interface DemoWebcast {
  sessionId: string;
  format: 'Live' | 'Pre_recorded';
  /** Milliseconds. */
  duration?: number;
}

/** Of these sessions an attendee may have one. */
interface SessionGroup {
  sessionIds: string[];
  /** Whoever has one can only switch it for another. */
  isRequired?: boolean;
  isClosed?: boolean;
}

/** What the planner demands of a schedule, beyond seats and hours. */
export interface EnrollmentRules {
  groups?: SessionGroup[];
  /** Of the sessions that an attendee chooses. */
  count?: { min: number; max: number };
}

export interface FeedbackSurvey {
  sessionId: string;
  surveyUrl: string;
  audience: 'AllEventRegistrants' | 'SessionRegistrants' | 'SessionParticipants';
  surveyAvailability: 'Always' | 'Limited';
  startOffset?: number;
  startTimeUnit?: 'MINUTES' | 'HOURS' | 'DAYS';
  closeDate?: string;
}

export interface OnDemandVideo {
  id: string;
  displayName: string;
  /** Milliseconds. */
  duration: number;
  thumbnail: string;
  sessionId?: string;
}

export interface DemoDiscussion {
  id: string;
  title: string;
  description: string;
  /** The discussion's own hours; without them it is open as long as the event. */
  startDate?: string;
  endDate?: string;
  isFeatured?: boolean;
  isRecommended?: boolean;
  /** Attendee ids. */
  participants: string[];
  /** Oldest first, each by the id of its sender. */
  messages?: { from: string; text: string; sentAt: string; replies?: { from: string; text: string }[] }[];
}

/** A chat between two attendees, or a group's. */
export interface DemoConversation {
  /** Attendee ids. */
  members: string[];
  /** Oldest first. Everybody has read up to their own last one. */
  messages: { from: string; text: string; sentAt: string }[];
}

/** What the planner, or the appointments service, has told everybody or one attendee. */
export interface DemoAnnouncement {
  id: string;
  title?: string;
  body?: string;
  /** An attendee's id. */
  to?: string;
  linkedContent?: {
    contentType: string;
    content: { type?: string; id?: string; name?: string; href?: string };
  };
  /** The appointment that it is about. */
  entity?: Record<string, unknown>;
  sentAt?: string;
}

export type QuestionStatus = 'pending' | 'approved' | 'declined' | 'answered';

/** What somebody has asked in a session. */
export interface AskedQuestion {
  id: string;
  attendeeId: string;
  isAnonymous?: boolean;
  text: string;
  answer?: string;
  status: QuestionStatus;
  voteCount: number;
  createDateTime: string;
  statusChangeDateTime: string;
  displayDateTime?: string;
}

/** A session that takes questions. */
export interface SessionQA {
  sessionId: string;
  /** Questions need no approval. */
  autoModerationEnabled?: boolean;
  /** When questions are taken, if not during the session. */
  window?: { start: string; end: string };
  questions?: AskedQuestion[];
  displayedQuestionId?: string;
}

export interface DemoEvent {
  /** A GUID. */
  id: string;
  environment: EnvironmentName;
  summary: EventSummary;
  /** Found by whoever searches for a demo event. */
  isDemoEvent?: boolean;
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
  profileQuestions?: ProfileQuestion[];
  connections?: DemoConnection[];
  /** What attendees have to accept when they log in. */
  terms?: Terms;
  consentQuestion?: ConsentQuestion;
  enrollmentRules?: EnrollmentRules;
  feedbackSurveys?: FeedbackSurvey[];
  webcasts?: DemoWebcast[];
  videos?: OnDemandVideo[];
  discussions?: DemoDiscussion[];
  conversations?: DemoConversation[];
  announcements?: DemoAnnouncement[];
  /** Devices register for push messages on a keyset apart from that of the announcements. */
  hasPushKeyset?: boolean;
  sessionQA?: SessionQA[];
  polls?: DemoPoll[];
  /** How many questions of a session may stand approved at once. */
  moderatorApprovalLimit?: number;
  surveyLink?: string;
}

/** What the seeds are computed from, so that something is always on now. */
export interface SeedContext {
  /** When the sandbox started. */
  now: Date;
  /** The sandbox's own address, without a trailing slash. Pictures and links in documents start with it. */
  origin: string;
}

export interface DemoPollQuestion {
  questionId: string;
  text: string;
  type: 'singleChoice' | 'multipleChoice';
  status: 'unopened' | 'open' | 'closed';
  openedDateTime?: string;
  closedDateTime?: string;
  choices: { choiceId: string; choice: string; count: number }[];
}

export interface DemoPoll {
  pollId: string;
  sessionId: string;
  name: string;
  /** In an automatic poll each answer brings the next question. */
  timeSetting: 'automatic' | 'manual';
  questions: DemoPollQuestion[];
}
