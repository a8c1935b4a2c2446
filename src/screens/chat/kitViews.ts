// What screens draw with the chat kit. They get it from `getKitViews`: an import would put the kit into the start.

export { MessagingChat } from './conversation/MessagingChat';
export { ChatChannelView } from './discussions/channelView/ChatChannelView';
export { ConversationList } from './inbox/ConversationList';
