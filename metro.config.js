const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

config.resolver.assetExts.push('wasm');

// A module runs when something of it is first used, so the start pays only for the first screen.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// The build's settings are written into the bundle, so a changed one must not meet the old cache.
const buildSettings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(buildSettings.sort());

// The SQLite package names worker files that the app never starts through the bundler.
const NEVER_BUNDLED = ['sqlite3-worker1.mjs', 'sqlite3-opfs-async-proxy.js'];

config.resolver.resolveRequest = (context, moduleName, platform) => {
  if (NEVER_BUNDLED.some((file) => moduleName.endsWith(file))) return { type: 'empty' };
  return context.resolveRequest(context, moduleName, platform);
};

module.exports = config;
