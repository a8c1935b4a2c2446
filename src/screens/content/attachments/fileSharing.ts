import { downloadFile, openShareSheet } from '@/platform/storage/files';
import type { SharedContent, StoredFile } from '@/platform/storage/storedFile';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import { isWebUrl, stripUrlSecrets } from '@/services/urls/webUrls';
import { getMimeType, toSafeFileName } from './fileTypes';

const logger = new Logger('Attachments');

async function download(url: string, fileName: string, extension: string) {
  if (!isWebUrl(url)) throw new Error('The URL of the file is not an HTTP URL');
  return downloadFile(url, `${toSafeFileName(fileName)}.${toSafeFileName(extension)}`);
}

/** Called after the download of a file. Returns whether the user still waits for it, and so hasn't left the screen. */
export type OnDownload = () => boolean;

/**
 * Returns a function that downloads a file and opens the share sheet, unless `onDownload` returns false. It resolves to
 * false if that fails.
 */
const sharingAs =
  (present: (file: StoredFile, type: string, filename: string) => Promise<SharedContent>) =>
  async (
    url: string,
    fileName: string,
    extension: string,
    onDownload: OnDownload,
    onComplete?: () => void,
  ): Promise<boolean> => {
    let wasOffered = false;
    try {
      const file = await download(url, fileName, extension);
      try {
        if (!onDownload()) return true;
        const content = await present(file, getMimeType(extension), toSafeFileName(fileName));
        const wasShared = await openShareSheet(content);
        wasOffered = true;
        if (wasShared) onComplete?.();
      } finally {
        file.delete();
      }
    } catch (error) {
      logger.error(`Could not share ${stripUrlSecrets(url)}`, error);
    }
    return wasOffered;
  };

export const shareFileAndroid = sharingAs(async (file, type, filename) => ({
  url: await file.copyForOthers(type),
  type,
  filename,
}));

export const shareFileIOS = sharingAs(async ({ uri }, type) => ({ url: uri, type }));

/**
 * Downloads a file and opens it in another app, unless `onDownload` returns false. Resolves to false if that fails and
 * the user still waits for the file. The downloaded copy is not deleted, because the other app reads it.
 */
export async function openInNewScreen(
  url: string,
  fileName: string,
  extension: string,
  onDownload: OnDownload,
): Promise<boolean> {
  try {
    const file = await download(url, fileName, extension);
    if (onDownload()) await file.openInOtherApp(getMimeType(extension));
    return true;
  } catch (error) {
    new Logger('openInNewScreen').error(
      `Failed to open "${fileName}.${extension}"  in external app\nError: ${toError(error).message}.`,
    );
    return !onDownload();
  }
}
