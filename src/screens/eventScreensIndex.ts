import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { ScreenRoute } from '@/navigation/routeParams';
import { AnnouncementsScreen } from './announcements/AnnouncementsScreen';
import { NotificationClickHandlerScreen } from './announcements/notificationTaps/NotificationClickHandlerScreen';
import { AppointmentsScreen } from './appointments/AppointmentsScreen';
import { AddToCalendarWebViewScreen } from './appointments/webView/AddToCalendarWebViewScreen';
import { AppointmentWebViewScreen } from './appointments/webView/AppointmentWebViewScreen';
import { AttendeeConnectionsScreen } from './attendees/connections/AttendeeConnectionsScreen';
import { AttendeeDetailScreen, CurrentUserDetailScreen } from './attendees/detail/AttendeeDetailScreen';
import { AttendeeListScreen } from './attendees/directory/AttendeeListScreen';
import { AttendeeMoreFiltersScreen, AttendeeSingleFilterScreen } from './attendees/filters/filterScreens';
import { DigitalBadgeScreen } from './badge/DigitalBadgeScreen';
import { EditDigitalBadgeScreen } from './badge/EditDigitalBadgeScreen';
import { MessageScreen } from './chat/conversation/MessageScreen';
import { ChatThreadScreen } from './chat/discussions/ChatThreadScreen';
import { DiscussionsVisibilityScreen } from './chat/discussions/DiscussionsVisibilityScreen';
import { DiscussionsDetailsScreen } from './chat/discussions/detail/DiscussionsDetailsScreen';
import { DiscussionsChatInfoScreen } from './chat/discussions/info/DiscussionsChatInfoScreen';
import { DiscussionsMainScreen } from './chat/discussions/list/DiscussionsMainScreen';
import { GroupChannelParticipantsScreen } from './chat/group/GroupChannelParticipantsScreen';
import { MessagesScreen } from './chat/inbox/MessagesScreen';
import { MessageVisibilityScreen } from './chat/MessageVisibilityScreen';
import { NewMessageScreen } from './chat/newMessage/NewMessageScreen';
import { NewMessageScreenV2 } from './chat/newMessage/NewMessageScreenV2';
import { CommunityScreen } from './community/CommunityScreen';
import { AttendeeRecommendationsListScreen } from './community/recommendations/AttendeeRecommendationsListScreen';
import { ConnectionsScreen } from './connections/ConnectionsScreen';
import { ConnectionVisibilityScreen } from './connections/ConnectionVisibilityScreen';
import { AttachmentsScreen } from './content/attachments/AttachmentsScreen';
import { AttachmentViewerScreen } from './content/attachments/AttachmentViewerScreen';
import { CustomPageScreen } from './content/CustomPageScreen';
import { SurveyWebViewScreen } from './content/SurveyWebViewScreen';
import { VideoScreen } from './content/VideoScreen';
import { WebView } from './content/WebView';
import { LocalTestsScreen } from './devTools/checks/LocalTestsScreen';
import { ConfigManagementScreen } from './devTools/config/ConfigManagementScreen';
import { DatabaseManagementScreen } from './devTools/databases/DatabaseManagementScreen';
import {
  CouchbaseDocsListScreen,
  QueryDatabaseScreen,
  ReplicationScreen,
} from './devTools/databases/inspectionScreens';
import { HomeScreen } from './devTools/HomeScreen';
import { AnimatedHeaderDemoScreen } from './devTools/headerDemo/AnimatedHeaderDemoScreen';
import { OnboardingWorkflowScreen } from './devTools/OnboardingWorkflowScreen';
import { QeToolsScreen } from './devTools/QeToolsScreen';
import { EventQueryTestScreen, QueryTestScreen } from './devTools/queryRunner/QueryTestScreen';
import { BlockThemeProviderDemoScreen } from './devTools/themes/BlockThemeProviderDemoScreen';
import { ThemeColorsOverrideScreen } from './devTools/themes/ThemeColorsOverrideScreen';
import { AccessTokenDetailScreen } from './devTools/tokens/AccessTokenDetailScreen';
import { EventAccessCodeScreen } from './events/EventAccessCodeScreen';
import { EventMovedAppsErrorScreen } from './events/EventMovedAppsErrorScreen';
import { EventSearchScreen } from './events/EventSearchScreen';
import { CategoriesEnabledExhibitorListScreen } from './exhibitors/categories/CategoriesEnabledExhibitorListScreen';
import { ContactUsScreen } from './exhibitors/contact/ContactUsScreen';
import { ExhibitorInfoScreen } from './exhibitors/detail/ExhibitorInfoScreen';
import { ExhibitorListWrapperScreen } from './exhibitors/ExhibitorListWrapperScreen';
import { ExhibitorMultiFilterScreen } from './exhibitors/filters/ExhibitorMultiFilterScreen';
import {
  CustomFieldsFilterScreen,
  SponsorshipLevelFilterScreen,
  VirtualBoothFilterScreen,
} from './exhibitors/filters/groupFilterScreens';
import { ExhibitorSearchScreen } from './exhibitors/list/ExhibitorSearchScreen';
import { SponsorListScreen } from './exhibitors/sponsors/SponsorListScreen';
import { WeblinksScreen } from './exhibitors/WeblinksScreen';
import { GameCenterScreen } from './game/center/GameCenterScreen';
import { AchievementDetailScreen } from './game/challenges/AchievementDetailScreen';
import { JoinGameScreen } from './game/joining/JoinGameScreen';
import { AttendeeAchievementsScreen } from './game/leaderboard/AttendeeAchievementsScreen';
import { AboutGameScreen, JoinGameAboutScreen } from './game/rulesScreens';
import { EventGuideScreen } from './guide/EventGuideScreen';
import { QAWriteAnswerScreen } from './liveQA/answer/QAWriteAnswerScreen';
import { QAAttendeeScreen } from './liveQA/QAAttendeeScreen';
import { LiveQATimeSettingsScreen } from './liveQA/timeSettings/LiveQATimeSettingsScreen';
import { CustomTermsScreen, ExhibitorConsentScreen } from './login/agreementScreens';
import { LoginAccountLockedScreen } from './login/LoginAccountLockedScreen';
import { LoginChallengeScreen } from './login/LoginChallengeScreen';
import { LoginEmailChallengeScreen } from './login/LoginEmailChallengeScreen';
import { LoginSuccessScreen } from './login/LoginSuccessScreen';
import { MagicLinkScreen } from './login/magicLink/MagicLinkScreen';
import { MagicLinkExpiredScreen, MagicLinkOfflineErrorScreen } from './login/magicLink/magicLinkErrorScreens';
import { FloorPlanListScreen } from './maps/FloorPlanListScreen';
import { InteractiveVenueMapScreen } from './maps/InteractiveVenueMapScreen';
import { FloorPlanLocationEntitiesFilterScreen } from './maps/locations/FloorPlanLocationEntitiesFilterScreen';
import { FloorPlanLocationEntitiesSearchScreen } from './maps/locations/FloorPlanLocationEntitiesSearchScreen';
import { VenueMapScreen } from './maps/VenueMapScreen';
import { MeScreen } from './me/MeScreen';
import { MoreScreen } from './more/MoreScreen';
import { OnboardingAddPhotoScreen } from './onboarding/OnboardingAddPhotoScreen';
import { OnboardingHeadlineScreen } from './onboarding/OnboardingHeadlineScreen';
import { OnboardingMainDetailsScreen } from './onboarding/OnboardingMainDetailsScreen';
import { OnboardingRootScreen } from './onboarding/OnboardingRootScreen';
import { ProfileVisibleScreen } from './onboarding/ProfileVisibleScreen';
import { OnDemandListScreen } from './onDemand/OnDemandListScreen';
import { LivePollingDetailScreen } from './polls/LivePollingDetailScreen';
import { LivePollingScreen } from './polls/LivePollingScreen';
import { ProfileScreen } from './profile/ProfileScreen';
import {
  ScheduleDateFilterScreen,
  ScheduleTimeFilterScreen,
} from './schedule/filters/dateAndTimeFilterScreens';
import {
  ScheduleCategoryFilterScreen,
  ScheduleCustomFilterScreen,
  ScheduleLocationFilterScreen,
  ScheduleSpeakerFilterScreen,
} from './schedule/filters/groupFilterScreens';
import { ScheduleOtherFilterScreen } from './schedule/filters/ScheduleOtherFilterScreen';
import { ScheduleTabViewScreen } from './schedule/ScheduleTabViewScreen';
import { ScheduleSearchScreen } from './schedule/search/ScheduleSearchScreen';
import { AvailableSessionsScreen } from './schedule/timeSlots/AvailableSessionsScreen';
import { ConflictingSessionsScreen } from './schedule/timeSlots/ConflictingSessionsScreen';
import { SessionDetailScreen } from './session/SessionDetailScreen';
import { SessionConflictScreen } from './sessionSwitch/SessionConflictScreen';
import { SessionGroupSelectSessionScreen } from './sessionSwitch/SessionGroupSelectSessionScreen';
import { LanguageSettingsScreen } from './settings/language/LanguageSettingsScreen';
import { NotificationsScreen } from './settings/notifications/NotificationsScreen';
import { PrivacyScreen } from './settings/privacy/PrivacyScreen';
import { SettingsScreen } from './settings/SettingsScreen';
import { TimezoneAdjustmentScreen } from './settings/timezone/TimezoneAdjustmentScreen';
import { SpeakerInfoScreen } from './speakers/SpeakerInfoScreen';
import { SpeakerListScreen } from './speakers/SpeakerListScreen';
import { TravelDetailsScreen } from './travel/TravelDetailsScreen';

