import type { SharedContent, StoredFile } from './storedFile';

/** In milliseconds. Phones give a silent server up by themselves. */
const STALL_TIMEOUT_MS = 30_000;

export async function download(url: string): Promise<ArrayBuffer> {
  const request = new AbortController();
  const timer = setTimeout(() => request.abort(), STALL_TIMEOUT_MS);
  const response = await fetch(url, { signal: request.signal }).finally(() => clearTimeout(timer));
  if (!response.ok) throw new Error(`The download was answered with status ${response.status}`);
  return response.arrayBuffer();
}

function save(href: string, name = ''): void {
  Object.assign(document.createElement('a'), { href, download: name }).click();
}

/** A browser keeps the file in memory, and saves it where a phone would hand it to another app. */
export async function downloadFile(url: string, name: string): Promise<StoredFile> {
  const bytes = new Uint8Array(await download(url));
  const uri = URL.createObjectURL(new Blob([bytes], { type: 'application/octet-stream' }));
  return {
    uri,
    copyForOthers: async (type) => URL.createObjectURL(new Blob([bytes], { type })),
    openInOtherApp: async () => save(uri, name),
    delete: () => URL.revokeObjectURL(uri),
  };
}

export async function openShareSheet({ url, filename }: SharedContent): Promise<boolean> {
  save(url, filename);
  return true;
}
