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

/** Which view shows such a file inside the app, if any. The web view of iOS knows all listed types. */
export function getViewerKind(extension: string | null, system: OperatingSystem): 'pdf' | 'web' | undefined {
  const type = extension?.toLowerCase() ?? '';
  if (system === 'ios') return MIME_TYPES.has(type) ? 'web' : undefined;
  if (type === 'pdf') return 'pdf';
  return ['txt', 'png', 'jpg', 'jpeg'].includes(type) ? 'web' : undefined;
}

/** Phones refuse a name of more than 255 bytes. Thai and Japanese take three for a letter. */
const MAX_NAME_BYTES = 240;

function shorten(name: string): string {
  const letters = [...name];
  while (new TextEncoder().encode(letters.join('')).length > MAX_NAME_BYTES) letters.pop();
  return letters.join('');
}

/** A planner's text as part of a file's name: no path, and nothing that an address would read as one. */
export const toSafeFileName = (text: string) =>
  shorten(text)
    .replace(/[\p{Cc}/\\:*?"<>|%#]/gu, '_')
    .replace(/\.{2,}/g, '_')
    .replace(/^\.|\.$/g, '_') || '_';
