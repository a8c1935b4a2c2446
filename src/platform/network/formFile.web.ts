/**
 * Reads a URI with `fetch`, which in browsers also accepts `blob:` and `data:` URLs.
 */
export async function toFormFile(uri: string, type: string): Promise<Blob> {
  const content = await (await fetch(uri)).blob();
  return new File([content], uri, { type });
}

export const readFileBytes = async (uri: string): Promise<ArrayBuffer> => (await fetch(uri)).arrayBuffer();
