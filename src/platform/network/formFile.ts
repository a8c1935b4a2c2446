import { File } from 'expo-file-system';

/** A file of the device as a part of a form, named by its address. */
export async function toFormFile(uri: string, type: string): Promise<Blob> {
  const file = new File(uri);
  // Expo's `fetch` asks no more of a part than this, and a file would name its type by its ending.
  return { name: uri, type, bytes: () => file.bytes() } as unknown as Blob;
}

/** A file of the device as the whole body of a request. */
export const readFileBytes = (uri: string): Promise<ArrayBuffer> => new File(uri).arrayBuffer();
