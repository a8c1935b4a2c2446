import type { SharedContent, StoredFile } from './storedFile';

/** Timeout for servers that don't respond. Downloads on phones have one of their own. */
const STALL_TIMEOUT_MS = 30_000;

export async function download(url: string): Promise<ArrayBuffer> {
  const request = new AbortController();
  const timer = setTimeout(() => request.abort(), STALL_TIMEOUT_MS);
  const response = await fetch(url, { signal: request.signal }).finally(() => clearTimeout(timer));
  if (!response.ok) throw new Error(`The download failed with status ${response.status}`);
  return response.arrayBuffer();
}

function save(href: string, name = ''): void {
  Object.assign(document.createElement('a'), { href, download: name }).click();
}

/** Downloads a file to memory. Instead of opening it in another app, the browser saves it. */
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
