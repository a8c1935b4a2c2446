export interface RouteRecord<Name extends string = string> {
  name: Name;
  /** Relative to the path of the navigator that contains the route. ":id" is a parameter, ":id?" an optional one. */
  path: string;
}

export interface NavigatorRecord extends RouteRecord {
  screens: Record<string, RouteRecord | NavigatorRecord>;
  /** Route of the screen that lies below the one that a link opens. */
  initialRouteName?: string;
}

const toRoutes = <const Paths extends Record<string, string>>(paths: Paths) =>
  Object.fromEntries(Object.entries(paths).map(([name, path]) => [name, { name, path }])) as {
    [Name in keyof Paths]: { name: Name; path: Paths[Name] };
  };

/** Routes of the screens in an event, with their paths. */
export const eventScreenRoutes = toRoutes({
  EventGuide: 'guide',
  Schedule: 'schedule',
  ScheduleSearchScreen: 'scheduleSearch',
  ScheduleConflicts: 'conflicts',
  AvailableSessions: 'availableSessions',
  SessionDetail: 'sessions/:sessionId',
  CustomPage: 'custom/:customPageId',
  Attachments: 'sessions/:sessionId/attachments',
  Weblinks: 'exhibitors/:exhibitorId/weblinks',
  ContactExhibitor: 'exhibitors/:exhibitorId/contact',
  MoreScreen: 'more',
  VenueMap: 'venue',
  InteractiveVenueMap: 'floorPlans/:floorPlanId',
  FloorPlanList: 'floorPlans',
  FloorPlanLocationEntitiesSearch: 'floorPlans/:floorPlanId/locationEntitiesSearch',
  MeScreen: 'me',
  Announcements: 'announcements',
  Messages: 'messages',
  NewMessage: 'newMessage',
  NewMessageV2: 'newMessageV2',
  MessageDetails: 'message',
  Discussions: 'discussions',
  DiscussionsDetails: 'discussions/details',
  ChatThread: 'chatThread',
  Connections: 'me/connections',
  TravelDetails: 'me/travelDetails',
  AppointmentWebView: 'appointmentWebView',
  AddToCalendarWebView: 'addToCalendarWebView',
  Appointments: 'appointments',
  NotificationClickHandler: 'notificationClickHandler/:notification',
  SettingsScreen: 'settings',
  LanguageSettings: 'language',
  Notifications: 'settings/notifications',
  Privacy: 'settings-privacy',
  TimezoneAdjustment: 'settings-timezone',
  SpeakerListScreen: 'speakers',
  SpeakerDetail: 'speaker/:speakerId',
  Attendees: 'attendees',
  AttendeeRecommendationsList: 'attendees-recommendations',
  OnDemand: 'onDemand',
  CurrentUserDetail: 'attendee',
  AttendeeDetail: 'attendee/:attendeeId',
  AttendeeConnections: 'attendees/:attendeeId/connections',
  DigitalBadge: 'badge/:hideInfo?',
  EditDigitalBadge: 'editBadge',
  ExhibitorListScreen: 'exhibitors',
  ExhibitorSearch: 'exhibitorsSearch',
  CategoryExhibitors: 'categoryExhibitors',
  SponsorListScreen: 'sponsors',
  ExhibitorDetail: 'exhibitor/:exhibitorId',
  LiveQAAttendee: 'liveQAAttendee',
  LiveQAModerator: 'liveQAModerator',
  LivePolling: 'livePolling',
  LivePollingDetail: 'livePollingDetail',
  DocumentViewer: 'documentViewer',
  WebView: 'webView',
  SurveyWebView: 'surveyWebView',
  SessionConflict: 'sessionConflict',
  SessionGroupSelectSession: 'sessionGroupSelectSession',
  Video: 'video',
  GameCenter: 'games/:gameId?',
  AboutGame: 'games/:gameId?/about',
  JoinGame: 'games/:gameId?/join',
  AchievementDetail: 'games/:gameId?/achievements/:achievementId',
  AttendeeAchievements: 'attendee/:attendeeId/achievements',
  Community: 'community',
  Profile: 'profile',
});

export type EventScreenRoute = keyof typeof eventScreenRoutes;

/** Routes of an event that cover its tabs. All others are shown inside a tab. */
export const coveringEventRoutes: readonly EventScreenRoute[] = [
  'SessionConflict',
  'EditDigitalBadge',
  'SessionGroupSelectSession',
];

/** Routes of the stack of filters, which links can't open. */
export const filterRoutes = [
  'ScheduleDateFilter',
  'ScheduleTimeFilter',
  'ScheduleOtherFilter',
  'ScheduleCategoryFilter',
  'ScheduleSpeakerFilter',
  'ScheduleLocationFilter',
  'ScheduleCustomFilter',
  'ExhibitorFilter',
  'SponsorshipLevelFilter',
  'VirtualBoothFilter',
  'CustomFieldsFilter',
  'AttendeeFilter',
  'AttendeeMoreFilters',
  'FloorPlanLocationEntitiesFilter',
] as const;

/** Routes that show the element in their parameter `modalContent` over the current screen. */
export type ModalContentRoute =
  | 'FromTopModalContent'
  | 'FadeInContentWithoutTabBar'
  | 'FadeInContent'
  | 'ModalContent';

