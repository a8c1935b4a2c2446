/** Keys of a speaker's texts in the event translations. */
export const SPEAKERS = Object.freeze({
  firstName: 'firstName',
  lastName: 'lastName',
  prefix: 'event_speaker_prefix_053',
  title: 'title',
  biography: 'biography',
  company: 'company',
  designation: 'designation',
});

/** Keys of translated texts that the organiser has written for the app, such as those of pages, cards and maps. */
export const PX_CUSTOM_OBJECTS = Object.freeze({
  quickLinkName: '_quickLinks_Name__resx',
  customPageName: '_customPages_Name__resx',
  venueMapName: '_venueMap_Name__resx',
  customPageDescription: '_customPages_Description__resx',
  customCardLinkText: '_customCards_linkText__resx',
  customCardName: '_customCards_Name__resx',
  sectionName: '_section_name__resx',
  customCardsLinkUrl: '_customCards_linkURL__resx',
  interactiveFloorPlanName: '_interactiveFloorPlan_Name__resx',
  interactiveFloorPlanDescription: '_interactiveFloorPlan_Description__resx',
  interactiveFloorPlanMarkerLocationName: '_interactiveFloorPlan_Marker_Location_Name__resx',
  interactiveFloorPlanMarkerDescription: '_interactiveFloorPlan_Marker_Description__resx',
  exhibitorBannerTitle: '_pageBanners_title__resx',
  exhibitorBannerBody: '_pageBanners_body__resx',
  exhibitorBannerButtonText: '_pageBanners_linkText__resx',
  sessionFilterName: '_session_filter_name__resx',
});

export const GAME_OBJECTS = Object.freeze({
  gameName: '_game_Name__resx',
  gameDescription: '_game_Description__resx',
  gameRule: '_game_Rules__resx',
  gameAchievementDescription: '_gameAchievement_Description__resx',
  gameAchievementName: '_gameAchievement_Name__resx',
  gameAchievementGoalDescription: '_gameAchievementGoal_Description__resx',
  gameAchievementGoalName: '_gameAchievementGoal_Name__resx',
});

/** Prefixes for the key of a quick link, by the stage of the event that the link belongs to. */
export const EVENT_STATUS = Object.freeze({
  During: '_event_during_',
  After: '_event_after_',
  Before: '_event_before_',
  None: undefined,
});

export const DISCUSSIONS = Object.freeze({
  discussionName: '_discussion_Name__resx',
  discussionDescription: '_discussion_Description__resx',
});
