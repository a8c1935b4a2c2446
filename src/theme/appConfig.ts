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
  /** The variant of the bottom tab bar that the event has chosen. */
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
  interface LocalScalars {
    Settings: AppConfigSettings;
  }
}

/** An event's stored theme, styles and settings. They come from outside, so no value is sure to have its type. */
export interface AppConfig {
  frameworkVersion?: unknown;
  theme?: unknown;
  /** Name of a built-in theme, for events without one of their own. */
  themeTemplate?: unknown;
  defaultStyles?: unknown;
  /** Style tables by style-override key or route name. */
  styles?: unknown;
  settings?: unknown;
  [member: string]: unknown;
}
