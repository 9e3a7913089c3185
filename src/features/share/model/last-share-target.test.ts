/*
 * Follows one account's target while two accounts save theirs, then follows it anew to read what
 * was stored.
 */
import { expect, test } from 'vitest';
import { followLastShareTarget, saveLastShareTarget } from './last-share-target';
import type { ShareTarget } from './share-types';

const ADA = ['https://account.example', 'ada'] as const;
const BEN = ['https://account.example', 'ben'] as const;
const mira = { serverId: 'studio', agentId: 'mira' };
const otto = { serverId: 'studio', agentId: 'otto' };

test('whoever shares again finds the agent of the last time, at once and after a restart', async () => {
  const told: (ShareTarget | null)[] = [];
  const stop = followLastShareTarget(...ADA, (target) => told.push(target));
  // The stored value, null here, has to arrive before the save, as a choice made first would
  // suppress it.
  await expect.poll(() => told).toEqual([null]);
  await saveLastShareTarget(...ADA, mira);
  // Saved under Ben's key, so Ada's follower hears nothing of it.
  await saveLastShareTarget(...BEN, otto);
  expect(told).toEqual([null, mira]);
  stop();

  const later: (ShareTarget | null)[] = [];
  followLastShareTarget(...ADA, (target) => later.push(target));
  await expect.poll(() => later).toEqual([mira]);
  // The stopped follower still has its two values, null and mira.
  expect(told).toHaveLength(2);
});
