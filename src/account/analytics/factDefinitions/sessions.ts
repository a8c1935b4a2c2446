/*
 * Defines the facts about sessions, grouped by `type` and joined into one array at the end. Most
 * go to the product destinations; those that also go to `AttendeeActivities` name an activity, the
 * attribute with its object's id and a mapping for its data. That is set for single facts in the
 * questions and polls, and for the whole group in the videos and enrolment. `defineFacts` puts a
 * group's common attributes before those of the fact.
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
 * Just upvoting and submitting a question replace the common `destinations` to reach the attendee
 * activities as well. Attribute names are matched as spelled: those two facts use `question_id`,
 * while the facts about answers use `questionId`. `timeToApproveQuestionInMills` is optional, so
 * approving a question doesn't require it.
 */
const liveQuestions = defineFacts(
  {
    type: 'tar_liveqa_action',
    ver: VERSION,
    trackAttendeeInfo: true,
    destinations: PRODUCT_DESTINATIONS,
    attributes: ['session_id'],
  },
  {
    open_liveQA_screen_before_start: {},
    open_liveQA_screen_during_session: {},
    open_liveQA_screen_after_end: {},
    open_liveQA_screen_from_session_details: { attributes: ['qaTimeType'] },
    open_liveQA_screen_from_event_guide: { attributes: ['qaTimeType'] },
    attendee_name_tap: {},
    decline_question: {},
    approve_question: { optional_attributes: ['timeToApproveQuestionInMills'] },
    display_question: {},
    undisplay_question: {},
    upvote_question: {
      attributes: ['question_id', 'question_text'],
      destinations: PRODUCT_AND_ACTIVITY_DESTINATIONS,
      activityType: 'session.question_upvoted',
      objectIdAttribute: 'session_id',
      aa_data_mapping: { session_id: 'sessionId', question_id: 'questionId', question_text: 'question' },
    },
    add_question_tap: {},
    add_question_cancel: {},
    add_question_submit: {
      attributes: ['question_id', 'question_text', 'submission_time', 'isAnonymous', 'autoModeration'],
      destinations: PRODUCT_AND_ACTIVITY_DESTINATIONS,
      activityType: 'session.question_asked',
      objectIdAttribute: 'session_id',
      aa_data_mapping: {
        session_id: 'sessionId',
        question_id: 'questionId',
        question_text: 'question',
        ...sameNames('isAnonymous', 'autoModeration'),
      },
    },
    open_time_setting_screen: {},
    save_time_setting: { attributes: ['qaStartDateTime', 'qaEndDateTime'] },
    open_live_display_info_modal: {},
    cancel_time_setting: {},
    question_sort_button_tap: {},
    question_sort_by_vote: {},
    question_sort_by_recent: {},
    expand_answer: { attributes: ['questionId'] },
    collapse_answer: { attributes: ['questionId'] },
    write_answer_tap: { attributes: ['questionId'] },
    post_answer_tap: { attributes: ['questionId'] },
    save_answer_tap: { attributes: ['questionId'] },
    delete_answer_tap: { attributes: ['questionId'] },
    add_edit_question_answer: { attributes: ['questionId', 'answer'] },
    delete_question_answer: { attributes: ['questionId'] },
  },
);

/**
 * `poll_answer_submit` is the exception in this group: it turns on `trackAttendeeInfo` and adds
 * the attendee activities. There, `answer_id` is renamed to `submittedAnswer`; `question_type` is
 * an attribute without an entry in the mapping.
 */
const polls = defineFacts(
  {
    type: 'tar_polling_action',
    ver: VERSION,
    destinations: PRODUCT_DESTINATIONS,
    attributes: ['session_id', 'attendee_id'],
    defaultAttributes: { entity_id: null },
  },
  {
    open_livepolling_screen: {},
    display_poll_question: { attributes: ['poll_id', 'question_id', 'question_type'] },
    undisplay_poll_question: { attributes: ['poll_id', 'question_id', 'question_type'] },
    poll_answer_submit: {
      trackAttendeeInfo: true,
      attributes: ['poll_id', 'question_id', 'question_type', 'answer_id'],
      destinations: PRODUCT_AND_ACTIVITY_DESTINATIONS,
      activityType: 'session.poll_answer_submitted',
      objectIdAttribute: 'session_id',
      aa_data_mapping: {
        poll_id: 'pollId',
        question_id: 'questionId',
        session_id: 'sessionId',
        answer_id: 'submittedAnswer',
      },
    },
  },
);

/**
 * A single fact whose attributes all come from the common fields.
 */
