import { type ReactNode, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { WebView } from '@/platform/content/WebView';
import type { WebViewProps } from '@/platform/content/WebViewProps';
import { buildSettings } from '@/platform/shell/buildSettings';
import { Logger } from '@/services/logging/logger';
import { isWebUrl, stripUrlSecrets } from '@/services/urls/webUrls';
import { useStylesContext } from '@/theme';
import { WebViewError } from './WebViewError';

type PassedOn =
  | 'headers'
  | 'onMessage'
  | 'onFile'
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
  onLoad?: WebViewProps['onLoad'];
  /** A scheme beside those of the web whose addresses the request filter is to see, and not the system. */
  filteredScheme?: string;
  /** Replaces a page that could not be loaded. */
  renderError?: () => ReactNode;
  /** Replaces a page that the server answers with an error status. Without it, the server's page shows. */
  onHttpError?: () => ReactNode;
}

interface PageState {
  uri: string;
  load: 'asking' | 'loading' | 'loaded' | 'errored';
  hasHttpError: boolean;
}

/** In milliseconds. A page that has begun to arrive may take as long as it needs. */
const RESPONSE_TIMEOUT_MS = 30_000;

const logger = new Logger('SimpleWebView');

// The sandbox has no certificate. In any other build, plain HTTP is left to the system's browser.
const usesSandbox = __DEV__ || Boolean(buildSettings.SANDBOX_URL);
const ALLOWED_ORIGINS = ['intent://*', 'https://*', ...(usesSandbox ? ['http://*'] : [])];

/** Addresses of Android apps are for screens to react to, never for the system to open. */
const isWebPage = ({ url }: { url: string }) => !url.startsWith('intent:');

const startLoading = (uri: string): PageState => ({ uri, load: 'asking', hasHttpError: false });

/** Shows a web page, a spinner until it is there, and what to say when it isn't, or the address is of another kind. */
export function SimpleWebView({
  uri,
  filteredScheme,
  renderError = () => <WebViewError />,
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
      logger.error(`No answer from "${stripUrlSecrets(uri)}"`);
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
          onAnswer={() =>
            setPage((current) => (current.load === 'asking' ? { ...current, load: 'loading' } : current))
          }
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
