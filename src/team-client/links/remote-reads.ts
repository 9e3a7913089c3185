import * as Effect from 'effect/Effect';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { ANY, routeTest } from './heavy-routes';

const FIRST_SCREEN_READ_MS = 15_000;

const { agent, agents, browser, compatibility, sidebarLayout } = TEAM_API_ROUTES;

const isFirstScreenRoute = routeTest(
  compatibility,
  agents.all,
  agents.status,
  agents.models,
  sidebarLayout.state,
  browser.tabs,
  agents.conversationReads,
  agent.conversation(ANY),
  agent.conversationPage(ANY),
  agent.queue(ANY),
);

/** The time limit of the reads that someone looking at a screen waits for; other calls have none. */
export function remoteWorkspaceReadTimeout(method: string, path: string): number | undefined {
  return method === 'GET' && isFirstScreenRoute(path) ? FIRST_SCREEN_READ_MS : undefined;
}

export type RemoteReadRefresh = {
  /** What is being read now is out of date. The check holds until the next call for the key. */
  invalidate(key: string): () => boolean;
  /**
   * Applies what was read, unless a later refresh has begun. Reads once more when it is out of date by
   * then: what has happened to a part would else keep the rest unknown.
   */
  refresh<Value, Failure, Needs>(
    key: string,
    read: Effect.Effect<Value, Failure, Needs>,
    apply: (value: Value) => void,
    isCurrent: () => boolean,
  ): Effect.Effect<void, Failure, Needs>;
};

export function createRemoteReadRefresh(): RemoteReadRefresh {
  const refreshes = new Map<string, number>();
  const invalidations = new Map<string, number>();

  /** Gives a check that holds until the key is counted again. */
  function count(counts: Map<string, number>, key: string): () => boolean {
    const value = (counts.get(key) ?? 0) + 1;
    counts.set(key, value);
    return () => counts.get(key) === value;
  }

  return {
    invalidate: (key) => count(invalidations, key),
    refresh<Value, Failure, Needs>(
      key: string,
      read: Effect.Effect<Value, Failure, Needs>,
      apply: (value: Value) => void,
      isCurrent: () => boolean,
    ) {
      const readNewest = (isLatest: () => boolean): Effect.Effect<void, Failure, Needs> => {
        const invalidation = invalidations.get(key);
        return Effect.flatMap(read, (value) => {
          if (!isLatest() || !isCurrent()) return Effect.void;
          if (invalidations.get(key) !== invalidation) return readNewest(isLatest);
          return Effect.sync(() => apply(value));
        });
      };
      return Effect.suspend(() => readNewest(count(refreshes, key)));
    },
  };
}

/** Gives the current list itself when nothing changes, so that nothing is drawn anew. */
export function mergeRemoteUnreadIds(
  current: readonly string[],
  reads: Readonly<Record<string, { unreadCount: number }>>,
): readonly string[] {
  const merged = [
    ...current.filter((id) => !Object.hasOwn(reads, id)),
    ...Object.keys(reads).filter((id) => (reads[id]?.unreadCount ?? 0) > 0),
  ];
  const isSame =
    merged.length === current.length && merged.every((id, index) => id === current[index]);
  return isSame ? current : merged;
}

/** An agent's requests are replaced as a whole; a complete list replaces all. */
export function reconcilePendingRequests<Request extends { agentId: string }>(
  current: readonly Request[],
  incoming: readonly Request[],
  isComplete: boolean,
): Request[] {
  if (isComplete) return [...incoming];
  const reported = new Set(incoming.map(({ agentId }) => agentId));
  return [...current.filter(({ agentId }) => !reported.has(agentId)), ...incoming];
}
