const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The packages are those of the app that this one is measured against.
config.watchFolders = [path.resolve(__dirname, '../../../node_modules')];

module.exports = config;
