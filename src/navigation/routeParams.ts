import type { ApolloClient } from '@apollo/client';
import type { NavigatorScreenParams } from '@react-navigation/native';
import type { ReactElement } from 'react';
import type { Channel, LocalMessage, StreamChat } from 'stream-chat';
import type { ConnectionToast } from '@/components/constants';
import type { FilterOption } from '@/components/filters/useSelection';
import type { ScreenNavigation } from '@/components/navigationHooks';
import type { QAQuestion } from '@/components/questionCards/question';
import type {
  ActiveAttendeeFilters,
  FilterChange,
  FilterQuestion,
} from '@/graphql/operations/attendeeFilters';
import type { ActiveExhibitorFilters } from '@/graphql/operations/exhibitors';
import type { ExhibitorConsentQuestion } from '@/graphql/resolvers/login/exhibitorConsent';
import type {
  EventScreenRoute,
  eventNavigator,
  filterRoutes,
  ModalContentRoute,
  navigatorRoutes,
} from './routes';

// What the app hands to each route when it opens it. What a screen finds there is less certain, because links
// open routes too: see `useNavigationParams`. Of a feature's record only the members that identify it are named.

/** An attendee, or the chat service's record of one, which has an id of its own beside `attendeeId`. */
export type ConversationAttendee = Identified & {
  [Field in 'attendeeId' | 'firstName' | 'lastName' | 'title' | 'company' | 'profileImageUrl']?:
    | string
    | null;
};

/** For a route without parameters of its own. */
type None = Record<never, never>;

export interface EventKey {
  environment: string;
  eventId: string;
}

interface Identified {
  id: string;
}

interface WebPage {
  url: string;
  title: string;
}

interface Origin {
  /** Where people came from, for the fact of the screen's view. */
  factOrigin?: string;
}

interface TabRoot {
  /** The screen stands first in its tab. */
  hideBackButton?: boolean;
  shouldRefresh?: boolean;
}

interface Entity<Type = 'session' | 'speaker' | 'exhibitor'> {
  entityId: string;
  entityType: Type;
}

interface AttachmentOwner extends Entity {
  sessionName?: string;
  speakerName?: string;
  featuredSpeaker?: boolean;
  exhibitorName?: string;
  featuredExhibitor?: boolean;
  sponsoredExhibitor?: boolean;
}

interface SessionAttendee {
  sessionId: string;
  attendeeId?: string | null;
}

interface LiveQA extends SessionAttendee {
  /** The moderator's tab of pending questions shows that there are new ones. */
  badged?: boolean;
}

interface FloorPlanFocus {
  floorPlanId?: string;
  venueMapId?: string;
  markerId?: string | null;
  showOnlyFocusedMarker?: boolean;
}

export interface TappedNotification extends EventKey {
  notificationId: string;
  channelName: string;
  /** Absent when the announcement links nowhere. */
  contentType?: 'LinkedPage' | 'WebUrl';
  /** A page has a type and may have an id; a web address has `href`. */
  content?: { type?: string; id?: string; href?: string; name?: string };
  /** The payload of a push notification. */
  data?: Record<string, unknown>;
  isClickedFromPush: boolean;
}

/** What any screen of an event may be handed. Screens take the open event from its context, not from here. */
export interface CommonEventParams extends Partial<EventKey> {
  /** The screen took the place of all others, and leads back to the event guide. */
  backToHome?: boolean;
  styleOverrideKey?: string;
  stackAnimation?: 'none';
}

