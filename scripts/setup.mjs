// Prepares a fresh machine for the other scripts. Imports only modules of Node.js itself, since no packages may be
// installed yet.
import './checkNode.js';
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
// A named import of `parseEnv` would fail in an old Node.js before checkNode.js can report the version.
import * as util from 'node:util';
import { COMPILER_ADVICE, HEADER_OPTIONS } from './compilerOptions.js';
import { findChromium } from './findChromium.js';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Keeps Expo's tools from going online and from sending statistics. They still read `.env.local` and `.env`. */
export const releaseEnvironment = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

/** The environment for development and tests. It omits the settings of a release, which are in `.env.local`. */
export const environment = {
  ...util.parseEnv(readFileSync(join(root, '.env'), 'utf8')),
  ...releaseEnvironment,
  EXPO_NO_DOTENV: '1',
};

export function run(command, args, options) {
  const { status, error } = spawnSync(command, args, {
    cwd: root,
    stdio: 'inherit',
    env: environment,
    ...options,
  });
  if (error) throw error;
  if (status !== 0) process.exit(status ?? 1);
}

export function ensurePackages() {
  const installed = join(root, 'node_modules', '.package-lock.json');
  const wanted = join(root, 'package-lock.json');
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync(wanted).mtimeMs) return;
  console.log('Installing packages, which takes a few minutes ...');
  run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']);
}

/** Installs Debian packages. If that isn't possible, it prints the advice and exits. */
function install(packages, advice) {
  const mayInstall = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get');
  if (!mayInstall) {
    console.error(advice);
    process.exit(1);
  }
  console.log(`Installing ${packages.join(', ')} ...`);
  run('apt-get', ['update', '-qq']);
  run('apt-get', ['install', '-y', '-qq', ...packages], {
    env: { ...environment, DEBIAN_FRONTEND: 'noninteractive' },
  });
}

export function ensureChromium() {
  if (!findChromium()) {
    install(
      ['chromium', 'fonts-noto-cjk', 'fonts-noto-color-emoji'],
      'The whole-app tests need Chromium or Google Chrome: install one of them, or set CHROMIUM_PATH.',
    );
  }
  return findChromium();
}

/** Makes sure that the tests can compile the phones' database engine: see phones/support/databaseEngine.ts. */
export function ensureCompiler() {
  const headers = ['node.h', 'openssl/evp.h'].flatMap((header) => ['-include', header]);
  const trial = ['-fsyntax-only', '-std=c++20', ...HEADER_OPTIONS, ...headers, '-x', 'c++', '/dev/null'];
  if (spawnSync('c++', trial).status === 0) return;
  install(['g++', 'libssl-dev'], COMPILER_ADVICE);
}
