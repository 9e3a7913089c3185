import { createStore, type StoreApi } from 'zustand/vanilla';
import type {
  ServerSidebar,
  WorkspaceAgent,
  WorkspacePreferences,
  WorkspaceServer,
} from '../workspace-types';
import type { WorkspaceState } from '../workspace-value-types';

/** What the workspace knows of the account's servers. Never changed in place. */
export type HeldWorkspace = Pick<
  WorkspaceState,
  'serverDirectoryState' | 'serverDirectoryError' | 'agents' | 'memberCountByServer'
> & {
  /** In the order of the account's directory. */
  servers: readonly WorkspaceServer[];
  activeServerId: string | null;
  sidebarByServer: ReadonlyMap<string, ServerSidebar>;
  preferencesByServer: ReadonlyMap<string, WorkspacePreferences>;
  /** The agents that a server itself hides. */
  hostHiddenByServer: ReadonlyMap<string, readonly string[]>;
};

export type HeldWorkspaceStore = StoreApi<HeldWorkspace>;

export type FirstWorkspace = {
  servers: readonly WorkspaceServer[];
  agents: readonly WorkspaceAgent[];
  activeServerId: string | null;
  preferencesByServer: ReadonlyMap<string, WorkspacePreferences>;
};

export function createHeldWorkspace(first: FirstWorkspace): HeldWorkspaceStore {
  const store = createStore<HeldWorkspace>()(() => ({
    serverDirectoryState: 'loading',
    serverDirectoryError: null,
    sidebarByServer: new Map(),
    memberCountByServer: new Map(),
    hostHiddenByServer: new Map(),
    ...first,
  }));
  return {
    ...store,
    /** Servers often tell what is known already: then nobody is told, and nothing drawn again. */
    setState(change) {
      store.setState((state) => {
        const next = typeof change === 'function' ? change(state) : change;
        const isNews = Object.entries(next).some(
          ([key, value]) => !Object.is(state[key as keyof HeldWorkspace], value),
        );
        return isNews ? next : state;
      });
    },
  };
}

export function serverOf(held: HeldWorkspaceStore, serverId: string | null | undefined) {
  return held.getState().servers.find(({ id }) => id === serverId);
}

export function agentOf(held: HeldWorkspaceStore, agentId: string, serverId: string) {
  return held
    .getState()
    .agents.find((agent) => agent.id === agentId && agent.serverId === serverId);
}
