import { type ReactNode, useEffect, useRef, useState } from 'react';
import { EventSplash } from '@/components/eventDiscovery/EventSplash';
import { Logger } from '@/services/logging/logger';
import { useConfig } from '@/shared/event/ConfigContext';

interface Props {
  isPreviewDownloaded: boolean;
  /** Null if the event has no splash image of its own, undefined while that isn't known. */
  splashImageSource?: string | null;
  renderLoading: () => ReactNode;
  renderContent: (visible: { splashVisible: boolean; loadingVisible: boolean }) => ReactNode;
}

const MIN_LOADING_MS = 2_000;
const SPLASH_DURATION_MS = 3_000;

const logger = new Logger('EventLaunch:EventSplashScreen');

/** Shows a loading screen first, then the splash image of the event for a moment, then the event. */
export function EventSplashScreen({ isPreviewDownloaded, splashImageSource, ...renderers }: Props) {
  const { isDefaultApp } = useConfig();
  const [picture, setPicture] = useState<'awaited' | 'ready' | 'over'>('awaited');
  const displayMode =
    !isPreviewDownloaded || picture === 'awaited' ? 'loading' : picture === 'ready' ? 'splash' : 'none';

  const [mountTime] = useState(Date.now);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  useEffect(() => {
    if (displayMode !== 'splash') return;
    const end = setTimeout(() => setPicture('over'), SPLASH_DURATION_MS);
    return () => clearTimeout(end);
  }, [displayMode]);

  return (
    <EventSplash
      {...renderers}
      isDefault={isDefaultApp}
      source={splashImageSource}
      displayMode={displayMode}
      onSplashLoaded={() => {
        const rest = mountTime + MIN_LOADING_MS - Date.now();
        const show = () => setPicture((current) => (current === 'awaited' ? 'ready' : current));
        timer.current = setTimeout(show, Math.max(rest, 0));
      }}
      onSplashTimeout={() => {
        logger.warn('Splash timeout. Skipping the splash image');
        setPicture('over');
      }}
    />
  );
}
