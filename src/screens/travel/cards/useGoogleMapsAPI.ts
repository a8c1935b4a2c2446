import { useEffect, useState } from 'react';
import { type GeoPoint, getGeocodingUrl } from '@/components/maps/mapUrls';
import { fetchWithTimeout } from '@/services/http';
import { Logger } from '@/services/logging/logger';
import { generateAddressLines, type HotelAddressParts } from './addressLines';

interface Geocoding {
  latlong?: GeoPoint;
  loading: boolean;
  hasError: boolean;
}

interface GeocodingResponse {
  results?: { geometry?: { location?: { lat?: unknown; lng?: unknown } } }[];
}

const WAITING: Geocoding = { loading: true, hasError: false };

const logger = new Logger('useGoogleMapsAPI');

async function geocode(address: string, apiKey: string): Promise<GeoPoint> {
  const response = await fetchWithTimeout(getGeocodingUrl(address, apiKey));
  const { results }: GeocodingResponse = await response.json();
  const { lat, lng } = results?.[0]?.geometry?.location ?? {};
  if (typeof lat !== 'number' || typeof lng !== 'number') throw new Error('No such place');
  return { latitude: lat, longitude: lng };
}

/** Returns the coordinates that the maps service finds for a hotel's address. */
export function useGoogleMapsAPI(parts: HotelAddressParts, apiKey: string): Geocoding {
  const lines = generateAddressLines(parts);
  const address = lines ? lines.full : '';
  const [result, setResult] = useState(WAITING);

  useEffect(() => {
    let isWanted = true;
    setResult(WAITING);
    geocode(address, apiKey).then(
      (latlong) => isWanted && setResult({ latlong, loading: false, hasError: false }),
      () => {
        // The error isn't logged, since its text may contain the request and thus the API key.
        logger.warn('The maps service did not find a hotel.');
        if (isWanted) setResult({ loading: false, hasError: true });
      },
    );
    return () => {
      isWanted = false;
    };
  }, [address, apiKey]);

  return result;
}
