import type { WorkspaceState } from '#/features/workspace/model/workspace-value-types';

export type OnboardingVerdict = 'show' | 'hide';

export type OnboardingFacts = {
  /** It is known who has finished the first steps. */
  ready: boolean;
  userId: string | null;
  finished: boolean;
  directoryState: WorkspaceState['serverDirectoryState'];
  servers: readonly { id: string }[];
  /** Those that have told which agents they have. */
  serversWithAgents: ReadonlyMap<string, true>;
  /** On any of the servers. */
  hasAgents: boolean;
};

/** Whether the user still needs the first steps; null until that is certain. */
export function onboardingVerdict(facts: OnboardingFacts): OnboardingVerdict | null {
  const { ready, userId, finished, directoryState, servers, serversWithAgents, hasAgents } = facts;
  if (!ready || userId === null) return null;
  if (finished || hasAgents || directoryState === 'error') return 'hide';
  if (directoryState !== 'ready') return null;
  // The agents of somebody with a new phone may be on the server that is away.
  return servers.every(({ id }) => serversWithAgents.has(id)) ? 'show' : null;
}
