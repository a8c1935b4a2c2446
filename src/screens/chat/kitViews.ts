// Views that use stream-chat-expo. Screens get them from `getKitViews`, since an `import` would add the library to the
// main bundle.

export { MessagingChat } from './conversation/MessagingChat';
export { ChatChannelView } from './discussions/channelView/ChatChannelView';
export { ConversationList } from './inbox/ConversationList';
