import type { ValueOf } from './valueOf';

export const EventGuideCardType = {
  LinkCard: 'LinkCard',
  LinkGalleryCard: 'LinkGalleryCard',
  VideoCard: 'VideoCard',
  VideoGalleryCard: 'VideoGalleryCard',
} as const;
export type EventGuideCardType = ValueOf<typeof EventGuideCardType>;

export const EventGuideLinkType = { PlexaPage: 'PLEXA_PAGE', Dynamic: 'DYNAMIC', Web: 'WEB' } as const;
export type EventGuideLinkType = ValueOf<typeof EventGuideLinkType>;

export const HomeCardType = {
  LinkCard: 'LinkCard',
  LinkGalleryCard: 'LinkGalleryCard',
  VideoCard: 'VideoCard',
  VideoGalleryCard: 'VideoGalleryCard',
} as const;
export type HomeCardType = ValueOf<typeof HomeCardType>;

export const PageBannerImageAlignment = { Left: 'LEFT', Right: 'RIGHT' } as const;
export type PageBannerImageAlignment = ValueOf<typeof PageBannerImageAlignment>;

export const PageBannerLinkDestinationType = {
  PlexaPage: 'PLEXA_PAGE',
  ExternalUrl: 'EXTERNAL_URL',
  VirtualBooth: 'VIRTUAL_BOOTH',
} as const;
export type PageBannerLinkDestinationType = ValueOf<typeof PageBannerLinkDestinationType>;

export const PageBannerLinkPlexaDestinationType = {
  AttendeeConnections: 'ATTENDEE_CONNECTIONS',
  AttendeeList: 'ATTENDEE_LIST',
  AttendeeProfile: 'ATTENDEE_PROFILE',
  CustomPages: 'CUSTOM_PAGES',
  Event: 'EVENT',
  Exhibitors: 'EXHIBITORS',
  Game: 'GAME',
  Home: 'HOME',
  OnDemandContentLibrary: 'ON_DEMAND_CONTENT_LIBRARY',
  Schedule: 'SCHEDULE',
  Sessions: 'SESSIONS',
  SpeedNetworking: 'SPEED_NETWORKING',
  Sponsors: 'SPONSORS',
  Stages: 'STAGES',
  Surveys: 'SURVEYS',
  UpcomingEvents: 'UPCOMING_EVENTS',
  VideoDiscussions: 'VIDEO_DISCUSSIONS',
  YourEvents: 'YOUR_EVENTS',
} as const;
export type PageBannerLinkPlexaDestinationType = ValueOf<typeof PageBannerLinkPlexaDestinationType>;

export const PageBannerPlacementLocation = { ExhibitorList: 'EXHIBITOR_LIST' } as const;
export type PageBannerPlacementLocation = ValueOf<typeof PageBannerPlacementLocation>;

export const PageBannerPlacementVisibility = {
  AlwaysVisible: 'ALWAYS_VISIBLE',
  CustomTimes: 'CUSTOM_TIMES',
  EventDates: 'EVENT_DATES',
  Hidden: 'HIDDEN',
} as const;
export type PageBannerPlacementVisibility = ValueOf<typeof PageBannerPlacementVisibility>;

export const PageBannerTemplateType = {
  FullImage: 'FULL_IMAGE',
  InsetImage: 'INSET_IMAGE',
  TextAndColor: 'TEXT_AND_COLOR',
} as const;
export type PageBannerTemplateType = ValueOf<typeof PageBannerTemplateType>;

export const PageBannerTextAlignment = { Center: 'CENTER', Left: 'LEFT', Right: 'RIGHT' } as const;
export type PageBannerTextAlignment = ValueOf<typeof PageBannerTextAlignment>;

export const PlexaDefaultPages = { Event: 'EVENT', Sessions: 'SESSIONS' } as const;
export type PlexaDefaultPages = ValueOf<typeof PlexaDefaultPages>;

