export const chatTestIds = {
  SEND_BUTTON: 'message-send-button',
  ATTACH_BUTTON: 'chat-attach-button',
  MESSAGE_MENU: 'message-menu',
  DELETE_CONFIRMATION: 'Delete-message-confirmation-modal',
  REACTIONS: 'message-reactions',
  TYPING: 'typing-indicator',
  CHANNEL_PREVIEW: 'attendee-messaging-channel-preview',
  UNREAD_DOT: 'attendee-messaging-channel-preview-unread',
  CREATE_MESSAGE: 'channel-list-create-message-button',
  MESSAGE_TEXT: 'message-text',
  MESSAGE_FOOTER: 'message-footer',
} as const;
