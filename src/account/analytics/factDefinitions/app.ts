/*
 * Builds a flat array of fact definitions from groups that share a `type`, a version and
 * destinations. `defineFacts` copies a group's common fields into each of its facts, lets the
 * fact's own fields replace them, and appends the fact's `attributes` to the common ones.
 * Everything is plain data computed once when the module loads. The spreads keep the literal ids
 * and attribute names in the element type, from which the types of the facts are derived.
 */
import {
  defineFacts,
  LOGIN_ACTION,
  PLATFORM,
  PRODUCT_AND_ACTIVITY_DESTINATIONS,
  PRODUCT_DESTINATIONS,
  VERSION,
} from './defineFacts';

/**
 * The two facts differ in `type`, which is a common field, so each has its own `defineFacts` call.
 * Neither group sets `trackAttendeeInfo`.
 */
const start = [
  ...defineFacts(
    { type: 'tar_app_action', ver: VERSION, destinations: PRODUCT_DESTINATIONS },
    {
      app_opened: { attributes: ['supportedAppType', 'updateFromCacheOrServer', 'wasUpdateDismissed'] },
    },
  ),
  ...defineFacts(
    { type: 'tar_deep_link_opened', ver: VERSION, destinations: PRODUCT_DESTINATIONS },
    {
      deep_link_opened: {
        attributes: [
          'environment',
          'feature',
          'event_id',
          'entity_id',
          'version',
          'guaranteeMatch',
          'firstLaunch',
          'url',
        ],
      },
    },
  ),
];

/**
 * The common `event_id` comes first in the first group: `login_dismissed` ends up with
 * `['event_id', 'environment']`, and `profile_image_changed` with just `['event_id']`.
 * `change_attendee_visibility` has the same `type` but a separate call, because it turns on
 * `trackAttendeeInfo` and doesn't require `event_id`.
 */
const events = [
  ...defineFacts(
    {
      type: 'tar_event',
      ver: VERSION,
      destinations: PRODUCT_DESTINATIONS,
      attributes: ['event_id'],
    },
    {
      event_list_item_clicked: { attributes: ['environment'] },
      name_challenge_next_button_clicked: { attributes: ['environment'] },
      code_challenge_verify_button_clicked: { attributes: ['environment'] },
      login_code_entered_correct: { attributes: ['environment'] },
      login_code_entered_incorrect: { attributes: ['environment'] },
      attendee_account_locked: { attributes: ['environment'] },
      login_initiated_before_download: { attributes: ['environment'] },
      login_initiated_after_download: { attributes: ['environment'] },
      login_dismissed: { attributes: ['environment'] },
      profile_image_changed: {},
      timezone_adjust_event_timezone: {},
      timezone_adjust_device_timezone: {},
    },
  ),
  ...defineFacts(
    { type: 'tar_event', ver: VERSION, trackAttendeeInfo: true, destinations: PRODUCT_DESTINATIONS },
    { change_attendee_visibility: { attributes: ['visibility', 'previousVisibility', 'factOrigin'] } },
  ),
  ...defineFacts(
    {
      type: 'tar_event_download_action',
      ver: VERSION,
      destinations: PRODUCT_DESTINATIONS,
      attributes: ['event_id', 'trigger', 'duration', 'environment'],
    },
    { event_downloaded: {}, event_preview_downloaded: {} },
  ),
  ...defineFacts(
    { type: 'tar_search_action', ver: VERSION, destinations: PRODUCT_DESTINATIONS, attributes: ['query'] },
    { event_quick_search_returned_empty: {}, event_full_search_returned_empty: {} },
  ),
];

/**
 * Both login facts also go to the attendee activities, where they share the activity
 * `attendee.logged_in`. The facts about deleting an account go to the product destinations alone,
 * so they need none of the activity fields.
 */
const login = [
  ...defineFacts(
    {
      type: LOGIN_ACTION,
      ver: VERSION,
      trackAttendeeInfo: true,
      destinations: PRODUCT_AND_ACTIVITY_DESTINATIONS,
      attributes: ['result', 'environment'],
      activityType: 'attendee.logged_in',
      objectIdAttribute: 'attendee_id',
      aa_data_mapping: { attendee_id: 'attendeeId' },
    },
    { magic_link: {}, login_screen: {} },
  ),
  ...defineFacts(
    {
      type: 'tar_delete_account_action',
      ver: VERSION,
      trackAttendeeInfo: true,
      destinations: PRODUCT_DESTINATIONS,
      defaultAttributes: { platform: PLATFORM },
    },
    { 'Delete Account Clicked': {}, 'Delete Account Confirmed': {}, 'Delete Account Cancelled': {} },
  ),
];

/**
 * Lists `attendeeId` and `attendee_type` as required attributes instead of setting
 * `trackAttendeeInfo`.
 */
const notifications = defineFacts(
  {
    type: 'tar_notification_action',
    ver: VERSION,
    destinations: PRODUCT_DESTINATIONS,
    attributes: ['environment', 'attendeeId', 'attendee_type', 'entity_id', 'data'],
    defaultAttributes: { platform: PLATFORM },
  },
  { notification_clicked: {}, notification_read: {}, notification_delivered: {} },
);

/** Facts about starting the app, opening events, logging in and notifications. */
export const appFacts = [...start, ...events, ...login, ...notifications];