interface OwnEventParams {
  EventGuide: None;
  Schedule: { routeName?: 'MySchedule' | 'AllSessions'; selectedSessionDate?: string | null };
  ScheduleSearchScreen: None;
  ScheduleConflicts: {
    conflicts: readonly (Identified & { __typename: 'Session' | 'AttendeeAppointment' })[];
    title: string;
    subtitle: string;
  };
  AvailableSessions: { startTime: string; endTime: string };
  SessionDetail: { sessionId: string };
  CustomPage: { customPageId: string };
  /** An address brings only `sessionId`, and it is taken for a session's. */
  Attachments: Entity & { sessionId: string };
  /** An address names the exhibitor as `exhibitorId`. */
  Weblinks: Partial<Entity<'exhibitor'>> & { exhibitorId: string };
  ContactExhibitor: { exhibitorId: string; completedCallback?: (wasSent: boolean) => void };
  MoreScreen: None;
  VenueMap: FloorPlanFocus;
  InteractiveVenueMap: FloorPlanFocus & { floorPlanId: string };
  FloorPlanList: None;
  FloorPlanLocationEntitiesSearch: { floorPlanId: string };
  MeScreen: None;
  Announcements: None;
  Messages: None;
  NewMessage: None;
  NewMessageV2: None;
  MessageDetails: Origin & {
    attendee?: ConversationAttendee;
    attendeeIsVisible?: boolean;
    /** Of the group's channel. Without it, the conversation is with the attendee alone. */
    groupId?: string;
  };
  Discussions: Origin & TabRoot;
  DiscussionsDetails: Origin & { discussionId: string; screenTitle: string };
  ChatThread: {
    chatClient: StreamChat;
    channel: Channel;
    thread: LocalMessage;
    setThread: (thread: LocalMessage | null) => void;
    additionalProps: {
      entity: { id: string; type: string };
      withImageUpload?: boolean;
      /** When the chat closes. */
      endDate: string;
      title?: string;
    };
  };
  Connections: Origin;
  TravelDetails: None;
  AppointmentWebView: Origin & {
    name: string;
    operation: 'create' | 'view';
    appointmentId?: string;
    appointmentType?: string;
    /** Whom to invite to a new appointment. */
    attendeeId?: string;
    exhibitorId?: string;
    /** The key of the text that says why accepting or declining failed. */
    errorResx?: string | null;
  };
  AddToCalendarWebView: { name: string; url: string };
  Appointments: None;
  NotificationClickHandler: { notification: TappedNotification };
  SettingsScreen: None;
  LanguageSettings: None;
  Notifications: None;
  Privacy: None;
  TimezoneAdjustment: None;
  SpeakerListScreen: None;
  SpeakerDetail: { speakerId: string };
  Attendees: Origin & TabRoot;
  AttendeeRecommendationsList: None;
  OnDemand: None;
  CurrentUserDetail: Partial<OwnEventParams['AttendeeDetail']>;
  AttendeeDetail: {
    attendeeId: string;
    didUpdateConnectionCallback?: (didUpdate: boolean) => void;
    // The screen sets these itself, for its header.
    item?: { profileImage?: string | null; listItemText: string };
    attendeeIsUser?: boolean;
  };
  AttendeeConnections: { attendeeId: string };
  DigitalBadge: { hideInfo?: boolean };
  EditDigitalBadge: {
    attendee: Identified &
      Partial<Record<'firstName' | 'lastName' | 'title' | 'company' | 'confirmationNumber', string | null>>;
  };
  ExhibitorListScreen: { routeName?: 'ExhibitorCategories' | 'ExhibitorList' };
  ExhibitorSearch: { categoryId?: string };
  CategoryExhibitors: { categoryId: string; categoryName: string };
  SponsorListScreen: { title?: string };
  ExhibitorDetail: { exhibitorId: string };
  LiveQAAttendee: LiveQA;
  LiveQAModerator: LiveQA;
  LivePolling: SessionAttendee;
  LivePollingDetail: SessionAttendee & { pollId: string; name?: string };
  DocumentViewer: AttachmentOwner & { attachmentId: string; fileUri: string };
  WebView: WebPage;
  SurveyWebView: None;
  SessionConflict: { selectedSessionId: string; conflictingSessionIds: readonly string[] };
  SessionGroupSelectSession: { selectedSessionId: string; sessionsInGroupIds: readonly string[] };
  Video: { url: string };
  GameCenter: None;
  AboutGame: None;
  JoinGame: { onDismiss?: () => void };
  AchievementDetail: { achievementId: string; title?: string; sticker?: string; attendeeId?: string };
  AttendeeAchievements: { attendeeId: string };
  Community: TabRoot;
  Profile: { attendee: Identified & { isGuest?: boolean | null } };
}

