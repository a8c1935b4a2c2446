export const chatTestIds = {
  SEND_BUTTON: 'message-send-button',
  ATTACH_BUTTON: 'chat-attach-button',
  MESSAGE_MENU: 'message-menu',
  DELETE_CONFIRMATION: 'Delete-message-confirmation-modal',
  REACTIONS: 'message-reactions',
  TYPING: 'typing-indicator',
} as const;
