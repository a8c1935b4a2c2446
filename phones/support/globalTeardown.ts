import { rmSync } from 'node:fs';

export default function globalTeardown(): void {
  for (const folder of [process.env.PHONE_PROJECTS, process.env.PHONE_DATABASES]) {
    if (folder) rmSync(folder, { recursive: true });
  }
}
