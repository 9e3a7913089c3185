/*
 * Checks how long a feature answer is kept, what a failed request leaves standing, and that flags
 * stay with the service they came from. Tests steer a stubbed fetch through `answer` and count
 * requests in `asked`, on a clock that they set themselves.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type * as MobileFeatures from './mobile-features';

const HOME = 'https://account.example/app';
const OTHER = 'https://other.example';
const OFF = { cloudServers: false, browser: false };
const ON = { cloudServers: true, browser: true };

let refresh: typeof MobileFeatures.refreshMobileFeatures;
let asked: string[];
let answer: () => unknown;

beforeEach(async () => {
  asked = [];
  answer = () => Response.json({ features: ON });
  vi.useFakeTimers({ now: 1e12 });
  // The known offer is module state: without this reset and the new import below, a test would
  // start with the answer of the one before.
  vi.resetModules();
  vi.stubEnv('EXPO_PUBLIC_ACCOUNT_ORIGIN', HOME);
  vi.stubGlobal('fetch', async (address: URL) => {
    asked.push(String(address));
    return answer();
  });
  ({ refreshMobileFeatures: refresh } = await import('./mobile-features'));
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
});

test('an answer holds for a minute, unless the clock is set back or the caller insists', async () => {
  expect(await refresh(HOME)).toEqual(ON);
  expect(asked).toEqual([
    'https://account.example/v1/mobile/features?platform=android&version=1.0.0',
  ]);
  vi.setSystemTime(1e12 + 59_999);
  await refresh(HOME);
  expect(asked).toHaveLength(1);
  await refresh(HOME, true);
  expect(asked).toHaveLength(2);
  // The last answer came at 1e12 + 59,999, so its age is now -60,000 ms, which must not count as
  // fresh.
  vi.setSystemTime(1e12 - 1);
  await refresh(HOME);
  expect(asked).toHaveLength(3);
});

test.each<[string, () => unknown]>([
  ['an error', () => Response.json({ features: OFF }, { status: 500 })],
  ['no JSON', () => new Response('<html>')],
  ['no features', () => Response.json({ latestVersion: '9.0' })],
  ['no network', () => Promise.reject(new TypeError('Failed to fetch'))],
])('%s changes nothing, and the next call asks again', async (_, failure) => {
  await refresh(HOME);
  answer = failure;
  expect(await refresh(HOME, true)).toEqual(ON);
  // The good answer is now exactly 60,000 ms old and no longer fresh, so this is the third
  // request. It fails as well, and the flags still stay on.
  vi.setSystemTime(1e12 + 60_000);
  expect(await refresh(HOME)).toEqual(ON);
  expect(asked).toHaveLength(3);
});

test('nothing of one account service is taken for another one', async () => {
  await refresh(HOME);
  answer = () => Promise.reject(new TypeError('Failed to fetch'));
  expect(await refresh(OTHER)).toEqual(OFF);

  let fail = () => {};
  answer = () =>
    new Promise((_, reject) => {
      fail = () => reject(new TypeError('Failed to fetch'));
    });
  // Left waiting while HOME takes over the store, so its failure arrives when only the flags of
  // HOME are known.
  const late = refresh(OTHER);
  answer = () => Response.json({ features: ON });
  expect(await refresh(HOME)).toEqual(ON);
  fail();
  expect(await late).toEqual(OFF);
});
