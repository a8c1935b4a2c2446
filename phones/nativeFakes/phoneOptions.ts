import type { Layout } from '../layout/layout';

export interface PhoneOptions {
  system: 'ios' | 'android';
  layout: Layout;
  /** Folder for the app's files and databases. */
  folder: string;
  /** Contents of SecureStore, AsyncStorage and iOS's user defaults, which are kept when the app ends. */
  stores: Record<'secrets' | 'texts' | 'settings', Map<string, unknown>>;
  /** The build's Expo configuration as JSON. */
  manifest: string;
  launchOptions: object;
  /** Set if the user starts the app by pressing a notification. */
  notificationResponse?: object;
  /** Called with each error that the app logs or throws. */
  onError(text: string): void;
}

/** A parameter of the function that this folder is compiled into; see `support/phone.ts`. */
declare const options: PhoneOptions;

export const phoneOptions = options;
