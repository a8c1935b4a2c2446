import { Image } from 'expo-image';
import { type ReactNode, useCallback, useContext, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isImageCached } from '@/platform/images/imageCache';
import { Logger } from '@/services/logging/logger';
import { ThemeContext } from '@/theme';
import { LandingPageBackground } from './LandingPageBackground';

type SplashDisplayMode = 'splash' | 'loading' | 'none';

interface Props {
  /** The URL of the event's picture. It is null if there is no picture, and undefined until that is known. */
  source?: string | null;
  /** Whether the placeholder is the picture of the default app, not that of a branded one. */
  isDefault?: boolean;
  displayMode: SplashDisplayMode;
  renderContent: (visible: { splashVisible: boolean; loadingVisible: boolean }) => ReactNode;
  renderLoading: () => ReactNode;
  /** Called when the picture has loaded, or when it is certain that there will be none. */
  onSplashLoaded: () => void;
  onSplashTimeout: () => void;
}

const IMAGE_TIMEOUT_MS = 5_000;

const logger = new Logger('EventSplash');

/** Shows the event's picture above the event's screens, and the loading screen above both. */
export function EventSplash({
  source,
  isDefault,
  displayMode,
  renderContent,
  renderLoading,
  onSplashLoaded,
  onSplashTimeout,
}: Props) {
  const splashVisible = displayMode === 'splash';
  const loadingVisible = displayMode === 'loading';
  const settle = useImageTimeout(source, onSplashLoaded, onSplashTimeout);
  const { surface2 } = useContext(ThemeContext).theme.colors.platform;
  const [loadedSource, setLoadedSource] = useState<string>();

  return (
    <View style={styles.screen}>
      {renderContent({ splashVisible, loadingVisible })}
      <View
        style={[StyleSheet.absoluteFill, splashVisible ? undefined : styles.hidden]}
        aria-hidden={!splashVisible}
        testID="event-splash"
      >
        <LandingPageBackground isDefault={isDefault} style={StyleSheet.absoluteFill} />
        {source ? (
          <Image
            source={source}
            contentFit="cover"
            // The placeholder must not be visible through transparent parts of the picture.
            style={[StyleSheet.absoluteFill, loadedSource === source && { backgroundColor: surface2 }]}
            onLoad={() => {
              setLoadedSource(source);
              settle(true);
            }}
            onError={() => settle(false)}
          />
        ) : null}
      </View>
      {loadingVisible ? <View style={StyleSheet.absoluteFill}>{renderLoading()}</View> : null}
    </View>
  );
}

/**
 * Returns the function to call when the picture has loaded or failed. Only the first outcome is reported: after a
 * timeout, the picture is ignored.
 */
function useImageTimeout(
  source: string | null | undefined,
  onSplashLoaded: () => void,
  onSplashTimeout: () => void,
): (hasLoaded: boolean) => void {
  const latest = useRef({ onSplashLoaded, onSplashTimeout });
  latest.current = { onSplashLoaded, onSplashTimeout };
  const isAwaited = useRef(true);

  useEffect(() => {
    if (source === null) latest.current.onSplashLoaded();
    if (!source) return;
    const timer = setTimeout(() => {
      if (!isAwaited.current) return;
      isAwaited.current = false;
      logger.warn('Splash image source timeout');
      latest.current.onSplashTimeout();
    }, IMAGE_TIMEOUT_MS);
    // A cached picture always loads, so it needs no timeout.
    isImageCached(source).then(
      (isCached) => isCached && clearTimeout(timer),
      (error) => logger.warn('Could not look for the splash image in the cache', error),
    );
    return () => clearTimeout(timer);
  }, [source]);

  return useCallback((hasLoaded) => {
    if (!isAwaited.current) return;
    isAwaited.current = false;
    if (!hasLoaded) logger.error('Splash image did not load');
    latest.current.onSplashLoaded();
  }, []);
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  hidden: { opacity: 0, pointerEvents: 'none' },
});