export const PlexaFeaturedPages = {
  AttendeeConnections: 'ATTENDEE_CONNECTIONS',
  AttendeeList: 'ATTENDEE_LIST',
  AttendeeProfile: 'ATTENDEE_PROFILE',
  Event: 'EVENT',
  Exhibitors: 'EXHIBITORS',
  Game: 'GAME',
  OnDemandContentLibrary: 'ON_DEMAND_CONTENT_LIBRARY',
  Schedule: 'SCHEDULE',
  Sessions: 'SESSIONS',
  SpeedNetworking: 'SPEED_NETWORKING',
  Sponsors: 'SPONSORS',
  UpcomingEvents: 'UPCOMING_EVENTS',
  VideoDiscussions: 'VIDEO_DISCUSSIONS',
  YourEvents: 'YOUR_EVENTS',
} as const;
export type PlexaFeaturedPages = ValueOf<typeof PlexaFeaturedPages>;

export const PlexaFeatures = {
  AttendeeConnections: 'ATTENDEE_CONNECTIONS',
  AttendeeList: 'ATTENDEE_LIST',
  AttendeeProfile: 'ATTENDEE_PROFILE',
  ExhibitorList: 'EXHIBITOR_LIST',
  Game: 'GAME',
  MySchedule: 'MY_SCHEDULE',
  OnDemandContentLibrary: 'ON_DEMAND_CONTENT_LIBRARY',
  SpeedNetworking: 'SPEED_NETWORKING',
  UpcomingEvents: 'UPCOMING_EVENTS',
  VideoDiscussions: 'VIDEO_DISCUSSIONS',
  YourEvents: 'YOUR_EVENTS',
} as const;
export type PlexaFeatures = ValueOf<typeof PlexaFeatures>;

export const PlexaPageGroups = {
  AttendeePages: 'ATTENDEE_PAGES',
  Community: 'COMMUNITY',
  Expo: 'EXPO',
  Schedule: 'SCHEDULE',
} as const;
export type PlexaPageGroups = ValueOf<typeof PlexaPageGroups>;

export const PlexaPageType = {
  AttendeeConnections: 'ATTENDEE_CONNECTIONS',
  AttendeeList: 'ATTENDEE_LIST',
  AttendeeProfile: 'ATTENDEE_PROFILE',
  CustomPages: 'CUSTOM_PAGES',
  Event: 'EVENT',
  Exhibitors: 'EXHIBITORS',
  Game: 'GAME',
  OnDemandContentLibrary: 'ON_DEMAND_CONTENT_LIBRARY',
  Schedule: 'SCHEDULE',
  Sessions: 'SESSIONS',
  SpeedNetworking: 'SPEED_NETWORKING',
  Sponsors: 'SPONSORS',
  UpcomingEvents: 'UPCOMING_EVENTS',
  VideoDiscussions: 'VIDEO_DISCUSSIONS',
  VirtualBooth: 'VIRTUAL_BOOTH',
  YourEvents: 'YOUR_EVENTS',
} as const;
export type PlexaPageType = ValueOf<typeof PlexaPageType>;

export const SnippetApplicableOn = { EachPage: 'EACH_PAGE', Initialization: 'INITIALIZATION' } as const;
export type SnippetApplicableOn = ValueOf<typeof SnippetApplicableOn>;

export const SystemCardType = {
  Appointments: 'APPOINTMENTS',
  Community: 'COMMUNITY',
  Discussions: 'DISCUSSIONS',
  FeaturedSessions: 'FEATURED_SESSIONS',
  FeaturedSpeakers: 'FEATURED_SPEAKERS',
  FeaturedSponsors: 'FEATURED_SPONSORS',
  Game: 'GAME',
  LiveAndUpcoming: 'LIVE_AND_UPCOMING',
  Monetize: 'MONETIZE',
  Notifications: 'NOTIFICATIONS',
  Surveys: 'SURVEYS',
  VenueMap: 'VENUE_MAP',
} as const;
export type SystemCardType = ValueOf<typeof SystemCardType>;
