import { useEffect, useState } from 'react';
import { useEventContext } from '@/database/eventContext';
import { sha256 } from '@/platform/cryptography/cryptography';
import { getImageSize } from '@/platform/images/imageSize';
import { findFile, storeDownload } from '@/platform/storage/documentsFolder';
import { getEventFolder } from '@/services/eventKey';
import { Logger } from '@/services/logging/logger';
import { shareInFlight } from '@/services/shareInFlight';

const logger = new Logger('floorPlanImages');

/** Running downloads. The guide and the map may request the same image at the same time. */
const pendingDownloads = new Map<string, Promise<string>>();

async function findOrDownload(eventId: string, url: string): Promise<string> {
  const path = [getEventFolder(eventId), 'floorplans', await sha256(url)];
  return (await findFile(path)) ?? storeDownload(url, path, getImageSize);
}

/**
 * Downloads an image, and returns the URL of the copy on the phone. If it can't be stored, the original URL is
 * returned.
 */
export function downloadFloorPlanImage(eventId: string, url: string): Promise<string> {
  return shareInFlight(pendingDownloads, `${eventId} ${url}`, () =>
    findOrDownload(eventId, url).catch((error) => {
      logger.warn('Could not store a floor plan on the phone', error);
      return url;
    }),
  );
}

/**
 * Returns the URL from which to load a floor plan's image. Undefined until it is known, also after `url` has changed.
 */
export function useFloorPlanImage(url: string | null | undefined): string | undefined {
  const { eventId } = useEventContext();
  const [copy, setCopy] = useState<{ url: string; imageUrl: string }>();
  useEffect(() => {
    if (!url) return;
    let isAwaited = true;
    downloadFloorPlanImage(eventId, url).then((imageUrl) => isAwaited && setCopy({ url, imageUrl }));
    return () => {
      isAwaited = false;
    };
  }, [eventId, url]);
  return copy?.url === url ? copy?.imageUrl : undefined;
}
