import { File } from 'expo-file-system';

/**
 * Encodes all characters that are not allowed in the path or the query of a URL. On Android, expo-file-system 57 rejects
 * URLs that contain some of them. iOS encodes them itself, but would encode existing escapes a second time.
 */
const encodeUrl = (url: string) =>
  url.replace(/(?<=[^/:])[/?].*/s, (path) => encodeURI(path).replace(/%25(?=[\da-f]{2})/gi, '%'));

/** Downloads to `file`, and replaces it. If that fails, a part of the download may remain there. */
export async function download(url: string, file: File, signal?: AbortSignal): Promise<void> {
  // Android gives up after 60 seconds without data, and not after ten, as with `File.downloadFileAsync`. A background
  // session of iOS, which is the default, would wait for a connection instead of failing.
  await File.createDownloadTask(encodeUrl(url), file, { signal, sessionType: 'foreground' }).downloadAsync();
}
