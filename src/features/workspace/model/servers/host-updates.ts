import { type QueryClient, replaceEqualDeep } from '@tanstack/react-query';
import type { HiddenAgentsSnapshot } from '#/contracts/agents/agent-summary';
import type { SidebarLayoutSnapshot } from '#/contracts/conversation/sidebar-layout';
import type { TeamPresenceMember } from '#/contracts/hosts/team-realtime-events';
import type { QueryScope } from '#/features/auth/model/query-scope';
import { withEntry, withoutEntries } from '#/shared/lib/read-only-maps';
import type { RecoveryStatus } from '#/team-client/links/connection-recovery';
import { remoteRecoveryMessage } from '#/team-client/links/recovery-texts';
import { projectAgent } from '../agent-records';
import { reconcileAgentPins } from '../conversations/workspace-pins';
import type { LiveStore } from '../live-types';
import { queryKeys } from '../query-keys';
import type {
  ConnectionFailure,
  ListedAgent,
  ServerSidebar,
  WorkspaceServer,
} from '../workspace-types';
import { type HeldWorkspaceStore, serverOf } from './held-workspace';
import type { KnownHosts } from './known-hosts';
import type { PreferenceChanges } from './preference-changes';
import type { RecoveryCountdowns } from './recovery-countdowns';
import { applyServerRecovery, sameServerRecovery, showsOnline } from './server-records';

type Needs = {
  held: HeldWorkspaceStore;
  known: KnownHosts;
  liveState: LiveStore;
  preferences: PreferenceChanges;
  recoveryCountdowns: RecoveryCountdowns;
  /** For an agent that its server no longer has: nothing else would ever take its marks away. */
  forgetAgent(serverId: string, agentId: string): void;
  queryClient: QueryClient;
  queryScope: QueryScope;
};

export type HostUpdates = ReturnType<typeof createHostUpdates>;

// What a server tells by itself is newer than its answer to whoever had asked before.
export const agentListKey = (serverId: string) => `${serverId} agents`;
export const hiddenAgentsKey = (serverId: string) => `${serverId} hidden agents`;
export const sidebarKey = (serverId: string) => `${serverId} sidebar`;

/**
 * Takes in what a server tells about itself, whether it was asked or told it in an event. What was
 * known already stays the very same object.
 */
