import { onlineManager } from '@tanstack/react-query';
import { appForeground } from '#/shared/lib/app-foreground';
import { ClockTimer } from '#/team-client/clock';
import { runTeamEffect } from '#/team-client/directory/run-team-effect';
import type { HostedServerWake } from '#/team-client/hosted-server-wake';
import { type HeldWorkspaceStore, serverOf } from './held-workspace';
import { inView } from './server-in-view';
import { showsOnline } from './server-records';

const WAKE_INTERVAL_MS = 30_000;

type Needs = {
  held: HeldWorkspaceStore;
  wake: HostedServerWake;
  /** The server will soon be there: connects it anew then. */
  serverStarting(serverId: string): void;
  /** Nobody starts it, whatever was said before. */
  serverResting(): void;
};

/**
 * Has the account service wake the server that the user works on, which is the one of an open conversation, or
 * else the active one: as soon as it can't be reached, and again while it stays away. Nobody wakes a server from
 * the background. Gives the function that ends it.
 */
export function keepActiveServerAwake(needs: Needs): () => void {
  const { held, wake, serverStarting, serverResting } = needs;
  /** By server, until it is online. */
  const lastWakeAt = new Map<string, number>();
  /** Asked for since the user came to the app: before, they may have renewed its plan elsewhere. */
  const asked = new Set<string>();
  const next = new ClockTimer();
  let isStopped = false;

  const serverInUse = () => {
    const { conversation } = inView.getState();
    return serverOf(held, conversation?.serverId ?? held.getState().activeServerId);
  };

  async function ask(serverId: string): Promise<void> {
    lastWakeAt.set(serverId, Date.now());
    const fresh = !asked.has(serverId);
    asked.add(serverId);
    const isStarting = await runTeamEffect(wake(serverId, { fresh }));
    if (isStopped || serverInUse()?.id !== serverId) return;
    if (isStarting) serverStarting(serverId);
    else serverResting();
  }

  function follow(): void {
    if (!appForeground.current()) asked.clear();
    for (const id of lastWakeAt.keys()) {
      if (showsOnline(serverOf(held, id))) lastWakeAt.delete(id);
    }
    const server = serverInUse();
    // A request that can't leave the phone would put off the next one.
    const canAsk = appForeground.current() && onlineManager.isOnline();
    // Where the list of servers does not tell, the account service knows whether it runs this one.
    if (!canAsk || server?.state !== 'offline' || server.hosted === false) {
      next.stop();
      return;
    }
    const { id } = server;
    const age = Date.now() - (lastWakeAt.get(id) ?? Number.NEGATIVE_INFINITY);
    // Somebody may have set the clock back.
    const isRecent = age >= 0 && age < WAKE_INTERVAL_MS;
    next.start(isRecent ? WAKE_INTERVAL_MS - age : 0, () => {
      void ask(id);
      follow();
    });
  }

  follow();
  const stops = [appForeground, onlineManager, held, inView].map((source) =>
    source.subscribe(follow),
  );
  return () => {
    isStopped = true;
    next.stop();
    for (const stop of stops) stop();
  };
}
