import { onlineManager } from '@tanstack/react-query';
import { appForeground } from '#/shared/lib/app-foreground';
import { ClockTimer } from '#/team-client/clock';
import type { HeldWorkspaceStore } from './held-workspace';

const LOOK_MS = 10_000;

type Needs = {
  held: HeldWorkspaceStore;
  /** Whether the account has a server by now. */
  hasServer(): Promise<boolean>;
  reload(): Promise<void>;
};

/**
 * People get their first server on a computer, with the phone beside it. Only a connection to a server tells
 * the app of others, so until there is one, the account service is asked again and again. Gives the function
 * that ends it.
 */
export function awaitFirstServer({ held, hasServer, reload }: Needs): () => void {
  const next = new ClockTimer();
  let lookedAt = Date.now();
  let isStopped = false;

  async function look(): Promise<void> {
    lookedAt = Date.now();
    // The list itself would be shown as loading each time.
    if (await hasServer().catch(() => false)) await reload().catch(() => {});
    follow();
  }

  function follow(): void {
    const { servers, serverDirectoryState } = held.getState();
    const isAlone = servers.length === 0 && serverDirectoryState === 'ready';
    if (isStopped || !isAlone || !appForeground.current() || !onlineManager.isOnline()) {
      next.stop();
      return;
    }
    if (next.isRunning) return;
    const age = Date.now() - lookedAt;
    next.start(age >= 0 ? Math.max(0, LOOK_MS - age) : LOOK_MS, () => void look());
  }

  follow();
  const stops = [appForeground, onlineManager, held].map((source) => source.subscribe(follow));
  return () => {
    isStopped = true;
    next.stop();
    for (const stop of stops) stop();
  };
}
