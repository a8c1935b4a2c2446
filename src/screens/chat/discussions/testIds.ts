export const discussionTestIds = {
  MESSAGE: 'chat-message-simple-wrapper',
  MESSAGE_TEXT: 'chat-message-text',
  REPLIES: 'chat-message-replies',
  THREAD: 'chat-thread',
  THREAD_FOOTER: 'thread-footer',
  CLOSING_WARNING: 'chat-closing-warning-toast',
} as const;
