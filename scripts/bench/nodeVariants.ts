// Import this module before any module of the app.
import { existsSync } from 'node:fs';
import Module from 'node:module';
import { dirname, join } from 'node:path';

interface Loader {
  _resolveFilename(request: string, parent: { filename: string }, ...others: unknown[]): string;
}

const APP = join(__dirname, '../../src');

const toPath = (request: string, folder: string): string | undefined => {
  if (request.startsWith('@/')) return join(APP, request.slice(2));
  return request.startsWith('.') ? join(folder, request) : undefined;
};

const loader = Module as unknown as Loader;
const resolve = loader._resolveFilename;

/** Resolves platform modules to `x.node.ts` or, if there is none, to the browser's `x.web.ts`, as in tests. */
loader._resolveFilename = (request, parent, ...others) => {
  const path = toPath(request, dirname(parent?.filename ?? ''));
  const side = ['.node', '.web'].find((suffix) => path && existsSync(`${path}${suffix}.ts`)) ?? '';
  return resolve(request + side, parent, ...others);
};

// Keeps Node's `fetch`. Expo would replace it with its own, which doesn't load in Node.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';
