const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

config.resolver.assetExts.push('wasm');

// The SQLite package names worker files that the app never starts through the bundler.
const NEVER_BUNDLED = ['sqlite3-worker1.mjs', 'sqlite3-opfs-async-proxy.js'];

config.resolver.resolveRequest = (context, moduleName, platform) => {
  if (NEVER_BUNDLED.some((file) => moduleName.endsWith(file))) return { type: 'empty' };
  return context.resolveRequest(context, moduleName, platform);
};

module.exports = config;
