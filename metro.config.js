const { dirname, join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const tsx = require('tsx/cjs/api');

// Here, because Xcode and Gradle make a release's bundle without any script of this project.
if (process.env.NODE_ENV === 'production') {
  tsx.require('./scripts/checkReleaseSettings.ts', __filename).checkReleaseSettings();
}

const config = getDefaultConfig(__dirname);

config.resolver.assetExts.push('wasm');

// In development Expo bundles these files by itself, though told not to read them.
if (process.env.EXPO_NO_DOTENV) config.resolver.blockList.push(/[\\/]\.env[^\\/]*$/);

// A module runs when something of it is first used, so the start pays only for the first screen.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// The build's settings are written into the bundle, so a changed one must not meet the old cache.
const buildSettings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(buildSettings.sort());

// The SQLite package names worker files that the app never starts through the bundler.
const NEVER_BUNDLED = ['sqlite3-worker1.mjs', 'sqlite3-opfs-async-proxy.js'];

// The chat kit is written for phones, and would replace the global `URL` with one of its own.
const KIT_NATIVE_MODULES = ['NativeStreamMultipartUploader', 'NativeStreamVideoThumbnail'];
const shim = (name) => ({ type: 'sourceFile', filePath: require.resolve(`./scripts/shims/${name}`) });

// Of the kit the app runs only what it uses, in browsers from the same sources as on phones.
const KIT = 'stream-chat-react-native-core';
const kitFolder = dirname(
  require.resolve(`${KIT}/package.json`, { paths: [require.resolve('stream-chat-expo')] }),
);
const kitIndex = shim('chatKitIndex');
const UNUSED_KIT_COMPONENTS = ['/AttachmentPicker/AttachmentPicker', '/MessageOverlayHostLayer'];

config.resolver.resolveRequest = (context, moduleName, platform) => {
  if (NEVER_BUNDLED.some((file) => moduleName.endsWith(file))) return { type: 'empty' };
  if (moduleName.startsWith('react-native-url-polyfill')) return shim('urlPolyfill');
  if (platform === 'web') {
    if (moduleName.endsWith('/codegenNativeComponent')) return shim('codegenNativeComponent');
    if (KIT_NATIVE_MODULES.some((name) => moduleName.endsWith(name))) return { type: 'empty' };
  }
  if (moduleName === KIT) return kitIndex;
  if (UNUSED_KIT_COMPONENTS.some((part) => moduleName.endsWith(part))) return shim('unusedChatComponents');
  if (context.originModulePath === kitIndex.filePath) {
    const originModulePath = join(kitFolder, 'src/index.ts');
    return context.resolveRequest({ ...context, originModulePath }, moduleName, platform);
  }
  // One build of the chat client for those who import it and those who require it.
  if (moduleName === 'stream-chat') {
    return context.resolveRequest({ ...context, isESMImport: false }, moduleName, platform);
  }
  return context.resolveRequest(context, moduleName, platform);
};

module.exports = config;
