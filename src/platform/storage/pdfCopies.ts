import { File, FileMode, Paths } from 'expo-file-system';
import { sha256 } from '../cryptography/cryptography';
import { randomUUID } from '../cryptography/randomUUID';
import { download } from './download';

/** A PDF document has its signature within the first 1024 bytes. */
function isPdf(file: File): boolean {
  const content = file.open(FileMode.ReadOnly);
  try {
    return String.fromCharCode(...content.readBytes(1024)).includes('%PDF-');
  } finally {
    content.close();
  }
}

const haveSameContent = (one: File, other: File) => one.size === other.size && one.md5 === other.md5;

/**
 * Calls back with the stored copy of a document, if there is one. Then downloads the document, and calls back with the
 * new copy if its content differs. Rejects if there is no copy at all: a failed download, or a server that responds with
 * a web page, doesn't replace the stored one.
 */
export async function loadPdf(url: string, onCopy: (copy: File) => void, signal: AbortSignal): Promise<void> {
  const copy = new File(Paths.cache, `${await sha256(url)}.pdf`);
  const isStored = copy.exists;
  if (isStored) onCopy(copy);
  const draft = new File(Paths.cache, `${randomUUID()}.pdf`);
  try {
    await download(url, draft, signal);
    if (!isPdf(draft)) throw new Error('The file is no PDF document');
    if (isStored && haveSameContent(copy, draft)) return draft.delete();
    await draft.move(copy, { overwrite: true });
    onCopy(copy);
  } catch (error) {
    if (draft.exists) draft.delete();
    if (!isStored) throw error;
  }
}
