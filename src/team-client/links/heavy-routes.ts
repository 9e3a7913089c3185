/*
 * Decides from method and path alone whether a request counts as heavy, which is what a request
 * falls back on when its options leave `heavy` unset. The patterns are split into segments once,
 * when the module loads; each lookup then picks the test for the method and compares segment by
 * segment.
 */
import { AGENT_TASKS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-tasks-v1';
import { INSTANCE_TRANSFER_ROUTES } from '#/contracts/team-protocol/features/hosts/instance-transfer-v1';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';

/** In a route pattern, stands for one segment that is not empty. */
export const ANY = '*';

/** The path without its query. */
export function routeOf(path: string): string {
  const query = path.indexOf('?');
  return query < 0 ? path : path.slice(0, query);
}

export function routeTest(...patterns: string[]): (path: string) => boolean {
  const expected = patterns.map((pattern) => pattern.split('/'));
  return (path) => {
    const segments = routeOf(path).split('/');
    return expected.some(
      (pattern) =>
        pattern.length === segments.length &&
        pattern.every((part, index) =>
          part === ANY ? segments[index] !== '' : part === segments[index],
        ),
    );
  };
}

const { agent, agents, direct, messages } = TEAM_API_ROUTES;

/**
 * The route builders get `ANY` where an id would stand, so the patterns follow the contract's own
 * paths.
 */
const HEAVY_ROUTES = new Map([
  [
    'GET',
    routeTest(
      TEAM_API_ROUTES.analytics,
      agent.avatar(ANY),
      agent.routines(ANY),
      agent.routineRuns(ANY, ANY),
      agent.conversation(ANY),
      agent.conversationPage(ANY),
      direct.conversation(ANY),
      direct.conversationPage(ANY),
      agent.analytics(ANY),
      agent.usage(ANY),
      agents.usage,
      agent.memories(ANY),
      agent.skills(ANY),
      messages.search,
      TEAM_API_ROUTES.sharedFiles,
      TEAM_API_ROUTES.workspaceFiles,
      INSTANCE_TRANSFER_ROUTES.export,
    ),
  ],
  ['POST', routeTest(AGENT_TASKS_ROUTES.list, messages.search, INSTANCE_TRANSFER_ROUTES.export)],
]);

/** Whether the host works long on a request, or answers it with much. */
export function isHeavyRoute(method: string, path: string): boolean {
  // Methods are compared exactly, and one without an entry is not heavy.
  return HEAVY_ROUTES.get(method)?.(path) ?? false;
}
