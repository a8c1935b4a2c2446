import { Image } from 'expo-image';
import { type ReactNode, useCallback, useContext, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isImageCached } from '@/platform/images/imageCache';
import { Logger } from '@/services/logging/logger';
import { ThemeContext } from '@/theme';
import { LandingPageBackground } from './LandingPageBackground';

type SplashDisplayMode = 'splash' | 'loading' | 'none';

interface Props {
  /** The picture's address: null when there is none, missing while that isn't known. */
  source?: string | null;
  /** Whose own picture stands in for the event's. */
  isDefault?: boolean;
  displayMode: SplashDisplayMode;
  renderContent: (visible: { splashVisible: boolean; loadingVisible: boolean }) => ReactNode;
  renderLoading: () => ReactNode;
  /** The picture is there, or won't come. */
  onSplashLoaded: () => void;
  onSplashTimeout: () => void;
}

const IMAGE_TIMEOUT_MS = 5_000;

const logger = new Logger('EventSplash');

/** Lays an event's picture over its screens, and what tells of the loading over both. */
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
            // The stand-in must not shine through a picture with transparent parts.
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

/** Reports once what has become of the picture; one that comes too late counts no more. */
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
    // What is on the phone already is sure to come.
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