/** Returns the route of a tab. Every tab can show all screens of the event on top of its initial one. */
const tab = <Name extends string, Path extends string>(
  name: Name,
  path: Path,
  initialRouteName: EventScreenRoute,
) => ({
  name,
  path,
  initialRouteName,
  screens: eventScreenRoutes,
});

/**
 * All navigators with their screens, from which the URLs are built. The parameters are declared in `routeParams.ts`.
 */
export const navigatorRoutes = {
  EventSearchNavigator: {
    name: 'EventSearchNavigator',
    path: '',
    initialRouteName: 'EventDiscoveryNavigator',
    screens: {
      EventDiscoveryNavigator: {
        name: 'EventDiscoveryNavigator',
        path: 'eventdiscovery',
        initialRouteName: 'Events',
        screens: toRoutes({ Events: 'events', EventAccessCode: ':eventId', EventMovedApps: 'moved' }),
      },
      MagicLinkNavigator: {
        name: 'MagicLinkNavigator',
        path: 'auth',
        screens: toRoutes({ MagicLink: 'link', MagicLinkExpired: 'expired', MagicLinkOffline: 'offline' }),
      },
    },
  },
  PreflightNavigator: {
    name: 'PreflightNavigator',
    path: ':environment/events/:eventId',
    initialRouteName: 'EventNavigator',
    screens: {
      OnboardingNavigator: {
        name: 'OnboardingNavigator',
        path: 'onboarding',
        screens: toRoutes({
          OnboardingStep0: 'step0',
          OnboardingStep1: 'step1',
          OnboardingStep2: 'step2',
          OnboardingStep3: 'step3',
          OnboardingStep4: 'step4',
        }),
      },
      LoginNavigator: {
        name: 'LoginNavigator',
        path: 'login',
        screens: toRoutes({
          LoginNameChallenge: '',
          LoginCodeChallenge: 'code',
          LoginSuccess: 'success',
          CustomTerms: 'terms',
          ExhibitorConsent: 'consent',
          AccountLocked: 'locked',
          PrivacyWebView: 'privacy',
        }),
      },
      EventNavigator: {
        name: 'EventNavigator',
        path: '',
        screens: {
          EventGuide: tab('EventGuide', 'guide', 'EventGuide'),
          Schedule: tab('Schedule', 'schedule', 'Schedule'),
          Community: tab('Community', 'community', 'Community'),
          Me: tab('Me', 'me', 'MeScreen'),
          More: tab('More', 'more', 'MoreScreen'),
        },
      },
      DiscussionsChatNavigator: {
        name: 'DiscussionsChatNavigator',
        path: 'discussionChat',
        screens: toRoutes({ DiscussionsChatInfo: 'discussionsChatInfo' }),
      },
      VisibilityNavigator: {
        name: 'VisibilityNavigator',
        path: 'visibility',
        screens: toRoutes({
          ConnectionVisibility: 'connectionVisibility',
          DiscussionsVisibility: 'discussionsVisibility',
          MessageVisibility: 'messageVisibility',
        }),
      },
      GroupMessagingChannelPaticipantsNavigator: {
        name: 'GroupMessagingChannelPaticipantsNavigator',
        path: 'groupMessagingChannelPaticipants',
        screens: toRoutes({ GroupChannelParticipants: 'groupChannelParticipants' }),
      },
      IntegrationTestStackNavigator: {
        name: 'IntegrationTestStackNavigator',
        path: 'integrationTests',
        screens: toRoutes({ LocalTests: 'local', QueryTool: 'query' }),
      },
    },
  },
  DevToolsNavigator: {
    name: 'DevToolsNavigator',
    path: 'devtools',
    initialRouteName: 'Home',
    screens: toRoutes({
      Home: 'home',
      ProfileVisible: 'profile',
      OnboardingAddPhoto: 'onboardingAddPhoto',
      OnboardingHeadline: 'onboardingHeadline',
      OnboardingRoot: 'onboardingRoot',
      OnboardingDev: 'onboardingDev',
      OnboardingMainDetails: 'onboardingMainDetails',
      DatabaseManagement: 'databases',
      CouchbaseDocsListScreen: 'devtools/databases/:database/couchbase-docs',
      QueryDatabaseScreen: 'databases/:database/docType/:docType/query',
      Replication: 'databases/:database/replication',
      ConfigManagement: 'configs',
      AccessTokenDetail: 'token/:eventId/:environment',
      QeTools: 'qeTools',
      GlobalGQLQuery: 'gqlQuery',
      ThemeColorsOverrideScreen: 'themeColorsOverrideScreen',
      AnimatedHeaderDemo: 'animated-header',
      BlockThemeProviderDemo: 'blockThemeProviderDemo',
    }),
  },
} as const satisfies Record<string, NavigatorRecord>;

export const loginNavigator = navigatorRoutes.PreflightNavigator.screens.LoginNavigator;
export const onboardingNavigator = navigatorRoutes.PreflightNavigator.screens.OnboardingNavigator;
export const eventNavigator = navigatorRoutes.PreflightNavigator.screens.EventNavigator;

export const URL_PREFIX = 'zizazivizeri://';

/** Returns a route map with one entry. Navigators merge several of them. */
export const routeConfig = <Name extends string, Screen, Options extends object = object>(
  { name, path }: RouteRecord<Name>,
  screen: Screen,
  options?: Options,
) => ({ [name]: { path, screen, ...options } }) as Record<Name, { path: string; screen: Screen } & Options>;
