export type EnvironmentName = 'production' | 'production-eu';

/**
 * A document as the sync gateway sends it. The gateway's id for it is
 * `<environment>::tarnel-data-service::<type>::<id>`.
 */
export interface SeedDocument {
  type: string;
  id: string;
  /** Replaces `id` in the gateway's id, for the few documents where the two differ. */
  storedAs?: string;
  /** The gateway's channels that contain the document. Defaults to the event's public channel. */
  channels?: string[];
  [field: string]: unknown;
}

/** What the event search returns about an event. */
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

/** A registration type, an admission item or a registration path of the event. */
export interface RegistrationItem {
  id: string;
  name: string;
  code: string;
}

/** What an attendee may moderate. */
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

/** An attendee, who can log in. The sandbox shows the "mailed" login codes on its control page. */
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
  /** Undefined until the attendee has chosen. */
  visibility?: 'Public' | 'Private';
  registrationType?: RegistrationItem;
  admissionItem?: RegistrationItem;
  registrationPath?: RegistrationItem;
  confirmationNumber?: string;
  isGuest?: boolean;
  /** Whether the attendee takes part online. */
  isVirtual?: boolean;
  isCheckedIn?: boolean;
  canMeet?: boolean;
  allowPushNotifications?: boolean;
  allowAppointmentPushNotifications?: boolean;
  segmentIds?: string[];
  /** The selected choices by question id. */
  answers?: Record<string, string[]>;
  roles?: AttendeeRoles;
  /** The id of the choice with which the attendee has answered the event's `consentQuestion`. */
  consentChoiceId?: string;
  /** Documents that only this attendee receives. */
  documents?: SeedDocument[];
}

/** A question of the registration form. Attendees can filter the directory by its choices. */
export interface ProfileQuestion {
  id: string;
  name: string;
  choices: string[];
}

/** An invitation from one attendee to another, and its current state. */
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

/** Sessions of which an attendee can book only one. */
interface SessionGroup {
  sessionIds: string[];
  /** Whether an attendee who has booked one of the sessions can only switch to another, and not cancel. */
  isRequired?: boolean;
  isClosed?: boolean;
}

/** The organiser's rules for schedules, besides free seats and overlapping hours. */
export interface EnrollmentRules {
  groups?: SessionGroup[];
  /** Limits the number of sessions that an attendee chooses. */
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
  /** When the discussion is open. Defaults to the dates of the event. */
  startDate?: string;
  endDate?: string;
  isFeatured?: boolean;
  isRecommended?: boolean;
  /** Attendee ids. */
  participants: string[];
  /** Oldest first. `from` is the attendee id of the sender. */
  messages?: { from: string; text: string; sentAt: string; replies?: { from: string; text: string }[] }[];
}

/** A chat between two attendees, or in a group. */
export interface DemoConversation {
  /** Attendee ids. */
  members: string[];
  /** Oldest first. Each member has read everything up to their own last message. */
  messages: { from: string; text: string; sentAt: string }[];
}

/** A message from the organiser, or from the appointments service, to all attendees or to one. */
export interface DemoAnnouncement {
  id: string;
  title?: string;
  body?: string;
  /** The id of the attendee who receives the announcement. Without it, all attendees do. */
  to?: string;
  linkedContent?: {
    contentType: string;
    content: { type?: string; id?: string; name?: string; href?: string };
  };
  /** The appointment that the announcement is about. */
  entity?: Record<string, unknown>;
  sentAt?: string;
}

export type QuestionStatus = 'pending' | 'approved' | 'declined' | 'answered';

/** A question that an attendee has asked in a session. */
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

/** The live Q&A of a session. */
export interface SessionQA {
  sessionId: string;
  /** Whether questions are published without approval. */
  autoModerationEnabled?: boolean;
  /** When the Q&A takes questions. Defaults to the hours of the session. */
  window?: { start: string; end: string };
  questions?: AskedQuestion[];
  displayedQuestionId?: string;
}

export interface DemoEvent {
  /** A GUID. */
  id: string;
  environment: EnvironmentName;
  summary: EventSummary;
  /** Whether the event search reports the event as the demo event, which opens in every organiser's app. */
  isDemoEvent?: boolean;
  access: {
    isLoginRequired: boolean;
    accessCode?: string;
    /** Whether the event can no longer be downloaded. The service for sync sessions then responds with 404. */
    isOver?: boolean;
  };
  documents: SeedDocument[];
  /** The document types in a preview download. Only the full download contains the others. */
  previewTypes?: string[];
  attendees: DemoAttendee[];
  profileQuestions?: ProfileQuestion[];
  connections?: DemoConnection[];
  /** The terms that attendees have to accept when they log in. */
  terms?: Terms;
  consentQuestion?: ConsentQuestion;
  enrollmentRules?: EnrollmentRules;
  feedbackSurveys?: FeedbackSurvey[];
  webcasts?: DemoWebcast[];
  videos?: OnDemandVideo[];
  discussions?: DemoDiscussion[];
  conversations?: DemoConversation[];
  announcements?: DemoAnnouncement[];
  /** Whether push messages have a PubNub keyset of their own, apart from that of the announcements. */
  hasPushKeyset?: boolean;
  sessionQA?: SessionQA[];
  polls?: DemoPoll[];
  /** How many questions of a session can be approved at the same time. */
  moderatorApprovalLimit?: number;
  surveyLink?: string;
}

/** The input for creating demo events. Their times depend on `now`, so that there is always a session on. */
export interface SeedContext {
  /** When the sandbox started. */
  now: Date;
  /** The sandbox's URL, without a trailing slash. The URLs of pictures and links in documents start with it. */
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
  /** In an automatic poll, the next question appears after each answer. */
  timeSetting: 'automatic' | 'manual';
  questions: DemoPollQuestion[];
}
