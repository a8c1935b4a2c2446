import { File } from 'expo-file-system';

/** Returns a file of the device as a part for `FormData`. The part's file name is the URI. */
export async function toFormFile(uri: string, type: string): Promise<Blob> {
  const file = new File(uri);
  // Expo's `fetch` only needs these three fields. A `File` would derive the type from its extension instead.
  return { name: uri, type, bytes: () => file.bytes() } as unknown as Blob;
}

/** Reads a file of the device, for the body of a request. */
export const readFileBytes = (uri: string): Promise<ArrayBuffer> => new File(uri).arrayBuffer();
