import { Directory, File, Paths } from 'expo-file-system';

/** The names that lead from the app's documents folder to a file or folder in it. */
export type DocumentPath = readonly string[];

// The folder is asked for each time: on iOS it moves with every update of the app.
const fileAt = (path: DocumentPath) => new File(Paths.document, ...path);

/** The file's address, if there is one. */
export async function findFile(path: DocumentPath): Promise<string | null> {
  const file = fileAt(path);
  return file.exists ? file.uri : null;
}

/** Stores what an address answers, once it is whole and has passed the check. */
export async function storeDownload(
  url: string,
  path: DocumentPath,
  check: (uri: string) => Promise<unknown>,
): Promise<string> {
  const file = fileAt(path);
  file.parentDirectory.create({ intermediates: true, idempotent: true });
  const draft = new File(file.parentDirectory, `${file.name}.part`);
  try {
    await File.downloadFileAsync(url, draft, { idempotent: true });
    await check(draft.uri);
  } catch (error) {
    if (draft.exists) draft.delete();
    throw error;
  }
  draft.rename(file.name);
  return file.uri;
}

/** Removes a folder with all it holds, if there is one. */
export async function deleteFolder(path: DocumentPath): Promise<void> {
  const folder = new Directory(Paths.document, ...path);
  if (folder.exists) folder.delete();
}
