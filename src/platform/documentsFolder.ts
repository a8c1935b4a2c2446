import { Directory, Paths } from 'expo-file-system';

/** Removes a folder of the app's documents folder with all it holds, if there is one. */
export function deleteFolder(name: string): void {
  const folder = new Directory(Paths.document, name);
  if (folder.exists) folder.delete();
}