/** The default holds the list above to the table: the compiler names a route that is missing there. */
type EventParams<Own extends Record<EventScreenRoute, None> = OwnEventParams> = {
  [Name in EventScreenRoute]: CommonEventParams & Own[Name];
};

/** What the login flow does once it is over. */
export interface LoginParams {
  /** The route to show after a login. */
  redirect?: RouteName;
  /** Names the callbacks that wait for the end of the flow. */
  loginSessionId?: number;
  /** Leaves the event when the flow is closed without a login. */
  forceCloseEvent?: boolean;
  /** The login service has ended the login that there was. */
  hasTimedOut?: boolean;
  delayUntilAttendeeData?: boolean;
}

type LoginStep = LoginParams & Partial<EventKey>;

export type LoginType = 'login_screen' | 'magic_link';

/** Who somebody says they are. */
export interface LoginName {
  firstName: string;
  lastName: string;
  email: string;
}

/** The screen on which a login stands at the moment. The flow goes from screen to screen and outlives each. */
export interface LoginHost {
  client: ApolloClient;
  navigation: ScreenNavigation;
  /** Once it is true, no answer of a service may log anybody in or lead anywhere. */
  isLeft: () => boolean;
}

/** A screen that asks for agreement between the proof of who somebody is and their login. */
interface AgreementStep extends LoginStep {
  loginType: LoginType;
  /** For every way out of the screen but the one that leads on. */
  onDecline: () => void;
}

interface EntryParams {
  Events: undefined;
  /** Of `redirect` only the truth counts: a login has to follow the code. */
  EventAccessCode: EventKey & { redirect?: boolean | RouteName };
  EventMovedApps: undefined;
  MagicLink: EventKey &
    Partial<Record<'userSessionId' | 'pin' | 'magicTokenId' | 'magicTokenVerificationId', string>>;
  MagicLinkExpired: LoginParams & EventKey;
  MagicLinkOffline: undefined;
  /** With `hasFailed` the login starts over, and says why. */
  LoginNameChallenge: LoginStep & { hasFailed?: boolean; person?: LoginName };
  LoginCodeChallenge: LoginStep & {
    person: LoginName;
    userSessionId: string;
    codeVerifier: string;
    state: string;
    /** The sign-on page that takes the place of the code. */
    redirectUrl?: string;
  };
  LoginSuccess: LoginStep;
  CustomTerms: AgreementStep & { title: string; terms: string; onAccept: (host: LoginHost) => Promise<void> };
  ExhibitorConsent: AgreementStep & {
    configuration: ExhibitorConsentQuestion;
    onSubmit: (answer: { consentResponse: string }, host: LoginHost) => Promise<void>;
  };
  AccountLocked: LoginStep;
  PrivacyWebView: WebPage;
}

/** Each step of the wizard adds its own to what it hands on. */
interface OnboardingStep {
  sharedData?: {
    userInfo?: { userName: string; isLoggedIn: boolean; title?: string | null; company?: string | null };
    eventInfo?: { eventName: string; icon?: string | null };
    profile?: { profileImageUri?: string; profileImageType?: string };
    headline?: { text: string };
    visible?: { isVisible: boolean };
  };
}

type OnboardingParams = Record<`OnboardingStep${0 | 1 | 2 | 3 | 4}`, OnboardingStep>;

type ScheduleFilter = { eventId: string; regType?: string | null };

/** One group of a menu of filters, which hands its choice back to the menu. */
interface FilterGroup {
  eventId: string;
  selectedValues?: Readonly<Record<string, unknown>>;
  /** How many values are chosen in the other groups. */
  filterCount: number;
  backToAllFilters: (group: string, selection: unknown) => void;
}

