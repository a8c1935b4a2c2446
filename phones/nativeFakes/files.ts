import {
  createWriteStream,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
} from 'node:fs';
import { readFile } from 'node:fs/promises';
import { basename, dirname, join } from 'node:path';
import { pipeline } from 'node:stream/promises';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { SharedObject } from './expoObjects';
import { phoneOptions } from './phoneOptions';
import { sendHttpRequest } from './requests';

interface CreateOptions {
  intermediates?: boolean;
  idempotent?: boolean;
}

const toUri = (path: string) => pathToFileURL(path).href;

class Entry extends SharedObject {
  constructor(public uri: string) {
    super();
  }

  protected get path() {
    return fileURLToPath(this.uri);
  }

  get exists() {
    return existsSync(this.path);
  }

  validatePath(): void {}

  delete(): void {
    rmSync(this.path, { recursive: true });
  }

  rename(name: string): void {
    const renamed = join(dirname(this.path), name);
    renameSync(this.path, renamed);
    this.uri = toUri(renamed);
  }
}

class FileSystemFile extends Entry {
  get contentUri() {
    return `content://${basename(this.path)}`;
  }

  base64(): Promise<string> {
    return readFile(this.path, 'base64');
  }

  open() {
    const content = readFileSync(this.path);
    return { readBytes: (count: number) => content.subarray(0, count), close: () => undefined };
  }

  async move(target: FileSystemFile): Promise<void> {
    renameSync(this.path, target.path);
    this.uri = target.uri;
  }
}

class FileSystemDirectory extends Entry {
  create({ intermediates = false, idempotent = false }: CreateOptions = {}): void {
    mkdirSync(this.path, { recursive: intermediates || idempotent });
  }

  listAsRecords() {
    return Array.from(readdirSync(this.path, { withFileTypes: true }), (entry) => ({
      isDirectory: entry.isDirectory(),
      uri: toUri(join(this.path, entry.name)),
    }));
  }
}

class FileSystemDownloadTask extends SharedObject {
  /** The download goes on, but the app ignores its result. */
  cancel(): void {}

  start(url: string, { uri }: FileSystemFile): Promise<string> {
    return new Promise((resolve, reject) => {
      const fail = (reason: string) => reject(new Error(reason));
      sendHttpRequest(
        url,
        { method: 'GET', headers: {} },
        (message) => {
          if (message.statusCode !== 200) return fail(`Status ${message.statusCode}`);
          pipeline(message, createWriteStream(fileURLToPath(uri))).then(
            () => resolve(uri),
            ({ message: reason }) => fail(reason),
          );
        },
        fail,
      );
    });
  }
}

/**
 * Fake of expo-file-system's native module, with only what the app uses. All files are in the phone's temporary
 * folder.
 */
export const fileSystem = {
  FileSystemFile,
  FileSystemDirectory,
  FileSystemUploadTask: SharedObject,
  FileSystemDownloadTask,
  FileSystemWatcher: SharedObject,
  documentDirectory: toUri(phoneOptions.folder),
  cacheDirectory: toUri(phoneOptions.folder),
  bundleDirectory: toUri(phoneOptions.folder),
  totalDiskSpace: 64_000_000_000,
  availableDiskSpace: 32_000_000_000,
};
