export interface PageGroup {
  id: string;
  name: string;
  pages: string[];
}

interface GuideStageSettings {
  links?: Record<string, { type: string; [member: string]: unknown }>;
  [member: string]: unknown;
}

export interface AppConfigSettings {
  /** Which look of the bottom tab bar the event chose. */
  bottomNavMode?: string;
  eventImageUrl?: string;
  eventImageUrlOptimized?: string;
  eventSplashImageUrl?: string;
  isScheduleLoginRequired?: boolean;
  isSpeakerLoginRequired?: boolean;
  isExhibitorLoginRequired?: boolean;
  moreTab?: { pageGroups?: PageGroup[]; showAboutInfo?: boolean; showEventLocation?: boolean };
  EventGuideBefore?: GuideStageSettings;
  EventGuideDuring?: GuideStageSettings;
  EventGuideAfter?: GuideStageSettings;
  hideMobileAppZoziraFooter?: boolean;
  [member: string]: unknown;
}

declare module '@/services/gql' {
  interface WholeRecords {
    Settings: AppConfigSettings;
  }
}

/** An event's stored look and settings. It comes from outside: nothing in it is sure to have its type. */
export interface AppConfig {
  frameworkVersion?: unknown;
  theme?: unknown;
  /** A built-in theme, for events without one of their own. */
  themeTemplate?: unknown;
  defaultStyles?: unknown;
  /** Style tables by style-override key or route name. */
  styles?: unknown;
  settings?: unknown;
  [member: string]: unknown;
}
