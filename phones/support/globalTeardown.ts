import { rmSync } from 'node:fs';
import { getReleaseFolder } from './generatedProjects';

export default function globalTeardown(): void {
  rmSync(getReleaseFolder(), { recursive: true });
}
