import { useEffect, useState } from 'react';
import { create } from 'zustand';
import type { AgentNotificationLevelsSnapshot } from '#/contracts/hosts/notification-levels';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { withEntry } from '#/shared/lib/read-only-maps';
import type { WorkspaceServer } from './workspace-types';

type Levels = AgentNotificationLevelsSnapshot;

/** What each server keeps of the user's notification levels, by the server's id. */
export const useSyncedNotificationLevels = create<{ servers: ReadonlyMap<string, Levels> }>()(
  () => ({ servers: new Map() }),
);

// An answer that was under way when either has changed says what was.
let clears = 0;
const setsByServer = new Map<string, number>();

function putLevels(serverId: string, levels: Levels): void {
  useSyncedNotificationLevels.setState(({ servers }) => ({
    servers: withEntry(servers, serverId, levels),
  }));
}

/** Fails as `fetch` does. */
export async function loadSyncedNotificationLevels(
  serverId: string,
  fetch: () => Promise<Levels>,
): Promise<void> {
  const before = [clears, setsByServer.get(serverId)];
  const levels = await fetch();
  if (before[0] === clears && before[1] === setsByServer.get(serverId)) putLevels(serverId, levels);
}

/** For what the server tells by itself, and for its answer to a change. */
export function setSyncedNotificationLevels(serverId: string, levels: Levels): void {
  setsByServer.set(serverId, (setsByServer.get(serverId) ?? 0) + 1);
  putLevels(serverId, levels);
}

export function clearSyncedNotificationLevels(): void {
  clears += 1;
  setsByServer.clear();
  useSyncedNotificationLevels.setState({ servers: new Map() });
}

type Needs = {
  servers: readonly Pick<WorkspaceServer, 'id' | 'state'>[];
  foreground: boolean;
  /** The server keeps such levels. */
  supports(serverId: string): boolean;
  load(serverId: string): Promise<Levels>;
};

/** Asks each server that comes online, and all of them anew when the user comes back to the app. */
export function useSyncedNotificationLevelsLoader({
  servers,
  foreground,
  supports,
  load,
}: Needs): void {
  const [asked] = useState(() => new Set<string>());
  const loadLatest = useLatestCallback(load);
  useEffect(() => {
    if (!foreground) {
      asked.clear();
      return;
    }
    for (const { id, state } of servers) {
      if (state !== 'online') asked.delete(id);
      else if (!asked.has(id) && supports(id)) {
        asked.add(id);
        // The next change of the servers asks again.
        loadSyncedNotificationLevels(id, () => loadLatest(id)).catch(() => asked.delete(id));
      }
    }
  }, [servers, foreground, supports, asked]);
  useEffect(
    () => () => {
      asked.clear();
      clearSyncedNotificationLevels();
    },
    [asked],
  );
}
