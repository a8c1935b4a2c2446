/*
 * Defines the facts about attendees and what they do with one another, one `defineFacts` call for
 * each `type`. They all go to the product destinations, so none has the fields for attendee
 * activities. Groups whose facts need the same data list it once in the common `attributes`; the
 * others spell it out for each fact.
 */
import { defineFacts, PLATFORM, PRODUCT_DESTINATIONS, VERSION } from './defineFacts';

/**
 * The empty objects add nothing, so all five facts require the same three attributes.
 */
const recommendations = defineFacts(
  {
    type: 'tar_attendee_recommendations_action',
    ver: VERSION,
    destinations: PRODUCT_DESTINATIONS,
    attributes: ['accountMappingId', 'attendeeId', 'data'],
    defaultAttributes: { platform: PLATFORM },
  },
  {
    clicked_schedule_appointment: {},
    clicked_list_recommendation: {},
    clicked_carousal_recommendation: {},
    viewed_list_recommendations: {},
    viewed_carousal_recommendations: {},
  },
);

/**
 * Both sides of a connection are identified, by contact and by attendee id. Sending, accepting and
 * declining also require `factOrigin`, which makes five attributes; cancelling and removing need
 * just the four common ones.
 */
const connections = defineFacts(
  {
    type: 'tar_connections_action',
    ver: VERSION,
    trackAttendeeInfo: true,
    destinations: PRODUCT_DESTINATIONS,
    attributes: [
      'initiator_contact_id',
      'initiator_attendee_id',
      'recipient_contact_id',
      'recipient_attendee_id',
    ],
  },
  {
    'Send Connection Request': { attributes: ['factOrigin'] },
    'Accept Connection Request': { attributes: ['factOrigin'] },
    'Decline Connection Request': { attributes: ['factOrigin'] },
    'Cancel Connection Request': {},
    'Remove Connection': {},
  },
);

/**
 * With no common attributes, the fact requires exactly the three names given here.
 */
const attendeeList = defineFacts(
  {
    type: 'tar_attendee_list_action',
    ver: VERSION,
    destinations: PRODUCT_DESTINATIONS,
    defaultAttributes: { platform: PLATFORM },
  },
  { 'Applied a Filter to Attendee List': { attributes: ['question', 'entityType', 'questionType'] } },
);

/**
 * `attendeeId` has to be passed as an attribute, since `trackAttendeeInfo` isn't set.
 */
const messages = defineFacts(
  {
    type: 'tar_messaging_action',
    ver: VERSION,
    destinations: PRODUCT_DESTINATIONS,
    attributes: ['attendeeId', 'entity_id', 'data'],
    defaultAttributes: { platform: PLATFORM },
  },
  {
    createNewConversation: {},
    sendAttendeeMessage: {},
    editAttendeeMessage: {},
    deleteAttendeeMessage: {},
    attendeeMessageReactionClicked: {},
  },
);

/**
 * The first fact gets an empty `attributes` array, because neither the common fields nor its own
 * list any.
 */
const discussions = defineFacts(
  {
    type: 'tar_discussion_action',
    ver: VERSION,
    trackAttendeeInfo: true,
    destinations: PRODUCT_DESTINATIONS,
    defaultAttributes: { platform: PLATFORM },
  },
  { 'View All Discussions': {}, 'View Featured Discussion': { attributes: ['factOrigin'] } },
);

/**
 * The attributes differ too much to be shared beyond the entity and the discussion's name. Joining
 * has no `messageId`, just sending and editing count the uploaded images, and just joining and
 * sending require `attendeeId`.
 */
const discussionMessages = defineFacts(
  {
    type: 'tar_chat_action',
    ver: VERSION,
    destinations: PRODUCT_DESTINATIONS,
    defaultAttributes: { platform: PLATFORM },
  },
  {
    joinChatClicked_Discussion: { attributes: ['entity_id', 'entityType', 'discussionName', 'attendeeId'] },
    sendMessageClicked_Discussion: {
      attributes: [
        'entity_id',
        'entityType',
        'messageId',
        'discussionName',
        'imagesUploadedCount',
        'attendeeId',
      ],
    },
    editMessageSent_Discussion: {
      attributes: ['entityType', 'entity_id', 'messageId', 'discussionName', 'imagesUploadedCount'],
    },
    reactionClicked_Discussion: {
      attributes: ['entityType', 'entity_id', 'messageId', 'reactionType', 'discussionName'],
    },
    deleteMessageClicked_Discussion: {
      attributes: ['entityType', 'entity_id', 'messageId', 'discussionName'],
    },
  },
);

/** Facts about the attendee list, recommendations, connections, messages and discussions. */
export const peopleFacts = [
  ...recommendations,
  ...connections,
  ...attendeeList,
  ...messages,
  ...discussions,
  ...discussionMessages,
];
