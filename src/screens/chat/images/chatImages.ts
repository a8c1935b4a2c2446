import type { Attachment } from 'stream-chat';
import { randomUUID } from '@/platform/cryptography/randomUUID';
import { buildSettings } from '@/platform/shell/buildSettings';
import { getSandboxUrl } from '@/services/settings/serviceUrls';
import { CHAT_IMAGE_UPLOAD_ALLOWED_FILE_EXTENSIONS } from '../chatConstants';

/**
 * Returns the name for an uploaded picture. The image picker converts HEIC pictures to JPEG files, so these get the
 * name of the converted file.
 */
export function getFilename(filename: string | null | undefined, uri = ''): string {
  if (filename && !filename.toLowerCase().endsWith('.heic')) return filename;
  return uri.replace(/^.*[\\/:]/, '') || `${randomUUID()}.jpg`;
}

/**
 * Whether to show an attachment: only images with an `https` URL, and those of the local sandbox, which has only
 * `http`.
 */
export function isAcceptedImage({ type, image_url = '' }: Attachment): boolean {
  if (type !== 'image') return false;
  try {
    const { protocol, origin, href } = new URL(image_url);
    return (
      (protocol === 'https:' || origin === getSandboxUrl(buildSettings)) &&
      CHAT_IMAGE_UPLOAD_ALLOWED_FILE_EXTENSIONS.some((extension) => href.toLowerCase().includes(extension))
    );
  } catch {
    return false;
  }
}
