/*
 * Tests the stored notification levels: which snapshots are accepted, how a level is looked up,
 * and how requests to set or clear one are parsed.
 */
import { expect, test } from 'vitest';
import {
  agentNotificationLevelMap,
  isAgentNotificationLevelsSnapshot,
  parseSetAgentNotificationLevelInput,
  parseSetOwnServerNotificationLevelInput,
} from './notification-levels';

const entry = { agentId: 'a1', level: 'needs-me' } as const;
/**
 * Gives every entry its own id, a0, a1 and so on, so the long lists can fail only for their length
 * and not for duplicates.
 */
const entries = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ agentId: `a${index}`, level: 'all' }));

test.each([
  ['no host level', { server: null, agents: [entry] }, true],
  ['1000 agents', { server: 'nothing', agents: entries(1000) }, true],
  ['1001 agents', { server: 'nothing', agents: entries(1001) }, false],
  ['a missing host level', { agents: [] }, false],
  ['one agent twice', { server: null, agents: [entry, entry] }, false],
  ['an entry with another key', { server: null, agents: [{ ...entry, muted: null }] }, false],
  ['an entry without a level', { server: null, agents: [{ agentId: 'a1', level: null }] }, false],
])('a snapshot with %s', (_, snapshot, accepted) => {
  expect(isAgentNotificationLevelsSnapshot(snapshot)).toBe(accepted);
});

test('levels are found by agent', () => {
  const levels = agentNotificationLevelMap({ server: null, agents: [entry] });
  // A plain object would find an inherited member under "constructor"; the map returns undefined.
  expect([levels.get('a1'), levels.get('constructor')]).toEqual(['needs-me', undefined]);
});

test('null takes a level back, a missing one is an error', () => {
  const own = { agentId: 'a1', level: null };
  expect(parseSetAgentNotificationLevelInput(own)).toEqual(own);
  expect(() => parseSetAgentNotificationLevelInput({ agentId: 'a1' })).toThrow(
    'Invalid agent notification level request.',
  );
  expect(parseSetOwnServerNotificationLevelInput({ level: 'all' })).toEqual({ level: 'all' });
  // The null level is valid here, so the refusal comes from the agentId, a key that this request
  // does not have.
  expect(() => parseSetOwnServerNotificationLevelInput(own)).toThrow(
    'Invalid server notification level request.',
  );
});
