const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The browser's SQLite engine is a WebAssembly file. Its package also starts workers of its own, which we don't use.
config.resolver.assetExts.push('wasm');
const unusedWorkers = ['sqlite3-worker1.mjs', 'sqlite3-opfs-async-proxy.js'];
const resolve = config.resolver.resolveRequest;
config.resolver.resolveRequest = (context, name, platform) =>
  unusedWorkers.includes(name)
    ? { type: 'empty' }
    : (resolve ?? context.resolveRequest)(context, name, platform);

// The settings are written into the bundle; without this an app built with others keeps them from the cache.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings);

module.exports = config;
