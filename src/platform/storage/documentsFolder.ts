import { Directory, File, Paths } from 'expo-file-system';
import { download } from './download';

/** Path of a file or folder within the app's documents folder: the names of the folders, then its own. */
export type DocumentPath = readonly string[];

// Reads the folder's path each time, because on iOS it changes with every update of the app.
const fileAt = (path: DocumentPath) => new File(Paths.document, ...path);

/** Returns the file's URI, or null if there is no file. */
export async function findFile(path: DocumentPath): Promise<string | null> {
  const file = fileAt(path);
  return file.exists ? file.uri : null;
}

/**
 * Downloads a file to the documents folder, and returns its URI. An incomplete download, or one that `check` rejects,
 * is not stored.
 */
export async function storeDownload(
  url: string,
  path: DocumentPath,
  check: (uri: string) => Promise<unknown>,
): Promise<string> {
  const file = fileAt(path);
  file.parentDirectory.create({ intermediates: true, idempotent: true });
  const draft = new File(file.parentDirectory, `${file.name}.part`);
  try {
    await download(url, draft);
    await check(draft.uri);
  } catch (error) {
    if (draft.exists) draft.delete();
    throw error;
  }
  draft.rename(file.name);
  return file.uri;
}

/** Deletes a folder with its contents, if it exists. */
export async function deleteFolder(path: DocumentPath): Promise<void> {
  const folder = new Directory(Paths.document, ...path);
  if (folder.exists) folder.delete();
}
