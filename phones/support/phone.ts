// Runs a phone's release bundle in a JavaScript realm with only the globals that the phone's engine has. The folder
// `nativeFakes/` replaces the native code, and is compiled into the same realm.
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { parseEnv } from 'node:util';
import { type Context, compileFunction, createContext, runInContext } from 'node:vm';
import { buildSync } from 'esbuild';
import describeApp from '../../app.config.js';
import { expo } from '../../app.json';
import type { LaunchOptions } from '../../src/platform/shell/launchOptions';
import { Layout, type PhoneWindow } from '../layout/layout';
import type * as Native from '../nativeFakes';
import type { PhoneOptions } from '../nativeFakes/phoneOptions';
import { type PhoneSystem, readComponentName } from './generatedProjects';

/** Set by the Jest project of each phone. */
declare const PHONE: PhoneSystem;

const DEFAULT_WINDOW = '390x844x1';

function readWindow(): PhoneWindow {
  const [width = 0, height = 0, fontScale = 1] = (process.env.PHONE_WINDOW ?? DEFAULT_WINDOW)
    .split('x')
    .map(Number);
  return { width, height, fontScale };
}

function readBundle(): string {
  const folder = resolve('dist/phones/_expo/static/js', PHONE);
  const file = readdirSync(folder).find((name) => name.endsWith('.js'));
  return readFileSync(join(folder, String(file)), 'utf8');
}

function compileNativeSide(): string {
  const { outputFiles } = buildSync({
    entryPoints: [resolve('phones/nativeFakes/index.ts')],
    bundle: true,
    write: false,
    platform: 'node',
    packages: 'external',
  });
  return outputFiles.map(({ text }) => text).join();
}

/** Returns the Expo configuration of a build for the sandbox, as JSON. */
function makeManifest(sandboxUrl: string): string {
  Object.assign(process.env, parseEnv(readFileSync('.env', 'utf8')), { EXPO_PUBLIC_SANDBOX_URL: sandboxUrl });
  return JSON.stringify(describeApp({ config: expo }));
}

const folder = mkdtempSync(join(tmpdir(), 'phone-'));
const stores = { secrets: new Map(), texts: new Map(), settings: new Map() };
const errors: string[] = [];

let realm: Context | undefined;
let native: typeof Native | undefined;

export const phone = {
  system: PHONE,
  stores,
  /** Errors that the app has logged or thrown. */
  errors,

  get native(): typeof Native {
    if (!native) throw new Error('The app has not been started');
    return native;
  },

  /** Starts the app like a press on its icon, or on a notification if `notificationResponse` is given. */
  async start(
    sandboxUrl: string,
    launchOptions: LaunchOptions,
    notificationResponse?: object,
  ): Promise<void> {
    realm = createContext({});
    const options: PhoneOptions = {
      system: PHONE,
      layout: await Layout.create(PHONE, readWindow()),
      folder,
      stores,
      manifest: makeManifest(sandboxUrl),
      launchOptions,
      notificationResponse,
      // The rest of a long text is React's component stack.
      onError: (text) => errors.push(text.slice(0, 1_000)),
    };
    const module = { exports: {} };
    const parameters = ['require', 'module', 'options'];
    const runNativeSide = compileFunction(compileNativeSide(), parameters, { parsingContext: realm });
    runNativeSide(createRequire(__filename), module, options);
    native = module.exports as typeof Native;
    runInContext(readBundle(), realm, { filename: `${PHONE}.js` });
    native.startApp(String(readComponentName(PHONE)));
  },

  /** Evaluates JavaScript in the app's realm. */
  evaluate: (code: string): unknown => realm && runInContext(code, realm),

  endApp: () => native?.endApp(),

  uninstall(): void {
    native?.endApp();
    rmSync(folder, { recursive: true });
  },
};