interface ExhibitorFilterGroup extends Pick<FilterGroup, 'filterCount'> {
  selectedValues: ActiveExhibitorFilters;
  backToAllFilters: (filters: ActiveExhibitorFilters) => void;
}

interface AttendeeFilters {
  sendFilterAnalyticsHelper?: (change: FilterChange) => void;
}

interface FilterParams {
  ScheduleDateFilter: ScheduleFilter;
  ScheduleTimeFilter: ScheduleFilter;
  ScheduleOtherFilter: ScheduleFilter;
  ScheduleCategoryFilter: ScheduleFilter & FilterGroup;
  ScheduleSpeakerFilter: ScheduleFilter & FilterGroup;
  ScheduleLocationFilter: ScheduleFilter & FilterGroup;
  ScheduleCustomFilter: ScheduleFilter &
    FilterGroup & { selectedFilter: Identified & { name: string; filterName: string } };
  ExhibitorFilter: { eventId?: string };
  SponsorshipLevelFilter: ExhibitorFilterGroup;
  VirtualBoothFilter: ExhibitorFilterGroup;
  CustomFieldsFilter: ExhibitorFilterGroup & { customFieldId: string };
  AttendeeFilter: AttendeeFilters & {
    filter: FilterQuestion;
    // From the menu of further filters.
    filterMapping?: readonly FilterQuestion[];
    selectedOtherActiveFilters?: ActiveAttendeeFilters;
    backToAllFilters?: (questionId: string, selection: readonly FilterOption[]) => void;
  };
  AttendeeMoreFilters: AttendeeFilters & { filters: readonly FilterQuestion[] };
  FloorPlanLocationEntitiesFilter: { eventId: string; floorPlanId: string };
}

export type FilterRoute = (typeof filterRoutes)[number];

interface ModalContent {
  modalContent: ReactElement;
  disableSlideOutAnimation?: boolean;
  styleOverrideKey?: string;
}

/** What covers an event's tabs. */
interface CoverParams extends Record<ModalContentRoute | 'TermsOrConsentModalContent', ModalContent> {
  WithScrim: { ModalComponent: ReactElement };
  DiscussionsChatInfo: { discussionId: string };
  ConnectionVisibility: {
    attendeeData: Identified & { contactId?: string | null };
    setConnectionToast?: (toast: ConnectionToast) => void;
  };
  DiscussionsVisibility: Origin & { discussionId: string };
  MessageVisibility: { attendee?: ConversationAttendee; attendeeIsVisible?: boolean };
  GroupChannelParticipants: { attendeeIds: readonly string[] };
  WriteAnswer: {
    eventId: string;
    sessionId: string;
    question: QAQuestion;
    saveCallback: (change: 'submit' | 'edit' | 'delete') => void;
    title?: string;
  };
  TimeSettings: { sessionId: string; startTime: string; endTime: string };
  JoinGameAbout: undefined;
}

interface DevToolsParams {
  Home: undefined;
  ProfileVisible: OnboardingStep;
  OnboardingAddPhoto: OnboardingStep;
  OnboardingHeadline: OnboardingStep;
  OnboardingRoot: OnboardingStep;
  OnboardingDev: OnboardingStep;
  OnboardingMainDetails: OnboardingStep;
  DatabaseManagement: undefined;
  CouchbaseDocsListScreen: { database: string; eventName?: string };
  QueryDatabaseScreen: { database: string; docType: string; eventName?: string };
  Replication: { database: string };
  ConfigManagement: undefined;
  AccessTokenDetail: EventKey;
  QeTools: undefined;
  GlobalGQLQuery: undefined;
  ThemeColorsOverrideScreen: undefined;
  AnimatedHeaderDemo: undefined;
  BlockThemeProviderDemo: undefined;
  LocalTests: undefined;
  QueryTool: undefined;
}

/** A route that requires nothing opens without parameters, too. */
type Omissible<List> = {
  [Name in keyof List]: None extends List[Name] ? List[Name] | undefined : List[Name];
};

