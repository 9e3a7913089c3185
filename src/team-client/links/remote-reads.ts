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

/**
 * Orders what a host tells by itself and what it answers when asked, which overtake each other on their way. Each
 * thing that it tells has its own key.
 */
export type RemoteReadRefresh = {
  /** What is being read now is out of date, as far as the key goes. */
  invalidate(key: string): void;
  /**
   * To be called before something is read. Gives what tells of each key in the answer whether it is news: not
   * where something was told since, or a later question was answered first.
   */
  begin(): (key: string) => boolean;
};

export function createRemoteReadRefresh(): RemoteReadRefresh {
  let lastTime = 0;
  /** By key, when it was told, or when the answer that tells it was asked for. */
  const times = new Map<string, number>();

  return {
    invalidate(key) {
      lastTime += 1;
      times.set(key, lastTime);
    },
    begin() {
      lastTime += 1;
      const time = lastTime;
      return (key) => {
        if ((times.get(key) ?? 0) > time) return false;
        times.set(key, time);
        return true;
      };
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
