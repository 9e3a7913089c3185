/*
 * Checks that a runtime snapshot decodes to the same complete result whether its runtimes come as
 * an object or as rows. The sample leaves out optional runtimes, has one without availableVersion
 * and adds an unknown one. The error tables separate a bad single runtime from a snapshot of the
 * wrong shape by their messages.
 */
import { expect, test } from 'vitest';
import {
  decodeProviderRuntimeSnapshot,
  decodeProviderRuntimeSnapshotV8,
} from './provider-runtimes';

const ready = {
  phase: 'ready',
  progress: null,
  message: null,
  version: '2.1.0',
  availableVersion: '2.2.0',
};
const absent = {
  phase: 'not-downloaded',
  progress: null,
  message: null,
  version: null,
  availableVersion: null,
};
/**
 * Drops availableVersion to get the status of a host that does not send that field.
 */
const { availableVersion: _, ...old } = ready;

const sent = {
  revision: 7,
  providers: { codex: ready, claude: ready, grok: old, opencode: ready, nova: ready },
  toolRuntimes: { bun: ready },
};
/**
 * "nova" is gone, grok has gained a null availableVersion, and each optional runtime that was not
 * sent appears as absent.
 */
const snapshot = {
  revision: 7,
  providers: {
    pi: absent,
    muse: absent,
    codex: ready,
    claude: ready,
    grok: { ...old, availableVersion: null },
    opencode: ready,
    antigravity: absent,
    cursor: absent,
    cline: absent,
  },
  toolRuntimes: { bun: ready, uv: absent },
};

const rows = (runtimes: object) =>
  Object.entries(runtimes).map(([id, runtime]) => ({ id, ...runtime }));
const sentV8 = {
  revision: 7,
  providers: rows(sent.providers),
  toolRuntimes: rows(sent.toolRuntimes),
};

test('the runtimes that an older host leaves out are not downloaded', () => {
  expect(decodeProviderRuntimeSnapshot(sent)).toStrictEqual(snapshot);
  expect(decodeProviderRuntimeSnapshotV8(sentV8)).toStrictEqual(snapshot);
});

// A required runtime may not be missing. An optional one may be, but null does not count as
// missing, so cursor fails too. An empty array is no record, which makes the whole snapshot
// invalid.
test.each([
  ['Invalid provider runtime.', { providers: { ...sent.providers, codex: undefined } }],
  ['Invalid provider runtime.', { providers: { ...sent.providers, cursor: null } }],
  ['Invalid provider runtime.', { toolRuntimes: { bun: { ...ready, progress: undefined } } }],
  ['Invalid provider runtimes.', { toolRuntimes: [] }],
])('%s', (message, change) => {
  expect(() => decodeProviderRuntimeSnapshot({ ...sent, ...change })).toThrow(message);
});

// The first case repeats the codex row; the second cuts it off, which is the same as leaving out a
// required runtime. The third sends an object where rows are expected.
test.each([
  ['Invalid provider runtimes.', [...sentV8.providers, { id: 'codex', ...ready }]],
  ['Invalid provider runtime.', sentV8.providers.slice(1)],
  ['Invalid provider runtimes.', sent.providers],
])('%s (in rows)', (message, providers) => {
  expect(() => decodeProviderRuntimeSnapshotV8({ ...sentV8, providers })).toThrow(message);
});