interface ScreenParams
  extends Omissible<EventParams>,
    Omissible<EntryParams>,
    Omissible<OnboardingParams>,
    Omissible<FilterParams>,
    Omissible<CoverParams>,
    Omissible<DevToolsParams> {}

/** The routes on which a screen of a feature stands. */
export type ScreenRoute = Exclude<
  keyof ScreenParams,
  ModalContentRoute | 'TermsOrConsentModalContent' | 'WithScrim'
>;

/** The parameters that make a navigator show one of these routes. */
export type NestedScreenParams<Name extends RouteName> = NavigatorScreenParams<{
  [Child in Name]: RouteParams[Child];
}>;

/** A route of the table that has no parameters here fails to compile where its navigator is named. */
type Inside<
  Navigator extends {
    screens: { [Name in keyof Navigator['screens']]: Name extends RouteName ? unknown : never };
  },
> = NestedScreenParams<keyof Navigator['screens'] & RouteName> | undefined;

type Root = typeof navigatorRoutes;
type Search = Root['EventSearchNavigator']['screens'];
type Preflight = Root['PreflightNavigator']['screens'];

export type EventTab = keyof typeof eventNavigator.screens;

/** What the stack of an open event holds beside the routes that the table places there. */
type CoverRoute =
  | ModalContentRoute
  | 'TermsOrConsentModalContent'
  | 'WithScrim'
  | 'FiltersNavigator'
  | 'QAWriteAnswerStackNavigator'
  | 'TimeSettingsStackNavigator'
  | 'JoinGameAboutNavigator'
  | 'SessionConflict'
  | 'SessionGroupSelectSession'
  | 'EditDigitalBadge';

/** What the stack of an open event is to show. */
export type PreflightTarget = NestedScreenParams<keyof Preflight | CoverRoute>;

/** Every route by its name. The tabs, some of which bear a screen's name, are reached through `EventNavigator`. */
export interface RouteParams extends ScreenParams {
  EventSearchNavigator: Inside<Root['EventSearchNavigator']>;
  EventDiscoveryNavigator: Inside<Search['EventDiscoveryNavigator']>;
  MagicLinkNavigator: Inside<Search['MagicLinkNavigator']>;
  /** Always with the event: new parameters replace the former ones, which would close it. */
  PreflightNavigator: EventKey & PreflightTarget;
  OnboardingNavigator: Inside<Preflight['OnboardingNavigator']>;
  LoginNavigator: Inside<Preflight['LoginNavigator']>;
  EventNavigator:
    | EventKey
    | { screen: EventTab; params?: NestedScreenParams<EventScreenRoute>; pop?: boolean }
    | undefined;
  DiscussionsChatNavigator: Inside<Preflight['DiscussionsChatNavigator']>;
  VisibilityNavigator: Inside<Preflight['VisibilityNavigator']>;
  GroupMessagingChannelPaticipantsNavigator: Inside<Preflight['GroupMessagingChannelPaticipantsNavigator']>;
  IntegrationTestStackNavigator: Inside<Preflight['IntegrationTestStackNavigator']>;
  FiltersNavigator: NestedScreenParams<FilterRoute>;
  QAWriteAnswerStackNavigator: NestedScreenParams<'WriteAnswer'>;
  TimeSettingsStackNavigator: NestedScreenParams<'TimeSettings'>;
  JoinGameAboutNavigator: NestedScreenParams<'JoinGameAbout'> | undefined;
  DevToolsNavigator: Inside<Root['DevToolsNavigator']>;
}

export type RouteName = keyof RouteParams;

/** The last argument of a function that opens the route; it may be left out where the route requires nothing. */
export type ParamsArgument<Name extends RouteName> = undefined extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];

// This is how `useNavigation`, in the layer below, comes to know the routes.
declare global {
  namespace ReactNavigation {
    interface RootParamList extends RouteParams {}
  }
}
