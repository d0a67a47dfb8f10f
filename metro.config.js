const { loadProjectEnv } = require('@expo/env');
const { getDefaultConfig } = require('expo/metro-config');

// Xcode and Gradle also come here past Expo's commands, which read the .env files by themselves.
loadProjectEnv(__dirname, { silent: true });

const config = getDefaultConfig(__dirname);

// The browser's SQLite engine is a WebAssembly file.
config.resolver.assetExts.push('wasm');

const unused = [
  // The engine's package starts workers of its own; ours does without.
  'sqlite3-worker1.mjs',
  'sqlite3-opfs-async-proxy.js',
  // What zod says of unreadable data, in fifty languages: nobody reads it but us.
  '../locales/index.js',
];
const resolve = config.resolver.resolveRequest;
config.resolver.resolveRequest = (context, name, platform) => {
  if (unused.includes(name)) return { type: 'empty' };
  // An import that is run late (below) may count as a `require`, which would bring this package a second time.
  const isESMImport = context.isESMImport || (platform === 'web' && name === '@sentry/core');
  return (resolve ?? context.resolveRequest)({ ...context, isESMImport }, name, platform);
};

// A browser runs a file when something in it is first used, not when another file imports it. The bytecode of phones
// would only grow by it.
const transformOptions = config.transformer.getTransformOptions;
config.transformer.getTransformOptions = async (entries, options, dependenciesOf) => {
  if (options.platform !== 'web' && !options.dev && !process.env.EXPO_PUBLIC_API_BASE_URL) {
    throw new Error('EXPO_PUBLIC_API_BASE_URL is missing: a phone would not find the server.');
  }
  const { transform } = await transformOptions(entries, options, dependenciesOf);
  return { transform: { ...transform, inlineRequires: options.platform === 'web' && !options.dev } };
};

// The settings are written into the bundle; without this an app built with others keeps them from the cache.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings);

module.exports = config;
