// Bundles the app for browsers, iOS and Android: for the sandbox in `EXPO_PUBLIC_SANDBOX_URL` or, if that isn't set,
// for a release.
import { environment, releaseEnvironment, run } from './setup.mjs';

const env = process.env.EXPO_PUBLIC_SANDBOX_URL ? environment : releaseEnvironment;
const bundle = (...options) => run('npx', ['expo', 'export', ...options], { env });

bundle('--platform', 'web', '--output-dir', 'dist/web');
await import('./addCompileHints.mjs');
const plain = ['--no-bytecode', '--no-minify'];
bundle('--platform', 'ios', '--platform', 'android', ...plain, '--output-dir', 'dist/phones');
await import('./compileHermesBytecode.mjs');
