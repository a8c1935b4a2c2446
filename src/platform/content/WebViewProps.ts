import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewHandle {
  reload: () => void;
}

/** Message that a page has sent to the app, and the URL of that page. */
export interface PageMessage {
  data: string;
  url: string;
}

export interface WebViewProps {
  uri: string;
  headers?: Record<string, string>;
  /** Origins whose pages open in the web view. The system opens all other URLs. */
  originWhitelist?: string[];
  /** Called before a page loads. Returns whether it may load. */
  onShouldStartLoadWithRequest?: (request: { url: string }) => boolean;
  /**
   * Called with the page's URL after all redirects, when the server has begun to respond. May be called several times
   * for a page.
   */
  onResponse: (page: { url: string }) => void;
  /** Called with the page's URL after all redirects. */
  onLoad: (page: { url: string }) => void;
  onError: (failure: { code: number; description: string }) => void;
  onHttpError: (failure: { statusCode: number; description: string }) => void;
  onMessage?: (message: PageMessage) => void;
  /**
   * Called on iOS with the URL of a file that the web view can't show. Android downloads such files itself, and
   * browsers handle them on their own.
   */
  onFile?: (url: string) => void;
  /**
   * Called on Android if nothing shows after the load has ended: the system is downloading a file, or the URL has led to
   * another app.
   */
  onNoPage?: () => void;
  /** JavaScript that runs in each page after it has loaded. */
  injectedScript?: string;
  userAgent?: string;
  /** Whether to store no cookies or other data of the pages. */
  incognito?: boolean;
  mediaPlaybackRequiresUserAction?: boolean;
  /** Without this, iOS plays videos in full screen. */
  allowsInlineMediaPlayback?: boolean;
  /** iOS only. */
  limitsNavigationsToAppBoundDomains?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  ref?: Ref<WebViewHandle>;
}
