import { AGENT_TASKS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-tasks-v1';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { ANY, routeOf, routeTest } from '#/team-client/links/heavy-routes';
import type { RequestLane } from '#/team-client/links/link-types';

// How urgent a request is, and how much work it makes its server, follow from its method and route.

const { agent, analytics } = TEAM_API_ROUTES;

const BACKGROUND_READS = new Map([
  ['POST', routeTest(AGENT_TASKS_ROUTES.list)],
  [
    'GET',
    routeTest(analytics, agent.avatar(ANY), agent.routines(ANY), agent.routineRuns(ANY, ANY)),
  ],
]);

/** What fills in a screen that already shows. */
export function isBackgroundRead(method: string, path: string): boolean {
  return BACKGROUND_READS.get(method)?.(path) ?? false;
}

export function laneFor(method: string, path: string): RequestLane {
  if (isBackgroundRead(method, path)) return 'background';
  return method === 'GET' ? 'visible' : 'interactive';
}

export function isHeavy(method: string, path: string): boolean {
  const route = routeOf(path);
  return (
    isBackgroundRead(method, path) ||
    route.endsWith('/conversation') ||
    route.includes('/conversation/page') ||
    route === analytics
  );
}
