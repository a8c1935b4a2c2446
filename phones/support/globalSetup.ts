import { execFileSync } from 'node:child_process';
import { existsSync, mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { EXPORTED_SANDBOX_HOST } from '../../e2e/support/addresses';
import { compileDatabaseEngine } from './databaseEngine';
import { generateProjects } from './generatedProjects';

/** Exports the app's bundles, which a fresh clone doesn't have yet. */
function exportApp(): void {
  const sandbox = `http://${EXPORTED_SANDBOX_HOST}`;
  const env = { ...process.env, NODE_ENV: 'production' as const, EXPO_PUBLIC_SANDBOX_URL: sandbox };
  execFileSync('npm', ['run', 'export'], { env, stdio: 'inherit' });
}

export default function globalSetup(): void {
  if (!existsSync('dist/phones/metadata.json')) exportApp();
  process.env.PHONE_PROJECTS = generateProjects();
  process.env.PHONE_DATABASE_ENGINE = compileDatabaseEngine();
  process.env.PHONE_DATABASES = mkdtempSync(join(tmpdir(), 'phone-databases-'));
}
