// Browsers have no documents folder, so `CacheStorage` keeps the files under their paths.

export type DocumentPath = readonly string[];

const keyOf = (path: DocumentPath) => `https://documents.invalid/${path.join('/')}`;
const openFolder = () => caches.open('documents');

/** Object URLs of the files, by key. Each URL keeps its file in memory, so a file gets only one. */
const objectUrls = new Map<string, string>();

export async function findFile(path: DocumentPath): Promise<string | null> {
  const key = keyOf(path);
  const content = await (await (await openFolder()).match(key))?.blob();
  if (!content) return null;
  const objectUrl = objectUrls.get(key) ?? URL.createObjectURL(content);
  objectUrls.set(key, objectUrl);
  return objectUrl;
}

export async function storeDownload(
  url: string,
  path: DocumentPath,
  check: (objectUrl: string) => Promise<unknown>,
): Promise<string> {
  const folder = await openFolder();
  const response = await fetch(url);
  if (!response.ok) throw new Error(`The download failed with status ${response.status}`);
  const content = await response.blob();
  const objectUrl = URL.createObjectURL(content);
  try {
    await check(objectUrl);
    await folder.put(keyOf(path), new Response(content));
  } catch (error) {
    URL.revokeObjectURL(objectUrl);
    throw error;
  }
  objectUrls.set(keyOf(path), objectUrl);
  return objectUrl;
}

export async function deleteFolder(path: DocumentPath): Promise<void> {
  // `caches` only exists in secure contexts.
  if (typeof caches === 'undefined') return;
  const folder = await openFolder();
  const files = (await folder.keys()).filter(({ url }) => url.startsWith(`${keyOf(path)}/`));
  await Promise.all(files.map((file) => folder.delete(file)));
}
