const { dirname, join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const tsx = require('tsx/cjs/api');

// Checked here because Xcode and Gradle bundle the app with Metro, and run no other script of this project.
if (process.env.NODE_ENV === 'production' || process.env.EXPO_PUBLIC_USE_REAL_SERVICES === 'true') {
  tsx.require('./scripts/checkSettings.ts', __filename).checkSettings();
}

const config = getDefaultConfig(__dirname);

config.resolver.assetExts.push('wasm');

// In development, Expo 57 bundles `.env` files even if `EXPO_NO_DOTENV` is set.
if (process.env.EXPO_NO_DOTENV) config.resolver.blockList.push(/[\\/]\.env[^\\/]*$/);

// Runs each module when it is first used, so that the app starts with only the modules of the first screen.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// The bundle contains the build's settings, so a changed setting must invalidate Metro's cache.
const buildSettings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(buildSettings.sort());

// Worker files that @sqlite.org/sqlite-wasm 3 refers to. The app never starts them, since it has a worker of its own.
const NEVER_BUNDLED = ['sqlite3-worker1.mjs', 'sqlite3-opfs-async-proxy.js'];

// Native modules of the chat kit, which browsers lack.
const KIT_NATIVE_MODULES = ['NativeStreamMultipartUploader', 'NativeStreamVideoThumbnail'];
const shim = (name) => ({ type: 'sourceFile', filePath: require.resolve(`./scripts/shims/${name}`) });

// Bundles only the parts of the chat kit that the app uses. Browsers get the same source files as phones.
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
  // stream-chat 9 has separate builds for `import` and `require`. Always uses the one for `require`, so that the
  // bundle contains only one.
  if (moduleName === 'stream-chat') {
    return context.resolveRequest({ ...context, isESMImport: false }, moduleName, platform);
  }
  return context.resolveRequest(context, moduleName, platform);
};

module.exports = config;
