// Bundles the app for the browser and both phones: for the sandbox that EXPO_PUBLIC_SANDBOX_URL names, else for a release.
import { environment, releaseEnvironment, run } from './setup.mjs';

const env = process.env.EXPO_PUBLIC_SANDBOX_URL ? environment : releaseEnvironment;
const bundle = (...options) => run('npx', ['expo', 'export', ...options], { env });

bundle('--platform', 'web', '--output-dir', 'dist/web');
await import('./hintCompilation.mjs');
bundle('--platform', 'ios', '--platform', 'android', '--output-dir', 'dist/phones');
