/*
 * Defines the facts about opened content, in groups that `defineFacts` expands and the last array
 * joins. Facts that go to `AttendeeActivities` also carry an `activityType`, the attribute with
 * the object's id, and a mapping from attribute names to names in the activity's data. Facts for
 * the product destinations alone leave these fields out. Where a name stays the same in the
 * activity, one constant or `sameNames` call supplies the mapping, so an attribute added to a fact
 * also has to be considered there.
 */
import {
  defineFacts,
  PLATFORM,
  PRODUCT_AND_ACTIVITY_DESTINATIONS,
  PRODUCT_DESTINATIONS,
  sameNames,
  VERSION,
} from './defineFacts';

/**
 * Used both as the required attributes and as the activity's mapping, so the two can't drift
 * apart. `as const` keeps the names as literals, which `NamesInList` needs to derive the attribute
 * types; a plain array would widen them to `string`.
 */
const EXHIBITOR_DOCUMENT = [
  'exhibitorId',
  'exhibitorName',
  'featuredExhibitor',
  'sponsoredExhibitor',
  'documentId',
  'documentTitle',
  'documentFormat',
  'downloaded',
] as const;
/**
 * Has `documentName` where the exhibitor's list has `documentTitle`, so the two sets of names
 * aren't interchangeable.
 */
const SESSION_DOCUMENT = [
  'sessionId',
  'sessionName',
  'documentId',
  'documentName',
  'documentFormat',
  'downloaded',
] as const;

/**
 * The common destinations start with `AttendeeActivities`, and facts are sent to destinations one
 * after another. The speaker fact replaces that list with the product destinations, which is why
 * it has no activity fields. No `ver` is set for this group.
 */
const documents = defineFacts(
  {
    type: 'tar_document_downloaded_action',
    trackAttendeeInfo: true,
    destinations: ['AttendeeActivities', ...PRODUCT_DESTINATIONS],
    defaultAttributes: { platform: PLATFORM },
  },
  {
    'Speaker Document Opened': {
      attributes: ['speakerId', 'documentId', 'documentTitle', 'documentFormat', 'downloaded'],
      destinations: PRODUCT_DESTINATIONS,
    },
    'Exhibitor Document Opened': {
      attributes: EXHIBITOR_DOCUMENT,
      activityType: 'exhibitor.document_opened',
      objectIdAttribute: 'exhibitorId',
      aa_data_mapping: sameNames(...EXHIBITOR_DOCUMENT),
    },
    'Session Document Opened': {
      attributes: SESSION_DOCUMENT,
      activityType: 'session.document_opened',
      objectIdAttribute: 'sessionId',
      aa_data_mapping: sameNames(...SESSION_DOCUMENT),
    },
  },
);

/**
 * All six names are required, so a value that isn't known has to be given as null rather than left
 * undefined.
 */
const attachments = defineFacts(
  {
    type: 'tar_attachment_action',
    ver: VERSION,
    trackAttendeeInfo: true,
    destinations: PRODUCT_DESTINATIONS,
  },
  {
    attachment_viewed: {
      attributes: [
        'attachment_id',
        'attachment_url',
        'attachment_name',
        'attachment_extension',
        'entity_type',
        'entity_id',
      ],
    },
  },
);

/**
 * `timeout` and `error` end up with `['exhibitorId', 'time', 'attendeeId']`, while `submitted` has
 * just the first two.
 */
const exhibitorContact = defineFacts(
  {
    type: 'tar_exhibitor_contact_us_action',
    ver: VERSION,
    destinations: PRODUCT_DESTINATIONS,
    attributes: ['exhibitorId', 'time'],
  },
  { submitted: {}, timeout: { attributes: ['attendeeId'] }, error: { attributes: ['attendeeId'] } },
);

/**
 * `useExternalLinkTapped` sends the first two facts and supplies exactly these three attributes,
 * so ids and names have to stay in step with it. For `weblink_viewed`, the activity's object is
 * the exhibitor: `entity_id` is mapped to `exhibitorId`. The featured and sponsored flags are kept
 * from Mixpanel and Analytics by `aa_only_attributes`.
 */
const links = [
  ...defineFacts(
    {
      type: 'tar_external_link_tapped',
      ver: VERSION,
      trackAttendeeInfo: true,
      destinations: PRODUCT_DESTINATIONS,
      attributes: ['entity_id', 'url', 'activity_id'],
    },
    { zozira_logo_footer_link_tapped: {}, ccpa_link_tapped: {} },
  ),
  ...defineFacts(
    {
      type: 'tar_weblink_action',
      ver: VERSION,
      trackAttendeeInfo: true,
      destinations: PRODUCT_AND_ACTIVITY_DESTINATIONS,
    },
    {
      weblink_viewed: {
        attributes: ['weblink_url', 'weblink_id', 'weblink_name', 'entity_id', 'entity_type'],
        activityType: 'exhibitor.weblink_opened',
        objectIdAttribute: 'entity_id',
        aa_data_mapping: { entity_id: 'exhibitorId', weblink_id: 'weblinkId', weblink_name: 'weblinkName' },
        aa_only_attributes: ['featuredExhibitor', 'sponsoredExhibitor'],
      },
    },
  ),
];

