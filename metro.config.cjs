const { execFileSync } = require('node:child_process');
const { readFileSync } = require('node:fs');
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

// The app takes these along, whichever command bundles it.
execFileSync(process.execPath, ['scripts/pages.mjs'], { cwd: __dirname, stdio: 'inherit' });

const config = getDefaultConfig(__dirname);
// The account service's origin and the app's configuration are written into the code, and the cache would
// give one build's to the next.
config.cacheVersion = JSON.stringify([
  process.env.EXPO_PUBLIC_ACCOUNT_ORIGIN,
  ...['app.json', 'app.config.ts'].map((name) => readFileSync(join(__dirname, name), 'utf8')),
]);

// A browser's database comes as a file of its own.
config.resolver.assetExts.push('wasm');

const { getTransformOptions } = config.transformer;
// A module begins when something of it is first used: the start waits for none that the first screen does
// without.
config.transformer.getTransformOptions = async (...request) => {
  const options = await getTransformOptions(...request);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

module.exports = config;
