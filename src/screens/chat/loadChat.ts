import type { LoadChatClient } from '@/shared/messaging/chatConnection';

let bundle: typeof import('./chatBundle') | undefined;

export const loadChatClient: LoadChatClient = async () => {
  bundle = await import('./chatBundle');
  return bundle.requireClient().StreamChat;
};

/** The views that are made with the chat kit. They have come with the client, so whoever holds one may ask. */
export function getKitViews() {
  if (!bundle) throw new Error('The chat has not been loaded');
  return bundle.requireKitViews();
}

/** Runs the kit's code ahead, for a screen that people leave for a chat. */
export async function preloadChatKit(): Promise<void> {
  bundle ??= await import('./chatBundle');
  bundle.requireKit();
}
