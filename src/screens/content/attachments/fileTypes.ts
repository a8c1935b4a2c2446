import type { OperatingSystem } from '@/platform/device/operatingSystem';

const OFFICE = 'application/vnd.openxmlformats-officedocument';

const MIME_TYPES = new Map(
  Object.entries({
    doc: 'application/msword',
    xls: 'application/vnd.ms-excel',
    ppt: 'application/vnd.ms-powerpoint',
    docx: `${OFFICE}.wordprocessingml.document`,
    xlsx: `${OFFICE}.spreadsheetml.sheet`,
    pptx: `${OFFICE}.presentationml.presentation`,
    pdf: 'application/pdf',
    txt: 'text/plain',
    png: 'image/png',
    jpg: 'image/jpeg',
    jpeg: 'image/jpeg',
    gif: 'image/gif',
  }),
);

export const getMimeType = (extension: string) =>
  MIME_TYPES.get(extension.toLowerCase()) ?? 'application/octet-stream';

/**
 * Returns the view that shows files of this type inside the app, if any. The web view of iOS can show all types that
 * are listed above.
 */
export function getViewerKind(extension: string | null, system: OperatingSystem): 'pdf' | 'web' | undefined {
  const type = extension?.toLowerCase() ?? '';
  if (system === 'ios') return MIME_TYPES.has(type) ? 'web' : undefined;
  if (type === 'pdf') return 'pdf';
  return ['txt', 'png', 'jpg', 'jpeg'].includes(type) ? 'web' : undefined;
}

/**
 * Maximum length of a file's name in bytes, without its extension. Phones refuse names of more than 255 bytes, and Thai
 * and Japanese characters have three bytes each.
 */
const MAX_NAME_BYTES = 240;

function shorten(name: string): string {
  const letters = [...name];
  while (new TextEncoder().encode(letters.join('')).length > MAX_NAME_BYTES) letters.pop();
  return letters.join('');
}

/**
 * Returns a text of the organiser as a part of a file's name, without characters that have a meaning in paths or URLs.
 */
export const toSafeFileName = (text: string) =>
  shorten(text)
    .replace(/[\p{Cc}/\\:*?"<>|%#[\]]/gu, '_')
    .replace(/\.{2,}/g, '_')
    .replace(/^\.|\.$/g, '_') || '_';
