import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewHandle {
  reload: () => void;
}

/** What a page posts to the app, and the page's address. */
export interface PageMessage {
  data: string;
  url: string;
}

export interface WebViewProps {
  uri: string;
  headers?: Record<string, string>;
  /** Addresses of all other origins are handed to the system. */
  originWhitelist?: string[];
  /** Decides about each page before it loads. */
  onShouldStartLoadWithRequest?: (request: { url: string }) => boolean;
  /** The page has begun to arrive. May be called several times. */
  onResponse: () => void;
  /** Names the address on which the load ended, after all redirects. */
  onLoad: (page: { url: string }) => void;
  onError: (failure: { code: number; description: string }) => void;
  onHttpError: (failure: { statusCode: number; description: string }) => void;
  onMessage?: (message: PageMessage) => void;
  /** A link leads to a file that iOS shows in no page. Android downloads it, and a browser does what it likes. */
  onFile?: (url: string) => void;
  /** Runs in each page when it has loaded. */
  injectedScript?: string;
  userAgent?: string;
  /** Keeps no cookies or other data of the pages. */
  incognito?: boolean;
  mediaPlaybackRequiresUserAction?: boolean;
  /** Keeps iOS from playing videos over the whole screen. */
  allowsInlineMediaPlayback?: boolean;
  /** For iOS. */
  limitsNavigationsToAppBoundDomains?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  ref?: Ref<WebViewHandle>;
}
