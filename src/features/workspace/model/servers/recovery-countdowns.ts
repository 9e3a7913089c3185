import { createContext, use, useCallback, useSyncExternalStore } from 'react';
import type { RecoveryStatus } from '#/team-client/links/connection-recovery';
import { createHostSubscribers } from '#/team-client/links/host-subscribers';
import type { WorkspaceServer } from '../workspace-types';

/** How a server's connection is coming along, and the English line that says so. */
export type RecoveryCountdown = { status: RecoveryStatus; message: string | null };

export type RecoveryCountdowns = ReturnType<typeof createRecoveryCountdowns>;

/** So many phases of a server are kept: the one that its record shows, and the one that follows. */
const KEPT = 2;

const phaseKey = ({ phase, attempt }: RecoveryStatus) => `${phase}:${attempt}`;

/**
 * Seconds that run down change no record of a server, or every screen would be drawn each second.
 * Whoever shows them reads them here.
 */
export function createRecoveryCountdowns() {
  const countdowns = new Map<string, Map<string, RecoveryCountdown>>();
  const listeners = createHostSubscribers<() => void>();

  return {
    get: (serverId: string, status: RecoveryStatus) =>
      countdowns.get(serverId)?.get(phaseKey(status)),

    publish(serverId: string, countdown: RecoveryCountdown): void {
      const key = phaseKey(countdown.status);
      const others = [...(countdowns.get(serverId) ?? [])].filter(([other]) => other !== key);
      countdowns.set(serverId, new Map([...others, [key, countdown] as const].slice(-KEPT)));
      listeners.tell(serverId, (listener) => listener());
    },

    subscribe: listeners.add,
  };
}

export const RecoveryCountdownContext = createContext<RecoveryCountdowns | null>(null);

/** Gives the server with the latest of its countdown, and draws the caller as it runs down. */
export function useLiveServerRecovery<Server extends WorkspaceServer | null | undefined>(
  server: Server,
): Server {
  const countdowns = use(RecoveryCountdownContext);
  const id = server?.id;
  const status = server?.recoveryStatus;
  const subscribe = useCallback(
    (listener: () => void) => (countdowns && id ? countdowns.subscribe(id, listener) : () => {}),
    [countdowns, id],
  );
  const read = () => (countdowns && id && status ? countdowns.get(id, status) : undefined);
  const countdown = useSyncExternalStore(subscribe, read, read);
  if (!server || !countdown || countdown.status === status) return server;
  return { ...server, recoveryStatus: countdown.status, connectionMessage: countdown.message };
}