/**
 * These facts have no `type` or `ver` and skip the product destinations. `opened_social_link`
 * names its data in `aa_only_attributes`, so its `attributes` become an empty array.
 */
const activitiesOnly = defineFacts(
  { trackAttendeeInfo: true, destinations: ['AttendeeActivities'], aa_data_mapping: {} },
  {
    join_game_clicked: {
      attributes: ['gameId'],
      activityType: 'attendee_activity.join_game_clicked',
      objectIdAttribute: 'gameId',
    },
    opened_social_link: {
      activityType: 'exhibitor.opened_social_link',
      objectIdAttribute: 'exhibitorId',
      aa_only_attributes: [
        'exhibitorId',
        'exhibitorName',
        'featuredExhibitor',
        'sponsoredExhibitor',
        'socialNetwork',
        'sponsorshipLevelId',
        'sponsorshipLevelName',
        'url',
      ],
    },
  },
);

/**
 * Serves as both the attributes and the mapping of the banner fact, so a name added here reaches
 * both.
 */
const BANNER = [
  'associatedExhibitorId',
  'associatedExhibitorName',
  'associatedExhibitorFeatured',
  'associatedExhibitorSponsored',
  'targetType',
  'targetName',
  'bannerId',
] as const;

/**
 * The activity's object is the event, by `event_id`; the banner itself is identified in the data
 * by `bannerId`.
 */
const banners = defineFacts(
  {
    type: 'tar_banners_action',
    ver: VERSION,
    trackAttendeeInfo: true,
    destinations: PRODUCT_AND_ACTIVITY_DESTINATIONS,
    defaultAttributes: { platform: PLATFORM },
  },
  {
    'Clicked banner link': {
      attributes: BANNER,
      activityType: 'event.banner_link_clicked',
      objectIdAttribute: 'event_id',
      aa_data_mapping: sameNames(...BANNER),
    },
  },
);

/**
 * The mapping repeats the eight required names and the two optional ones, `exhibitorId` and `url`.
 * It is written out separately, so a new attribute has to be added to both places to appear in the
 * activity's mapping.
 */
const customCards = defineFacts(
  {
    type: 'tar_custom_cards_action',
    ver: VERSION,
    trackAttendeeInfo: true,
    destinations: PRODUCT_AND_ACTIVITY_DESTINATIONS,
    defaultAttributes: { platform: PLATFORM },
  },
  {
    'Open Custom Cards': {
      attributes: ['cardType', 'gallery', 'single', 'name', 'cardId', 'linkType', 'targetName', 'targetType'],
      optional_attributes: ['exhibitorId', 'url'],
      activityType: 'event.customCardOpened',
      objectIdAttribute: 'event_id',
      aa_data_mapping: sameNames(
        'cardId',
        'cardType',
        'gallery',
        'single',
        'name',
        'linkType',
        'targetName',
        'targetType',
        'exhibitorId',
        'url',
      ),
    },
  },
);

/**
 * Own attributes extend the three common ones: `marker_click` requires `environment`, `entity_id`,
 * `attendeeId`, `markerId` and `markerType`, in that order. An empty object means that the common
 * ones suffice.
 */
const floorPlans = defineFacts(
  {
    type: 'tar_floorPlan_action',
    ver: VERSION,
    destinations: PRODUCT_DESTINATIONS,
    attributes: ['environment', 'entity_id', 'attendeeId'],
    defaultAttributes: { platform: PLATFORM },
  },
  {
    session_detail_page_location_click: { attributes: ['sessionId', 'markerId'] },
    exhibitor_detail_page_location_click: { attributes: ['exhibitorId', 'markerId'] },
    floor_plan_click: {},
    marker_click: { attributes: ['markerId', 'markerType'] },
    floor_plan_quick_link_click: {},
    featured_floor_plan_click: {},
    location_sort_click: {},
    location_filter_click: {},
    location_list_search: {},
    location_list_location_click: { attributes: ['locationType', 'locationId', 'markerId'] },
    location_filter_selected: { attributes: ['selectedFilters'] },
  },
);

/**
 * Goes to Mixpanel alone, unlike the groups that use `PRODUCT_DESTINATIONS`.
 */
const travel = defineFacts(
  {
    type: 'tar_viewed_travel_details',
    ver: VERSION,
    trackAttendeeInfo: true,
    destinations: ['Mixpanel'],
    defaultAttributes: { platform: PLATFORM },
  },
  {
    'Viewed Travel Details': {
      attributes: ['viewedTravelDetails', 'viewedAirDetails', 'viewedHotelDetails'],
    },
  },
);

/** Facts about the event's content that users open, such as documents, links, banners and floor plans. */
export const contentFacts = [
  ...documents,
  ...attachments,
  ...exhibitorContact,
  ...links,
  ...activitiesOnly,
  ...banners,
  ...customCards,
  ...floorPlans,
  ...travel,
];