export function createHostUpdates({
  held,
  known,
  liveState,
  preferences,
  recoveryCountdowns,
  forgetAgent,
  queryClient,
  queryScope,
}: Needs) {
  function changeServer(
    serverId: string,
    change: (server: WorkspaceServer) => WorkspaceServer,
  ): void {
    held.setState((state) => {
      const servers = state.servers.map((server) =>
        server.id === serverId ? change(server) : server,
      );
      return servers.some((server, index) => server !== state.servers[index]) ? { servers } : state;
    });
  }

  function changeSidebar(
    serverId: string,
    change: (sidebar: ServerSidebar | undefined) => ServerSidebar,
  ): void {
    if (known.isRemoved(serverId)) return;
    held.setState(({ sidebarByServer }) => {
      const before = sidebarByServer.get(serverId);
      const sidebar = replaceEqualDeep(before, change(before));
      return { sidebarByServer: withEntry(sidebarByServer, serverId, sidebar) };
    });
  }

  return {
    /** Gives whether some were not listed before. */
    applyAgents(serverId: string, agents: readonly ListedAgent[]): boolean {
      preferences.reconcile(serverId, (store) => reconcileAgentPins(store, serverId, agents));
      for (const { id } of agents) known.addAgent(serverId, id);
      const before = new Map(
        held
          .getState()
          .agents.filter((agent) => agent.serverId === serverId)
          .map((agent) => [agent.id, agent]),
      );
      held.setState((state) => {
        const next = [
          ...state.agents.filter((agent) => agent.serverId !== serverId),
          ...agents.map((agent) =>
            replaceEqualDeep(before.get(agent.id), projectAgent(serverId, agent)),
          ),
        ];
        const isSame =
          next.length === state.agents.length &&
          next.every((agent, index) => agent === state.agents[index]);
        return isSame ? state : { agents: next };
      });
      const added = agents.filter(({ id }) => !before.delete(id));
      for (const agentId of before.keys()) forgetAgent(serverId, agentId);
      return added.length > 0;
    },

    /** Null when the server leaves it to each phone which agents are hidden. */
    applyHostHidden(serverId: string, agents: HiddenAgentsSnapshot['agents'] | null): void {
      if (known.isRemoved(serverId)) return;
      held.setState(({ hostHiddenByServer }) => ({
        hostHiddenByServer: agents
          ? withEntry(
              hostHiddenByServer,
              serverId,
              replaceEqualDeep(
                hostHiddenByServer.get(serverId),
                agents.map(({ agentId }) => agentId),
              ),
            )
          : withoutEntries(hostHiddenByServer, [serverId]),
      }));
    },

    /**
     * An answer may come after an event that tells something newer. What is known to be news holds as well when the
     * server, restored from a backup, counts its changes anew.
     */
    applySidebarLayout(serverId: string, layout: SidebarLayoutSnapshot, isNews = false): void {
      changeSidebar(serverId, (before) =>
        !isNews && before?.layout && before.layout.revision > layout.revision
          ? before
          : { layout, error: null },
      );
    },

    /** What was known of the sections stays in view, beside the error. */
    sidebarFailed(serverId: string, error: string): void {
      changeSidebar(serverId, (before) => ({ layout: before?.layout ?? null, error }));
    },

    withoutSidebar(serverId: string): void {
      changeSidebar(serverId, () => ({ layout: null, error: null }));
    },

    applyIdentity(
      serverId: string,
      identity: Partial<Pick<WorkspaceServer, 'name' | 'logoKey'>>,
    ): void {
      changeServer(serverId, (server) => replaceEqualDeep(server, { ...server, ...identity }));
    },

    /** The one that the account service starts just now, or null. */
    applyStart(serverId: string | null): void {
      for (const { id } of held.getState().servers) {
        const isStarting = id === serverId;
        changeServer(id, (server) =>
          isStarting === (server.isStarting ?? false) ? server : { ...server, isStarting },
        );
      }
    },

    /** Servers tell who is there whenever somebody comes, goes or types. */
    applyMembers(serverId: string, members: readonly TeamPresenceMember[]): void {
      const key = JSON.stringify(
        members.map(({ id, role, disabled, online }) => [id, role, disabled, online]),
      );
      if (!known.changeMembers(serverId, key)) return;
      const count = members.filter(({ disabled }) => !disabled).length;
      held.setState(({ memberCountByServer }) => ({
        memberCountByServer: withEntry(memberCountByServer, serverId, count),
      }));
      for (const keyOf of [queryKeys.serverMembers, queryKeys.serverInvites]) {
        void queryClient.invalidateQueries({ queryKey: keyOf(queryScope, serverId) });
      }
    },

    applyServerStatus(
      serverId: string,
      status: RecoveryStatus,
      failure: ConnectionFailure | null,
    ): void {
      const { phase } = status;
      // A server tells what is live while its link is still connecting: that is news, and not stale.
      if (phase !== 'online' && (phase !== 'connecting' || showsOnline(serverOf(held, serverId)))) {
        liveState.update('personalAttentionByServer', (all) => {
          const attention = all.get(serverId);
          if (!attention?.loaded || attention.stale) return all;
          return withEntry(all, serverId, { ...attention, stale: true });
        });
      }
      if (phase !== 'online') {
        liveState.update('agentListLoaded', (loaded) => withoutEntries(loaded, [serverId]));
      }
      const detail = failure?.message ?? null;
      const message = remoteRecoveryMessage(status, detail);
      recoveryCountdowns.publish(serverId, { status, message });
      changeServer(serverId, (server) => {
        const next = applyServerRecovery(server, status, detail, failure);
        return sameServerRecovery(server, next) ? server : next;
      });
    },
  };
}
