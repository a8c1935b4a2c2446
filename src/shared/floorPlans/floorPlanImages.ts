import { useEffect, useState } from 'react';
import { useEventContext } from '@/database/eventContext';
import { sha256 } from '@/platform/cryptography/cryptography';
import { getImageSize } from '@/platform/images/imageSize';
import { findFile, storeDownload } from '@/platform/storage/documentsFolder';
import { getEventFolder } from '@/services/eventKey';
import { Logger } from '@/services/logging/logger';
import { shareInFlight } from '@/services/shareInFlight';

const logger = new Logger('floorPlanImages');

/** The guide and the map may ask for a picture at the same time. */
const pendingDownloads = new Map<string, Promise<string>>();

async function findOrDownload(eventId: string, url: string): Promise<string> {
  const path = [getEventFolder(eventId), 'floorplans', await sha256(url)];
  return (await findFile(path)) ?? storeDownload(url, path, getImageSize);
}

/** The address of the picture's copy on the phone. Where there can be none, the picture's own. */
export function downloadFloorPlanImage(eventId: string, url: string): Promise<string> {
  return shareInFlight(pendingDownloads, `${eventId} ${url}`, () =>
    findOrDownload(eventId, url).catch((error) => {
      logger.warn('Could not keep a floor plan on the phone', error);
      return url;
    }),
  );
}

/** Where to load a plan's picture from. Nothing until that is known, and never the address of another picture. */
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
