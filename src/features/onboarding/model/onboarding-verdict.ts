import { showsOnline } from '#/features/workspace/model/servers/server-records';
import type { WorkspaceAgent, WorkspaceServer } from '#/features/workspace/model/workspace-types';
import type { WorkspaceState } from '#/features/workspace/model/workspace-value-types';

export type OnboardingVerdict = 'show' | 'hide';

export type OnboardingFacts = {
  /** It is known who has finished the first steps. */
  ready: boolean;
  userId: string | null;
  finished: boolean;
  directoryState: WorkspaceState['serverDirectoryState'];
  servers: readonly Pick<WorkspaceServer, 'id' | 'state' | 'initialConnectionPending'>[];
  activeServerId: string;
  /** The active server has told its agents. */
  agentsLoaded: boolean;
  /** Those of all servers. */
  agents: readonly Pick<WorkspaceAgent, 'serverId'>[];
};

/** Whether the user still needs the first steps; null until that is certain. */
export function onboardingVerdict(facts: OnboardingFacts): OnboardingVerdict | null {
  const { ready, userId, finished, directoryState, servers, activeServerId } = facts;
  if (!ready || userId === null) return null;
  if (finished || directoryState === 'error') return 'hide';
  if (directoryState !== 'ready') return null;
  if (servers.length === 0) return 'show';
  const active = servers.find(({ id }) => id === activeServerId);
  if (!showsOnline(active) || active?.initialConnectionPending || !facts.agentsLoaded) return null;
  return facts.agents.some(({ serverId }) => serverId === activeServerId) ? 'hide' : 'show';
}
