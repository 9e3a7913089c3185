/*
 * Checks how context states move from a wire event into a decoded runtime snapshot, and which
 * states pass the guard applied for older peers. The fixtures form one valid state, which the
 * cases vary by spreading changes over it.
 */
import { expect, test } from 'vitest';
import { isV1ContextState, withRuntimeSnapshotContextUsage } from './context-usage-v1';

const usage = {
  usedTokens: 1200,
  windowTokens: 200_000,
  autoCompactAt: 0.8,
  nativeManaged: false,
  estimated: true,
  categories: [{ category: 'tools', tokens: 12.5 }],
};
const compaction = {
  id: 'compaction-1',
  startedAt: 1_767_225_600,
  status: 'running',
  beforeTokens: 150_000,
  afterTokens: 20_000,
  expectedMs: 30_000,
};
const state = { botId: 'mira', threadId: 'thread-1', usage, compaction };
const event = (snapshot: object) => ({ type: 'runtime-snapshot', snapshot });

test('a snapshot takes over the context states with their known members', () => {
  const newer = {
    ...state,
    extra: 1,
    usage: {
      ...usage,
      extra: 1,
      categories: [
        { ...usage.categories[0], extra: 1 },
        { category: 'thoughts', tokens: 1 },
      ],
    },
  };
  // The wire event below has no threadContextStates, so the empty list that is already here must
  // stay as it is.
  const plain = event({ agents: [], threadContextStates: [] });
  const idle = { ...state, usage: null, compaction: null };
  expect(
    withRuntimeSnapshotContextUsage(plain, event({ contextStates: [newer, idle] })),
  ).toStrictEqual(event({ agents: [], threadContextStates: [], contextStates: [state, idle] }));
  // A value that is present but not a list throws; only an undefined one is skipped.
  expect(() => withRuntimeSnapshotContextUsage(plain, event({ contextStates: {} }))).toThrow(
    'Invalid context states.',
  );
});

// The last column is both the verdict of the guard and whether the state survives the filter. A
// window of 0 fails because it must be above zero, and 1.5 fails because the compaction share ends
// at 1.
test.each([
  ['full', {}, true],
  ['without a window', { windowTokens: 0 }, false],
  ['compacted beyond the window', { autoCompactAt: 1.5 }, false],
  ['never compacted', { autoCompactAt: null }, true],
  ['with a category twice', { categories: [usage.categories[0], usage.categories[0]] }, false],
])('older peers get a context %s: %s', (_, change, sent) => {
  const changed = { ...state, usage: { ...usage, ...change } };
  expect(isV1ContextState(changed)).toBe(sent);
  expect(
    withRuntimeSnapshotContextUsage(event({}), event({ contextStates: [changed] }), true),
  ).toStrictEqual(event({ contextStates: sent ? [changed] : [] }));
});
