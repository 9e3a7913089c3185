/*
 * Checks the keys that tell whether two addresses mean the same model server, and the guards for
 * what a host finds and for the detection settings. Endpoint keys are forgiving about spelling,
 * while the origin comparison that decides where a stored key may go is stricter.
 */
import { expect, test } from 'vitest';
import {
  customProviderEndpointKey,
  DEFAULT_MODEL_SERVERS,
  DEFAULT_PROVIDER_DETECTION_SETTINGS,
  detectedModelServerKey,
  isDetectedModelServer,
  isDetectionFolder,
  isProviderDetectionSettings,
  sameCustomProviderOrigin,
} from './model-server-detection';

test.each([
  ['http://127.0.0.1:11434/v1', 'http://127.0.0.1:11434/v1'],
  [' http://LOCALHOST:11434/v1// ', 'http://127.0.0.1:11434/v1'],
  ['http://me:secret@[::1]:11434/v1?x=1#y', 'http://127.0.0.1:11434/v1'],
  ['https://Models.test:443/', 'https://models.test'],
  ['http://models.test:443', 'http://models.test:443'],
  ['ftp://models.test', null],
  ['models.test', null],
])('the endpoint of %s is %s', (address, key) => {
  expect(customProviderEndpointKey(address)).toBe(key);
  // Text that is no http address has no endpoint key, so it stands for itself: "models.test" gives
  // "models:models.test".
  expect(detectedModelServerKey(address)).toBe(`models:${key ?? address}`);
});

test('a stored key goes to the origin that it was saved for', () => {
  expect(sameCustomProviderOrigin('https://a.test/v1', ' https://a.test:443/v2')).toBe(true);
  expect(sameCustomProviderOrigin('https://a.test', 'http://a.test')).toBe(false);
  // Loopback names are not folded here, unlike in the endpoint key.
  expect(sameCustomProviderOrigin('http://localhost:1', 'http://127.0.0.1:1')).toBe(false);
  // Neither text has an origin, and two missing origins must not count as equal.
  expect(sameCustomProviderOrigin('a', 'a')).toBe(false);
});

test('a host looks in absolute folders and in those of its home', () => {
  const good = ['/srv', '~', '~/models', 'C:\\models', 'd:/models'];
  // A drive letter needs a slash after it, and "~" must end the text or be followed by one. "~\n"
  // fails because $ without the m flag matches only at the very end.
  const bad = ['', 'models', '~ada', 'C:', 'C:models', '~\n', '/srv\0'];
  expect([...good, ...bad].filter(isDetectionFolder)).toEqual(good);
});

test('a found server can become a custom provider, and brings no secrets', () => {
  // The extra size field is tolerated, but secrets are not: apiKey and headers are refused by
  // their mere presence, even as null or undefined.
  const models = [{ id: 'llama3.3:70b', size: 5 }];
  const found = { id: 'ollama', ...DEFAULT_MODEL_SERVERS.ollama, models };
  expect(isDetectedModelServer(found)).toBe(true);
  for (const change of [
    { id: 'claude' },
    { apiKey: null },
    { headers: undefined },
    { models: [{ id: '' }] },
    { models: Array(257).fill(models[0]) },
  ]) {
    expect(isDetectedModelServer({ ...found, ...change })).toBe(false);
  }
});

test('at most 16 addresses', () => {
  const settings = DEFAULT_PROVIDER_DETECTION_SETTINGS;
  // The entry "a" is no address, yet it passes, because the settings guard looks only at counts
  // and lengths.
  const withAddresses = (count: number) => ({ ...settings, addresses: Array(count).fill('a') });
  expect([0, 16, 17].map((count) => isProviderDetectionSettings(withAddresses(count)))).toEqual([
    true,
    true,
    false,
  ]);
});
