/*
 * Remembers one share target per account in the secure store and passes new choices on to
 * followers in the running app. Saving tells the followers first and stores afterwards, so they
 * hear of a choice even where storing fails. A follower gets the stored target once, unless a
 * choice overtakes it, and from then on each choice made for its own account.
 */
import { createListenerSet } from '#/base/listener-set';
import { parseJson } from '#/contracts/values/parse-json';
import { recordGuard } from '#/contracts/values/record-guard';
import { isString } from '#/contracts/values/value-guards';
import { accountKey } from '#/platform/account-key';
import { noteReturningEntry } from '#/platform/returning-entries';
import { secureStore } from '#/platform/secure-store';
import { SCOPED_KEY_PREFIXES } from '#/platform/storage-keys';
import type { ShareTarget } from './share-types';

// A convenience: without it the user picks the agent anew, so no failure is worth a word.

const keyOf = (apiUrl: string, userId: string) =>
  accountKey(SCOPED_KEY_PREFIXES.shareTarget, apiUrl, userId);

const isShareTarget = recordGuard<ShareTarget>({ serverId: isString, agentId: isString });

/**
 * Shared by all accounts, so each message carries the key by which followers pick out their own.
 */
const chosen = createListenerSet<{ key: string; target: ShareTarget }>();

/** Tells the agent that the user last shared something with, and each one that they choose from now on. */
export function followLastShareTarget(
  apiUrl: string,
  userId: string,
  onTarget: (target: ShareTarget | null) => void,
): () => void {
  const own = keyOf(apiUrl, userId);
  // Set by the first choice or by stopping; either way the stored value, which arrives later, is
  // no longer wanted.
  let isKnown = false;
  // Subscribed before the read starts, so a choice made during the read is not missed.
  const stop = chosen.add(({ key, target }) => {
    if (key !== own) return;
    isKnown = true;
    onTarget(target);
  });
  void loadLastShareTarget(apiUrl, userId).then((stored) => {
    if (!isKnown) onTarget(stored);
  });
  return () => {
    // Removing the listener does not stop a read under way, so the flag keeps its result from a
    // follower that has left.
    isKnown = true;
    stop();
  };
}

async function loadLastShareTarget(apiUrl: string, userId: string): Promise<ShareTarget | null> {
  try {
    const target = parseJson((await secureStore.getItemAsync(keyOf(apiUrl, userId))) ?? '');
    // A value without two string ids counts as none, as does a failing read. Only the two ids are
    // passed on, without other stored fields.
    if (!isShareTarget(target)) return null;
    return { serverId: target.serverId, agentId: target.agentId };
  } catch {
    return null;
  }
}

export async function saveLastShareTarget(
  apiUrl: string,
  userId: string,
  target: ShareTarget,
): Promise<void> {
  const key = keyOf(apiUrl, userId);
  chosen.tell({ key, target });
  try {
    noteReturningEntry(key);
    await secureStore.setItemAsync(key, JSON.stringify(target));
  } catch {}
}
