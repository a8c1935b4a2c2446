// Fake of expo-file-system, with only what the databases' driver uses.
import { existsSync, readdirSync, rmSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

class Entry {
  readonly path: string;

  constructor(...parts: string[]) {
    this.path = fileURLToPath(parts.join('/'));
  }

  get exists(): boolean {
    return existsSync(this.path);
  }
}

export class File extends Entry {
  delete = () => rmSync(this.path);
}

export class Directory extends Entry {
  list = () => readdirSync(this.path).map((name) => ({ name }));
}
