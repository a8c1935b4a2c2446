import { type ReactNode, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { WebView } from '@/platform/content/WebView';
import type { WebViewProps } from '@/platform/content/WebViewProps';
import { buildSettings } from '@/platform/shell/buildSettings';
import { Logger } from '@/services/logging/logger';
import { getSandboxUrl } from '@/services/settings/serviceUrls';
import { isWebUrl, stripUrlSecrets } from '@/services/urls/webUrls';
import { useStylesContext } from '@/theme';
import { WebViewError } from './WebViewError';

type PassedOn =
  | 'headers'
  | 'onMessage'
  | 'onFile'
  | 'onNoPage'
  | 'onShouldStartLoadWithRequest'
  | 'injectedScript'
  | 'userAgent'
  | 'incognito'
  | 'mediaPlaybackRequiresUserAction'
  | 'allowsInlineMediaPlayback'
  | 'limitsNavigationsToAppBoundDomains'
  | 'testID'
  | 'ref';

interface Props extends Pick<WebViewProps, PassedOn> {
  uri: string;
  onResponse?: WebViewProps['onResponse'];
  onLoad?: WebViewProps['onLoad'];
  /**
   * Another URL scheme, besides those of the web, for which `onShouldStartLoadWithRequest` is called. The system would
   * otherwise open such URLs.
   */
  filteredScheme?: string;
  /** Replaces a page that could not be loaded. */
  renderError?: () => ReactNode;
  /** Replaces a page with an HTTP error status. By default, the server's page shows. */
  onHttpError?: () => ReactNode;
}

interface PageState {
  uri: string;
  load: 'asking' | 'loading' | 'loaded' | 'errored';
  hasHttpError: boolean;
}

/** Maximum time until the server responds. After that, the page may take any time to load. */
const RESPONSE_TIMEOUT_MS = 30_000;

const logger = new Logger('SimpleWebView');

// The sandbox has no certificate, so its pages need plain HTTP. In all other builds, the system's browser opens such
// pages. `about:srcdoc` is the URL of frames whose content is part of the page, as in tests that visitors are human.
const ALLOWED_ORIGINS = [
  'intent://*',
  'https://*',
  'about:srcdoc',
  ...(getSandboxUrl(buildSettings) ? ['http://*'] : []),
];

/**
 * Blocks the `intent:` URLs of Android apps. `ALLOWED_ORIGINS` contains them only so that screens can react to them:
 * the system would open them otherwise.
 */
const isWebPage = ({ url }: { url: string }) => !url.startsWith('intent:');

const startLoading = (uri: string): PageState => ({ uri, load: 'asking', hasHttpError: false });

/**
 * Shows a web page, with a spinner while it loads. Shows an error if the page can't be loaded, or if `uri` isn't a web
 * address.
 */
export function SimpleWebView({
  uri,
  filteredScheme,
  renderError = () => <WebViewError />,
  onResponse,
  onLoad,
  onHttpError,
  onShouldStartLoadWithRequest = isWebPage,
  incognito = false,
  mediaPlaybackRequiresUserAction = true,
  limitsNavigationsToAppBoundDomains = false,
  testID = 'simple-web-view',
  ...others
}: Props) {
  const { translate } = useLocale();
  const { container } = useStylesContext().styles.webviews.simple;
  const [width, setWidth] = useState(0);
  const [page, setPage] = useState(() => startLoading(uri));
  if (page.uri !== uri) setPage(startLoading(uri));

  const isAsking = page.load === 'asking' && width > 0;
  useEffect(() => {
    if (!isAsking) return;
    const timer = setTimeout(() => {
      logger.error(`No response from "${stripUrlSecrets(uri)}"`);
      setPage((current) => ({ ...current, load: 'errored' }));
    }, RESPONSE_TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, [isAsking, uri]);

  if (page.load === 'errored' || !isWebUrl(uri)) return renderError();
  if (page.hasHttpError && onHttpError) return onHttpError();
  return (
    <View
      style={container}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      renderToHardwareTextureAndroid
    >
      {width > 0 && (
        <WebView
          {...others}
          uri={uri}
          originWhitelist={filteredScheme ? [...ALLOWED_ORIGINS, `${filteredScheme}://*`] : ALLOWED_ORIGINS}
          onShouldStartLoadWithRequest={onShouldStartLoadWithRequest}
          incognito={incognito}
          mediaPlaybackRequiresUserAction={mediaPlaybackRequiresUserAction}
          limitsNavigationsToAppBoundDomains={limitsNavigationsToAppBoundDomains}
          onResponse={(responding) => {
            setPage((current) => (current.load === 'asking' ? { ...current, load: 'loading' } : current));
            onResponse?.(responding);
          }}
          onLoad={(loaded) => {
            setPage((current) => ({ ...current, load: 'loaded' }));
            onLoad?.(loaded);
          }}
          onError={({ code, description }) => {
            logger.error(`Error loading uri "${stripUrlSecrets(uri)}": ${code} - ${description}`);
            setPage((current) => ({ ...current, load: 'errored' }));
          }}
          onHttpError={({ statusCode, description }) => {
            logger.error(`Http Error: ${statusCode} - ${description}`);
            setPage((current) => ({ ...current, hasHttpError: true }));
          }}
          style={{ width }}
          testID={testID}
        />
      )}
      {page.load !== 'loaded' && (
        <ActivityIndicator
          accessibilityLabel={translate('Generic-Loading')}
          size="large"
          color="#999999"
          style={styles.spinner}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  spinner: { position: 'absolute', left: 0, right: 0, bottom: '50%' },
});
