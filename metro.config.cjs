const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The account service's origin is written into the code, and the cache would give one build's to the next.
config.cacheVersion = process.env.EXPO_PUBLIC_ACCOUNT_ORIGIN ?? '';

module.exports = config;
