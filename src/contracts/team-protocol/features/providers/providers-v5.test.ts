/*
 * Checks the v5 and v8 provider codecs against the same runtime statuses. In v5 the statuses are a
 * record keyed by provider, in v8 a list whose entries carry their id. Several answers also pass
 * through the decoders of the provider values, which shows that what a route codec lets through
 * can still be read by the next step.
 */
import { expect, test } from 'vitest';
import {
  decodeProviderRuntimeSnapshot,
  decodeProviderRuntimeSnapshotV8,
} from '../../../providers/provider-runtimes';
import { decodeProviderCodeLoginStart } from '../../../providers/provider-sign-in';
import { PROVIDERS_V5_CODECS, PROVIDERS_V5_ROUTES } from './providers-v5';
import { PROVIDERS_V8_CODECS, PROVIDERS_V8_ROUTES } from './providers-v8';

const ready = {
  phase: 'ready',
  progress: null,
  message: null,
  version: '1.4.0',
  availableVersion: null,
};
/**
 * Has no `availableVersion`, unlike `ready`. The strict comparisons below thus also show that a
 * status without it is accepted and that the member is not added.
 */
const loading = { phase: 'downloading', progress: 40, message: 'Downloading.', version: null };

const providers = {
  codex: ready,
  claude: loading,
  grok: ready,
  opencode: ready,
  antigravity: ready,
  cursor: ready,
  cline: ready,
  pi: ready,
  muse: loading,
};
const byProvider = { revision: 7, providers, toolRuntimes: { bun: ready } };
/**
 * The same statuses as a list, plus an id that is in no fixed provider list and a second tool
 * runtime.
 */
const listed = {
  revision: 7,
  providers: [
    ...Object.entries(providers).map(([id, status]) => ({ id, ...status })),
    { id: 'studio.example:coder-2', ...loading },
  ],
  toolRuntimes: [
    { id: 'bun', ...ready },
    { id: 'uv', ...loading },
  ],
};

/**
 * `get` may return undefined, hence the optional calls below. A missing route still fails the
 * tests, since undefined neither equals the expected copy nor throws.
 */
const runtimesV5 = PROVIDERS_V5_CODECS.get(PROVIDERS_V5_ROUTES.runtimesStatus);
const runtimesV8 = PROVIDERS_V8_CODECS.get(PROVIDERS_V8_ROUTES.runtimesStatus);

test('version 5 has a runtime for each provider it knows', () => {
  const more = { ...providers, newer: ready };
  // The unknown provider `newer` and the tool runtime `uv` are sent along and must be gone from
  // the copy, so a host that knows more does not break v5.
  const received = runtimesV5?.response(200, {
    ...byProvider,
    providers: more,
    toolRuntimes: { bun: ready, uv: ready },
  });
  expect(received).toStrictEqual(byProvider);
  expect(decodeProviderRuntimeSnapshot(received).providers.codex).toEqual(ready);
  // The reverse case is refused: without `muse` the record is incomplete and the answer throws.
  const { muse: _, ...others } = providers;
  expect(() => runtimesV5?.response(200, { ...byProvider, providers: others })).toThrow();
});

test('version 8 lists up to 64 runtimes by their ids', () => {
  const received = runtimesV8?.response(200, listed);
  expect(received).toStrictEqual(listed);
  // This decoder turns the list into a record by id, so `uv` is found by its name.
  expect(decodeProviderRuntimeSnapshotV8(received).toolRuntimes.uv).toMatchObject(loading);
  // The limit counts entries, not distinct ids: 64 copies of one entry pass, and the 65th pushed
  // below is refused. `Array(64)` is a new array, so the push leaves `listed` alone.
  const full = { ...listed, providers: Array(64).fill(listed.providers[0]) };
  expect(runtimesV8?.response(200, full)).toStrictEqual(full);
  full.providers.push(listed.providers[0]);
  expect(() => runtimesV8?.response(200, full)).toThrow('Invalid list.');
});

// Each row has the route, the provider and whether it is accepted. `opencode` shows that the
// choice depends on the route: refused for sign-in, accepted for API keys.
test.each([
  ['codeLoginStart', 'claude', true],
  ['codeLoginStart', 'opencode', false],
  ['codeLoginCancel', 'muse', false],
  ['apiKeyState', 'opencode', true],
  ['runtimesDownload', 'muse', true],
  ['runtimesDownload', 'acp', false],
] as const)('version 5: %s takes %s: %s', (route, provider, accepted) => {
  const attempt = () => PROVIDERS_V5_CODECS.get(PROVIDERS_V5_ROUTES[route])?.request({ provider });
  if (accepted) expect(attempt()).toStrictEqual({ provider });
  else expect(attempt).toThrow('Invalid choice.');
});

// The last id differs from an accepted one only by its trailing line break, so the whole text has
// to match. The same ids are tried in a request and in a listed runtime.
test.each([['no spaces'], [''], [5], ['codex\n']])('version 8 refuses the provider %j', (id) => {
  const { apiKeyState } = PROVIDERS_V8_ROUTES;
  const providers = [{ ...ready, id }];
  expect(() => PROVIDERS_V8_CODECS.get(apiKeyState)?.request({ provider: id })).toThrow(
    'Invalid admin provider.',
  );
  expect(() => runtimesV8?.response(200, { ...listed, providers })).toThrow(
    'Invalid admin provider.',
  );
});

const page = { verificationUrl: 'https://login.example/device', expiresAt: 1_772_352_000_000 };

// Only `connected` comes without a page to open. `verificationUrlComplete` may be absent, and a
// user code may be as short as two characters.
test.each([
  [{ kind: 'code', userCode: 'ABCD-1234', ...page }],
  [{ kind: 'code', userCode: 'AB', ...page, verificationUrlComplete: 'https://login.example/AB' }],
  [{ kind: 'paste', ...page }],
  [{ kind: 'link', ...page }],
  [{ kind: 'connected' }],
])('a sign-in begins: %j', (start) => {
  const codec = PROVIDERS_V8_CODECS.get(PROVIDERS_V8_ROUTES.codeLoginStart);
  const received = codec?.response(200, start);
  expect(received).toStrictEqual(start);
  expect(decodeProviderCodeLoginStart(received)).toStrictEqual(start);
});

test('an API key of 512 characters is sent, a longer one is refused without a trace of it', () => {
  const codec = PROVIDERS_V8_CODECS.get(PROVIDERS_V8_ROUTES.apiKeySet);
  const body = { provider: 'claude', key: 'k'.repeat(512) };
  expect(codec?.request(body)).toStrictEqual(body);
  // The pattern is anchored at both ends, so the test fails if the message holds anything more,
  // such as a part of the key.
  expect(() => codec?.request({ ...body, key: 'k'.repeat(513) })).toThrow(/^Invalid text\.$/);
});
