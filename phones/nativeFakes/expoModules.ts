// Fakes of Expo's native core and its native modules. A new library's native module needs an entry in `MODULES`,
// unless it works with methods that resolve to null.
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { expo } from '../../app.json';
import { cryptography } from './cryptography';
import { EventEmitter, NativeModule, SharedObject, SharedRef } from './expoObjects';
import { fetchModule } from './fetch';
import { fileSystem } from './files';
import { notificationModules } from './notifications';
import { phoneOptions } from './phoneOptions';
import { MISSING_MODULES } from './reactNativeModules';
import { secureStore } from './storage';

/** Accepts every step of an image manipulation, and always saves the same empty file. */
const manipulation = {
  crop: () => manipulation,
  resize: () => manipulation,
  renderAsync: async () => ({
    saveAsync: async () => {
      const path = join(phoneOptions.folder, 'picture.jpg');
      writeFileSync(path, '');
      return { uri: pathToFileURL(path).href, base64: '' };
    },
  }),
};

const MODULES: Record<string, object> = {
  ExpoApplication: {
    applicationName: expo.name,
    applicationId: expo.ios.bundleIdentifier,
    nativeApplicationVersion: expo.version,
    nativeBuildVersion: '1',
  },
  ExpoCrypto: cryptography,
  ExpoDevice: { osVersion: '26', modelName: 'Phone', deviceType: 1, isDevice: true },
  ExpoFetchModule: fetchModule,
  ExpoFontLoader: { getLoadedFonts: () => [] },
  ExpoImage: {
    getCachePathAsync: async () => null,
    loadAsync: async () => Object.assign(new SharedRef(), { width: 400, height: 300, scale: 1 }),
  },
  ExpoImageManipulator: { manipulate: () => manipulation },
  ExpoLocalization: {
    getLocales: () => [{ languageTag: 'en-US', languageCode: 'en', regionCode: 'US' }],
    getCalendars: () => [{ calendar: 'gregory', timeZone: 'Europe/Berlin', uses24hourClock: false }],
  },
  ExpoSecureStore: secureStore,
  ExponentConstants: {
    manifest: phoneOptions.manifest,
    executionEnvironment: 'bare',
    statusBarHeight: phoneOptions.layout.insets.top,
  },
  FileSystem: fileSystem,
  ZizaziVizeriNative: phoneOptions.system === 'ios' ? { launchOptions: phoneOptions.launchOptions } : {},
  ...notificationModules,
};

const withDefaultMethods = (known: object): object =>
  new Proxy(Object.assign(new NativeModule(), known), {
    get(module, name) {
      const value = Reflect.get(module, name);
      if (value !== undefined || typeof name !== 'string' || name === 'then') return value;
      if (name === 'ViewPrototypes') return {};
      // A capitalised name is a class, which libraries extend.
      const defaultValue = /^[A-Z]/.test(name) ? class extends SharedObject {} : async () => null;
      Reflect.set(module, name, defaultValue);
      return defaultValue;
    },
  });

const found = new Map<string, object>();

function find(name: string): object | undefined {
  if (MISSING_MODULES.includes(name)) return undefined;
  const module = found.get(name) ?? withDefaultMethods(MODULES[name] ?? {});
  found.set(name, module);
  return module;
}

Object.assign(globalThis, {
  expo: {
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    modules: new Proxy({}, { get: (_, name) => (typeof name === 'string' ? find(name) : undefined) }),
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
  },
});
