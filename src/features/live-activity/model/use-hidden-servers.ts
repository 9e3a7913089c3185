/*
 * Works out which servers are hidden, and does so again when a choice, a level or the server list
 * changes or the next timed change is due. The effect keeps a timer for changesAt; when it fires,
 * it raises round, which is a dependency, and so the effect runs anew.
 */
import { useEffect, useState } from 'react';
import { usePushNotificationPreference } from '#/features/notifications/model/push-preference';
import { useSyncedNotificationLevels } from '#/features/workspace/model/synced-notification-levels';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { hiddenServers } from './hidden-servers';

/** What a timer can take. */
const LONGEST_WAIT_MS = 2 ** 31 - 1;

const haveSame = (one: ReadonlySet<string>, other: ReadonlySet<string>): boolean =>
  one.size === other.size && [...one].every((id) => other.has(id));

/** Those that stay out of the live activity; null until the user's choices are known. */
export function useHiddenServers(servers: readonly WorkspaceServer[]): ReadonlySet<string> | null {
  const isReady = usePushNotificationPreference(({ ready }) => ready);
  const choices = usePushNotificationPreference((preference) => preference.servers);
  const syncedLevels = useSyncedNotificationLevels((levels) => levels.servers);
  const [hidden, setHidden] = useState<ReadonlySet<string> | null>(null);
  const [round, setRound] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: at the end of a mute, the round alone changes.
  useEffect(() => {
    if (!isReady) return;
    const now = Date.now();
    const serverIds = servers.map(({ id }) => id);
    const next = hiddenServers(serverIds, { servers: choices }, syncedLevels, now);
    // Keeping the old set when the ids are equal spares a render, and users of the hook get a new
    // object only for new contents.
    setHidden((held) => (held && haveSame(held, next.hidden) ? held : next.hidden));
    if (next.changesAt === Number.POSITIVE_INFINITY) return;
    // A longer delay would overflow setTimeout and fire at once. After the cut, at about 24.8
    // days, the effect computes the remaining wait anew.
    const waitMs = Math.min(next.changesAt - now, LONGEST_WAIT_MS);
    const timer = setTimeout(() => setRound((count) => count + 1), waitMs);
    return () => clearTimeout(timer);
  }, [isReady, choices, syncedLevels, servers, round]);
  return hidden;
}
