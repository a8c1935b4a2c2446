import type { Attachment } from 'stream-chat';
import { randomUUID } from '@/platform/cryptography/randomUUID';
import { buildSettings } from '@/platform/shell/buildSettings';
import { getSandboxUrl } from '@/services/settings/serviceUrls';
import { CHAT_IMAGE_UPLOAD_ALLOWED_FILE_EXTENSIONS } from '../chatConstants';

/** The picker hands over JPEG files, so a HEIC picture goes by the name of its converted copy. */
export function getFilename(filename: string | null | undefined, uri = ''): string {
  if (filename && !filename.toLowerCase().endsWith('.heic')) return filename;
  return uri.replace(/^.*[\\/:]/, '') || `${randomUUID()}.jpg`;
}

/** Only pictures that come over a secure connection are shown, and those of a sandbox, which has none. */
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
