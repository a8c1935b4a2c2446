import type { LoadChatClient } from '@/shared/messaging/chatConnection';

let bundle: typeof import('./chatBundle') | undefined;

export const loadChatClient: LoadChatClient = async () => {
  bundle = await import('./chatBundle');
  return bundle.requireClient().StreamChat;
};

/**
 * Returns the views that use stream-chat-expo. They load together with the chat client, so call this only once there is
 * a client.
 */
export function getKitViews() {
  if (!bundle) throw new Error('The chat has not been loaded');
  return bundle.requireKitViews();
}

/** Loads and runs the code of stream-chat-expo in advance, for screens from which users open a chat. */
export async function preloadChatKit(): Promise<void> {
  bundle ??= await import('./chatBundle');
  bundle.requireKit();
}