export interface ScreenEntry {
  /** A function, so that the screen's modules run when it is first opened. It gives the same component each time. */
  screen: () => ComponentType;
  options?: NativeStackNavigationOptions;
}

/**
 * For floor plans and web pages, in which a drag to the right moves a map or a slider. Only a swipe from the screen's
 * edge goes back there.
 */
const EDGE_SWIPE_ONLY: NativeStackNavigationOptions = { fullScreenGestureEnabled: false };

/** Every screen of the app: one line a route, in the order of the names. The navigators know where each belongs. */
export const eventScreens: Record<ScreenRoute, ScreenEntry> = {
  AboutGame: { screen: () => AboutGameScreen },
  AccessTokenDetail: { screen: () => AccessTokenDetailScreen },
  AccountLocked: { screen: () => LoginAccountLockedScreen },
  AchievementDetail: { screen: () => AchievementDetailScreen },
  AddToCalendarWebView: { screen: () => AddToCalendarWebViewScreen, options: EDGE_SWIPE_ONLY },
  AnimatedHeaderDemo: { screen: () => AnimatedHeaderDemoScreen },
  Announcements: { screen: () => AnnouncementsScreen },
  AppointmentWebView: { screen: () => AppointmentWebViewScreen, options: EDGE_SWIPE_ONLY },
  Appointments: { screen: () => AppointmentsScreen },
  Attachments: { screen: () => AttachmentsScreen },
  AttendeeAchievements: { screen: () => AttendeeAchievementsScreen },
  AttendeeConnections: { screen: () => AttendeeConnectionsScreen },
  AttendeeDetail: { screen: () => AttendeeDetailScreen },
  AttendeeFilter: { screen: () => AttendeeSingleFilterScreen },
  AttendeeMoreFilters: { screen: () => AttendeeMoreFiltersScreen },
  AttendeeRecommendationsList: { screen: () => AttendeeRecommendationsListScreen },
  Attendees: { screen: () => AttendeeListScreen },
  AvailableSessions: { screen: () => AvailableSessionsScreen },
  BlockThemeProviderDemo: { screen: () => BlockThemeProviderDemoScreen },
  CategoryExhibitors: { screen: () => CategoriesEnabledExhibitorListScreen },
  ChatThread: { screen: () => ChatThreadScreen },
  Community: { screen: () => CommunityScreen },
  ConfigManagement: { screen: () => ConfigManagementScreen },
  ConnectionVisibility: { screen: () => ConnectionVisibilityScreen },
  Connections: { screen: () => ConnectionsScreen },
  ContactExhibitor: { screen: () => ContactUsScreen },
  CouchbaseDocsListScreen: { screen: () => CouchbaseDocsListScreen },
  CurrentUserDetail: { screen: () => CurrentUserDetailScreen },
  CustomFieldsFilter: { screen: () => CustomFieldsFilterScreen },
  CustomPage: { screen: () => CustomPageScreen },
  CustomTerms: { screen: () => CustomTermsScreen, options: { animation: 'none' } },
  DatabaseManagement: { screen: () => DatabaseManagementScreen },
  DigitalBadge: { screen: () => DigitalBadgeScreen },
  Discussions: { screen: () => DiscussionsMainScreen },
  DiscussionsChatInfo: { screen: () => DiscussionsChatInfoScreen },
  DiscussionsDetails: { screen: () => DiscussionsDetailsScreen },
  DiscussionsVisibility: { screen: () => DiscussionsVisibilityScreen },
  DocumentViewer: { screen: () => AttachmentViewerScreen },
  EditDigitalBadge: { screen: () => EditDigitalBadgeScreen },
  EventAccessCode: { screen: () => EventAccessCodeScreen },
  EventGuide: { screen: () => EventGuideScreen, options: { animation: 'none' } },
  EventMovedApps: { screen: () => EventMovedAppsErrorScreen },
  Events: { screen: () => EventSearchScreen },
  ExhibitorConsent: { screen: () => ExhibitorConsentScreen },
  ExhibitorDetail: { screen: () => ExhibitorInfoScreen },
  ExhibitorFilter: { screen: () => ExhibitorMultiFilterScreen },
  ExhibitorListScreen: { screen: () => ExhibitorListWrapperScreen },
  ExhibitorSearch: { screen: () => ExhibitorSearchScreen },
  FloorPlanList: { screen: () => FloorPlanListScreen },
  FloorPlanLocationEntitiesFilter: { screen: () => FloorPlanLocationEntitiesFilterScreen },
  FloorPlanLocationEntitiesSearch: { screen: () => FloorPlanLocationEntitiesSearchScreen },
  GameCenter: { screen: () => GameCenterScreen },
  GlobalGQLQuery: { screen: () => QueryTestScreen },
  GroupChannelParticipants: { screen: () => GroupChannelParticipantsScreen },
  Home: { screen: () => HomeScreen },
  InteractiveVenueMap: { screen: () => InteractiveVenueMapScreen, options: EDGE_SWIPE_ONLY },
  JoinGame: { screen: () => JoinGameScreen },
  JoinGameAbout: { screen: () => JoinGameAboutScreen },
  LanguageSettings: { screen: () => LanguageSettingsScreen },
  LivePolling: { screen: () => LivePollingScreen },
  LivePollingDetail: { screen: () => LivePollingDetailScreen },
  LiveQAAttendee: { screen: () => QAAttendeeScreen },
  LiveQAModerator: { screen: () => QAAttendeeScreen },
  LocalTests: { screen: () => LocalTestsScreen },
  LoginCodeChallenge: { screen: () => LoginChallengeScreen, options: { animation: 'none' } },
  LoginNameChallenge: { screen: () => LoginEmailChallengeScreen },
  LoginSuccess: { screen: () => LoginSuccessScreen },
  MagicLink: { screen: () => MagicLinkScreen },
  MagicLinkExpired: { screen: () => MagicLinkExpiredScreen },
  MagicLinkOffline: { screen: () => MagicLinkOfflineErrorScreen },
  MeScreen: { screen: () => MeScreen },
  MessageDetails: { screen: () => MessageScreen },
  MessageVisibility: { screen: () => MessageVisibilityScreen },
  Messages: { screen: () => MessagesScreen },
  MoreScreen: { screen: () => MoreScreen },
  NewMessage: { screen: () => NewMessageScreen },
  NewMessageV2: { screen: () => NewMessageScreenV2 },
  NotificationClickHandler: { screen: () => NotificationClickHandlerScreen },
  Notifications: { screen: () => NotificationsScreen },
  OnDemand: { screen: () => OnDemandListScreen },
  OnboardingAddPhoto: { screen: () => OnboardingAddPhotoScreen },
  OnboardingDev: { screen: () => OnboardingWorkflowScreen },
  OnboardingHeadline: { screen: () => OnboardingHeadlineScreen },
  OnboardingMainDetails: { screen: () => OnboardingMainDetailsScreen },
  OnboardingRoot: { screen: () => OnboardingRootScreen },
  OnboardingStep0: { screen: () => OnboardingRootScreen },
  OnboardingStep1: { screen: () => OnboardingAddPhotoScreen },
  OnboardingStep2: { screen: () => OnboardingMainDetailsScreen },
  OnboardingStep3: { screen: () => OnboardingHeadlineScreen },
  OnboardingStep4: { screen: () => ProfileVisibleScreen },
  Privacy: { screen: () => PrivacyScreen },
  PrivacyWebView: { screen: () => WebView, options: EDGE_SWIPE_ONLY },
  Profile: { screen: () => ProfileScreen },
  ProfileVisible: { screen: () => ProfileVisibleScreen },
  QeTools: { screen: () => QeToolsScreen },
  QueryDatabaseScreen: { screen: () => QueryDatabaseScreen },
  QueryTool: { screen: () => EventQueryTestScreen },
  Replication: { screen: () => ReplicationScreen },
  Schedule: { screen: () => ScheduleTabViewScreen },
  ScheduleCategoryFilter: { screen: () => ScheduleCategoryFilterScreen },
  ScheduleConflicts: { screen: () => ConflictingSessionsScreen },
  ScheduleCustomFilter: { screen: () => ScheduleCustomFilterScreen },
  ScheduleDateFilter: { screen: () => ScheduleDateFilterScreen },
  ScheduleLocationFilter: { screen: () => ScheduleLocationFilterScreen },
  ScheduleOtherFilter: { screen: () => ScheduleOtherFilterScreen },
  ScheduleSearchScreen: { screen: () => ScheduleSearchScreen },
  ScheduleSpeakerFilter: { screen: () => ScheduleSpeakerFilterScreen },
  ScheduleTimeFilter: { screen: () => ScheduleTimeFilterScreen },
  SessionConflict: { screen: () => SessionConflictScreen },
  SessionDetail: { screen: () => SessionDetailScreen },
  SessionGroupSelectSession: { screen: () => SessionGroupSelectSessionScreen },
  SettingsScreen: { screen: () => SettingsScreen },
  SpeakerDetail: { screen: () => SpeakerInfoScreen },
  SpeakerListScreen: { screen: () => SpeakerListScreen },
  SponsorListScreen: { screen: () => SponsorListScreen },
  SponsorshipLevelFilter: { screen: () => SponsorshipLevelFilterScreen },
  SurveyWebView: { screen: () => SurveyWebViewScreen, options: EDGE_SWIPE_ONLY },
  ThemeColorsOverrideScreen: { screen: () => ThemeColorsOverrideScreen },
  TimeSettings: { screen: () => LiveQATimeSettingsScreen },
  TimezoneAdjustment: { screen: () => TimezoneAdjustmentScreen },
  TravelDetails: { screen: () => TravelDetailsScreen },
  VenueMap: { screen: () => VenueMapScreen },
  Video: { screen: () => VideoScreen, options: EDGE_SWIPE_ONLY },
  VirtualBoothFilter: { screen: () => VirtualBoothFilterScreen },
  WebView: { screen: () => WebView, options: EDGE_SWIPE_ONLY },
  Weblinks: { screen: () => WeblinksScreen },
  WriteAnswer: { screen: () => QAWriteAnswerScreen },
};
