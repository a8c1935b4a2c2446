import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { compileDatabaseEngine } from './databaseEngine';
import { generateProjects } from './generatedProjects';

export default function globalSetup(): void {
  process.env.PHONE_PROJECTS = generateProjects();
  process.env.PHONE_DATABASE_ENGINE = compileDatabaseEngine();
  process.env.PHONE_DATABASES = mkdtempSync(join(tmpdir(), 'phone-databases-'));
}
