export const sessionTestIds = {
  ATTACHMENTS_CARD: 'attachments-menu-card',
  CATEGORY_NAME: 'SessionDetailScreen-categoryName',
  CHECK_IN_CARD: 'checkin-card',
  DESCRIPTION: 'SessionDetailScreen-description',
  DURATION: 'SessionDetailScreen-duration',
  FLOOR_PLAN_BUTTON: 'SessionDetailScreen-viewFloorPlan-button',
  LIVE_POLLING_CARD: 'livepolling-menu-card',
  LIVE_QA_CARD: 'liveqa-menu-card',
  LOCATION_NAME: 'SessionDetailScreen-locationName',
  LOCKED_SPEAKERS: 'locked-speaker-section-session-details',
  NAME: 'SessionDetailScreen-sessionName',
  NOT_AVAILABLE: 'SessionDetail-EmptySet',
  SCROLL_VIEW: 'SessionDetailScreen-ScrollView',
  SPEAKER_LIST: 'DetailScreen-speakerList',
  SPEAKER_SECTION: 'SessionDetail-speaker-section',
  SPONSOR_LIST: 'sessionDetails-sponsor-list',
  SPONSOR_SECTION: 'SessionDetail-sponsor-section',
  START_DATE: 'SessionDetailScreen-startDate',
  SURVEY_BUTTON: 'SessionDetailScreen-SurveyButton',
  SURVEY_CARD: 'surveys-menu-card',
} as const;

export const checkInTestIds = {
  CODE_INPUT: 'checkin-code-challenge-code-input',
  QR_BUTTON: 'close-button',
  SUBMIT_BUTTON: 'SessionCheckIn-CheckIn-Modal-Button',
  SUCCESS: 'login-success',
} as const;