const surveys = defineFacts(
  {
    type: 'tar_survey_action',
    ver: VERSION,
    destinations: PRODUCT_DESTINATIONS,
    attributes: ['session_id', 'attendee_id', 'origin'],
  },
  { open_survey: {} },
);

/**
 * Two calls, because the types differ: a check-in requires `entity_id` and `message`, whether
 * valid or not, while opening the scanner requires `entity_id` alone.
 */
const checkIns = [
  ...defineFacts(
    {
      type: 'tar_check_in_action',
      ver: VERSION,
      destinations: PRODUCT_DESTINATIONS,
      attributes: ['entity_id', 'message'],
    },
    { valid_session_check_in: {}, invalid_session_check_in: {} },
  ),
  ...defineFacts(
    { type: 'tar_qr_action', ver: VERSION, destinations: PRODUCT_DESTINATIONS, attributes: ['entity_id'] },
    { open_scanner: {} },
  ),
];

/**
 * Selecting a filter and performing it are separate facts with the same attributes.
 */
const schedule = defineFacts(
  { type: 'tar_schedule_action', ver: VERSION, destinations: PRODUCT_DESTINATIONS },
  {
    schedule_day_selected: { attributes: ['date', 'prevDate', 'query'] },
    schedule_filter_selected: { attributes: ['filterType', 'appliedFilters'] },
    schedule_filter_performed: { attributes: ['filterType', 'appliedFilters'] },
  },
);

/**
 * Read in two places, as the common attributes of `videos` and in the mapping that `videoActivity`
 * builds, so a name added here reaches both. It has to be declared before `videos`, which calls
 * `videoActivity` while the module loads.
 */
const VIDEO_ATTRIBUTES = ['sessionId', 'attendeeId', 'viewType', 'provider', 'source'] as const;

/**
 * Returns the fields of one video fact. `attributes` holds just the extra names, because
 * `defineFacts` puts the common ones before them, but the mapping has to cover both. With
 * `'orientation'`, the fact ends up with six attributes and a mapping of the same six names.
 * `Names` is inferred as a tuple of literals, so the extra names stay known to the fact's type.
 */
const videoActivity = <const Names extends string[]>(activityType: string, ...attributes: Names) => ({
  attributes,
  activityType,
  objectIdAttribute: 'attendeeId',
  aa_data_mapping: sameNames(...VIDEO_ATTRIBUTES, ...attributes),
});

/**
 * The activities are named after the session, but their object is the attendee, by the common
 * attribute `attendeeId`. `Watch Now Button Clicked` passes no extra names and so has just the
 * five common ones.
 */
const videos = defineFacts(
  {
    type: 'tar_session_video_action',
    ver: VERSION,
    destinations: PRODUCT_AND_ACTIVITY_DESTINATIONS,
    attributes: VIDEO_ATTRIBUTES,
  },
  {
    'Watch Now Button Clicked': videoActivity('session.watch_now_button_clicked'),
    event_app_join_virtual_session: videoActivity(
      'session.joined_virtual_session',
      'eventType',
      'isVirtualRegType',
    ),
    'Switched To Portrait Mode': videoActivity('session.switched_to_portrait_mode', 'orientation'),
    'Switched To Landscape Mode': videoActivity('session.switched_to_landscape_mode', 'orientation'),
  },
);

/**
 * `videoType` is a fixed default here, so it isn't among the required attributes.
 */
const recordings = defineFacts(
  {
    type: 'tar_on_demand_action',
    ver: VERSION,
    destinations: PRODUCT_DESTINATIONS,
    defaultAttributes: { platform: PLATFORM, videoType: 'On Demand Session' },
  },
  { open_on_demand_asset: { attributes: ['eventType', 'isVirtualRegType'] } },
);

/**
 * The activity's mapping covers `sessionId` alone; `action` and `factOrigin` are required
 * attributes without an entry in it.
 */
const enrolment = defineFacts(
  {
    type: 'tar_session_enrollment_action',
    ver: VERSION,
    destinations: PRODUCT_AND_ACTIVITY_DESTINATIONS,
    defaultAttributes: { platform: PLATFORM },
  },
  {
    'Interact with Session': {
      attributes: ['sessionId', 'action', 'factOrigin'],
      activityType: 'session.interact',
      objectIdAttribute: 'sessionId',
      aa_data_mapping: sameNames('sessionId'),
    },
  },
);

/** Facts about the schedule and about sessions, with their live questions, polls, surveys and videos. */
export const sessionFacts = [
  ...liveQuestions,
  ...polls,
  ...surveys,
  ...checkIns,
  ...schedule,
  ...videos,
  ...recordings,
  ...enrolment,
];
