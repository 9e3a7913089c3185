/*
 * Checks which notification levels are held for `studio` once a read of them has ended, when
 * something else happened while it was under way. Each row runs its change inside the fetch, after
 * the counters were noted and before the answer is stored, so the answer `OLD` lands only if the
 * change touched neither this server nor all of them.
 */
import { beforeEach, expect, test } from 'vitest';
import type { AgentNotificationLevelsSnapshot } from '#/contracts/hosts/notification-levels';
import { online, scriptedWorkspace } from '../testing/scripted-workspace';
import {
  clearSyncedNotificationLevels,
  loadSyncedNotificationLevels,
  setSyncedNotificationLevels,
  useSyncedNotificationLevels,
} from './synced-notification-levels';

const OLD: AgentNotificationLevelsSnapshot = { server: 'all', agents: [] };
const NEW: AgentNotificationLevelsSnapshot = { server: 'nothing', agents: [] };
const held = () => useSyncedNotificationLevels.getState().servers.get('studio');

// The store and its counters belong to the module, so levels from one row would otherwise reach
// the next.
beforeEach(clearSyncedNotificationLevels);

test.each([
  ['nothing else', () => {}, OLD],
  ['a change of the same server', () => setSyncedNotificationLevels('studio', NEW), NEW],
  ['a change of another server', () => setSyncedNotificationLevels('garden', NEW), OLD],
  ['a sign-out', clearSyncedNotificationLevels, undefined],
  [
    'a change that the server tells by itself',
    () => {
      const { tell } = scriptedWorkspace([online('studio')], () => ({}));
      tell('studio', { type: 'agent-notification-levels-changed', ...NEW });
    },
    NEW,
  ],
])('during a read comes %s', async (_, change, expected) => {
  await loadSyncedNotificationLevels('studio', async () => {
    change();
    return OLD;
  });
  expect(held()).toEqual(expected);
});
