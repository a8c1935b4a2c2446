// A browser has no documents folder: its cache storage keeps the files, each under its path.

export type DocumentPath = readonly string[];

const keyOf = (path: DocumentPath) => `https://documents.invalid/${path.join('/')}`;
const openFolder = () => caches.open('documents');

/** An address holds its file in memory, so each file gets only one. */
const objectUrls = new Map<string, string>();

export async function findFile(path: DocumentPath): Promise<string | null> {
  const key = keyOf(path);
  const content = await (await (await openFolder()).match(key))?.blob();
  if (!content) return null;
  const address = objectUrls.get(key) ?? URL.createObjectURL(content);
  objectUrls.set(key, address);
  return address;
}

export async function storeDownload(
  url: string,
  path: DocumentPath,
  check: (address: string) => Promise<unknown>,
): Promise<string> {
  const folder = await openFolder();
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`The download was answered with status ${answer.status}`);
  const content = await answer.blob();
  const address = URL.createObjectURL(content);
  try {
    await check(address);
    await folder.put(keyOf(path), new Response(content));
  } catch (error) {
    URL.revokeObjectURL(address);
    throw error;
  }
  objectUrls.set(keyOf(path), address);
  return address;
}

export async function deleteFolder(path: DocumentPath): Promise<void> {
  // Only secure pages have the storage.
  if (typeof caches === 'undefined') return;
  const folder = await openFolder();
  const files = (await folder.keys()).filter(({ url }) => url.startsWith(`${keyOf(path)}/`));
  await Promise.all(files.map((file) => folder.delete(file)));
}
