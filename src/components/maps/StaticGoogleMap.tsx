import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { Linking, Pressable } from 'react-native';
import { Logger } from '@/services/logging/logger';
import { resolveTestId } from '../testIds';
import { type GeoPoint, getMapsAppUrl, getStaticMapUrl, type StaticMapOptions } from './mapUrls';

const MAX_RETRIES = 3;
const RETRY_DELAY_MS = 5000;
const MIN_HEIGHT = 150;

const logger = new Logger('StaticGoogleMap');

interface Props extends GeoPoint, Partial<Pick<StaticMapOptions, 'width' | 'height' | 'markerColor'>> {
  apiKey: string;
  /** The name of the place. */
  label?: string;
  /** Whether a press on the map opens the phone's maps app. */
  enableNavigation?: boolean;
  testID?: string;
}

/** An image of the map around a point. Renders nothing while the image can't be loaded. */
export function StaticGoogleMap({
  width = 250,
  height = 250,
  markerColor = 'red',
  label = '',
  enableNavigation = false,
  testID,
  ...place
}: Props) {
  const [hasFailed, setHasFailed] = useState(false);
  const [retries, setRetries] = useState(0);

  useEffect(() => {
    if (!hasFailed || retries >= MAX_RETRIES) return;
    const timer = setTimeout(() => {
      setRetries(retries + 1);
      setHasFailed(false);
    }, RETRY_DELAY_MS);
    return () => clearTimeout(timer);
  }, [hasFailed, retries]);

  if (hasFailed) return null;
  const picture = (
    <Image
      {...resolveTestId({ testID }, '-map')}
      accessibilityLabel={label}
      source={getStaticMapUrl({ ...place, width, height, markerColor })}
      onError={() => setHasFailed(true)}
      style={{ width, height, minHeight: MIN_HEIGHT }}
    />
  );
  if (!enableNavigation) return picture;

  const openMapsApp = () =>
    Linking.openURL(getMapsAppUrl(place, label)).catch(() => logger.warn('No app opens the map.'));
  return (
    <Pressable {...resolveTestId({ testID })} role="button" aria-label={label} onPress={openMapsApp}>
      {picture}
    </Pressable>
  );
}
