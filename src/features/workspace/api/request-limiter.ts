import { madeOnce } from '#/shared/lib/made-once';
import type { ConnectionManager } from '#/team-client/links/link-types';

export const BACKGROUND_READS_IN_FLIGHT = 2;

/** Runs a task once there is room for it. */
export type RequestLimiter = <Result>(task: () => Promise<Result>) => Promise<Result>;

/** Runs so many tasks at a time. Of those that wait, the last to come is the first to run. */
export function createRequestLimiter(limit: number): RequestLimiter {
  const waiting: (() => void)[] = [];
  let running = 0;

  return async (task) => {
    // Whoever is woken has the place of the task that has ended.
    if (running >= limit) await new Promise<void>((resolve) => waiting.push(resolve));
    else running += 1;
    try {
      return await task();
    } finally {
      const next = waiting.pop();
      if (next) next();
      else running -= 1;
    }
  };
}

const limiters = madeOnce<Map<string, RequestLimiter>>();

/** For the background reads of a server that are in a faster lane, which they must not fill. */
export function raisedReads(manager: ConnectionManager, serverId: string): RequestLimiter {
  const byServer = limiters(manager, () => new Map());
  const limiter = byServer.get(serverId) ?? createRequestLimiter(BACKGROUND_READS_IN_FLIGHT);
  byServer.set(serverId, limiter);
  return limiter;
}
