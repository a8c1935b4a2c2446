// Runs everything that a commit has to pass, even on a fresh machine.
import { ensureChromium, ensureCompiler, ensurePackages, environment, run } from './setup.mjs';

ensurePackages();
const chromium = ensureChromium();
ensureCompiler();

// The exported app is tested with a sandbox of its own: see e2e/support/addresses.ts.
const env = { ...environment, CHROMIUM_PATH: chromium, EXPO_PUBLIC_SANDBOX_URL: 'http://localhost:4290' };

const steps = [
  ['Types, lint, unit and integration tests', 'npm', ['run', '--silent', 'check']],
  ['Bundles for iOS, Android and the browser', 'npm', ['run', '--silent', 'export']],
  ['The phone projects, and the bundles as each phone runs them', 'npm', ['run', '--silent', 'phones']],
  ['Whole-app tests', 'npm', ['run', '--silent', 'e2e']],
];

for (const [title, command, args] of steps) {
  console.log(`\n== ${title}`);
  run(command, args, { env });
}
console.log('\nAll passed.');
