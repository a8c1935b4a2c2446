export const ANALYTICS_TYPE_IDS = {
  SEND_MESSAGE_CLICKED: 'sendMessageClicked',
  EDIT_MESSAGE_SENT: 'editMessageSent',
  REACTION_CLICKED: 'reactionClicked',
  DELETE_MESSAGE_CLICKED: 'deleteMessageClicked',
  JOIN_CHAT_CLICKED: 'joinChatClicked',
} as const;

/** Ids of the analytics facts about messages. */
export const ANALYTICS_MESSAGE_TYPE_IDS = [
  ANALYTICS_TYPE_IDS.SEND_MESSAGE_CLICKED,
  ANALYTICS_TYPE_IDS.EDIT_MESSAGE_SENT,
  ANALYTICS_TYPE_IDS.REACTION_CLICKED,
  ANALYTICS_TYPE_IDS.DELETE_MESSAGE_CLICKED,
] as const;

export const ENTITY_TYPES = Object.freeze({ DISCUSSIONS: 'Discussion' } as const);

export const CHAT_STATUSES = Object.freeze({
  OPEN: 'current',
  PAST: 'past',
  CLOSED: 'closed',
  FUTURE: 'future',
} as const);

export const MESSAGE_ACTIONS = { EDIT: 'edit', COPY: 'copy', DELETE: 'delete', REPLY: 'reply' } as const;
export type MessageAction = (typeof MESSAGE_ACTIONS)[keyof typeof MESSAGE_ACTIONS];

export const CHAT_IMAGE_UPLOAD_CHECK_FILE_EXISTS_TIMEOUT = 2000;
export const CHAT_IMAGE_UPLOAD_CHECK_FILE_EXISTS_RETRY = 5;
export const CHAT_IMAGE_UPLOAD_ALLOWED_FILE_EXTENSIONS = ['.png', '.bmp', '.gif', '.jpeg', '.jpg'];
