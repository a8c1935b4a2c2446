/*
 * Defines one fact for each kind of viewed screen, all of the same `type` and with `duration` as a
 * common attribute. By default a view goes to the product destinations; screens that also count as
 * attendee activities replace `destinations` and add the activity fields. Two helpers hold the
 * fields that several such screens share.
 */
import {
  defineFacts,
  PRODUCT_AND_ACTIVITY_DESTINATIONS,
  PRODUCT_DESTINATIONS,
  SCREEN_VIEW,
  sameNames,
  VERSION,
} from './defineFacts';

/**
 * Shared by the exhibitor and the sponsor detail screens, so both cause the activity
 * `exhibitor.viewed`. The attributes become `['duration', 'entity_id', 'entity_name']`, because
 * `duration` is prepended from the common fields; the mapping relies on that.
 */
const exhibitorViewed = {
  attributes: ['entity_id', 'entity_name'],
  destinations: PRODUCT_AND_ACTIVITY_DESTINATIONS,
  activityType: 'exhibitor.viewed',
  objectIdAttribute: 'entity_id',
  aa_data_mapping: { duration: 'duration', entity_id: 'exhibitorId', entity_name: 'exhibitorName' },
  aa_only_attributes: [
    'featuredExhibitor',
    'sponsoredExhibitor',
    'sponsorshipLevelId',
    'sponsorshipLevelName',
  ],
} as const;

/**
 * For lists and the home screen, where the object of the activity is the event. Replacing
 * `destinations` is essential: the common ones don't include `AttendeeActivities`.
 */
const eventScreenViewed = (activityType: string) => ({
  destinations: PRODUCT_AND_ACTIVITY_DESTINATIONS,
  activityType,
  objectIdAttribute: 'event_id',
  aa_data_mapping: sameNames('duration'),
});

/** Facts about viewed screens, with the duration of each view. */
export const screenViews = defineFacts(
  {
    type: SCREEN_VIEW,
    ver: VERSION,
    trackAttendeeInfo: true,
    destinations: PRODUCT_DESTINATIONS,
    attributes: ['duration'],
    defaultAttributes: { entity_id: null, entity_name: null, factOrigin: null },
  },
  {
    all_sessions_viewed: eventScreenViewed('event.viewed_session_list'),
    profile_viewed: { attributes: ['entity_id'] },
    attendee_detail_screen_viewed: { attributes: ['entity_id'] },
    attendee_list_viewed: {},
    exhibitor_list_viewed: eventScreenViewed('event.viewed_exhibitor_list'),
    exhibitor_detail_screen_viewed: exhibitorViewed,
    event_guide_viewed: eventScreenViewed('event.viewed_home'),
    venue_map_screen_viewed: { attributes: ['entity_name'] },
    event_guide_venue_map_viewed: {},
    my_schedule_viewed: {},
    speaker_detail_screen_viewed: { attributes: ['entity_id'] },
    speaker_list_viewed: {},
    sponsor_list_viewed: {},
    sponsor_detail_screen_viewed: exhibitorViewed,
    custom_page_viewed: {},
    document_viewer_viewed: { attributes: ['entity_name'] },
    session_detail_screen_viewed: {
      attributes: ['entity_id', 'entity_name'],
      destinations: PRODUCT_AND_ACTIVITY_DESTINATIONS,
      activityType: 'session.viewed',
      objectIdAttribute: 'entity_id',
      aa_data_mapping: { duration: 'duration', entity_id: 'sessionId', entity_name: 'sessionName' },
    },
    'View Connections Page': {},
    discussions_main_viewed: {},
    'View Discussions Details Page': {},
    'View Community Page': {},
    'View Message Page': {},
    'View Appointment Schedule Page': {},
  },
);
