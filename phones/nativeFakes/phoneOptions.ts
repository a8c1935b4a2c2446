import type { Layout } from '../layout/layout';

export interface PhoneOptions {
  system: 'ios' | 'android';
  layout: Layout;
  /** Holds its files. */
  folder: string;
  /** What it keeps besides, also while the app doesn't run. */
  stores: Record<'secrets' | 'texts' | 'settings', Map<string, unknown>>;
  /** The app's configuration as the build carries it, in JSON. */
  manifest: string;
  launchOptions: object;
  /** The press on a notification that starts the app, if any. */
  notificationResponse?: object;
  /** Takes each error that the app logs, or fails with. */
  onError(text: string): void;
}

/** A parameter of the function that this folder is compiled into; see `support/phone.ts`. */
declare const options: PhoneOptions;

export const phoneOptions = options;
